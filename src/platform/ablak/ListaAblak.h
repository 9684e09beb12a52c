#pragma once
#include "platform/ablak/TExtListBox.h"
#include "platform/ablak/Urlap.h"

// The base of every list window: a column head over the list, the search line below it, the buttons at the bottom.
class ListaAblak : public Urlap
{
public:
    ListaAblak(const QString &cim, const QString &fej);
    int listapoz = -1; // the line selected at the next loading

    QLabel *Fejsor = new QLabel;
    TExtListBox *Lista = new TExtListBox;
    KeresoSor *Kereses = new KeresoSor(Lista);
    QLabel *TetelLabel = new QLabel; // which line is selected, and how many there are

    // The column head; the list becomes as wide as it needs, with what may stand behind the columns.
    void oszlopok(const QString &fej, const QString &utanuk = "      [0000]");

protected:
    void hosszuLista(int sorok = 30); // shows so many lines at once; more than 30 do not fit a small screen
    virtual void sorok() {}           // fills the empty list
    virtual QString tetelek() const;  // what TetelLabel says
    void szamlalo() { TetelLabel->setText(tetelek()); }

    // Of a list whose lines can be ticked
    void pipasLista(); // the column head stands above the text behind the ticks
    std::vector<std::size_t> jeloltSorok() const;
    void jeloles(const std::function<bool(bool volt)> &uj);
    void mindetJeloli(bool be)
    {
        jeloles([be](bool) { return be; });
    }
    QPushButton *jelologomb(const QString &felirat, bool be); // ticks all lines or none
    virtual void jelolesValtozott() {}                        // by one of these buttons

    void betolt() override;
    void showEvent(QShowEvent *esemeny) override;
    QWidget *elsoMezo() override { return Lista; }
    void done(int eredmeny) override; // a search ends with the window

    static inline const QString ELTUNT =
        "Ezt a tételt közben egy másik munkaállomáson törölték vagy módosították. A listát újratöltöm.";

private:
    void tabSorrend();
    bool m_sorrendben = false;
};
