#pragma once
#include <QPaintEngine>
#include <QPdfWriter>
#include <QStringList>

// Notes the texts that are drawn.
class SzovegJegyzo : public QPaintEngine
{
public:
    QStringList szovegek;

    bool begin(QPaintDevice *) override { return true; }
    bool end() override { return true; }
    void updateState(const QPaintEngineState &) override {}
    void drawLines(const QLine *, int) override {}
    void drawRects(const QRect *, int) override {}
    void drawPath(const QPainterPath &) override {}
    void drawPixmap(const QRectF &, const QPixmap &, const QRectF &) override {}
    void drawTextItem(const QPointF &, const QTextItem &mi) override { szovegek += mi.text().trimmed(); }
    Type type() const override { return User; }
};

class JegyzettLapok : public QPdfWriter
{
public:
    explicit JegyzettLapok(QIODevice *hova) : QPdfWriter(hova) { setPageOrientation(QPageLayout::Landscape); }
    // The texts of the pages, with blanks and empty ones left out
    QStringList lapok() const
    {
        QStringList szovegek = m_jegyzo.szovegek;
        szovegek.removeAll("");
        return szovegek.join('|').split("|\f|");
    }
    bool newPage() override
    {
        m_jegyzo.szovegek += "\f|";
        return true;
    }
    QPaintEngine *paintEngine() const override { return &m_jegyzo; }

private:
    mutable SzovegJegyzo m_jegyzo;
};
