#include "shell/ablak/MentesAblakok.h"
#include "platform/Level.h"
#include "shell/ablak/TMailKuldoForm.h"
#include "shell/ablak/TRendInfoForm.h"
#include "shell/ablak/TUgyfelMailForm.h"
#include "store/mentes/Csomag.h"

void MentesAblakok()
{
    levelKuldes.sajatLevelezovel = [](const QString &melleklet) { return ablak<TMailKuldoForm>().megnyit(melleklet); };
    levelKuldes.ugyfelszolgalatnak = [](const QString &melleklet) { ablak<TUgyfelMailForm>().megnyit(melleklet); };
    rendszerInformacio = [] {
        auto &form = ablak<TRendInfoForm>();
        form.Beolvasas();
        return form.sorok();
    };
}
