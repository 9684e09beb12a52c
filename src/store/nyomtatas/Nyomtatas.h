#pragma once
#include "store/nyomtatas/Jelek.h"
#include "store/rekordok/NYCONFtype.h"

#include <QFile>

enum class Tajolas { Allo, Fekvo };

// The print text of the last job, and how its pages lie; both stay until the next one begins.
QString NyomtFile();
inline Tajolas NyomtTajolas = Tajolas::Allo;

// What the settings window takes: margins in millimetres, and lines a page.
struct Hatarok {
    Integer legalabb, legfeljebb;
    bool tartalmazza(Integer szam) const { return szam >= legalabb && szam <= legfeljebb; }
};
inline constexpr Hatarok MARGO_HATARAI{0, 100}, LAPSOROK_HATARAI{10, 999};

// The company's printer settings. What lies outside their limits counts as the default: a damaged left margin would
// fill the disk with blanks.
NYCONFtype NyomtatoBeallitasok();

// A print job: what a report writes from its beginning to NyomtatasVege. The text is then shown, printed, saved
// or mailed as often as wanted.
class Nyomtatas
{
public:
    // Reads the settings of the company anew and empties the print text.
    explicit Nyomtatas(Tajolas tajolas = Tajolas::Allo);

    void ir(const QString &szoveg);
    void sor(const QString &szoveg = {}) { ir(szoveg + "\r\n"); }
    // The three lines that head the pages of most reports: the program's version and the company.
    void LapFejlec();
    // Nothing is complete before this; an error of writing shows here at the latest.
    void NyomtatasVege();

private:
    QFile m_fajl;
};
