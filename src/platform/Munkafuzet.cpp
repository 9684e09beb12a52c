#include "platform/Munkafuzet.h"
#include "platform/Hiba.h"
#include "platform/Zip.h"

#include <QDateTime>
#include <QFile>
#include <QHash>
#include <QRegularExpression>
#include <QXmlStreamReader>
#include <cmath>
#include <freexl.h>

namespace
{
using Kezelo = std::function<bool(int sor, const QStringList &cellak)>;

constexpr int LEGTOBB_OSZLOP = 16384;

QString szamSzoveg(double x)
{
    QString szoveg = QString::number(x, 'g', 15);
    if (szoveg.contains('e')) // long identifiers keep their digits
        szoveg = QString::number(x, 'f', std::abs(x) < 1 ? 15 : 0);
    return szoveg.replace('.', ',');
}

// Dates are stored as days since the end of 1899, the time as a part of the day.
QString datumSzoveg(double x, bool datum1904)
{
    const qint64 masodperc = std::llround((x + (datum1904 ? 1462 : 0)) * 86400);
    const qint64 nap = masodperc / 86400;
    const QString ido = QTime(0, 0).addSecs(int(masodperc % 86400)).toString("hh:mm:ss");
    if (nap == 0)
        return ido;
    // The numbering counts a 29 February 1900 that never was.
    const QString datum = QDate(1899, 12, 30).addDays(nap < 60 ? nap + 1 : nap).toString("yyyy.MM.dd");
    return masodperc % 86400 == 0 ? datum : datum + " " + ido;
}

bool datumFormatum(int kod, const QString &minta)
{
    if (minta.isEmpty())
        return (kod >= 14 && kod <= 22) || (kod >= 27 && kod <= 36) || (kod >= 45 && kod <= 47) ||
               (kod >= 50 && kod <= 58);
    static const QRegularExpression szovegek("\"[^\"]*\"|\\\\.|_.|\\[(?![hms]+\\])[^\\]]*\\]",
                                             QRegularExpression::CaseInsensitiveOption);
    static const QRegularExpression datumJel("[ymdhs]", QRegularExpression::CaseInsensitiveOption);
    return QString(minta).remove(szovegek).contains(datumJel);
}

class Xlsx
{
public:
    explicit Xlsx(const QString &ut) : m_zip(ut), m_ut(ut) {}

    void olvas(const Kezelo &sor)
    {
        const auto csomag = kapcsolatok("");
        const auto fuzetHelye =
            std::find_if(csomag.begin(), csomag.end(), [](const Kapcsolat &k) { return k.fajta == "officeDocument"; });
        if (fuzetHelye == csomag.end())
            throw hiba();
        const auto reszek = kapcsolatok(fuzetHelye->cel);
        const QString lap = elsoLap(fuzetHelye->cel, reszek);
        for (const Kapcsolat &resz : reszek) {
            if (resz.fajta == "sharedStrings")
                szovegekBetoltese(resz.cel);
            else if (resz.fajta == "styles")
                formatumokBetoltese(resz.cel);
        }
        lapOlvasas(lap, sor);
    }

private:
    struct Kapcsolat {
        QString fajta, cel;
    };

    Hiba hiba() const { return Hiba("A munkafüzet nem olvasható: " + m_ut); }

    // Walks through the elements of a member; the handler may read on inside the element that it gets.
    template <class F> void elemek(const QString &tag, F kezelo) const
    {
        const auto adat = m_zip.megnyit(tag);
        if (!adat)
            throw hiba();
        QXmlStreamReader xml(adat.get());
        while (!xml.atEnd()) {
            if (xml.readNext() == QXmlStreamReader::StartElement && !kezelo(xml))
                return;
        }
        if (xml.hasError())
            throw hiba();
    }

    // What a member refers to, by its identifier.
    QHash<QString, Kapcsolat> kapcsolatok(const QString &tag) const
    {
        const QString mappa = tag.left(tag.lastIndexOf('/') + 1);
        QHash<QString, Kapcsolat> talalt;
        elemek(mappa + "_rels/" + tag.mid(mappa.size()) + ".rels", [&](QXmlStreamReader &xml) {
            const auto a = xml.attributes();
            if (xml.name() == u"Relationship") {
                const QString cel = a.value("Target").toString();
                talalt[a.value("Id").toString()] = {a.value("Type").toString().section('/', -1),
                                                    cel.startsWith('/') ? cel.mid(1) : mappa + cel};
            }
            return true;
        });
        return talalt;
    }

    QString elsoLap(const QString &fuzet, const QHash<QString, Kapcsolat> &reszek)
    {
        QString lap;
        elemek(fuzet, [&](QXmlStreamReader &xml) {
            const auto attributumok = xml.attributes();
            if (xml.name() == u"workbookPr")
                m_datum1904 = igaz(attributumok.value("date1904"));
            for (const QXmlStreamAttribute &a : attributumok) {
                if (xml.name() == u"sheet" && a.name() == u"id" && lap.isEmpty() &&
                    reszek.value(a.value().toString()).fajta == "worksheet")
                    lap = reszek[a.value().toString()].cel;
            }
            return true;
        });
        return lap;
    }

    static bool igaz(QStringView ertek) { return ertek == u"1" || ertek == u"true"; }

    // The text of the element and of its runs, without the reading aids of Eastern scripts.
    static QString szoveg(QXmlStreamReader &xml, bool futamban = false)
    {
        QString osszes;
        while (xml.readNextStartElement()) {
            if (xml.name() == u"t")
                osszes += xml.readElementText();
            else if (xml.name() == u"r" && !futamban) // a hostile file may hold any number of runs in each other
                osszes += szoveg(xml, true);
            else
                xml.skipCurrentElement();
        }
        return osszes;
    }

    void szovegekBetoltese(const QString &tag)
    {
        elemek(tag, [&](QXmlStreamReader &xml) {
            if (xml.name() == u"si")
                m_szovegek.append(szoveg(xml));
            return true;
        });
    }

    void formatumokBetoltese(const QString &tag)
    {
        QHash<int, QString> mintak;
        bool cellaFormatumok = false;
        elemek(tag, [&](QXmlStreamReader &xml) {
            const auto a = xml.attributes();
            const int kod = a.value("numFmtId").toInt();
            if (xml.name() == u"numFmt")
                mintak[kod] = a.value("formatCode").toString();
            else if (xml.name() == u"xf" && cellaFormatumok)
                m_datumok.append(datumFormatum(kod, mintak.value(kod)));
            else if (xml.name() == u"cellXfs" || xml.name() == u"cellStyles")
                cellaFormatumok = xml.name() == u"cellXfs";
            return true;
        });
    }

    void lapOlvasas(const QString &tag, const Kezelo &kesz) const
    {
        int sor = 0;
        elemek(tag, [&](QXmlStreamReader &xml) {
            if (xml.name() != u"row")
                return true;
            const QStringView szam = xml.attributes().value("r");
            sor = szam.isEmpty() ? sor + 1 : szam.toInt();
            QStringList cellak;
            while (xml.readNextStartElement()) {
                if (xml.name() != u"c") {
                    xml.skipCurrentElement();
                    continue;
                }
                const int oszlop = oszlopa(xml.attributes().value("r"), int(cellak.size()));
                while (cellak.size() < oszlop)
                    cellak.append(QString());
                cellak.append(cella(xml));
            }
            return xml.hasError() || kesz(sor, cellak);
        });
    }

    // "C7" is column 2; a cell that does not tell its place follows the last one.
    int oszlopa(QStringView hely, int kovetkezo) const
    {
        int oszlop = 0;
        for (const QChar c : hely) {
            if (c >= 'A' && c <= 'Z' && oszlop <= LEGTOBB_OSZLOP)
                oszlop = oszlop * 26 + c.unicode() - 'A' + 1;
        }
        if (hely.isEmpty())
            return kovetkezo;
        if (oszlop <= kovetkezo || oszlop > LEGTOBB_OSZLOP)
            throw hiba();
        return oszlop - 1;
    }

    QString cella(QXmlStreamReader &xml) const
    {
        const QString fajta = xml.attributes().value("t").toString();
        const int formatum = xml.attributes().value("s").toInt();
        QString ertek;
        while (xml.readNextStartElement()) {
            if (xml.name() == u"v")
                ertek = xml.readElementText();
            else if (xml.name() == u"is")
                ertek = szoveg(xml);
            else
                xml.skipCurrentElement();
        }
        if (fajta == "s")
            return m_szovegek.value(ertek.toInt());
        if (fajta == "b")
            return ertek == "1" ? "True" : "False";
        bool szamE = false;
        const double x = ertek.toDouble(&szamE);
        if (!(fajta.isEmpty() || fajta == "n") || !szamE)
            return ertek;
        return m_datumok.value(formatum) && x >= 0 && x < 3e6 ? datumSzoveg(x, m_datum1904) : szamSzoveg(x);
    }

    ZipOlvaso m_zip;
    QString m_ut;
    QStringList m_szovegek;
    QList<bool> m_datumok; // whether a cell format shows a date
    bool m_datum1904 = false;
};

QString cella(const FreeXL_CellValue &ertek)
{
    switch (ertek.type) {
    case FREEXL_CELL_INT:
        return QString::number(ertek.value.int_value);
    case FREEXL_CELL_DOUBLE:
        return szamSzoveg(ertek.value.double_value);
    case FREEXL_CELL_TEXT:
    case FREEXL_CELL_SST_TEXT:
    case FREEXL_CELL_TIME:
        return QString::fromUtf8(ertek.value.text_value);
    case FREEXL_CELL_DATE:
    case FREEXL_CELL_DATETIME:
        return QString::fromUtf8(ertek.value.text_value).replace('-', '.');
    default:
        return {};
    }
}

void xlsOlvasas(const QString &ut, const Kezelo &kesz)
{
    const void *fuzet = nullptr;
    const auto ellenoriz = [&](int eredmeny) {
        if (eredmeny != FREEXL_OK)
            throw Hiba("A munkafüzet nem olvasható: " + ut);
    };
    const auto bezaras = qScopeGuard([&] {
        if (fuzet)
            ::freexl_close(fuzet);
    });
    ellenoriz(::freexl_open(QFile::encodeName(ut).constData(), &fuzet));
    unsigned int sorok = 0;
    unsigned short oszlopok = 0;
    ellenoriz(::freexl_select_active_worksheet(fuzet, 0));
    ellenoriz(::freexl_worksheet_dimensions(fuzet, &sorok, &oszlopok));
    for (unsigned int sor = 0; sor < sorok; ++sor) {
        QStringList cellak;
        for (unsigned short oszlop = 0; oszlop < oszlopok; ++oszlop) {
            FreeXL_CellValue ertek;
            ellenoriz(::freexl_get_cell_value(fuzet, sor, oszlop, &ertek));
            cellak.append(cella(ertek));
        }
        if (!kesz(int(sor) + 1, cellak))
            return;
    }
}
} // namespace

void munkafuzetOlvasas(const QString &ut, const Kezelo &sor)
{
    QFile fajl(ut);
    if (!fajl.open(QIODevice::ReadOnly))
        throw IOHiba(fajl);
    if (fajl.peek(2) == "PK")
        Xlsx(ut).olvas(sor);
    else
        xlsOlvasas(ut, sor);
}
