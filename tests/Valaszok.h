#pragma once
#include "platform/Hiba.h"
#include "platform/Kerdes.h"

#include <QList>
#include <gtest/gtest.h>

// Answers the program's messages and questions in a test, in the order in which the test expects them.
// Anything else that the program tells or asks fails the test, and so does an expectation that is left over.
class Valaszok : public Valaszado
{
public:
    Valaszok() : m_elozo(valaszadoCsere(this)) {}
    ~Valaszok() override
    {
        valaszadoCsere(m_elozo);
        for (const auto &v : m_vart)
            ADD_FAILURE() << "never shown: " << qPrintable(v.szoveg);
    }

    // The text of the box, or the title of a file choice. No answer: a message, "No" or "Cancel".
    Valaszok &var(const QString &szoveg, const std::optional<QString> &valasz = {})
    {
        m_vart.append({szoveg, valasz});
        return *this;
    }
    Valaszok &igen(const QString &szoveg) { return var(szoveg, ""); }

    void uzenet(const QString &szoveg) override { kovetkezo(szoveg); }
    bool kerdes(const QString &szoveg) override { return kovetkezo(szoveg).has_value(); }
    std::optional<QString> bekeres(const QString &cim, const QString &felirat, const QString &alap,
                                   const ValaszEllenorzes &ellenorzes) override
    {
        const auto valasz = kovetkezo(felirat);
        try {
            if (valasz)
                ellenorzes(*valasz);
        } catch (const Elutasitas &hiba) {
            uzenet(hiba.uzenet());
            return bekeres(cim, felirat, alap, ellenorzes);
        }
        return valasz;
    }
    QString fajlNyitas(const QString &cim, const QString &, const QString &) override
    {
        return kovetkezo(cim).value_or("");
    }
    void haladas(const QString &, int) override {}

private:
    struct Vart {
        QString szoveg;
        std::optional<QString> valasz;
    };

    std::optional<QString> kovetkezo(const QString &szoveg)
    {
        if (m_vart.isEmpty() || m_vart.first().szoveg != szoveg) {
            ADD_FAILURE() << "unexpected: " << qPrintable(szoveg);
            return {};
        }
        return m_vart.takeFirst().valasz;
    }

    QList<Vart> m_vart;
    Valaszado *m_elozo;
};
