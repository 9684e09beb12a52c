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

// The payslips of a month, job by job. What they share is read once: make it before the loop.
class BerlapForras
{
public:
    explicit BerlapForras(int honap);
    // Of all payrolls that the job has in the month; none when it was deleted since the list was made.
    std::vector<Berlap> operator()(const JogviszonySor &sor, const BerlapValogatas &valogatas = {}) const;
    const BerlapTorzs &torzs() const { return *m_torzs; }

private:
    const std::shared_ptr<const BerlapTorzs> m_torzs;
    const HonapAdatok &m_honap;
};

// The payslips of these jobs in the order of the list, each as often as wanted.
void Berlapok(int honap, std::span<const JogviszonySor *const> sorok, const BerlapValogatas &valogatas,
              const std::function<void(const Berlap &)> &mindegyik);
