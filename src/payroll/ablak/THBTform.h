#pragma once
#include "payroll/ablak/THBlapForm.h"

// The page of a full weekly payroll, which withholds tax and contributions.
class THBTform : public THBlapForm
{
public:
    THBTform();

    QGroupBox *vonasok = ujOszlop("Levont előleg és járulékok");
    KijelzoEdit *ESZJAeloleg = mezo("SZJA előleg", new SzamKijelzo(10));
    KijelzoEdit *Enyugd = mezo("Nyugdíjjárulék", new SzamKijelzo(10));
    KijelzoEdit *EEgb = mezo("Egészségbiztosítási járulék", new SzamKijelzo(10));
    KijelzoEdit *EMPJ = mezo("Munkaerőpiaci járulék", new SzamKijelzo(10));

protected:
    void szamol() override;

private:
    void utalando();
};
