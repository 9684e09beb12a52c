#include "store/Kozteruletek.h"

const QStringList KozteruletJellegek =
    QString(
        "Válasszon!, köz, körút, tér, utca, út, útja, akna, akna_alsó, postafiók, akna_felső, alagút, alsó-rakpart, "
        "arborétum, autóút, állat és növénykert, állomás, árnyék, árok, átjáró, barakképület, barlang, bánya, "
        "bányatelep, bástya, bástyája, bejáró, bekötőút, csárda, csónakházak, domb, dűlő, dűlősor, dűlőterület, "
        "dűlőút, egyetemváros, egyéb, elágazás, emlékút, erdészház, erdészlak, erdő, erdősor, fasor, fasora, felső, "
        "forduló, föld, főmérnökség, főtér, főút, gát, gátőrház, gátsor, gyár, gyártelep, gyárváros, gyümölcsös, "
        "határsor, határút, ház, hegy, hegyhát, hegyhát dűlő, hegyhát köz, hídfő, hrsz., iskola, játszótér, kapu, "
        "kastély, kert, kertsor, kilátó, kioszk, kocsiszín, kolónia, korzó, kör, körönd, körtér, körvasútsor, körzet, "
        "kultúrpark, kunyhó, kút, kültelek, külterület, lakóház, lakónegyed, lakópark, lakótelep, lejáró, lejtő, "
        "lépcső, liget, major, malom, menedékház, mélyút, munkásszálló, műút, oldal, orom, őrház, őrházak, őrházlak, "
        "park, parkja, parkoló, part, pavilon, pálya, pályaudvar, piac, pihenő, pince, pincesor, puszta, rakpart, "
        "repülőtér, rész, rét, sarok, sánc, sávház, sétány, sor, sora, sportpálya, sporttelep, stadion, strandfürdő, "
        "sugárút, szállás, szállások, szer, szél, sziget, szivattyútelep, szőlő, szőlőhegy, szőlők, tag, tanya, "
        "tanyák, telep, temető, tere, tető, téli kikötő, tömb, turistaház, udvar, utak, utcája, útőrház, üdülő, "
        "üdülő-part, üdülő-sor, üdülő-telep, vadaskert, vadászház, vasútállomás, vasúti megálló, vasúti őrház, "
        "vasútsor, vágóhíd, vár, várköz, város, vezetőút, villasor, vízmű, völgy, zsilip, zug")
        .split(", ");

QString KozteruletNev(int kod)
{
    return kod > 0 ? KozteruletJellegek.value(kod) : QString();
}
