#pragma once
#include "store/rekordok/HMItype.h"

#include <QtWidgets>
#include <functional>

// The picture of a day kind: its two letters on its colour.
QIcon NapfajtaKep(Integer napfajta);
constexpr QSize NAPKEP_MERET(30, 20);

// The days of a month as buttons, six weeks from Monday on. A click or the space bar sets a day; a digit gives it the
// kind of that number and goes on to the next one. Drawing the mouse over further days, or going there with Shift and
// the arrow keys, gives them the kind of the first one.
class HonapNaptar : public QWidget
{
public:
    HonapNaptar();
    void mutat(const HMItype &munkaido);
    void elejere(); // the next month that is shown is entered at its first day

    Tomb1<QAbstractButton *, 42> BitBtn;

    // What the clerk wants; the days are named by their slots.
    std::function<void(int hely)> kattintas;
    std::function<void(int hely, Integer napfajta)> beiras;
    std::function<void(const HMItype &elotte, int tol, int ig)> kiterjesztes;

protected:
    bool eventFilter(QObject *kinek, QEvent *mi) override;

private:
    int helye(const QObject *gomb) const; // 0: it is no day of the month
    bool billentyu(int hely, const QKeyEvent &gomb);
    void lep(int hely);
    void kezd(int hely);
    void huz(int hely);

    HMItype m_mutatott;
    HMItype m_elotte; // as it was when the stretch of days began
    int m_tol = 0;    // where it began; 0: none is being drawn
    int m_ig = 0;
};
