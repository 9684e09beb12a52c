#pragma once
#include <QtTest>
#include <QtWidgets>
#include <gtest/gtest.h>

// Drives windows as a clerk does.

// What has the focus; a window behind one that has just closed gets it back, as on a desktop.
inline QWidget *fokusz()
{
    const QWidget *utolso = QApplication::focusWidget();
    if (!(utolso && utolso->isVisible()) && QApplication::activeModalWidget()) {
        QApplication::setActiveWindow(QApplication::activeModalWidget());
        QCoreApplication::processEvents();
    }
    return QApplication::focusWidget() ? QApplication::focusWidget() : QApplication::activeModalWidget();
}

// Types into whatever has the focus; unlike QTest::keyClicks it knows accented letters.
inline void gepel(const QString &szoveg)
{
    for (const QChar betu : szoveg) {
        QWidget *hova = fokusz();
        if (!hova)
            return;
        for (const auto fajta : {QEvent::KeyPress, QEvent::KeyRelease}) {
            QKeyEvent gomb(fajta, 0, Qt::NoModifier, betu);
            QApplication::sendEvent(hova, &gomb);
        }
    }
}

inline void gomb(Qt::Key melyik, Qt::KeyboardModifiers mod = Qt::NoModifier)
{
    QTest::keyClick(fokusz(), melyik, mod);
    QCoreApplication::processEvents();
}

// Does the steps in the next window that opens and waits, and closes that window when they leave it open:
// a failed check must not stop the tests.
template <class Ablak, class F> void megnyilaskor(F lepesek, int varakozas = 0)
{
    QTimer::singleShot(std::min(varakozas, 10), qApp, [lepesek, varakozas] {
        auto *ablak = dynamic_cast<Ablak *>(QApplication::activeModalWidget());
        if (!ablak && varakozas < 500) // something else still runs before it opens
            return megnyilaskor<Ablak>(lepesek, varakozas + 1);
        if (!ablak) {
            ADD_FAILURE() << "another window has opened than " << typeid(Ablak).name();
            for (QWidget *masik : QApplication::topLevelWidgets())
                masik->hide();
            return;
        }
        QApplication::setActiveWindow(ablak);
        QCoreApplication::processEvents();
        lepesek(*ablak);
        QCoreApplication::processEvents();
        if (ablak->isVisible())
            static_cast<QDialog *>(ablak)->done(QDialog::Rejected);
    });
}

// Keeps a picture of a window in the folder that PALVENA_KEPEK names, for looking at it.
inline void kep(QWidget &ablak, const QString &nev)
{
    if (const QString mappa = qEnvironmentVariable("PALVENA_KEPEK"); !mappa.isEmpty()) {
        QCoreApplication::processEvents(); // places what has just changed
        ablak.grab().save(mappa + "/" + nev + ".png");
    }
}
