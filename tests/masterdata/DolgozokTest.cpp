#include "AblakTeszt.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "masterdata/Dolgozok.h"
#include "masterdata/ablak/TDRform.h"
#include "masterdata/ablak/TDRlapForm.h"
#include "store/UjRekordok.h"

TEST(TDRform, kepek)
{
    const ProbaMappa mappa;
    Valaszok valaszok;
    std::vector<DOLGtype> sok(5000);
    for (int i = 0; i < 5000; ++i) {
        sok[i].ssz = i + 1;
        sok[i].vez_nev1 = QString("Kovács%1").arg((i * 7919) % 5000).leftJustified(40);
        sok[i].ker_nev1 = QString("Árpád").leftJustified(40);
        sok[i].adoazon = "8473820512";
        sok[i].tajszam = "123456788  ";
        sok[i].allamp = "HU";
    }
    DOLGfile.munka().hozzafuz(sok);
    megnyilaskor<TDRform>([&](TDRform &lista) {
        lista.Lista->setCurrentRow(3);
        kep(lista, "dolgozok");
        qDebug() << lista.size();
        QElapsedTimer ora;
        ora.start();
        lista.Enev->setFocus();
        gepel("Kovács49");
        gomb(Qt::Key_Return);
        qDebug() << "szures" << ora.restart() << lista.Lista->count();
        lista.Enev->clear();
        gomb(Qt::Key_Return);
        qDebug() << "vissza" << ora.restart() << lista.Lista->count();
        lista.Lista->setFocus();
        gepel("Kovács4999");
        QCoreApplication::processEvents();
        qDebug() << "kereses" << ora.restart() << lista.Lista->currentRow();
        megnyilaskor<TDRlapForm>([&](TDRlapForm &lap) {
            qDebug() << "uj" << ora.restart() << lap.size();
            kep(lap, "dolgozo");
            gomb(Qt::Key_T, Qt::AltModifier);
            kep(lap, "dolgozo2");
            ora.restart();
        });
        lista.HozzaadGomb->click();
        qDebug() << "uj utan" << ora.restart();
    });
    QElapsedTimer ora;
    ora.start();
    ablak<TDRform>().megnyit();
    qDebug() << "ossz" << ora.restart();
}
