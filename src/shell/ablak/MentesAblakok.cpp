#include "shell/ablak/MentesAblakok.h"
#include "platform/Level.h"
#include "shell/ablak/TMailKuldoForm.h"
#include "shell/ablak/TRendInfoForm.h"
#include "shell/ablak/TUgyfelMailForm.h"
#include "store/mentes/Csomag.h"

void MentesAblakok()
{
    levelKuldes.sajatLevelezovel = [](const QString &melleklet) {
        auto &form = ablak<TMailKuldoForm>();
        form.melleklet = melleklet;
        form.megnyit();
        return form.ok;
    };
    levelKuldes.ugyfelszolgalatnak = [](const QString &melleklet) {
        auto &form = ablak<TUgyfelMailForm>();
        form.melleklet = melleklet;
        form.megnyit();
    };
    rendszerInformacio = [] {
        auto &form = ablak<TRendInfoForm>();
        form.Beolvasas();
        return form.sorok();
    };
}
