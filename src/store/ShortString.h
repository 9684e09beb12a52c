#pragma once
#include "platform/Kodlap.h"

#include <algorithm>
#include <cstring>
#include <stdexcept>
#include <string_view>

// The field types of the record files. A record struct built of them is the file format.
using Integer = qint32;
using Word = quint16;
using Byte = quint8;
using Single = float;
using Double = double;

// One byte; a damaged file may hold anything but 0 and 1, which a bool must never see.
struct Boolean {
    Byte ertek = 0;
    constexpr Boolean(bool igaz = false) : ertek(igaz) {}
    constexpr operator bool() const { return ertek != 0; }
};

// Whether a code is one of these.
inline bool Egyike(Integer kod, std::initializer_list<Integer> kodok)
{
    return std::find(kodok.begin(), kodok.end(), kod) != kodok.end();
}

// An Integer at an odd place of a record: it can be read and referred to wherever it lies.
struct SzorosInteger {
    Byte bajtok[sizeof(Integer)] = {};
    SzorosInteger(Integer szam = 0) { std::memcpy(bajtok, &szam, sizeof szam); }
    operator Integer() const
    {
        Integer szam;
        std::memcpy(&szam, bajtok, sizeof szam);
        return szam;
    }
};

// Fields that are numbered from 1: the months of a year, the slots of a calendar, the members of a family.
template <class T, int N> struct Tomb1 {
    T elemek[N];
    constexpr Tomb1() : elemek{} {}

    T &operator[](int sorszam) { return elemek[hely(sorszam)]; }
    const T &operator[](int sorszam) const { return elemek[hely(sorszam)]; }
    T *begin() { return elemek; }
    T *end() { return elemek + N; }
    const T *begin() const { return elemek; }
    const T *end() const { return elemek + N; }
    static constexpr int size() { return N; }

private:
    static int hely(int sorszam)
    {
        if (sorszam < 1 || sorszam > N)
            throw std::out_of_range("Tomb1");
        return sorszam - 1;
    }
};

// For ShortString alone: not part of the template, which would bring this code into every file for every length.
namespace ShortStringBelso
{
// Returns the number of letters that were written.
Byte beir(char *betuk, int hely, QStringView szoveg);
Byte beir(char *betuk, int hely, const char *utf8);
bool egyezik(QByteArrayView betuk, const char *utf8);
} // namespace ShortStringBelso

// A text of at most N letters of the Windows-1250 code page behind its length byte.
template <int N> struct ShortString {
    Byte hossz = 0;
    char betuk[N] = {};

    constexpr ShortString() = default;
    ShortString(const QString &szoveg) { hossz = ShortStringBelso::beir(betuk, N, szoveg); }
    ShortString(const char *szoveg) { hossz = ShortStringBelso::beir(betuk, N, szoveg); }
    template <int M> ShortString(const ShortString<M> &masik) : hossz(Byte(std::min(masik.meret(), N)))
    {
        std::memcpy(betuk, masik.betuk, hossz);
    }

    // The length byte of a damaged record may be larger than the field.
    int meret() const { return std::min<int>(hossz, N); }
    bool ures() const { return meret() == 0; }
    QByteArrayView bajtok() const { return {betuk, meret()}; }
    QString szoveg() const { return kodlaprol(betuk, meret()); }
    operator QString() const { return szoveg(); }

    // Whether it begins with one of these, compared by bytes: for codes, as in kod.kezdodik("1153", "1154").
    template <class... Eleje> bool kezdodik(const Eleje &...elejek) const
    {
        const std::string_view ez(betuk, std::size_t(meret()));
        return (ez.starts_with(elejek) || ...);
    }
    // Everything begins with an empty text, so that a filter left empty lets all through.
    template <int M> bool kezdodik(const ShortString<M> &eleje) const { return bajtok().startsWith(eleje.bajtok()); }

    template <int M> friend bool operator==(const ShortString &egyik, const ShortString<M> &masik)
    {
        return egyik.bajtok() == masik.bajtok();
    }
    friend bool operator==(const ShortString &egyik, const QString &masik) { return egyik.szoveg() == masik; }
    friend bool operator==(const ShortString &egyik, const char *masik)
    {
        return ShortStringBelso::egyezik(egyik.bajtok(), masik);
    }
    // Dates and codes are compared as texts, byte by byte.
    template <int M> friend std::strong_ordering operator<=>(const ShortString &egyik, const ShortString<M> &masik)
    {
        return egyik.bajtok().compare(masik.bajtok()) <=> 0;
    }
};

// A date text yyyy.mm.dd; compared as text. Without a value it is the empty date.
struct Datum : ShortString<10> {
    using ShortString::ShortString;
    Datum()
    {
        hossz = sizeof betuk;
        std::memcpy(betuk, URES, sizeof betuk);
    }

    static constexpr char URES[] = "    .  .  ";
};
