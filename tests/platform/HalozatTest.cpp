#include "ProbaKiszolgalo.h"
#include "platform/Alairas.h"
#include "platform/Letoltes.h"
#include "platform/Smtp.h"

namespace
{
const ProbaTanusitvany &sajat()
{
    static const ProbaTanusitvany t;
    return t;
}

QString melleklet()
{
    static QTemporaryDir mappa;
    const QString ut = mappa.filePath("Ács Őze 2018.pdf");
    QFile fajl(ut);
    fajl.open(QIODevice::WriteOnly);
    fajl.write("%PDF bérlap");
    return ut;
}
} // namespace

TEST(Letoltes, csak_az_egesz_fajlt_fogadja_el_megbizhato_kiszolgalotol)
{
    ProbaWeb web(sajat());
    const QByteArray nagy(3'000'000, 'x');
    web.fajlok = {{"/jo", {nagy}}, {"/csonka", {nagy.left(1000), 2000}}, {"/hossz-nelkul", {"abc", 0}}};
    EXPECT_EQ(Letolto().letolt(web.cim() + "/jo"), std::nullopt); // nobody vouches for the certificate
    const ProbaKiszolgalo::Megbizhato megbizhato(sajat());
    EXPECT_EQ(Letolto().letolt(web.cim() + "/jo"), nagy);
    for (const char *ut : {"/csonka", "/hossz-nelkul", "/nincs"})
        EXPECT_EQ(Letolto().letolt(web.cim() + ut), std::nullopt) << ut;
    EXPECT_EQ(Letolto().letolt(web.cim().replace("localhost", "127.0.0.1") + "/jo"),
              std::nullopt); // made out to another name

    ProbaWeb titkositatlan(sajat(), false);
    titkositatlan.fajlok["/jo"] = {"abc"};
    EXPECT_EQ(Letolto().letolt(titkositatlan.cim() + "/jo"), std::nullopt);
    EXPECT_EQ(Letolto(true).letolt(titkositatlan.cim() + "/jo"), "abc");
}

TEST(Letoltes, a_hallgato_kiszolgalo_mellett_el_az_ablak_es_megszakithato)
{
    ProbaKiszolgalo nema(sajat(), [](QSslSocket &kapcsolat) { kapcsolat.waitForDisconnected(10'000); });
    int hivasok = 0;
    QElapsedTimer ora;
    ora.start();
    EXPECT_EQ(Letolto().letolt(QString("https://localhost:%1/").arg(nema.port()),
                               [&](qint64, qint64) { return ++hivasok < 3; }),
              std::nullopt);
    EXPECT_EQ(hivasok, 3);
    EXPECT_LT(ora.elapsed(), 5000);
}

TEST(Alairas, csak_a_kulcs_gazdajanak_valtozatlan_tartalma_jo)
{
    const QByteArray tartalom = "program", alairas = sajat().alairas(tartalom);
    EXPECT_TRUE(alairasJo(tartalom, alairas, sajat().nyilvanosKulcs));
    EXPECT_FALSE(alairasJo("Program", alairas, sajat().nyilvanosKulcs));
    EXPECT_FALSE(alairasJo(tartalom, {}, sajat().nyilvanosKulcs));
    EXPECT_FALSE(alairasJo(tartalom, alairas, ProbaTanusitvany().nyilvanosKulcs));
    EXPECT_FALSE(alairasJo(tartalom, alairas, {}));
}

TEST(Smtp, a_level_titkositva_megy_ki_es_a_fejleceibe_semmi_nem_csempeszheto)
{
    const ProbaKiszolgalo::Megbizhato megbizhato(sajat());
    ProbaPosta posta(sajat());
    const Level level{{"ber@ceg.hu\r\nRCPT TO:<mas@gonosz.hu>", "Bérügyintéző\r\nBcc: mas@gonosz.hu"},
                      {"acs@dolgozo.hu", "Ács Őze"},
                      "Bérszámfejtő lap - Ács Őze 2018.pdf\nX-Gonosz: 1",
                      "Tisztelt Ács Őze !\n.\n\nÜdvözlettel",
                      melleklet()};
    EXPECT_EQ(smtpKuldes({"localhost", posta.port(), "nev", "jelszo"}, level), "");
    EXPECT_EQ(posta.parancsok.mid(1, 1), QStringList{"STARTTLS"});
    EXPECT_EQ(posta.parancsok.filter("* RCPT"), (QStringList{"* RCPT TO:<acs@dolgozo.hu>"}));
    EXPECT_EQ(posta.parancsok.filter("AUTH"),
              (QStringList{"* AUTH PLAIN " + QByteArray("\0nev\0jelszo", 11).toBase64()}));

    const QString kapott = QString::fromUtf8(posta.levelek.value(0));
    EXPECT_FALSE(kapott.contains("\r\nBcc") || kapott.contains("\r\nX-Gonosz") || kapott.contains("\r\nRCPT"));
    EXPECT_TRUE(kapott.contains("\r\nTo: =?UTF-8?B?" + QByteArray("Ács Őze").toBase64() + "?= <acs@dolgozo.hu>\r\n"));
    EXPECT_TRUE(kapott.contains("filename*=UTF-8''%C3%81cs%20%C5%90ze%202018.pdf"));
    EXPECT_TRUE(kapott.contains("Tisztelt =C3=81cs =C5=90ze !\r\n"));
    EXPECT_TRUE(kapott.contains("\r\n" + QByteArray("%PDF bérlap").toBase64() + "\r\n"));
    for (const QString &sor : kapott.split("\r\n"))
        EXPECT_LE(sor.size(), 120) << sor.toStdString();
}

TEST(Smtp, titkositas_nelkul_vagy_hamis_kiszolgalonak_semmit_nem_mond_el)
{
    const Level level{{"ber@ceg.hu", ""}, {"acs@dolgozo.hu", ""}, "Bér", "", melleklet()};
    const auto kuldes = [&](ProbaPosta &posta) {
        return smtpKuldes({"localhost", posta.port(), "nev", "jelszo"}, level);
    };
    const auto kezdete = [](const QString &kapott, const char *eleje) {
        EXPECT_TRUE(kapott.startsWith(eleje) && kapott.size() > QString(eleje).size()) << kapott.toStdString();
    };
    {
        ProbaPosta hamis(sajat());
        kezdete(kuldes(hamis), "Csatlakozási hiba: a kiszolgáló tanúsítványa nem megbízható (");
        EXPECT_EQ(hamis.parancsok.filter("AUTH"), QStringList());
    }
    const ProbaKiszolgalo::Megbizhato megbizhato(sajat());
    using enum ProbaPosta::Fajta;
    for (const auto &[fajta, hiba] :
         {std::pair(Titkositatlan, "Csatlakozási hiba: a kiszolgáló nem kínál titkosított kapcsolatot"),
          {BontAzUdvozlesUtan, "Csatlakozási hiba: megszakadt a kapcsolat a kiszolgálóval ("},
          {RosszJelszo, "Csatlakozási hiba: a kiszolgáló nem fogadta el a felhasználónevet vagy a jelszót (535 rossz "
                        "jelszo)"},
          {BontALevelKozben, "Küldési hiba: megszakadt a kapcsolat a kiszolgálóval ("}}) {
        ProbaPosta posta(sajat(), fajta);
        kezdete(kuldes(posta) + ' ', hiba);
        if (fajta == Titkositatlan) {
            EXPECT_EQ(posta.parancsok.filter("AUTH") + posta.parancsok.filter("MAIL"), QStringList());
        }
    }
    ProbaPosta valogatos(sajat());
    valogatos.elutasitva = {"acs@dolgozo.hu"};
    EXPECT_EQ(kuldes(valogatos), "Küldési hiba: a kiszolgáló nem fogadja el a címzettet (553-5.1.1 nincs ilyen 553 "
                                 "5.1.1 postafiok)");
    for (const auto &[valasz, kit] :
         {std::pair("553 5.7.1 <ber@ceg.hu>: Sender address rejected: not owned by user nev", "feladót"),
          {"550 5.1.1 <sender@dolgozo.hu>: User unknown", "címzettet"},
          {"550 5.7.1 <acs@dolgozo.hu>: Recipient address rejected: has blocked this sender", "címzettet"}}) {
        valogatos.elutasitas = valasz;
        EXPECT_EQ(kuldes(valogatos), QString("Küldési hiba: a kiszolgáló nem fogadja el a %1 (%2)").arg(kit, valasz));
    }
    valogatos.elutasitva = {};
    valogatos.atvetel = "552 5.3.4 sok";
    EXPECT_EQ(kuldes(valogatos), "Küldési hiba: túl nagy a levél (552 5.3.4 sok)");
    kezdete(smtpKuldes({"localhost", 1}, level), "Csatlakozási hiba: a kiszolgáló nem érhető el.");
    {
        ProbaPosta belso(sajat(), Titkositatlan); // an office may allow it for its own server
        EXPECT_EQ(smtpKuldes({"localhost", belso.port(), "nev", "jelszo", true}, level), "");
        EXPECT_EQ(belso.levelek.size(), 1);
    }
    Level hianyzo = level;
    hianyzo.melleklet += "x";
    EXPECT_TRUE(smtpKuldes({"localhost", 1}, hianyzo).startsWith("Küldési hiba: "));
    EXPECT_TRUE(smtpKuldes({}, level).startsWith("Csatlakozási hiba: "));
}

TEST(Smtp, egy_cimre_kuld_es_elore_kiderul_ha_a_kiszolgalo_nem_vesz_at_levelet)
{
    const ProbaKiszolgalo::Megbizhato megbizhato(sajat());
    ProbaPosta posta(sajat());
    posta.elutasitva = {"mas@ceg.hu"};
    const SmtpFiok fiok{"localhost", posta.port(), "nev", "jelszo"};
    EXPECT_EQ(smtpEllenorzes(fiok, {"ber@ceg.hu"}), "");
    const QString hiba = smtpEllenorzes(fiok, {"mas@ceg.hu"});
    EXPECT_TRUE(hiba.startsWith("Küldési hiba: ") && hiba.endsWith(" (feladó: mas@ceg.hu)")) << hiba.toStdString();
    EXPECT_EQ(smtpEllenorzes(fiok, {}), "Küldési hiba: nincs beállítva a küldő e-mail címe.");
    EXPECT_EQ(posta.parancsok.filter("RCPT"), QStringList());

    EXPECT_EQ(smtpKuldes(fiok, {{"ber@ceg.hu"}, {" acs@dolgozo.hu; mas@dolgozo.hu"}, "Bér", "", melleklet()}), "");
    EXPECT_EQ(posta.parancsok.filter("RCPT"), QStringList{"* RCPT TO:<acs@dolgozo.hu>"});
    EXPECT_TRUE(posta.levelek.value(0).contains("\r\nTo: <acs@dolgozo.hu>\r\n"));

    posta.parancsok.clear();
    const std::pair<const char *, const char *> cimek[] = {
        {"Kiss Éva <eva@x.hu>", "eva@x.hu"},
        {"\"Kiss, Éva\" < eva@x.hu >, Nagy Pál <pal@x.hu>", "eva@x.hu"},
        {"eva@x.hu (otthon)", "eva@x.hu"},
        {"eva@x.hu, Nagy Pál <pal@x.hu>", "eva@x.hu"},
        {"eva@x.hu,pal@x.hu", "eva@x.hu"},
        {"eva@x.hu, otthon", "eva@x.hu"},
        {"eva@film,hu", nullptr},
        {"eva@film.co,hu; pal@x.hu", nullptr},
        {"Kiss Éva <eva@film>", nullptr},
        {"Kiss Éva", nullptr},
        {"eva@x.hu@", nullptr},
        {"eva.x.hu; pal@x.hu", nullptr},
        {"Kiss Éva <>", nullptr},
        {"", nullptr},
    };
    QStringList vart;
    for (const auto &[cim, jo] : cimek) {
        const QString eredmeny = smtpKuldes(fiok, {{"ber@ceg.hu"}, {cim}, "Bér", "", melleklet()});
        EXPECT_EQ(eredmeny, jo ? QString() : QString("Küldési hiba: ez nem e-mail cím: \"%1\"").arg(cim));
        if (jo)
            vart += QString("* RCPT TO:<%1>").arg(jo);
    }
    EXPECT_EQ(posta.parancsok.filter("RCPT"), vart);
    EXPECT_EQ(posta.parancsok.filter("MAIL").size(), vart.size()) << "refused before anything is sent";
}
