#include "platform/Smtp.h"
#include "platform/Atvitel.h"

#include <QDateTime>
#include <QFileInfo>
#include <QRegularExpression>
#include <QUrl>
#include <QUuid>
#include <memory>

namespace
{
// One line, whatever a name or a subject holds: a line break in it would begin another header or command.
QString egySor(const QString &szoveg)
{
    QString sor;
    for (const QChar c : szoveg)
        if (c.category() != QChar::Other_Control)
            sor += c;
    return sor.trimmed();
}

// The first address, without the name that may stand before it or whatever follows: a letter with wages goes to one
// mailbox. Empty when there is none, or when a comma stands in it in place of a dot.
QString cimCsak(QString cim)
{
    static const QRegularExpression idezet("\"[^\"]*\""), felsorolas("[\\p{C},;]+"), kapocs("<([^<>]*)>"),
        szokoz("\\s+"), email("^[^\\s@<>]+@[^\\s@<>]+\\.[^\\s@<>]+$"),
        vesszoPontHelyett("^[^@]*@[^\\s,;<>]+,(?!\\s)[^@,;]+([,;]|$)");
    if (cim.remove(idezet).contains(vesszoPontHelyett))
        return {};
    cim = cim.section(felsorolas, 0, 0, QString::SectionSkipEmpty);
    if (const auto kapocsban = kapocs.match(cim); kapocsban.hasMatch())
        cim = kapocsban.captured(1);
    cim = cim.section(szokoz, 0, 0, QString::SectionSkipEmpty);
    return email.match(cim).hasMatch() ? cim : QString();
}

QString nemCim(const LevelCim &cim)
{
    return "Küldési hiba: ez nem e-mail cím: \"" + egySor(cim.cim) + "\"";
}

bool egyszeru(const QString &szoveg, const QString &jelek = " ._-")
{
    return std::all_of(szoveg.begin(), szoveg.end(),
                       [&](QChar c) { return c < QChar(127) && (c.isLetterOrNumber() || jelek.contains(c)); });
}

// A text for a header: plain letters as they stand, any other as encoded words of at most 75 characters.
QByteArray kodolt(const QString &szoveg)
{
    const QString sor = egySor(szoveg);
    if (egyszeru(sor))
        return sor.toLatin1();
    QByteArray szavak, szo;
    const auto lezar = [&] {
        szavak += (szavak.isEmpty() ? "=?UTF-8?B?" : "\r\n =?UTF-8?B?") + szo.toBase64() + "?=";
        szo.clear();
    };
    for (const char32_t betu : sor.toUcs4()) {
        const QByteArray b = QString::fromUcs4(&betu, 1).toUtf8();
        if (szo.size() + b.size() > 45)
            lezar();
        szo += b;
    }
    lezar();
    return szavak;
}

QByteArray cimmezo(const LevelCim &cim)
{
    const QByteArray nev = kodolt(cim.nev);
    return (nev.isEmpty() ? "<" : nev + " <") + cimCsak(cim.cim).toUtf8() + ">";
}

// Some mail programs know only the plain form of a name.
QByteArray mellekletFejlec(const QString &nev)
{
    const QByteArray eleje = "Content-Disposition: attachment; filename";
    return egyszeru(nev, " ._-()") ? eleje + "=\"" + nev.toLatin1() + "\""
                                   : eleje + "*=UTF-8''" + QUrl::toPercentEncoding(nev);
}

struct Lista {
    curl_slist *elso = nullptr;
    ~Lista() { curl_slist_free_all(elso); }
    void hozzaad(const QByteArray &sor) { elso = curl_slist_append(elso, sor.constData()); }
};

// What the server refuses: the beginning of the command, since the rest may be a password, and its answer.
struct Visszautasitas {
    QByteArray parancs, valasz;
};

int figyel(CURL *, curl_infotype irany, char *adat, std::size_t hossz, void *hova)
{
    auto &v = *static_cast<Visszautasitas *>(hova);
    const QByteArray sor = QByteArray(adat, qsizetype(hossz)).trimmed();
    if (irany == CURLINFO_HEADER_OUT && !sor.startsWith("QUIT"))
        v = {sor.left(4), {}};
    else if (irany == CURLINFO_HEADER_IN && sor.left(3).toInt() >= 400)
        v.valasz += (v.valasz.isEmpty() ? "" : " ") + sor;
    return 0;
}

// Many servers judge the sender only when they hear of a recipient: "<ber@ceg.hu>: Sender address rejected".
bool feladorolSzol(const QByteArray &valasz)
{
    static const QRegularExpression cimek("\\S+@\\S+");
    const QString szoveg = QString::fromUtf8(valasz).remove(cimek).toLower();
    return szoveg.contains("sender") && !szoveg.contains("recipient");
}

QString hibaOka(CURLcode kod, const Visszautasitas &v)
{
    switch (kod) {
    case CURLE_LOGIN_DENIED:
        return "a kiszolgáló nem fogadta el a felhasználónevet vagy a jelszót";
    case CURLE_COULDNT_RESOLVE_HOST:
    case CURLE_COULDNT_CONNECT:
        return "a kiszolgáló nem érhető el. Ellenőrizze a nevét, a portot és az internetkapcsolatot";
    case CURLE_PEER_FAILED_VERIFICATION:
        return "a kiszolgáló tanúsítványa nem megbízható";
    case CURLE_SSL_CONNECT_ERROR:
        return "nem jött létre a titkosított kapcsolat";
    case CURLE_OPERATION_TIMEDOUT:
        return "a kiszolgáló nem válaszolt időben";
    default:
        break;
    }
    if (v.valasz.isEmpty())
        return "megszakadt a kapcsolat a kiszolgálóval";
    if (v.parancs == "RCPT")
        return feladorolSzol(v.valasz) ? FELADO_ELUTASITVA : "a kiszolgáló nem fogadja el a címzettet";
    if (v.valasz.startsWith("552") || v.valasz.contains("5.3.4"))
        return "túl nagy a levél";
    return v.parancs == "MAIL" ? FELADO_ELUTASITVA : "a kiszolgáló nem veszi át a levelet";
}

// Logs in and does what the transfer was set up for. Empty, or what has failed.
QString lebonyolit(Atvitel &atvitel, const SmtpFiok &fiok)
{
    QUrl cim;
    cim.setScheme(fiok.port == 465 ? "smtps" : "smtp");
    cim.setHost(fiok.kiszolgalo.trimmed());
    cim.setPort(fiok.port);
    if (cim.host().isEmpty())
        return "Csatlakozási hiba: nincs beállítva a levélküldő kiszolgáló neve.";
    atvitel.beallit(CURLOPT_USE_SSL, long(fiok.titkositatlanIs ? CURLUSESSL_TRY : CURLUSESSL_ALL));
    // Some servers take their time, and examine attachments before they answer.
    atvitel.beallit(CURLOPT_CONNECTTIMEOUT, 60L);
    atvitel.beallit(CURLOPT_SERVER_RESPONSE_TIMEOUT, 120L);
    atvitel.beallit(CURLOPT_LOW_SPEED_TIME, 150L);
    if (!fiok.felhasznalo.isEmpty()) {
        atvitel.beallit(CURLOPT_USERNAME, fiok.felhasznalo.toUtf8().constData());
        atvitel.beallit(CURLOPT_PASSWORD, fiok.jelszo.toUtf8().constData());
    }

    Visszautasitas elutasitva;
    atvitel.beallit(CURLOPT_VERBOSE, 1L);
    atvitel.beallit(CURLOPT_DEBUGFUNCTION, figyel);
    atvitel.beallit(CURLOPT_DEBUGDATA, &elutasitva);
    const CURLcode eredmeny = atvitel.futtat(cim.toString(QUrl::FullyEncoded));
    atvitel.beallit(CURLOPT_VERBOSE, 0L); // the connection lives longer than what listens here
    if (eredmeny == CURLE_OK)
        return {};
    if (eredmeny == CURLE_USE_SSL_FAILED)
        return "Csatlakozási hiba: a kiszolgáló nem kínál titkosított kapcsolatot, titkosítás nélkül pedig nem megy ki "
               "levél.";
    curl_off_t csatlakozott = 0; // when the connection stood, with its encryption
    curl_easy_getinfo(atvitel.kapcsolat(), fiok.titkositatlanIs ? CURLINFO_CONNECT_TIME_T : CURLINFO_APPCONNECT_TIME_T,
                      &csatlakozott);
    return (csatlakozott > 0 && eredmeny != CURLE_LOGIN_DENIED ? "Küldési hiba: " : "Csatlakozási hiba: ") +
           hibaOka(eredmeny, elutasitva) + " (" +
           (elutasitva.valasz.isEmpty() ? atvitel.hibaSzoveg(eredmeny) : QString::fromUtf8(elutasitva.valasz)) + ")";
}
} // namespace

QString smtpEllenorzes(const SmtpFiok &fiok, const LevelCim &felado)
{
    if (felado.cim.trimmed().isEmpty())
        return "Küldési hiba: nincs beállítva a küldő e-mail címe.";
    const QString cim = cimCsak(felado.cim);
    if (cim.isEmpty())
        return nemCim(felado);
    Atvitel atvitel;
    atvitel.beallit(CURLOPT_NOBODY, 1L);
    atvitel.beallit(CURLOPT_CUSTOMREQUEST, ("MAIL FROM:<" + cim + ">").toUtf8().constData());
    const QString hiba = lebonyolit(atvitel, fiok);
    return hiba.isEmpty() ? hiba : hiba + " (feladó: " + cim + ")";
}

QString smtpKuldes(const SmtpFiok &fiok, const Level &level)
{
    for (const LevelCim &cim : {level.felado, level.cimzett})
        if (cimCsak(cim.cim).isEmpty())
            return nemCim(cim);
    if (!QFileInfo(level.melleklet).isReadable())
        return "Küldési hiba: nem olvasható a melléklet: " + level.melleklet;

    Atvitel atvitel;
    const QByteArray felado = cimCsak(level.felado.cim).toUtf8();
    Lista cimzettek, fejlecek, mellekletFejlecek;
    cimzettek.hozzaad(cimCsak(level.cimzett.cim).toUtf8());
    atvitel.beallit(CURLOPT_MAIL_FROM, felado.constData());
    atvitel.beallit(CURLOPT_MAIL_RCPT, cimzettek.elso);

    fejlecek.hozzaad("Date: " + QDateTime::currentDateTime().toString(Qt::RFC2822Date).toLatin1());
    fejlecek.hozzaad("From: " + cimmezo(level.felado));
    fejlecek.hozzaad("To: " + cimmezo(level.cimzett));
    fejlecek.hozzaad("Subject: " + kodolt(level.targy));
    fejlecek.hozzaad("Message-ID: <" + QUuid::createUuid().toByteArray(QUuid::WithoutBraces) + "@" +
                     felado.mid(felado.indexOf('@') + 1) + ">");
    atvitel.beallit(CURLOPT_HTTPHEADER, fejlecek.elso);

    const std::unique_ptr<curl_mime, decltype(&curl_mime_free)> tartalom(curl_mime_init(atvitel.kapcsolat()),
                                                                         curl_mime_free);
    curl_mimepart *szoveg = curl_mime_addpart(tartalom.get());
    curl_mime_data(szoveg, QString(level.szoveg).remove('\r').replace('\n', "\r\n").toUtf8().constData(),
                   CURL_ZERO_TERMINATED);
    curl_mime_type(szoveg, "text/plain; charset=UTF-8");
    curl_mime_encoder(szoveg, "quoted-printable");
    curl_mimepart *melleklet = curl_mime_addpart(tartalom.get());
    curl_mime_filedata(melleklet, QFile::encodeName(level.melleklet).constData());
    curl_mime_type(melleklet, "application/octet-stream");
    curl_mime_encoder(melleklet, "base64");
    mellekletFejlecek.hozzaad(mellekletFejlec(QFileInfo(level.melleklet).fileName()));
    curl_mime_headers(melleklet, mellekletFejlecek.elso, 0);
    atvitel.beallit(CURLOPT_MIMEPOST, tartalom.get());

    return lebonyolit(atvitel, fiok);
}
