#pragma once
#include "platform/ablak/Urlap.h"

class QFileSystemModel;

// Picks a folder on any disk that can be written: the clerk chooses the disk, then opens the folders below it.
class TUtvalasztoForm : public Urlap
{
public:
    TUtvalasztoForm();
    bool ok = false;
    QString mappa; // where it opens; afterwards the chosen folder

    QComboBox *DriveComboBox1 = mezo("Meghajtó választás", new QComboBox);
    QTreeView *DirectoryListBox1 = new QTreeView;
    QLabel *Label1 = new QLabel; // the current folder
    QPushButton *RogzitesGomb = gomb("&Kiválaszt", [this] {
        ok = true;
        accept();
    });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;
    QWidget *elsoMezo() override { return DirectoryListBox1; }

private:
    void odalep(const QString &hova);

    QFileSystemModel *m_mappak;
};
