# Sourced by ./run and ./test: installs the missing Debian packages and builds.

packages="g++ cmake ninja-build ccache lld pkg-config qt6-base-dev qt6-base-private-dev libgl-dev libcups2-dev
  libzip-dev libfreexl-dev libcurl4-openssl-dev libssl-dev ca-certificates libgtest-dev libbenchmark-dev
  fonts-liberation fonts-dejavu-core xdg-utils qt6-translations-l10n"

as_root() {
  if [ "$(id -u)" = 0 ]; then "$@"; else sudo "$@"; fi
}

# Waits while another apt reads the package lists; when it installs, apt waits by itself.
update_lists() {
  local message try
  for try in $(seq 60); do
    message=$(as_root env LC_ALL=C apt-get update -qq 2>&1) && return
    [[ $message = *"Could not get lock"* ]] || break
    [ "$try" != 1 ] || echo "Waiting for another apt to finish"
    sleep 5
  done
  echo "$message" >&2
  return 1
}

install_missing() {
  command -v dpkg-query >/dev/null || return 0
  local missing="" package
  for package in $packages; do
    [ "$(dpkg-query -W -f '${db:Status-Status}' "$package" 2>/dev/null)" = installed ] || missing="$missing $package"
  done
  [ -n "$missing" ] || return 0
  if [ "$(id -u)" = 0 ] || command -v sudo >/dev/null; then
    echo "Installing:$missing"
    # shellcheck disable=SC2086
    update_lists && as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends \
      -o DPkg::Lock::Timeout=300 $missing >/dev/null && return
  fi
  echo "Some packages are missing. Please ask the administrator of this machine to run:" >&2
  echo "  apt-get install --no-install-recommends$missing" >&2
  exit 1
}

# build PRESET TARGET...; $first_build holds what cmake is told when it makes the build folder.
build() {
  local preset="$1"
  shift
  install_missing
  local dir=build
  [ "$preset" = release ] || dir="build-$preset"
  [ -f "$dir/build.ninja" ] || cmake --preset "$preset" ${first_build:+"$first_build"} >/dev/null
  cmake --build --preset "$preset" --target "$@"
}
