#pragma once
#include "platform/Kerdes.h"

#include <ranges>

// The elements of a list; going through them tells the user how far the operation is, as in
//     for (const JVtype &jogviszony : haladva(jogviszonyok)) ...
// Where an operation has several loops inside each other, it belongs to the outermost one.
template <std::ranges::viewable_range Lista> auto haladva(Lista &&lista)
{
    using Elem = std::ranges::range_reference_t<Lista>;
    const auto hossz = std::size_t(std::ranges::size(lista));
    return std::views::transform(std::forward<Lista>(lista), [hossz, kesz = std::size_t(0)](Elem elem) mutable -> Elem {
        const std::size_t eddig = 100 * kesz / hossz, most = 100 * ++kesz / hossz;
        if (most != eddig)
            haladas({}, int(most));
        return static_cast<Elem>(elem);
    });
}
