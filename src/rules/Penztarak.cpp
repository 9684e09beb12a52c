#include "rules/Penztarak.h"

#include "store/Szovegek.h"

namespace
{
// The stored code, a blank and the name. The number in brackets is the registration number of the fund.
const QStringList NYUGDIJPENZTARAK = {
    "0000 Állami nyugdíj rendszer",
    "0001 AXA Önkéntes és Magánnyugdíjpénztár (266)",
    "0002 OTP Bank Nyrt. Magánnyugdíjpénztára (274)",
    "0006 Évgyűrűk Magánnyugdíjpénztár (270)",
    "0008 Aegon Magyarország Önkéntes és Magánnyugdíjpénztár (261)",
    "0013 Dimenzió Magánnyugdíjpénztár (267)",
    "0014 Honvéd Önkéntes és Magánnyugdíjpénztár (271)",
    "0015 ING Önkéntes és Magánnyugdíjpénztár (272)",
    "0016 Allianz Hungária Önkéntes és Magánnyugdíjpénztár (262)",
    "0019 Aranykor Országos Önkéntes és Magánnyugdíjpénztár (263)",
    "0021 Életút Első Országos Önkéntes és Magánnyugdíjpénztár (268)",
    "0022 Erste Bank Országos Önkéntes és Magánnyugdíjpénztár (269)",
    "0025 MKB Nyugdíjpénztára (273)",
    "0028 VIT Nyugdíjpénztár (279)",
    "0031 Budapest Országos Kötelező Magánnyugdíjpénztár (265)",
    "0033 Postás Magánnyugdíjpénztár (275)",
    "0037 Questor Országos Magánnyugdíjpénztár (277)",
    "0048 Vasutas Önkéntes és Magánnyugdíjpénztár (278)",
    "0061 Premium Magánnyugdíjpénztár (276)",
    "0063 Generali Önkéntes és Magánnyugdíjpénztár (282)",
    "0099 OTP Önkéntes Nyugdíjpénztár",
    "NK00 Dimenzió Halasztott Nyugdíj Pénztár",
    "NK01 Első Rendőri Kiegészítő Önkéntes Nyugdíjpénztár",
    "NK02 Első Országos Iparszövetségi Nyugdíjpénztár",
};

const QStringList EGESZSEGPENZTARAK = {
    "E001 AXA Önkéntes Egészségpénztár",
    "E002 Dimenzió Egészségpénztár",
    "E003 Patika Egészségpénztár",
    "E004 Honvéd Egészségpénztár",
    "E005 K&H Medicina Egészségpénztár",
    "E006 Generali Önkéntes Kölcsönös Egészségpénztár",
    "E007 MKB Egészsépénztár",
    "E008 Tempo Országos Önkéntes Kiegészítő eg.pénztár",
    "E009 OTP Egészségpénztár",
    "E010 Allianz Hungária Egészségpénztár",
    "E011 Aranykor Országos Önkéntes Egészségpénztár",
    "E012 Balzsam Egészségpénztár",
    "E013 Budai Egészségpénztár ",
    "E014 Danubius Gyógyüdülők Országos Egészségpénztára",
    "E015 Életút Egészségpénztár",
    "E016 Első Hazai Dolgozói Egészségpénztár",
    "E017 Első Regionális Önkéntes Egészségpénztár",
    "E018 Herendi Porcelánmanufaktúra Rt. Egészségpénztára",
    "E019 Kardirex Egészségpénztár",
    "E020 Pro Sanitate Egészségpénztár",
    "E021 PRO V1TA Első Magyar Kiegészítő Egészségpénztár",
    "E022 TEST-VÉR Egészségpénztár",
    "E023 QUAESTOR Egészségpénztár ",
    "E024 Új Pillér Önkéntes Kölcsönös Kiegészítő Egészségpénztár",
    "E025 Vasutas Egészségpénztár",
    "E026 Vitaláitás Egészségpénztár",
    "E027 VITAMIN Egészségpénztár",
    "E028 Wellness Országos Önkéntes Egészségpénztár",
    "E029 Prémium Egészségbiztosítási Pénztár",
};

QString nev(const QStringList &penztarak, const QString &kod)
{
    const auto hol = std::find_if(penztarak.begin(), penztarak.end(), [&](auto &p) { return p.startsWith(kod + " "); });
    return hol == penztarak.end() ? "" : hol->mid(5);
}
} // namespace

QString NyugdijpenztarNev(int szam)
{
    return nev(NYUGDIJPENZTARAK, szam < 100 ? NullaToltes(szam, 4) : "NK" + NullaToltes(szam - 100, 2));
}

QString EgeszsegpenztarNev(int szam)
{
    return nev(EGESZSEGPENZTARAK, "E" + NullaToltes(szam, 3));
}

QStringList NyugdijpenztarValasztek()
{
    return QStringList("Válasszon pénztárt!") + NYUGDIJPENZTARAK.mid(1); // without the state system
}

QStringList EgeszsegpenztarValasztek()
{
    return QStringList("Válasszon pénztárt!") + EGESZSEGPENZTARAK;
}
