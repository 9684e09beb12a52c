#include "payslips/LevelFiok.h"

#include "platform/Beallitasok.h"
#include "store/Katalogus.h"
#include "store/SzovegKodolas.h"

namespace
{
// Scrambling is its own inverse.
EMCtype kodolva(EMCtype e)
{
    for (ShortString<50> *szoveg : {&e.smtphostnev, &e.smtpusernev, &e.smtppwd, &e.mailkuldonev, &e.mailkuldocim})
        *szoveg = SzovegKodolas(*szoveg);
    return e;
}
} // namespace

EMCtype LevelBeallitasok()
{
    return kodolva(EMCfile.munka().olvas());
}

void LevelBeallitasokTarolasa(const EMCtype &beallitasok, const std::function<void(const EMCtype &tarolt)> &ellenoriz)
{
    EMCfile.munka().valtoztat(0, [&](EMCtype &tarolt) {
        ellenoriz(kodolva(tarolt));
        tarolt = kodolva(beallitasok);
    });
}

QString LevelSzolgaltatoSmtp()
{
    return beallitas("levelszolgaltato_smtp", "smtp.gmail.com");
}

LevelFiok BerlapLevelFiok()
{
    const EMCtype e = LevelBeallitasok();
    SmtpFiok smtp{e.smtphostnev, e.smtphostport, e.smtpusernev, e.smtppwd, beallitasBe("level_titkositas_nelkul")};
    if (smtp.kiszolgalo.contains(beallitas("levelszolgaltato", "gmail.com"), Qt::CaseInsensitive)) {
        smtp.kiszolgalo = LevelSzolgaltatoSmtp();
        smtp.port = LEVEL_SZOLGALTATO_PORT;
        smtp.titkositatlanIs = false;
    }
    return {smtp, {e.mailkuldocim, e.mailkuldonev}};
}
