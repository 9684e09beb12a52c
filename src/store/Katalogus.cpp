#include "store/Katalogus.h"
#include "platform/Utvonal.h"

QString helyMappa(Hely hely)
{
    switch (hely) {
    case Hely::Munka:
        return MunkaKonyvtar;
    case Hely::Ceg:
        return utvonal({MunkaKonyvtar, CegKonyvtar});
    case Hely::CegEv:
        return utvonal({MunkaKonyvtar, CegKonyvtar, AktualisEv});
    case Hely::Program:
        return ProgramKonyvtar;
    case Hely::HelyiCeg:
        return utvonal({ProgramKonyvtar, CegKonyvtar});
    }
    return {};
}

AllomanyLeiras::AllomanyLeiras(const char *minta, Hely hely, const char *toroltMinta, qsizetype meret)
    : minta(minta), hely(hely), toroltMinta(toroltMinta), meret(meret)
{
    sorok().push_back(this);
}

AllomanyLeiras::~AllomanyLeiras()
{
    std::erase(sorok(), this);
}

std::vector<const AllomanyLeiras *> &AllomanyLeiras::sorok()
{
    static std::vector<const AllomanyLeiras *> tabla;
    return tabla;
}

QString AllomanyLeiras::kitolt(QString minta, const QString &resz)
{
    minta.replace("%e", AktualisEv).replace("%h", MaiDatum.left(4) + MaiDatum.mid(5, 2)).replace("%r", resz);
    if (!jofajlnev(minta)) // the name of a user table may come from anywhere
        throw Hiba("Hibás fájlnév: " + minta);
    return minta;
}

QString AllomanyLeiras::ut(const QString &resz) const
{
    return utvonal({helyMappa(hely), nev(resz)});
}

QString AllomanyLeiras::toroltUt(const QString &resz) const
{
    return toroltMinta.isEmpty() ? QString() : utvonal({helyMappa(hely), kitolt(toroltMinta, resz)});
}

QString AllomanyLeiras::evUt(const QString &ev, int honap) const
{
    return utvonal({helyMappa(Hely::Ceg), ev, nev(ketJegy(honap))});
}
