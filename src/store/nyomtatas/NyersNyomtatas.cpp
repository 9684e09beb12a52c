#include "store/nyomtatas/NyersNyomtatas.h"

#include "platform/Beallitasok.h"
#include "platform/Kerdes.h"
#include "platform/Kodlap.h"
#include "store/Szovegek.h"

namespace
{
struct Parancs {
    char kod;
    const char *hp, *epson;
};
constexpr Parancs PARANCSOK[] = {{1, "\x1b(s4B", "\x1b\x45"}, {2, "\x1b(s0B", "\x1b\x46"}, {3, "\x1b(s18H", "\x0f"},
                                 {4, "\x1b&k0S", "\x12"},     {6, "\x1b&k4S", "\x1bM"},    {7, "\x1b&k0S", "\x1bP"},
                                 {8, "\x1b(s5H", "\x1bW1"},   {9, "\x1b(s10H", "\x1bW0"},  {12, "\x0c", "\x0c"}};

// False when the user gives up.
bool kuldes(QIODevice &hova, QByteArrayView betuk)
{
    while (!betuk.isEmpty()) {
        const qint64 elment = hova.write(betuk.data(), betuk.size());
        if (elment > 0)
            betuk = betuk.sliced(elment);
        else if (!kerdes("Nyomtató hiba! Folytassam?"))
            return false;
    }
    return true;
}

bool sorKuldes(QIODevice &hova, QByteArrayView sor, Nyomtatonyelv nyelv)
{
    while (!sor.isEmpty()) {
        const char kod = sor[0];
        for (const Parancs &p : PARANCSOK)
            if (p.kod == kod && !kuldes(hova, nyelv == Nyomtatonyelv::HP ? p.hp : p.epson))
                return false;
        if (kod == 12) // what follows it in its line is not printed
            break;
        if (uchar(kod) < 32)
            sor = sor.sliced(1);
        const auto vege = std::find_if(sor.begin(), sor.end(), [](char c) { return uchar(c) < 32; });
        if (!kuldes(hova, sor.first(vege - sor.begin())))
            return false;
        sor = sor.sliced(vege - sor.begin());
    }
    return kuldes(hova, "\r\n");
}
} // namespace

std::unique_ptr<QFile> nyomtatoPort(int sorszam)
{
#ifdef _WIN32
    const QString eszkoz = QString("\\\\.\\LPT%1").arg(sorszam);
#else
    const QString eszkoz = QString("/dev/lp%1").arg(sorszam - 1);
#endif
    const QString beallitott = beallitas(sorszam == 1 ? "lpt1" : "lpt2");
    auto port = std::make_unique<QFile>(beallitott.isEmpty() ? eszkoz : beallitott);
    // A port that the machine lacks must not become a file of that name.
    const auto mod = beallitott.isEmpty() ? QIODevice::ExistingOnly : QIODevice::NotOpen;
    return port->open(QIODevice::WriteOnly | QIODevice::Unbuffered | mod) ? std::move(port) : nullptr;
}

void NyersNyomtatas(const NyomtatottSzoveg &szoveg, QIODevice &hova, const NyersBeallitas &hogyan,
                    const std::function<void(int)> &halad)
{
    const QByteArray betuk = hogyan.csakOldal ? szoveg.betuk(hogyan.csakOldal) : szoveg.betuk();
    for (qsizetype eleje = 0; eleje < betuk.size();) {
        const qsizetype sorvege = betuk.indexOf('\n', eleje);
        const QString sor = kodlaprol(betuk.mid(eleje, sorvege < 0 ? -1 : sorvege + 1 - eleje));
        if (!sorKuldes(hova, hogyan.kodlap437 ? CP437re(sor) : CP852re(sor), hogyan.nyelv))
            return;
        eleje += sor.size();
        halad(int(eleje));
    }
}
