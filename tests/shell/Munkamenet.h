#pragma once
#include "AblakTeszt.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "platform/Beallitasok.h"
#include "shell/Program.h"
#include "shell/ablak/Indulas.h"
#include "shell/ablak/TFoform.h"
#include "store/Katalogus.h"

// The program from its start to its end, in an empty folder. The steps are done in the windows that open one after
// the other; those for TFoform when no other window is open. Each step must close the window that it is for.
class Munkamenet : public ::testing::Test
{
protected:
    Munkamenet() { QDir::setCurrent(ProgramKonyvtar); }
    ~Munkamenet() override
    {
        CEGrek = {};
        beallitasokCsere({});
        QDir::setCurrent(m_elozo);
    }

    template <class Ablak> void ebben(std::function<void(Ablak &)> lepesek)
    {
        m_lepesek.append([lepesek](QWidget *nyitott) {
            auto *ablak = dynamic_cast<Ablak *>(nyitott);
            if (!ablak) {
                ADD_FAILURE() << "another window is open than " << typeid(Ablak).name();
                return false;
            }
            QApplication::setActiveWindow(ablak);
            lepesek(*ablak);
            const bool kesz = std::is_same_v<Ablak, TFoform> || !ablak->isVisible();
            EXPECT_TRUE(kesz) << "the steps have not closed " << typeid(Ablak).name();
            return kesz;
        });
    }
    static void menu(const char *nev) { ablak<TFoform>().menuBar()->findChild<QAction *>(nev)->trigger(); }

    // Runs the program until it ends.
    void fut()
    {
        TFoform &foform = ablak<TFoform>();
        ASSERT_TRUE(foform.elokeszites());
        MaiDatum = m_munkadatum;
        foform.resize(foform.screen()->availableSize());
        foform.show();
        QTimer::singleShot(0, qApp, Indulas);
        m_fut = true;
        kovetkezo();
        qApp->exec();
        m_fut = false;
        foform.hide();
        EXPECT_TRUE(m_lepesek.isEmpty()) << "the program has ended too early";
        EXPECT_FALSE(QFile::exists(m_mappa.ut("prfutpvn2.dta")));
    }

    static QStringList naplo()
    {
        QStringList sorok;
        for (const HNtype &sor : HNfile.munka().rekordok())
            sorok.append(sor.szoveg.szoveg().section(" - Palvena", 0, 0).trimmed());
        return sorok;
    }

    const QString m_elozo = QDir::currentPath();
    const ProbaMappa m_mappa;
    QString m_munkadatum = "2018.12.20"; // of a year that the program knows
    Valaszok valaszok;

private:
    // The next step, as soon as the program waits in another window than the one whose steps are being done.
    void kovetkezo()
    {
        QTimer::singleShot(1, &m_figyelo, [this] {
            if (!m_fut)
                return;
            kovetkezo(); // a step may open a window and wait in it
            QWidget *nyitott = QApplication::activeModalWidget();
            if (!nyitott && QThread::currentThread()->loopLevel() == 1)
                nyitott = &ablak<TFoform>();
            if (!nyitott || nyitott == m_ebben)
                return;
            if (m_lepesek.isEmpty())
                ADD_FAILURE() << "the program waits for more";
            QWidget *elozo = std::exchange(m_ebben, nyitott);
            if (m_lepesek.isEmpty() || !m_lepesek.takeFirst()(nyitott))
                ProgramVege();
            m_ebben = elozo;
        });
    }

    QObject m_figyelo; // what is still to come ends with it
    QWidget *m_ebben = nullptr;
    bool m_fut = false;
    QList<std::function<bool(QWidget *)>> m_lepesek;
};
