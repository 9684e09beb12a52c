#include "shell/ablak/TSMTPbeallForm.h"
#include "payslips/LevelFiok.h"
#include "shell/ablak/TMasolasForm.h"

TSMTPbeallForm::TSMTPbeallForm() : Lap("E-mail küldés beállításai")
{
    ESMTPpwd->setEchoMode(QLineEdit::Password);
    kot([this] { ESMTPhostport->setText(QString::number(m_beall.smtphostport)); },
        [this] {
            const double port = szamma<double>(ESMTPhostport);
            if (port != std::trunc(port) || port < 1 || port > 65535)
                elutasit(ESMTPhostport, "A port 1 és 65535 közötti szám legyen!");
            m_beall.smtphostport = Word(port);
        });
}

void TSMTPbeallForm::betolt()
{
    m_beall = m_nyitott = LevelBeallitasok();
    Lap::betolt();
}

bool TSMTPbeallForm::bezarhato()
{
    return kockazatosKerdes("Egészen biztosan kilép a módosítások tárolása nélkül?");
}

void TSMTPbeallForm::rogzites()
{
    ment();
    LevelBeallitasokTarolasa(m_beall, [this](const EMCtype &tarolt) { naprakesz(m_beall, m_nyitott, tarolt); });
    accept();
}

void TSMTPbeallForm::szolgaltato()
{
    if (!kerdes("Egészen biztosan beállíthatom?"))
        return;
    ESMTPhostNev->setText(LevelSzolgaltatoSmtp());
    ESMTPhostport->setText(QString::number(LEVEL_SZOLGALTATO_PORT));
}

// The stored settings are copied, which must not be others than the clerk sees.
void TSMTPbeallForm::masolas()
{
    ment();
    if (m_beall != LevelBeallitasok())
        throw Elutasitas("Először rögzítse a beállításokat!");
    ablak<TMasolasForm>().megnyit(SMTPMasolas);
}
