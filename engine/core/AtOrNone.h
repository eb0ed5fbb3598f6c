// `AtOrNone(list, index)`: the element at an index that comes from outside, or none when the list has no such place.
#pragma once

#include <concepts>
#include <cstddef>
#include <iterator>
#include <memory>
#include <utility>

namespace Engine {

/// For indexes from messages, files and templates, which nobody has checked.
template <class List>
auto AtOrNone(List& list, std::integral auto index) -> decltype(std::addressof(list[0])) {
    if (std::cmp_less(index, 0) || std::cmp_greater_equal(index, std::size(list))) return nullptr;
    return std::addressof(list[index]);
}

}  // namespace Engine
