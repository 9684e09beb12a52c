#pragma once
#include <QtWidgets>
#include <gtest/gtest.h>

// Looks at every window that any test opens: it must fit the smallest screen that clerks work at, and cut nothing off.
class AblakMeretek : public QObject
{
public:
    explicit AblakMeretek(QApplication &program) { program.installEventFilter(this); }

    bool eventFilter(QObject *mi, QEvent *esemeny) override
    {
        auto *ablak = qobject_cast<QWidget *>(mi);
        if (esemeny->type() == QEvent::Paint && ablak && ablak->isWindow() && ablak->windowType() != Qt::Popup &&
            ablak->windowType() != Qt::ToolTip)
            megnez(*ablak);
        return false;
    }

private:
    static constexpr QSize KEPERNYO{1366, 768 - 68}; // less the title and the task bar

    static QString szoveg(const QWidget &w)
    {
        if (auto *felirat = qobject_cast<const QLabel *>(&w))
            return felirat->text();
        if (auto *gomb = qobject_cast<const QAbstractButton *>(&w))
            return gomb->text();
        return w.objectName();
    }

    static void megnez(const QWidget &ablak)
    {
        const std::string nev = typeid(ablak).name() + (" \"" + ablak.windowTitle() + "\"").toStdString();
        const QSize meret = ablak.size();
        EXPECT_TRUE(meret.width() <= KEPERNYO.width() && meret.height() <= KEPERNYO.height())
            << nev << " is too large: " << meret.width() << " x " << meret.height();
        for (const QWidget *w : ablak.findChildren<QWidget *>()) {
            const bool feliratos = qobject_cast<const QAbstractButton *>(w) || qobject_cast<const QLabel *>(w);
            if (!w->isVisible() || !feliratos)
                continue;
            const auto *felirat = qobject_cast<const QLabel *>(w);
            const QSize kell =
                felirat && felirat->wordWrap() ? QSize(0, felirat->heightForWidth(w->width())) : w->minimumSizeHint();
            EXPECT_TRUE(w->width() >= kell.width() &&
                        w->height() >= kell.height() - 1) // bold letters need a pixel more
                << nev << " cuts off \"" << szoveg(*w).toStdString() << "\": " << w->width() << " x " << w->height()
                << " of " << kell.width() << " x " << kell.height();
        }
    }
};
