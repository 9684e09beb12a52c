#include "platform/ablak/Osszefesules.h"
#include "platform/Kerdes.h"

#include <QtWidgets>

namespace
{
// What the clerk can change; the edit inside a list belongs to the list.
bool szerkesztheto(const QWidget *mezo)
{
    if (const auto *sor = qobject_cast<const QLineEdit *>(mezo))
        return !sor->isReadOnly() && !qobject_cast<QComboBox *>(sor->parentWidget());
    const auto *jelolo = qobject_cast<const QAbstractButton *>(mezo);
    return qobject_cast<const QComboBox *>(mezo) || qobject_cast<const QPlainTextEdit *>(mezo) ||
           (jelolo && jelolo->isCheckable());
}

struct Ertek {
    QVariant tartalom;
    QString latszik;
    bool operator==(const Ertek &masik) const { return tartalom == masik.tartalom; }
};

Ertek ertek(const QWidget *mezo)
{
    if (const auto *sor = qobject_cast<const QLineEdit *>(mezo)) // the text of a mask lacks the blanks
        return {sor->inputMask().isEmpty() ? sor->text() : sor->displayText(), sor->displayText()};
    if (const auto *lista = qobject_cast<const QComboBox *>(mezo))
        return {lista->isEditable() ? QVariant(lista->currentText()) : QVariant(lista->currentIndex()),
                lista->currentText()};
    if (const auto *szoveg = qobject_cast<const QPlainTextEdit *>(mezo))
        return {szoveg->toPlainText(), szoveg->toPlainText()};
    const bool jelolve = static_cast<const QAbstractButton *>(mezo)->isChecked();
    return {jelolve, jelolve ? "igen" : "nem"};
}

void beallit(QWidget *mezo, const QVariant &tartalom)
{
    if (auto *sor = qobject_cast<QLineEdit *>(mezo))
        sor->setText(tartalom.toString());
    else if (auto *szoveg = qobject_cast<QPlainTextEdit *>(mezo))
        szoveg->setPlainText(tartalom.toString());
    else if (auto *lista = qobject_cast<QComboBox *>(mezo); !lista)
        static_cast<QAbstractButton *>(mezo)->setChecked(tartalom.toBool());
    else if (lista->isEditable())
        lista->setEditText(tartalom.toString());
    else
        lista->setCurrentIndex(tartalom.toInt());
}

QString szovege(const QLayoutItem *hely)
{
    const auto *cimke = hely ? qobject_cast<const QLabel *>(hely->widget()) : nullptr;
    return cimke ? cimke->text() : QString();
}

// What the clerk reads beside the control: the caption of its line, and a second one before it or above its column.
QString megnevezes(const QWidget &lap, const QWidget *mezo)
{
    if (const auto *jelolo = qobject_cast<const QAbstractButton *>(mezo))
        return jelolo->text();
    QStringList nevek;
    const auto *racs = qobject_cast<const QGridLayout *>(mezo->parentWidget()->layout());
    for (int i = 0; racs && i < racs->count(); ++i) {
        const QLayout *sor = racs->itemAt(i)->layout();
        int hanyadik = sor ? sor->indexOf(mezo) : -1;
        if (hanyadik < 0 && racs->itemAt(i)->widget() != mezo)
            continue;
        int y, x, magas, szeles;
        racs->getItemPosition(i, &y, &x, &magas, &szeles);
        if (x > 0)
            nevek += szovege(racs->itemAtPosition(y, 0));
        if (!sor)
            nevek += szovege(racs->itemAtPosition(0, x));
        QString elotte;
        while (elotte.isEmpty() && --hanyadik >= 0)
            elotte = szovege(sor->itemAt(hanyadik));
        nevek += elotte;
    }
    nevek.removeAll(QString());
    if (nevek.isEmpty()) // the caption stands in the line above
        for (const QLabel *cimke : lap.findChildren<QLabel *>())
            if (cimke->buddy() == mezo)
                nevek += cimke->text();
    return nevek.isEmpty() ? lap.windowTitle() : nevek.join(" / ").remove('&');
}

bool sajatMarad(const QString &nev, const Ertek &sajat, const Ertek &kollegae)
{
    const auto latszik = [](const Ertek &e) { return e.latszik.trimmed().isEmpty() ? "(üres)" : e.latszik.trimmed(); };
    return kockazatosKerdes(QString("Ezt a mezőt közben egy másik munkaállomáson is módosították:\n%1\n\n"
                                    "Ott rögzített érték: %2\nAz Ön értéke: %3\n\nAz Ön értékét tároljam?")
                                .arg(nev, latszik(kollegae), latszik(sajat)));
}
} // namespace

void osszefesules(const QWidget &lap, const LapAllapotok &mutat, const QString &mie)
{
    QWidgetList mezok = lap.findChildren<QWidget *>();
    std::vector<QSignalBlocker> csend; // nothing may follow from values that are shown in passing
    for (QWidget *mezo : mezok)
        csend.emplace_back(mezo);
    mezok.removeIf([](const QWidget *mezo) { return !szerkesztheto(mezo); });
    const auto ertekek = [&](const std::function<void()> &allapot) {
        allapot();
        QList<Ertek> mind;
        for (const QWidget *mezo : mezok)
            mind += ertek(mezo);
        return mind;
    };
    const QList<Ertek> nyitott = ertekek(mutat.nyitott), sajat = ertekek(mutat.sajat), tarolt = ertekek(mutat.tarolt);
    for (int i = 0; i < mezok.size(); ++i)
        if (sajat[i] != nyitott[i] && sajat[i] != tarolt[i] &&
            (tarolt[i] == nyitott[i] ||
             sajatMarad((mie.isEmpty() ? mie : mie + ": ") + megnevezes(lap, mezok[i]), sajat[i], tarolt[i])))
            beallit(mezok[i], sajat[i].tartalom);
}

KozbenModositva::KozbenModositva(LapAllapotok mutat)
    : Elutasitas("Az adatokat közben egy másik munkaállomáson is módosították. Kérem, rögzítse újra!"),
      mutat(std::move(mutat))
{
}
