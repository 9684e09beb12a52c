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
    // Enables each button by what is loaded, selected and ticked: after every change of these.
    virtual void gombokBeallitasa() {}
    void jelolesValtozott() override { gombokBeallitasa(); }
    void sorok() override;

    std::vector<JogviszonySor> m_sorok;
};
