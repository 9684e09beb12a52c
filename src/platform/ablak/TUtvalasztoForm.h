#pragma once
#include "platform/ablak/Urlap.h"

class QFileSystemModel;

// Picks a folder on any disk that can be written: the clerk chooses the disk, then opens the folders below it.
class TUtvalasztoForm : public Urlap
{
public:
    TUtvalasztoForm();
    std::optional<QString> valaszt(const QString &honnan); // opens at that folder

    ValasztoBox *DriveComboBox1 = mezo("Meghajtó választás", new ValasztoBox({}));
    QTreeView *DirectoryListBox1 = new QTreeView;
    QLabel *Label1 = new QLabel; // the current folder
    QPushButton *RogzitesGomb = gomb("&Kiválaszt", [this] { accept(); });
    QPushButton *MegseGomb = megseGomb();

protected:
    QWidget *elsoMezo() override { return DirectoryListBox1; }

private:
    QString mappa() const;
    void odalep(const QString &hova);

    QFileSystemModel *m_mappak;
};
