#pragma once
#include "store/RekordFile.h"
#include "store/ShortString.h"

// The records of a file by employee, in file order within each. Made once before a loop, so that looking up an
// employee costs no reading of the file.
template <class T> class DolgozoIndex
{
public:
    DolgozoIndex(RekordNezet<T> rekordok) : m_nezet(std::move(rekordok)), m_rekordok(m_nezet) { rendez(); }
    DolgozoIndex(std::vector<T> rekordok) : m_sajat(std::move(rekordok)), m_rekordok(m_sajat) { rendez(); }
    DolgozoIndex(DolgozoIndex &&) = default;
    DolgozoIndex &operator=(DolgozoIndex &&) = default;

    std::span<const T *const> operator[](Integer ssz) const
    {
        const auto [eleje, vege] = std::equal_range(m_szamok.begin(), m_szamok.end(), ssz);
        return {m_mutatok.data() + (eleje - m_szamok.begin()), std::size_t(vege - eleje)};
    }
    // The employee's first record; null when there is none.
    const T *elso(Integer ssz) const
    {
        const auto talalt = (*this)[ssz];
        return talalt.empty() ? nullptr : talalt.front();
    }
    // All of them, in file order.
    std::span<const T> rekordok() const { return m_rekordok; }

private:
    void rendez()
    {
        std::vector<std::pair<Integer, const T *>> sorrend;
        sorrend.reserve(m_rekordok.size());
        for (const T &r : m_rekordok)
            sorrend.emplace_back(r.ssz, &r);
        if (!std::is_sorted(sorrend.begin(), sorrend.end()))
            std::sort(sorrend.begin(), sorrend.end());
        m_szamok.reserve(sorrend.size());
        m_mutatok.reserve(sorrend.size());
        for (const auto &[ssz, rekord] : sorrend) {
            m_szamok.push_back(ssz);
            m_mutatok.push_back(rekord);
        }
    }

    RekordNezet<T> m_nezet;
    std::vector<T> m_sajat;
    std::span<const T> m_rekordok;
    std::vector<Integer> m_szamok;
    std::vector<const T *> m_mutatok;
};
