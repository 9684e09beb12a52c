#pragma once
#include "payroll/ablak/THBlapForm.h"

// The page of a full weekly payroll, which withholds tax and contributions.
class THBTform : public THBlapForm
{
public:
    THBTform();

    QGroupBox *vonasok = ujOszlop("Levont előleg és járulékok");
    KijelzoEdit *ESZJAeloleg = mezo("SZJA előleg", new KijelzoEdit(10));
    KijelzoEdit *Enyugd = mezo("Nyugdíjjárulék", new KijelzoEdit(10));
    KijelzoEdit *EEgb = mezo("Egészségbiztosítási járulék", new KijelzoEdit(10));
    KijelzoEdit *EMPJ = mezo("Munkaerőpiaci járulék", new KijelzoEdit(10));

protected:
    void szamol() override;

private:
    void utalando();
};
