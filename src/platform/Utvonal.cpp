#include "platform/Utvonal.h"

#include <QDir>
#include <QFileInfo>
#include <filesystem>

QString utvonal(std::initializer_list<QString> reszek)
{
    return utvonal(QStringList(reszek).join('/'));
}

QString utvonal(const QString &teljes)
{
    const QString tiszta = QDir::cleanPath(QString(teljes).replace('\\', '/'));
    if (teljes.isEmpty() || QFileInfo::exists(tiszta))
        return tiszta;
    const qsizetype vago = tiszta.lastIndexOf('/');
    if (vago < 0)
        return tiszta;
    const QString nev = tiszta.mid(vago + 1);
    const QString mappa = vago == 0 ? QString("/") : utvonal(tiszta.left(vago));
    const QStringList van = QDir(mappa).entryList(
        {QString(nev).replace('[', "[[]")}, QDir::AllEntries | QDir::Hidden | QDir::System | QDir::NoDotAndDotDot);
    return QDir(mappa).filePath(van.isEmpty() ? nev : van.first());
}

bool jofajlnev(const QString &nev)
{
    static const QString TILOS = "/\\:*?\"'<>|";
    return !nev.trimmed().isEmpty() && nev != "." && nev != ".." &&
           std::none_of(nev.begin(), nev.end(), [](QChar c) { return c < u' ' || TILOS.contains(c); });
}

bool ugyanazAFajl(const QString &egyik, const QString &masik)
{
    std::error_code hiba;
    const bool azonos = std::filesystem::equivalent(QFileInfo(utvonal(egyik)).filesystemAbsoluteFilePath(),
                                                    QFileInfo(utvonal(masik)).filesystemAbsoluteFilePath(), hiba);
    return azonos && !hiba;
}
