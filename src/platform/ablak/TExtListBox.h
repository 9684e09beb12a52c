#pragma once
#include <QtWidgets>

// The list control of the list windows: fixed-pitch lines, each with the number of its record, any number of them
// marked in a font of their own. Typing finds a line, Enter the next one, Esc ends the search. Who comes back from
// another window or control types the next name.
class TExtListBox : public QListWidget
{
public:
    TExtListBox();

    void sor(const QString &szoveg, int rekord = -1);
    void pipasSor(const QString &szoveg, bool jelolt); // one that can be ticked
    int rekord() const
    {
        return currentItem() ? currentItem()->data(Qt::UserRole).toInt() : -1;
    } // of the selected line

    bool Marked(int i) const { return item(i) && item(i)->data(MARKED).toBool(); }
    void setMarked(int i, bool be);
    QFont FontItem; // of the marked lines, which are red

    QString kereso; // what has been typed; empty when no search is on
    void keresesVege();
    // Whether a line answers the typed text (both in capitals).
    std::function<bool(const QString &sor, const QString &keresett)> illik;
    std::function<void()> keresesValtozott = [] {};
    std::function<void()> valasztas = [] {}; // Enter without a search, or a double click, on a line or on ticked ones

protected:
    void keyPressEvent(QKeyEvent *gomb) override;
    void focusInEvent(QFocusEvent *fokusz) override;

private:
    static constexpr int MARKED = Qt::UserRole + 1;
    bool keres(const QString &szoveg, int honnan);
    void enter();
    bool m_visszatert = false; // since the last letter of the search
};

// Stands below a list and tells what is being searched in it.
class KeresoSor : public QWidget
{
public:
    explicit KeresoSor(TExtListBox *lista);
    // Other hints than the usual one.
    void tajekoztatok(const QString &keresesKozben, const QString &keresesElott);
    QLabel *KeresoLabel = new QLabel;
    QLabel *TajekLabel = new QLabel;

private:
    void frissit();
    TExtListBox *m_lista;
    QString m_keresesKozben = " A keresésből az ESC lenyomásával tud kilépni ", m_keresesElott;
};
