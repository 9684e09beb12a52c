#include "payslips/LevelSzoveg.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "store/Katalogus.h"

QString LevelSzovegFajl()
{
    return utvonal({HelyMappa(Hely::Ceg), "berlap_email.txt"});
}

void AlapEmailSzoveg()
{
    szovegSorokIrasa(LevelSzovegFajl(), {"Tisztelt *?DOLGOZO !", "", "Mellékelten küldjük bérszámfejtő lapját", "",
                                         "Üdvözlettel,", "*?CEGNEV", "Bérszámfejtési ügyintéző"});
}
