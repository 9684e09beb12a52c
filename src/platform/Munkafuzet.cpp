/*
 * Reads the first sheet of a workbook in a second process of this same program, so that a file
 * which crashes the libraries or eats up the memory ends only that process. munkafuzetOlvasas
 * starts it and passes the rows on to its caller; munkafuzetOlvasoFolyamat is the other end and
 * has to run before the program's normal start. Each row crosses the standard output as a length
 * and a QDataStream block. The exit code tells afterwards whether the rows were complete.
 */
#include "platform/Munkafuzet.h"
#include "platform/Hiba.h"
#include "platform/Zip.h"

#include <QCoreApplication>
#include <QDataStream>
#include <QDateTime>
#include <QDir>
#include <QHash>
#include <QProcess>
#include <QXmlStreamReader>
#include <cmath>
#include <freexl.h>
#ifdef _WIN32
#include <fcntl.h>
#include <io.h>
#include <windows.h>
#else
#include <sys/resource.h>
#endif

namespace
{
using Kezelo = std::function<bool(int sor, const QStringList &cellak)>;

constexpr int LEGTOBB_OSZLOP = 16384;
// Bytes that are unpacked, and bytes of the cells that are read. A sheet of 20,000 employees with 50 columns stays
// below; a hostile file of 2 MB can unpack to a thousand times its size.
constexpr qint64 KERET = 64'000'000;

// Kept apart from Olvashatatlan because the two lead to different exit codes and so to different
// advice for the user.
struct TulNagy : std::exception {
};
struct Olvashatatlan : std::exception {
};

QString szamSzoveg(double x)
{
    // 15 significant digits hide the rounding of binary fractions: 0.1 + 0.2 gives "0,3". Where
    // that yields an exponent, as in 1e+15, the number is written out as 1000000000000000.
    QString szoveg = QString::number(x, 'g', 15);
    if (szoveg.contains('e')) // long identifiers keep their digits
        szoveg = QString::number(x, 'f', std::abs(x) < 1 ? 15 : 0);
    return szoveg.replace('.', ',');
}

// Dates are stored as days since the end of 1899, the time as a part of the day.
QString datumSzoveg(double x, bool datum1904)
{
    // Rounded to whole seconds before it is split, so that a time just short of midnight moves to
    // the next day. 45292.5 is day 45292 with 43200 seconds left: "2024.01.01 12:00:00". Day 1 is
    // 1 January 1900, and days 59 and 60 both give 28 February.
    const qint64 masodperc = std::llround((x + (datum1904 ? 1462 : 0)) * 86400);
    const qint64 nap = masodperc / 86400;
    const QString ido = QTime(0, 0).addSecs(int(masodperc % 86400)).toString("hh:mm:ss");
    if (nap == 0)
        return ido;
    // The numbering counts a 29 February 1900 that never was.
    const QString datum = QDate(1899, 12, 30).addDays(nap < 60 ? nap + 1 : nap).toString("yyyy.MM.dd");
    return masodperc % 86400 == 0 ? datum : datum + " " + ido;
}

// Whether a number format shows a date or a time: it has one of their letters outside its texts and conditions.
bool datumMinta(QStringView minta)
{
    const auto datumJel = [](QChar c) { return QStringView(u"ymdhs").contains(c, Qt::CaseInsensitive); };
    // "General" has none of the letters. In [Red]0 the bracket is passed over, because not all of
    // its letters are date letters, and in 0" db" the quoted text is.
    for (qsizetype i = 0; i < minta.size(); ++i) {
        const QChar c = minta[i];
        if (c == '\\' || c == '_') { // the next character stands for itself, or for its width
            ++i;
        } else if (c == '"' || c == '[') {
            const qsizetype eleje = i + 1;
            i = minta.indexOf(c == '"' ? '"' : ']', eleje);
            if (i < 0)
                return false;
            const QStringView kozte = minta.sliced(eleje, i - eleje);
            if (c == '[' && !kozte.isEmpty() && std::all_of(kozte.begin(), kozte.end(), datumJel))
                return true; // [h]:mm counts on past a day
        } else if (datumJel(c))
            return true;
    }
    return false;
}

bool beepitettDatum(int kod)
{
    // Judges the format ids that the workbook does not describe itself; a numFmt of its own with
    // the same id goes before this.
    return (kod >= 14 && kod <= 22) || (kod >= 27 && kod <= 36) || (kod >= 45 && kod <= 47) || (kod >= 50 && kod <= 58);
}

// Reads on from a device as long as there is something left of an allowance.
class Keretes : public QIODevice
{
public:
    // The allowance is a reference, so that all members read from one workbook draw on the same
    // amount. Unbuffered, so that QIODevice does not read ahead and count bytes that nobody asked
    // for.
    Keretes(QIODevice &forras, qint64 &keret) : m_forras(forras), m_keret(keret) { open(ReadOnly | Unbuffered); }
    bool isSequential() const override { return true; }

protected:
    qint64 readData(char *hova, qint64 hossz) override
    {
        const qint64 olvasott = m_forras.read(hova, hossz);
        m_keret -= olvasott;
        return m_keret < 0 ? -1 : olvasott;
    }
    qint64 writeData(const char *, qint64) override { return -1; }

private:
    QIODevice &m_forras;
    qint64 &m_keret;
};

// Reads a zip of XML members that refer to each other by identifiers. The relationships lead from
// the package to the workbook and from there to the sheet, the shared texts and the styles.
class Xlsx
{
public:
    explicit Xlsx(const QString &ut) : m_zip(ut) {}

    void olvas(const Kezelo &sor)
    {
        const auto csomag = kapcsolatok("");
        const auto fuzetHelye =
            std::find_if(csomag.begin(), csomag.end(), [](const Kapcsolat &k) { return k.fajta == "officeDocument"; });
        if (fuzetHelye == csomag.end())
            hiba();
        const auto reszek = kapcsolatok(fuzetHelye->cel);
        const QString lap = elsoLap(fuzetHelye->cel, reszek);
        // Cells hold only indexes into the texts and formats, so both must be loaded before the
        // sheet, in whatever order the relationships list them.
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

    [[noreturn]] void hiba() const
    {
        // A used-up allowance reaches the XML reader as a broken file, so it is asked about first;
        // otherwise a file that is too large would be called unreadable.
        if (m_keret < 0)
            throw TulNagy();
        throw Olvashatatlan();
    }

    // Walks through the elements of a member; the handler may read on inside the element that it gets.
    template <class F> void elemek(const QString &tag, F kezelo) const
    {
        const auto adat = m_zip.megnyit(tag);
        if (!adat)
            hiba();
        Keretes keretes(*adat, m_keret);
        QXmlStreamReader xml(&keretes);
        while (!xml.atEnd()) {
            // A handler that returns false ends the walk, and what follows in the member is
            // neither read nor checked.
            if (xml.readNext() == QXmlStreamReader::StartElement && !kezelo(xml))
                return;
        }
        if (xml.hasError())
            hiba();
    }

    // What a member refers to, by its identifier.
    QHash<QString, Kapcsolat> kapcsolatok(const QString &tag) const
    {
        // The relationships of "xl/workbook.xml" are in "xl/_rels/workbook.xml.rels", those of the
        // package itself in "_rels/.rels".
        const QString mappa = tag.left(tag.lastIndexOf('/') + 1);
        QHash<QString, Kapcsolat> talalt;
        elemek(mappa + "_rels/" + tag.mid(mappa.size()) + ".rels", [&](QXmlStreamReader &xml) {
            const auto a = xml.attributes();
            if (xml.name() == u"Relationship") {
                // A target counts from the member's folder, "worksheets/sheet1.xml" becoming
                // "xl/worksheets/sheet1.xml", or from the root when it begins with a slash. Of the
                // type only the last part is kept, since the address before it differs between
                // variants of the format.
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
            // The identifier has a namespace prefix, as in r:id; comparing the local name finds it
            // under any prefix and does not mistake sheetId for it. Sheets of another kind, such
            // as charts, are passed over by the type of their relationship.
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
            // Cells refer to a text by its position, so an empty one has to be appended too.
            if (xml.name() == u"si")
                m_szovegek.append(szoveg(xml));
            return true;
        });
    }

    void formatumokBetoltese(const QString &tag)
    {
        QHash<int, bool> sajatok;
        // The same xf elements also stand in cellStyleXfs, ahead of cellXfs. Only those in cellXfs
        // are counted by the cells' s attribute; taking in the others would shift every index.
        bool cellaFormatumok = false;
        elemek(tag, [&](QXmlStreamReader &xml) {
            const auto a = xml.attributes();
            const int kod = a.value("numFmtId").toInt();
            if (xml.name() == u"numFmt")
                sajatok[kod] = datumMinta(a.value("formatCode"));
            else if (xml.name() == u"xf" && cellaFormatumok)
                m_datumok.append(sajatok.value(kod, beepitettDatum(kod)));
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
            // A row without a number follows the one before: after row 5 comes 6. Rows that the
            // file leaves out are not reported, so the numbers can jump.
            sor = szam.isEmpty() ? sor + 1 : szam.toInt();
            QStringList cellak;
            while (xml.readNextStartElement()) {
                if (xml.name() != u"c") {
                    xml.skipCurrentElement();
                    continue;
                }
                const int oszlop = oszlopa(xml.attributes().value("r"), int(cellak.size()));
                // Fills the places of cells that the file leaves out: A7 followed by C7 gives
                // three entries with an empty one in the middle.
                cellak.resize(oszlop);
                cellak.append(cella(xml));
            }
            // A row cut off by an error is not passed on; returning true leaves it to elemek to
            // report the error.
            return xml.hasError() || kesz(sor, cellak);
        });
    }

    // "C7" is column 2; a cell that does not tell its place follows the last one.
    int oszlopa(QStringView hely, int kovetkezo) const
    {
        int oszlop = 0;
        for (const QChar c : hely) {
            // Letters are digits of base 26 counted from 1: "AB7" gives 1, then 1 * 26 + 2 = 28,
            // which is index 27. The limit in the condition keeps a long run of letters from
            // overflowing.
            if (c >= 'A' && c <= 'Z' && oszlop <= LEGTOBB_OSZLOP)
                oszlop = oszlop * 26 + c.unicode() - 'A' + 1;
        }
        if (hely.isEmpty())
            return kovetkezo;
        // kovetkezo is the number of cells so far, so a column that repeats or goes back is
        // refused; thus the resize in lapOlvasas can only lengthen the row. A place without
        // letters gives 0 and is refused too.
        if (oszlop <= kovetkezo || oszlop > LEGTOBB_OSZLOP)
            hiba();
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
        // Texts, error values and empty cells are passed on as they stand.
        if (!(fajta.isEmpty() || fajta == "n") || !szamE)
            return ertek;
        // datumSzoveg relies on x not being negative; numbers outside the range are shown as plain
        // numbers even in a date format.
        return m_datumok.value(formatum) && x >= 0 && x < 3e6 ? datumSzoveg(x, m_datum1904) : szamSzoveg(x);
    }

    ZipOlvaso m_zip;
    // One allowance for all members together, mutable because the const methods that read use it
    // up.
    mutable qint64 m_keret = KERET;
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
        // freexl writes dates with hyphens; with dots they look like those from datumSzoveg.
        return QString::fromUtf8(ertek.value.text_value).replace('-', '.');
    default:
        return {};
    }
}

void xlsOlvasas(const QString &ut, const Kezelo &kesz)
{
    const void *fuzet = nullptr;
    const auto ellenoriz = [](int eredmeny) {
        if (eredmeny != FREEXL_OK)
            throw Olvashatatlan();
    };
    ellenoriz(::freexl_open(QFile::encodeName(ut).constData(), &fuzet));
    // Set up only after a successful opening; from here the workbook is closed on a return as well
    // as on an exception.
    const auto bezaras = qScopeGuard([&] { ::freexl_close(fuzet); });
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
        // freexl counts rows from 0, the handler from 1, as xlsx files do.
        if (!kesz(int(sor) + 1, cellak))
            return;
    }
}

constexpr char OLVASO[] = "--munkafuzet-olvasasa";
constexpr int SERULT = 1, TUL_NAGY = 2; // exit codes
// For each wait, not for the whole workbook: whenever data arrive, the time starts again.
constexpr int VARAKOZAS_MS = 30000;

// A few thousand bytes can make the libraries ask for any amount.
void memoriaKorlat()
{
    // 3 * 2^29 bytes are 1.5 GiB. An allocation beyond that fails, and the bad_alloc that follows
    // from new ends in the exit code TUL_NAGY.
    constexpr std::size_t KORLAT = std::size_t(3) << 29;
#ifdef _WIN32
    JOBOBJECT_EXTENDED_LIMIT_INFORMATION adat{};
    adat.BasicLimitInformation.LimitFlags = JOB_OBJECT_LIMIT_PROCESS_MEMORY;
    adat.ProcessMemoryLimit = KORLAT;
    const HANDLE csoport = CreateJobObjectW(nullptr, nullptr);
    SetInformationJobObject(csoport, JobObjectExtendedLimitInformation, &adat, sizeof adat);
    AssignProcessToJobObject(csoport, GetCurrentProcess());
#elif !defined(__SANITIZE_ADDRESS__) // which reserves far more for itself
    const rlimit korlat{KORLAT, KORLAT};
    ::setrlimit(RLIMIT_AS, &korlat);
#endif
}

// Writes each row to the standard output, behind its length.
void kiiras(const QString &ut)
{
    QFile fuzet(ut), kimenet;
    if (!fuzet.open(QIODevice::ReadOnly) || !kimenet.open(stdout, QIODevice::WriteOnly))
        throw Olvashatatlan();
    // A second allowance, for the output: many cells can refer to one long shared text, so a sheet
    // that unpacks small can still give very large rows.
    qint64 keret = KERET;
    const Kezelo kiir = [&](int sor, const QStringList &cellak) {
        QByteArray adat;
        QDataStream(&adat, QIODevice::WriteOnly) << sor << cellak;
        if ((keret -= adat.size()) < 0)
            throw TulNagy();
        // The length goes out in the machine's own byte order, which will do because both ends are
        // the same program on the same machine.
        const auto hossz = quint32(adat.size());
        kimenet.write(reinterpret_cast<const char *>(&hossz), sizeof hossz);
        // A failed write, as when the other end is gone, stops the reading.
        return kimenet.write(adat) == adat.size();
    };
    // The content decides, not the file name: a zip begins with these letters. peek leaves them
    // unread.
    if (fuzet.peek(2) == "PK")
        Xlsx(ut).olvas(kiir);
    else
        xlsOlvasas(ut, kiir);
}

// Waits for so many bytes of the other process; none when they do not come.
QByteArray kovetkezo(QProcess &olvaso, qint64 hossz)
{
    // Asked again after a failed wait, because the last bytes may be there although the process
    // has ended.
    while (olvaso.bytesAvailable() < hossz)
        if (!olvaso.waitForReadyRead(VARAKOZAS_MS) && olvaso.bytesAvailable() < hossz)
            return {};
    return olvaso.read(hossz);
}
} // namespace

std::optional<int> munkafuzetOlvasoFolyamat(int argc, char **argv)
{
    // No value means that this is an ordinary start and the program goes on; otherwise the value
    // is the exit code to end with.
    if (argc != 3 || qstrcmp(argv[1], OLVASO) != 0)
        return {};
    // On Windows the output is then switched to binary: text mode would add a byte before each
    // line feed in the data, and the lengths would no longer fit.
    const QCoreApplication program(argc, argv); // knows the path in every alphabet
#ifdef _WIN32
    ::_setmode(::_fileno(stdout), _O_BINARY);
#endif
    // Has to come before the first look at the workbook, which the limit is meant for.
    memoriaKorlat();
    try {
        kiiras(program.arguments().last());
        return 0;
    } catch (const TulNagy &) {
        return TUL_NAGY;
    } catch (const std::bad_alloc &) {
        return TUL_NAGY;
    } catch (const std::exception &) {
        return SERULT;
    }
}

void munkafuzetOlvasas(const QString &ut, const Kezelo &kesz)
{
    // Opened here only to report a missing or locked file with its reason; the other process could
    // tell no more than an exit code.
    if (QFile fajl(ut); !fajl.open(QIODevice::ReadOnly))
        throw IOHiba(fajl);
    QProcess olvaso;
    olvaso.setStandardErrorFile(QProcess::nullDevice());
    olvaso.start(QCoreApplication::applicationFilePath(), {OLVASO, ut});
    if (!olvaso.waitForStarted())
        throw Hiba("A munkafüzetek olvasója nem indítható: " + olvaso.errorString());
    // Also covers a handler that stops early or throws while the process is still writing.
    const auto leallitas = qScopeGuard([&] {
        olvaso.kill();
        olvaso.waitForFinished();
    });
    quint32 hossz = 0;
    for (QByteArray fej; !(fej = kovetkezo(olvaso, sizeof hossz)).isEmpty();) {
        std::memcpy(&hossz, fej.constData(), sizeof hossz);
        // When the block does not come in full, kovetkezo returns nothing, the stream fails and
        // the loop ends, leaving the verdict to the exit code.
        QDataStream adat(kovetkezo(olvaso, hossz));
        int sor = 0;
        QStringList cellak;
        adat >> sor >> cellak;
        if (adat.status() != QDataStream::Ok)
            break;
        if (!kesz(sor, cellak))
            return;
    }
    olvaso.waitForFinished(1000);
    const bool vege = olvaso.state() == QProcess::NotRunning;
    // The end of the rows alone proves nothing, since a crash looks the same. Only a normal end
    // with code 0 means that all were sent; on the errors below, the handler may already have had
    // some of them.
    if (vege && olvaso.exitStatus() == QProcess::NormalExit && olvaso.exitCode() == 0)
        return;
    // A process that is still running has kept silent for the whole waiting time, which is put
    // down to the size of the workbook.
    if (!vege || olvaso.exitCode() == TUL_NAGY)
        throw Elutasitas("A munkafüzet túl nagy. Mentse el külön a beolvasandó lapot, a felesleges sorok és oszlopok "
                         "nélkül: " +
                         QDir::toNativeSeparators(ut));
    throw Elutasitas("A munkafüzet nem olvasható: " + QDir::toNativeSeparators(ut));
}
