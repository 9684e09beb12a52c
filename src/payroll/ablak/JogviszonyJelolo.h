#pragma once
#include "payroll/JogviszonyLista.h"
#include "platform/ablak/ListaAblak.h"

// A list of employment relationships of which any number can be ticked.
class JogviszonyJelolo : public ListaAblak
{
public:
    JogviszonyJelolo(const QString &cim, const QString &fej);

    TExtListBox *JVlista = Lista;
    QLabel *JVlabel = TetelLabel;

protected:
    const JogviszonySor *kivalasztott() const; // as it was listed
    std::vector<const JogviszonySor *> jeloltek() const;
    void jeloles(const std::function<bool(bool volt)> &uj);
    QPushButton *jelologomb(const QString &felirat, bool be); // ticks all lines or none
    // Enables each button by what is loaded, selected and ticked: after every change of these.
    virtual void gombokBeallitasa() {}
    void sorok() override;

    std::vector<JogviszonySor> m_sorok;
};
