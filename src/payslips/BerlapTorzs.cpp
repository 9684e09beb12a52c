#include "payslips/BerlapTorzs.h"

#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"

BerlapTorzs::BerlapTorzs()
    : letiltasok(TKfile), jogcimek(JOGCfile), honapok(EvHonapjai()),
      zaradek(szovegSorok(utvonal({HelyMappa(Hely::Ceg), "zaradek.txt"})))
{
}
