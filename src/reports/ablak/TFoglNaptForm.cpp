#include "reports/ablak/TFoglNaptForm.h"

#include "platform/ablak/Nyomtato.h"
#include "platform/ablak/TListaKeszForm.h"
#include "reports/FoglalkoztatasiNaptar.h"
#include "store/nyomtatas/NyomtatottSzoveg.h"

namespace
{
bool vanNaptara(const JVtype &jogviszony)
{
    return jogviszony.jelleg != Jelleg::Egyszerusitett;
}
} // namespace

TFoglNaptForm::TFoglNaptForm()
    : JogviszonyNyomtatas("Foglalkoztatási naptár",
                          "SSz. JV Dolgozó neve               Belépés    Kilépés   Utolsó munkakör               ")
{
}

std::vector<JogviszonySor> TFoglNaptForm::jogviszonyok()
{
    return JogviszonyLista(
        0, {.szoveg = [](const JogviszonySor &s) { return sorEleje(s) + FixSzelesseg(s.munkakor.munkakor, 30); },
            .kell = vanNaptara});
}

void TFoglNaptForm::nyomtat()
{
    const std::vector<JogviszonySor> kik = nyomtatandok();
    if (!nyomtatoValasztas())
        return;
    const auto [elso, utolso] = nyomtatandoOldalak(int(kik.size()));
    const std::vector<JogviszonySor> lapok(kik.begin() + elso - 1, kik.begin() + utolso);
    ablak<TListaKeszForm>().leallithatoKozben([&] {
        kinyomtat([&](QPrinter &papir) {
            papir.setPageLayout(NyomtatasiLap(papir.pageLayout(), Tajolas::Fekvo));
            papir.setDocName("Palvena - nyomtatási eredmény");
            FoglalkoztatasiNaptar(papir, lapok);
        });
    });
}
