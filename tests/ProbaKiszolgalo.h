#pragma once
#include <QTcpServer>
#include <QTemporaryFile>
#include <QtNetwork>
#include <future>
#include <thread>

// A key with a certificate of its own for a name, made for the test.
struct ProbaTanusitvany {
    explicit ProbaTanusitvany(const char *nev = "localhost");
    QByteArray alairas(const QByteArray &tartalom) const; // as the makers of updates sign them
    QByteArray kulcs, nyilvanosKulcs, tanusitvany;        // PEM
};

// Answers one connection after the other on the loopback address, in a thread of its own.
class ProbaKiszolgalo
{
public:
    ProbaKiszolgalo(const ProbaTanusitvany &tanusitvany, std::function<void(QSslSocket &)> kiszolgalas);
    ~ProbaKiszolgalo();
    int port() const { return m_port; }

    // Lets the program trust this certificate while the object lives.
    class Megbizhato
    {
    public:
        explicit Megbizhato(const ProbaTanusitvany &tanusitvany);
        ~Megbizhato();

    private:
        QTemporaryFile m_fajl;
        QString m_elozo;
    };

private:
    std::atomic<int> m_port = 0;
    std::atomic<bool> m_vege = false;
    std::thread m_szal;
};

// A web server that offers these files.
struct ProbaWeb {
    struct Fajl {
        QByteArray tartalom;
        qsizetype igert = -1; // a longer length than comes; 0: none is told
        int valasz = 200;
    };
    static constexpr int NEMA = 0; // an answer that never comes
    explicit ProbaWeb(const ProbaTanusitvany &tanusitvany, bool titkos = true);
    QString cim() const;

    QMap<QString, Fajl> fajlok; // by path; not changed during a transfer
    QStringList kertek;

private:
    bool m_titkos;
    ProbaKiszolgalo m_kiszolgalo;
};

// A mail server that takes letters.
struct ProbaPosta {
    enum class Fajta { Jo, Titkositatlan, BontAzUdvozlesUtan, BontALevelKozben, RosszJelszo };
    explicit ProbaPosta(const ProbaTanusitvany &tanusitvany, Fajta fajta = Fajta::Jo);
    int port() const { return m_kiszolgalo.port(); }

    QStringList parancsok;             // with a mark when they came encrypted
    QStringList elutasitva;            // addresses from and to which it takes no letter
    QByteArray atvetel = "250 atveve"; // what it says at the end of a letter
    QStringList bontas;                // addresses at whose letters it hangs up
    QByteArray elutasitas = "553-5.1.1 nincs ilyen\r\n553 5.1.1 postafiok";
    QByteArrayList levelek;

private:
    void kiszolgal(QSslSocket &kapcsolat, Fajta fajta);
    ProbaKiszolgalo m_kiszolgalo;
};
