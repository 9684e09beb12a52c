#pragma once
#include "platform/Hiba.h"
#include "platform/Kerdes.h"

#include <QtWidgets>

// Every event handler runs under this guard: an exception becomes the program's error message
// and never leaves a slot. The interrupted handler is abandoned, the program goes on.
template <class F> void vedett(F &&kezelo)
{
    try {
        kezelo();
    } catch (const std::exception &hiba) {
        if (const QString szoveg = hibaSzoveg(hiba); !szoveg.isEmpty())
            uzenet(szoveg);
    }
}

// connect() with the guard around the handler.
template <class Kuldo, class Jel, class F> void kapcsol(const Kuldo *kuldo, Jel jel, QObject *fogado, F kezelo)
{
    QObject::connect(kuldo, jel, fogado, [kezelo](auto &&...) { vedett(kezelo); });
}

// Each window exists once: made on first use, kept until the program ends.
template <class Form> Form &ablak()
{
    static Form *form = new Form;
    return *form;
}

// Answers the program's questions with boxes on the screen.
class DobozValaszado : public Valaszado
{
public:
    void uzenet(const QString &szoveg) override;
    bool kerdes(const QString &szoveg) override;
    bool kockazatosKerdes(const QString &szoveg) override;
    std::optional<QString> bekeres(const QString &cim, const QString &felirat, const QString &alap,
                                   const ValaszEllenorzes &ellenorzes) override;
    QString fajlNyitas(const QString &cim, const QString &hol, const QString &szuro) override;
    void haladas(const QString &feladat, int szazalek) override;
};

// While it lives, the running operation shows on this bar how far it is, and not in the progress window.
class HaladasCsikon
{
public:
    explicit HaladasCsikon(QProgressBar *csik);
    ~HaladasCsikon();

private:
    QProgressBar *m_csik, *m_elozo;
};

// Fonts, colours, spacing and hints of the whole program.
void megjelenesBeallitas();
// Style sheets of texts: headings, and what needs the clerk's attention.
inline const QString FEJLEC = "color: #2b5a86;", FIGYELMEZTETO = "color: #c0221c;";
// The fixed-pitch font of lists and previews.
QFont listaBetu();
