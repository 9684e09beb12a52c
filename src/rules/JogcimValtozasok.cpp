#include "rules/JogcimValtozasok.h"
#include "rules/EvTabla.h"
#include "rules/KozpontiTablak.h"

#include <map>

namespace
{
template <class Tedd> void mezonkent(Tedd tedd)
{
    tedd(&JRtype::nev);
    tedd(&JRtype::ajogc);
    for (const auto &mezo : JogcimSzamMezok())
        std::visit(tedd, mezo);
}
} // namespace

JogcimValtozasok::JogcimValtozasok(std::span<const JRtype> regiek, std::span<const JRtype> ujak)
{
    QHash<QByteArray, const JRtype *> eddigiek;
    for (const JRtype &regi : regiek)
        eddigiek.insert(regi.kod.bajtok().toByteArray(), &regi);
    for (const JRtype &uj : ujak) {
        const QByteArray kod = uj.kod.bajtok().toByteArray();
        const JRtype *regi = eddigiek.value(kod);
        bool mas = false;
        if (regi)
            mezonkent([&](auto mezo) { mas = mas || !(regi->*mezo == uj.*mezo); });
        if (mas)
            m_valtozasok.insert(kod, {*regi, uj});
    }
}

void JogcimValtozasok::kovet(JRtype &tetel) const
{
    if (m_valtozasok.isEmpty())
        return;
    const auto valtozas = m_valtozasok.constFind(tetel.kod.bajtok().toByteArray());
    if (valtozas == m_valtozasok.constEnd())
        return;
    mezonkent([&](auto mezo) {
        if (tetel.*mezo == valtozas->regi.*mezo)
            tetel.*mezo = valtozas->uj.*mezo;
    });
}

const JogcimValtozasok &EvkozbeniValtozasok(int honap)
{
    static std::map<QString, JogcimValtozasok> honapok; // by the folder of their year
    const QString kulcs = EvTablakMappa + AktualisEv + "/" + QString::number(honap);
    auto hol = honapok.find(kulcs);
    if (hol == honapok.end())
        hol =
            honapok.emplace(kulcs, JogcimValtozasok(KozpontiJogcimek(AktualisEv), KozpontiJogcimek(AktualisEv, honap)))
                .first;
    return hol->second;
}
