# Sourced by ./run and ./test: installs the missing Debian packages and builds.

packages="g++ cmake ninja-build ccache lld pkg-config qt6-base-dev libgl-dev libcups2-dev libzip-dev libfreexl-dev libxlsxwriter-dev
  libcurl4-openssl-dev libssl-dev ca-certificates libgtest-dev libbenchmark-dev fonts-liberation xdg-utils
  qt6-translations-l10n"

install_missing() {
  command -v dpkg-query >/dev/null || return 0
  local missing="" package
  for package in $packages; do
    [ "$(dpkg-query -W -f '${db:Status-Status}' "$package" 2>/dev/null)" = installed ] || missing="$missing $package"
  done
  [ -n "$missing" ] || return 0
  echo "Installing:$missing"
  local as_root=""
  [ "$(id -u)" = 0 ] || as_root=sudo
  $as_root apt-get update -qq
  # shellcheck disable=SC2086
  $as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing >/dev/null
}

# build PRESET TARGET...
build() {
  local preset="$1"
  shift
  install_missing
  local dir=build
  [ "$preset" = release ] || dir="build-$preset"
  [ -f "$dir/build.ninja" ] || cmake --preset "$preset" >/dev/null
  cmake --build --preset "$preset" --target "$@"
}
