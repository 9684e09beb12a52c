#pragma once
#include "certificates/JelenletiIv.h"
#include "platform/ablak/Mezok.h"
#include "reports/ablak/JogviszonyNyomtatas.h"
#include "store/Datumok.h"
#include "store/ablak/HonapValaszto.h"

// Prints empty attendance sheets for the ticked employment relationships of a month.
class TJelNyForm : public JogviszonyNyomtatas
{
public:
    TJelNyForm();

    ValasztoBox *CBHonap = mezo("Hónap", new HonapValaszto("Válasszon hónapot!"));
    SzovegEdit *EMHirsz = mezo("Munkahely irányító szám", new SzovegEdit(4, true));
    QGroupBox *kiegeszitok = ujOszlop({});
    QCheckBox *CBalairas = kiegeszito("Aláírás nyomtatása");
    QCheckBox *CBnapOssz = kiegeszito("Összesítő adatok nyomtatása");
    QCheckBox *CBnapNev = kiegeszito("Nap nevek nyomtatása");
    QPushButton *RendbenGomb = gomb("Rendben", [this] { nyomtat(); });
    QPushButton *MegseGomb = megseGomb("Mégse");

protected:
    std::vector<JogviszonySor> jogviszonyok() override;
    void betolt() override;
    QWidget *elsoMezo() override { return CBHonap; }
    void nyomtat() override;

private:
    QCheckBox *kiegeszito(const QString &cim);
    JelenletiIvValasztas valasztas() const;
    void ujraszur(); // lists anew what the month and the workplace let through

    QString m_irsz; // of the list
};
