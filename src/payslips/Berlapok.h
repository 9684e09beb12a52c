#pragma once
#include "payroll/JogviszonyLista.h"
#include "payslips/BerszamfejtoLap.h"

// The payslip of a stored payroll.
Berlap TaroltBerlap(const HonapAdatok &honap, const BJtype &fej, const JogviszonySor &kie);

struct BerlapValogatas {
    enum : Integer { Mind, CsakNormal, CsakEgyedi };

    ShortString<4> irsz; // of the workplace begins with this
    Integer peldany = 1;
    Integer lapfajta = Mind;

    bool megfelel(const BJtype &fej, const JVMtype &munkakor) const;
};

// The payslips of all payrolls that these jobs have in the month, in the order of the list, each as often as wanted.
void Berlapok(int honap, std::span<const JogviszonySor> sorok, const BerlapValogatas &valogatas,
              const std::function<void(const Berlap &)> &mindegyik);
