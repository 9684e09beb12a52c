#include "reports/Adomegallapitas.h"

#include "rules/Keresesek.h"
#include "rules/Torveny.h"
#include "store/CegCime.h"
#include "store/Katalogus.h"
#include "store/Szamok.h"

namespace
{
// The two years are the one that is assessed and the next; %3 is the limit of the law.
const char *const TAJEKOZTATO =
    R"(  Ha a %1. év végén  a  magánszemélynek  felróható  okból  %3  forintot  meghaladó  befizetendő
  adókülönbözete keletkezik (pl. az adóévben a munkáltatónak a fennálló körülmények ellenére családi
  kedvezmény, adókedvezmmény érvényesítését jogalap nélkül kérte), akkor nem kérheti  a  munkáltatói
  adómegállapítást,mert a fizetendő emelt összegű adó miatt a %2-as  bevallást  kell  benyújtania.
  %2-as bevallást kell benyújtania továbbá az egyéni vállalkozónak is, kivéve  a  tevékenységét az
  adóév egészében szüneteltető egyéni vállalkozót!
  Nem kérheti a munkáltatói adómegállapítást továbbá az a magánszemély sem, aki a családi járulékked-
  vezmény havi vagy negyedéves összegét úgy érvényesítette, hogy arra nem volt jogosult és így  befi-
  zetési kötelezettsége keletkezett.
)";
const char *const KERI =
    R"(  Kijelentem, hogy %1. évben csak  olyan  jövedelmem  volt, amelyre nézve kérhetem a munkáltatómat
  (társaságomat) a személyi jövedelemadóm megállapítására és ezzel összefüggő elszámolásra.
  Kijelentem továbbá,hogy a mukáltatói adómegállapításhoz és az azzal összefüggő elszámoláshoz szük-
  séges igazolásokat, nyilatkozatokat - amennyiben munkáltatóm (társaságom) vállalja az  adómegálla-
  pítást - %2. március 20-áig részére átadom.  Tudomásul  veszem,  hogy  a  %1.  évre  vonatkozó
  adóbevallási kötelezettségemet más módon nem teljesítem.
)";
const char *const NEM_KERI =
    R"(  Kijelentem,hogy nem kérem a %1.évi jövedelmeim utáni munkáltatói(az adóbevallással egyenértékű)
  adómegállapítást.
)";

void nyilatkozat(Nyomtatas &ny, const DOLGtype &d)
{
    const QString ev = AktualisEv, kovetkezo = QString::number(ev.toInt() + 1), rovid = ev.right(2);
    const auto sorok = [&](const QString &szoveg) {
        for (const QString &sor : szoveg.split('\n'))
            ny.sor(sor);
    };
    const auto alairas = [&](const char *kie) {
        ny.sor("  " + JobbraToltes("______________, " + kovetkezo + ". __________ hó ____ nap", 47) +
               KarakterSor(' ', 21) + KarakterSor('.', 20));
        ny.sor(kie);
    };
    const char *const DOLGOZOE =
        "                                                                        dolgozó aláírása";
    const char *const MUNKALTATOE =
        "                                                                       munkáltató aláírása";

    ny.sor();
    ny.sor();
    ny.sor("  " + VastagBe + "                                   Nyilatkozat" + VastagKi);
    ny.sor("  " + VastagBe + KozepMeret + "                 a " + ev +
           ". évi személyi jövedelemadó munkáltató (társas vállalkozás)");
    ny.sor("                  által történő megállapítás kérésére, vagy arról, hogy a magánszemély");
    ny.sor("                                          nem kér megállapítást" + VastagKi);
    ny.sor("  ");
    ny.sor("  A magánszemély neve :  " + DolgozoNeve(d));
    ny.sor("    adóazonosító jele :  " + d.adoazon);
    ny.sor("       születési neve :  " + SzuletesiNev(d));
    ny.sor("              lakcíme :  " + AllandoCim(d));
    ny.sor("      születési ideje :  " + d.szulido);
    ny.sor("      születési helye :  " + d.szulhely);
    ny.sor("  anyja születési neve:  " + AnyjaNeve(d));
    ny.sor();
    ny.sor("  A munkáltató   neve :  " + CEGrek.nev);
    ny.sor("                 címe :  " + CegCime());
    ny.sor("   adóazonosító száma :  " + CEGrek.adosz);
    ny.sor();
    sorok(QString(TAJEKOZTATO).arg(ev, rovid + "53", SzamSzoveg(TorvenyEkkor(12).AdohianyHatar)));

    ny.sor(NormalMeret + VastagBe + KarakterSor(' ', 40) + rovid + "NY29*");
    ny.sor(KozepMeret + "             Nyilatkozat a személyi jövedelemadó munkáltató által történő megállapításához" +
           VastagKi);
    ny.sor();
    sorok(QString(KERI).arg(ev, kovetkezo));
    ny.sor("  " + VastagBe + "                              A nyilatkozat a bevallással egyenértékű." + VastagKi);
    ny.sor();
    ny.sor();
    alairas(DOLGOZOE);
    ny.sor();
    ny.sor();

    ny.sor(NormalMeret + VastagBe + KarakterSor(' ', 40) + rovid + "NY30*" + VastagKi);
    ny.sor(KozepMeret);
    sorok(QString(NEM_KERI).arg(ev));
    alairas(DOLGOZOE);
    ny.sor();
    ny.sor();
    ny.sor("  * A nyilatkozatok közül csak az egyik írható alá!");
    ny.sor();
    ny.sor("  A nyilatkozatot átvettem");
    ny.sor();
    alairas(MUNKALTATOE);
    ny.sor();
    ny.sor();
    ny.sor("  " + KozepMeret + "A mukáltató által aláírt, az átvételt igazoló másolati példányt a magánszemélynek " +
           QString::number(ev.toInt() + 6) + ".XII.31-éig");
    ny.sor("  kell megőriznie.");
    ny.ir(NormalMeret + LapDobas);
}
} // namespace

void AdomegallapitasiNyilatkozatok(Nyomtatas &ny, std::span<const JogviszonySor> kik)
{
    for (const JogviszonySor &kie : kik)
        nyilatkozat(ny, kie.dolgozo);
}
