#include "store/ablak/TDOSnyForm.h"

#include "platform/Utvonal.h"
#include "platform/ablak/Nyomtato.h"
#include "store/Allapot.h"
#include "store/ablak/TNyomt.h"
#include "store/nyomtatas/NyersNyomtatas.h"

TDOSnyForm::TDOSnyForm() : Urlap("DOS nyomtatás")
{
    RBhp->setChecked(true);
    ProgressBar1->setMinimumWidth(260);
}

void TDOSnyForm::betolt()
{
    CBport->setCurrentIndex(0);
    ProgressBar1->reset();
}

void TDOSnyForm::nyomtat()
{
    auto &elonezet = ablak<TNyomt>();
    const int port = CBport->currentIndex() + 1;
    std::unique_ptr<QFile> hova = port <= 2 ? nyomtatoPort(port) : nullptr;
    const bool porton = hova != nullptr;
    if (!porton) {
        hova = std::make_unique<QFile>(utvonal({ProgramKonyvtar, "wnyomtat.txt"}));
        if (!hova->open(QIODevice::WriteOnly | QIODevice::Unbuffered))
            throw IOHiba(*hova);
    }
    const NyomtatottSzoveg szoveg;
    const NyersBeallitas hogyan{RBhp->isChecked() ? Nyomtatonyelv::HP : Nyomtatonyelv::Epson, CBdosKar->isChecked(),
                                elonezet.csakOldal()};
    ProgressBar1->setRange(0, int(szoveg.betuk().size()));
    NyersNyomtatas(szoveg, *hova, hogyan, [this](int kesz) { ProgressBar1->setValue(kesz); });
    ProgressBar1->setValue(ProgressBar1->maximum());
    hova->close();
    if (!porton && nyomtatoValasztas())
        elonezet.Kikuldes();
    accept();
}
