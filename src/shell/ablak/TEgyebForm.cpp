#include "shell/ablak/TEgyebForm.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "platform/ablak/Osszefesules.h"
#include "store/Katalogus.h"

TEgyebForm::TEgyebForm() : Urlap("Állandó egyéb adatok beállítása")
{
    auto *vonalzo =
        new QLabel("1   5   10   15    20   25   30   35   40   45   50   55   60   65   70   75   80   85   90   95");
    vonalzo->setFont(listaBetu());
    vonalzo->setIndent(int(ListBox1->document()->documentMargin()) + 1); // above the letters
    vonalzo->setStyleSheet(FEJLEC);
    auto *megjegyzes = new QLabel("Figyelem! A rendszer a szöveget nem formázza meg, ezért úgy fogja viszontlátni, "
                                  "ahogy beírja a fenti szerkesztőbe!");
    megjegyzes->setAlignment(Qt::AlignCenter);

    auto *keret = szelesMezo(new QWidget);
    auto *lap = new QVBoxLayout(keret);
    lap->setContentsMargins(0, 0, 0, 0);
    lap->setSpacing(4);
    lap->addWidget(vonalzo);
    lap->addWidget(ListBox1, 1);
    lap->addWidget(megjegyzes);
    resize(vonalzo->sizeHint().width() + 90, 480);
}

bool TEgyebForm::megnyit(const QString &cim, const QString &fajlnev)
{
    setWindowTitle(cim);
    m_ut = utvonal({HelyMappa(Hely::Ceg), fajlnev});
    ListBox1->setPlainText(m_nyitott = tarolt());
    return Urlap::megnyit();
}

QString TEgyebForm::tarolt() const
{
    return szovegSorok(m_ut).join('\n');
}

void TEgyebForm::rogzit()
{
    const QString szoveg = ListBox1->toPlainText();
    if (const QString most = tarolt(); most != m_nyitott)
        throw KozbenModositva(lapAllapotok<QString>(
            m_nyitott, szoveg, most, [this](const QString &allapot) { ListBox1->setPlainText(m_nyitott = allapot); }));
    if (!szoveg.isEmpty())
        szovegSorokIrasa(m_ut, szoveg.split('\n'));
    else if (QFile fajl(m_ut); fajl.exists() && !fajl.remove())
        throw IOHiba(fajl);
    accept();
}
