#include "platform/ablak/Ablak.h"
#include "platform/ablak/Mezok.h"
#include "platform/ablak/TListaKeszForm.h"

namespace
{
QProgressBar *haladasCsik = nullptr;

class BekeroDoboz : public QInputDialog
{
public:
    BekeroDoboz(const ValaszEllenorzes &ellenorzes) : QInputDialog(qApp->activeWindow()), m_ellenorzes(ellenorzes) {}

    void accept() override
    {
        vedett([this] {
            findChild<QLineEdit *>()->setFocus(); // there the answer is mended
            m_ellenorzes(textValue());
            QInputDialog::accept();
        });
    }

private:
    const ValaszEllenorzes &m_ellenorzes;
};

bool igenNem(const QString &szoveg, bool igenElore)
{
    QMessageBox doboz(QMessageBox::Question, qApp->applicationDisplayName(), szoveg, {}, qApp->activeWindow());
    doboz.setTextFormat(Qt::PlainText);
    auto *igen = doboz.addButton("&Igen", QMessageBox::YesRole), *nem = doboz.addButton("&Nem", QMessageBox::NoRole);
    doboz.setDefaultButton(igenElore ? igen : nem);
    doboz.setEscapeButton(nem);
    doboz.exec();
    return doboz.clickedButton() == igen;
}
} // namespace

HaladasCsikon::HaladasCsikon(QProgressBar *csik) : m_csik(csik), m_elozo(std::exchange(haladasCsik, csik))
{
    if (m_elozo)
        m_elozo->hide(); // it would stand still meanwhile
}

HaladasCsikon::~HaladasCsikon()
{
    if (m_csik)
        m_csik->reset();
    haladasCsik = m_elozo;
}

void DobozValaszado::uzenet(const QString &szoveg)
{
    QMessageBox doboz(QMessageBox::Information, qApp->applicationDisplayName(), szoveg, {}, qApp->activeWindow());
    doboz.setTextFormat(Qt::PlainText);             // names may hold anything
    doboz.addButton("OK", QMessageBox::AcceptRole); // as messages call it
    doboz.exec();
}

bool DobozValaszado::kerdes(const QString &szoveg)
{
    return igenNem(szoveg, true);
}

bool DobozValaszado::kockazatosKerdes(const QString &szoveg)
{
    return igenNem(szoveg, false);
}

std::optional<QString> DobozValaszado::bekeres(const QString &cim, const QString &felirat, const QString &alap,
                                               const ValaszEllenorzes &ellenorzes)
{
    BekeroDoboz doboz(ellenorzes);
    doboz.setWindowTitle(cim);
    doboz.setLabelText(felirat);
    doboz.setTextValue(alap);
    if (!QDir::isAbsolutePath(alap)) // whose end is changed
        atirhato(doboz.findChild<QLineEdit *>());
    doboz.setOkButtonText("&Rendben");
    doboz.setCancelButtonText("&Mégse");
    doboz.resize(std::clamp(doboz.fontMetrics().horizontalAdvance(alap) + 60, 400, 900), 0); // an offered path is long
    return doboz.exec() == QDialog::Accepted ? std::optional(doboz.textValue()) : std::nullopt;
}

QString DobozValaszado::fajlNyitas(const QString &cim, const QString &hol, const QString &szuro)
{
    return QFileDialog::getOpenFileName(qApp->activeWindow(), cim, hol, szuro);
}

void DobozValaszado::haladas(const QString &feladat, int szazalek)
{
    if (!haladasCsik) {
        ablak<TListaKeszForm>().mutat(feladat, szazalek);
        return;
    }
    if (szazalek < 0) // the whole has a new name, and is as far as before
        haladasCsik->setFormat(feladat + ": %p%");
    else if (feladat.isEmpty()) { // a part of it does not move the bar of the whole
        haladasCsik->show();
        haladasCsik->setValue(szazalek);
    }
    QCoreApplication::processEvents(QEventLoop::ExcludeUserInputEvents);
}

QFont listaBetu()
{
    QFont betu("Liberation Mono");
    betu.setStyleHint(QFont::Monospace);
    betu.setFixedPitch(true);
    betu.setPointSizeF(10);
    return betu;
}
