#pragma once
#include "maintenance/ablak/TaroltLista.h"
#include "masterdata/ablak/TJVvalForm.h"
#include "platform/ablak/Mezok.h"
#include "rules/Keresesek.h"
#include "store/Datumok.h"
#include "store/ablak/HonapValaszto.h"

// The base of those for the records of a month, of everybody or of one employment relationship.
template <class T> class HonapBongeszo : public TaroltLista<T>
{
public:
    HonapBongeszo(const QString &cim, const QString &fej) : TaroltLista<T>(cim, fej)
    {
        kapcsol(CBHonap, &QComboBox::activated, this, [this] { ujLista(); });
    }
    bool megnyit()
    {
        CBHonap->setCurrentIndex(ElozoHonap());
        m_kie.reset();
        return TaroltLista<T>::megnyit();
    }

    ValasztoBox *CBHonap = this->mezo("Hónap", new HonapValaszto("Válasszon hónapot!"));
    KijelzoEdit *Ejogviszony = this->mezo("Jogviszony", new KijelzoEdit(36));
    QPushButton *JogviszonyGomb = this->mezo({}, this->gomb("&Jogviszony választása", [this] {
        if (const auto kie = ablak<TJVvalForm>().valaszt())
            szures(kie);
    }));
    QPushButton *MindGomb = this->mezo({}, this->gomb("Min&denki", [this] { szures({}); }));

protected:
    virtual Tabla<T> haviTabla(int honap) const = 0;
    int honap() const { return CBHonap->currentIndex(); }

    Tabla<T> tabla() const override { return honap() == 0 ? Tabla<T>(std::vector<T>()) : haviTabla(honap()); }
    bool kell(const T &rekord) const override { return !m_kie || Osszetartoznak(rekord, m_kie->jogviszony); }
    void betolt() override
    {
        Ejogviszony->setText(m_kie ? QString("(%1/%2) ").arg(m_kie->jogviszony.ssz).arg(m_kie->jogviszony.jvssz) +
                                         DolgozoNeve(m_kie->dolgozo)
                                   : "Mindenki");
        MindGomb->setEnabled(m_kie.has_value());
        TaroltLista<T>::betolt();
    }

private:
    void ujLista()
    {
        this->Lista->keresesVege();
        this->listapoz = 0;
        betolt();
    }
    void szures(const std::optional<JogviszonyValasztas> &kie)
    {
        m_kie = kie;
        ujLista();
        this->Lista->setFocus();
    }

    std::optional<JogviszonyValasztas> m_kie; // none: everybody
};
