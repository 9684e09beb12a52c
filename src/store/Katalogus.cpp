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

QString AllomanyLeiras::kitolt(QString minta, const QString &resz)
{
    return minta.replace("%e", AktualisEv).replace("%r", resz);
}

QString AllomanyLeiras::ut(const QString &resz) const
{
    return utvonal({helyMappa(hely), nev(resz)});
}

QString AllomanyLeiras::toroltUt(const QString &resz) const
{
    return toroltMinta.isEmpty() ? QString() : utvonal({helyMappa(hely), kitolt(toroltMinta, resz)});
}
