#include "certificates/ablak/TEFnyomtForm.h"

#include "certificates/EFOiratok.h"
#include "certificates/ablak/TEFOhetiIgform.h"
#include "certificates/ablak/TKilepoForm.h"
#include "store/ablak/TNyomt.h"

TEFnyomtForm::TEFnyomtForm() : Lap("Egyszerűsített foglalkoztatás nyomtatások") {}

QPushButton *TEFnyomtForm::irat(const QString &felirat, void (TEFnyomtForm::*nyomtat)())
{
    auto *uj = sajatSor(gomb(felirat, [this, nyomtat] {
        ment();
        (this->*nyomtat)();
    }));
    uj->setDefault(false); // none is more usual than the others
    uj->setMinimumWidth(uj->fontMetrics().averageCharWidth() * 50);
    return uj;
}

void TEFnyomtForm::megnyit(int honap, const JogviszonySor &kie, const BJtype &fej)
{
    m_munka = {honap, fej, kie.munkakor};
    m_dolgozo = kie.dolgozo;
    m_jogviszony = kie.jogviszony;
    m_jogviszony.belep = m_munka.kezd();
    m_jogviszony.kilep = m_munka.vege();
    EgybeJViras({m_jogviszony});
    Lap::megnyit();
}

void TEFnyomtForm::betolt()
{
    m_kelt = MaiDatum;
    Lap::betolt();
}

// Made for each printing, so that it has the records as they are now.
Igazolando TEFnyomtForm::kie() const
{
    Igazolando uj(m_dolgozo, m_jogviszony, m_kelt);
    uj.munkakor = m_munka.munkakor;
    uj.szamfejtes = m_munka.fej;
    return uj;
}

void TEFnyomtForm::esetiIgazolasok()
{
    Igazolando ove = kie();
    std::vector<const KilepoIgazolas *> igazolasok;
    for (const KilepoIgazolas *melyik :
         {&KilepoIgazolasok::Adatlap, &KilepoIgazolasok::Munkaltatoi, &KilepoIgazolasok::TartasiKot})
        if (melyik->elokeszit(ove))
            igazolasok.push_back(melyik);
    nyomtatas([&](Nyomtatas &ny) {
        for (const KilepoIgazolas *melyik : igazolasok)
            melyik->nyomtat(ny, ove, true); // of the garnishment orders only child maintenance
    });
}

void TEFnyomtForm::munkaszerzodes()
{
    nyomtatas([this](Nyomtatas &ny) { EFOmunkaszerzodes(ny, m_dolgozo, m_munka, m_kelt); });
}

void TEFnyomtForm::igazolas()
{
    nyomtatas([this](Nyomtatas &ny) { EFOmunkaIgazolas(ny, m_dolgozo, m_munka); });
}

void TEFnyomtForm::kifizetesiJegyzek()
{
    const bool atvettem = kerdes("\"A kifizetendő összeget átvettem\" szöveget nyomtassuk a jegyzékre?");
    nyomtatas([=, this](Nyomtatas &ny) { EFOkifizetesiJegyzek(ny, m_dolgozo, m_munka, atvettem); });
}

void TEFnyomtForm::hetiIgazolas()
{
    if (const auto het = ablak<TEFOhetiIgform>().valaszt(m_munka.honap))
        idoszakiIgazolas(*het);
}

void TEFnyomtForm::haviIgazolas()
{
    idoszakiIgazolas({{m_munka.honap, m_munka.honap}});
}

void TEFnyomtForm::evesIgazolas()
{
    const bool elmultEv = AktualisEv < MaiDatum.left(4);
    idoszakiIgazolas({{1, elmultEv ? 12 : m_kelt.szoveg().mid(5, 2).toInt()}});
}

void TEFnyomtForm::idoszakiIgazolas(const EFOidoszak &idoszak)
{
    nyomtatas([&](Nyomtatas &ny) { EFOigazolas(ny, kie(), idoszak); });
}
