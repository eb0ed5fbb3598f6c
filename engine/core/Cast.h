// `As<T>(object)`: the object seen as class or interface T, or none, for the price of a table look-up.
//
// Units and widgets are asked for their abilities at every event and every collider, and `dynamic_cast` through a
// lattice of virtually inherited interfaces takes microseconds. Where T lies inside a class never changes, so it is
// asked once for each class. Not for constructors and destructors, in which an object isn't yet, or no longer, of its
// own class. Main thread only.
#pragma once

#include <cassert>
#include <cstddef>
#include <cstdint>
#include <type_traits>
#include <typeinfo>

namespace Engine {

namespace Detail {

/// Where one target type lies inside each class that was asked for it.
class CastTable {
public:
    static constexpr std::ptrdiff_t Unknown = PTRDIFF_MIN;
    static constexpr std::ptrdiff_t Absent = PTRDIFF_MIN + 1;

    std::ptrdiff_t Find(const std::type_info* type) const {
        if (!slots) return Unknown;
        for (std::size_t i = Hash(type);; ++i) {
            const Slot& slot = slots[i & (size - 1)];
            if (slot.type == type) return slot.offset;
            if (!slot.type) return Unknown;
        }
    }
    void Add(const std::type_info* type, std::ptrdiff_t offset);

private:
    struct Slot {
        const std::type_info* type = nullptr;
        std::ptrdiff_t offset = 0;
    };
    static std::size_t Hash(const std::type_info* type) { return reinterpret_cast<std::uintptr_t>(type) >> 4; }

    Slot* slots = nullptr;  // never freed: the last objects to end still use it
    std::size_t size = 0;
    std::size_t used = 0;
};

template <class T>
inline constinit CastTable castTable;

}  // namespace Detail

template <class T, class From>
T* As(From* from) {
    static_assert(std::is_polymorphic_v<From>);
    if constexpr (std::is_convertible_v<From*, T*>) {
        return from;
    } else {
        if (!from) return nullptr;
        using Table = Detail::CastTable;
        Table& table = Detail::castTable<std::remove_const_t<T>>;
        const auto* whole = static_cast<const char*>(dynamic_cast<const void*>(from));
        std::ptrdiff_t offset = table.Find(&typeid(*from));
        if (offset == Table::Unknown) {
            const auto* found = dynamic_cast<const T*>(from);
            offset = found ? reinterpret_cast<const char*>(found) - whole : Table::Absent;
            table.Add(&typeid(*from), offset);
        }
        auto* result = offset == Table::Absent ? nullptr : reinterpret_cast<T*>(const_cast<char*>(whole) + offset);
        assert(result == dynamic_cast<const T*>(from) && "As<T> was asked in a constructor or destructor");
        return result;
    }
}

}  // namespace Engine
