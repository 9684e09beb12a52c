#include "certificates/ablak/TKilepoForm.h"

#include "platform/Haladas.h"
#include "rules/Keresesek.h"
#include "store/ablak/TNyomt.h"

TKilepoForm::TKilepoForm() : FeladatLap("Kilépő igazolások", NyitvaMarad)
{
    kapcsol(Edit1, &QLineEdit::textChanged, this, [this] { mindenPeldanyszam(); });
}

SzamEdit *TKilepoForm::igazolas(const KilepoIgazolas &melyik)
{
    m_sorok.push_back({&melyik, peldanyszam(melyik.nev)});
    return m_sorok.back().peldany;
}

QCheckBox *TKilepoForm::jelolo(const QString &cim)
{
    Sor &sor = m_sorok.back();
    sor.jelolo = mezo({}, new QCheckBox(cim));
    return sor.jelolo;
}

void TKilepoForm::megnyit(const DOLGtype &dolgozo, const JVtype &jogviszony)
{
    m_dolgozo = dolgozo;
    m_jogviszony = jogviszony;
    FeladatLap::megnyit();
}

void TKilepoForm::betolt()
{
    m_kelt = MaiDatum;
    Edit1->setText("2");
    mindenPeldanyszam();
    FeladatLap::betolt(); // takes the numbers that stand there for stored ones
    ENev->setText(DolgozoNeve(m_dolgozo));
    CBosszesJVM->setChecked(false);
    CBcsakGyerektartas->setChecked(true);
    KilepesHonapjaEllenorzes(m_jogviszony);
}

// One number serves all certificates; each can have its own once this one is 0.
void TKilepoForm::mindenPeldanyszam()
{
    for (const Sor &sor : m_sorok) {
        sor.peldany->setText(sor.igazolas->ajanlott(m_jogviszony) ? Edit1->text() : "0");
        sor.peldany->setEnabled(ertek(Edit1) == 0);
    }
}

void TKilepoForm::feladat()
{
    struct Nyomtatando {
        const KilepoIgazolas *igazolas;
        int peldany;
        bool jelolve;
    };
    std::vector<Nyomtatando> allo, fekvo;
    for (const Sor &sor : m_sorok)
        if (const int peldany = szamma<Integer>(sor.peldany); peldany > 0)
            (sor.igazolas->tajolas == Tajolas::Allo ? allo : fekvo)
                .push_back({sor.igazolas, peldany, sor.jelolo && sor.jelolo->isChecked()});

    Igazolando kie(m_dolgozo, m_jogviszony, m_kelt);
    const IgazoltJogviszonyok tobbi = kie.osszevonhatok();
    std::vector<JVtype> egybe{m_jogviszony};
    egybe.insert(egybe.end(), tobbi.idei.begin(), tobbi.idei.end());
    egybe.insert(egybe.end(), tobbi.elozoEvi.begin(), tobbi.elozoEvi.end());
    EgybeJViras(egybe);
    if (!tobbi.ures() &&
        kerdes("Mivel több megegyező azonosítójú jogviszonya van a dolgozónak, összevonhatom ezek értékeit?"))
        kie.osszevon(tobbi);

    for (auto *sorok : {&allo, &fekvo})
        std::erase_if(*sorok, [&](const Nyomtatando &mit) { return !mit.igazolas->elokeszit(kie); });
    if (!allo.empty() && !fekvo.empty())
        uzenet("FIGYELEM! Az EKHO igazoláshoz el kell forgatnom a papírt, ezért az külön kerül nyomtatásra, miután a "
               "többi igazolás megjelent!");
    for (const auto *sorok : {&allo, &fekvo})
        if (!sorok->empty())
            nyomtatas(
                [&](Nyomtatas &ny) {
                    for (const auto &[igazolas, peldany, jelolve] : haladva(*sorok))
                        for (int i = 0; i < peldany; ++i)
                            igazolas->nyomtat(ny, kie, jelolve);
                },
                sorok->front().igazolas->tajolas);
}
