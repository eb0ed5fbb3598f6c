// Enumerations whose values have names, for documents, templates and asset names that spell them out.
//
//     ENGINE_ENUM(PrizeId, std::int32_t, Gold = 3, Silver = 4, Diamond = 1 ENGINE_DESCRIPTION("Diamond Prize"));
//
// declares `enum class PrizeId`. A value is a plain number, or none for "one more than the one before"; several names
// may share one. It stands in a namespace, not in a class. Then, without naming the engine's namespace:
//
//     NameOf(prize)           // "Gold"; empty for a number without a name
//     TextOf(prize)           // "Gold"; "7" for a number without a name
//     DescriptionOf(prize)    // "Diamond Prize"; a value without a description gives its text. An enumeration may
//                             // bring an overload of its own, where a rule says more than a list
//     IsDeclared(prize)
//
// and, for a type and a text from outside:
//
//     Engine::ParseEnum<PrizeId>("gold")    // in any letter case, and numbers: "3", "7"; none for anything else
//     Engine::ValuesOf<PrizeId>()           // ascending, each once
//
// A set of flags takes one more line. It can be joined, masked and asked with `HasFlag`, and its texts list several
// names: "Aura, Hidden".
//
//     ENGINE_ENUM(BuffFlag, std::int32_t, None = 0, Aura = 1, Hidden = 2);
//     ENGINE_ENUM_FLAGS(BuffFlag);
#pragma once

#include <cstdint>
#include <limits>
#include <optional>
#include <ostream>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/core/TypeName.h"

namespace Engine {

class Json;
bool ReadField(std::string& to, const Json& from);

struct EnumValue {
    std::string_view name;
    std::int64_t number;
    std::string_view description;
};

/// An enumeration for code that doesn't know its type.
class EnumInfo {
public:
    /// `list` is the enumeration's source text.
    EnumInfo(std::string_view name, std::string_view list, bool isFlagSet, std::int64_t lowest, std::int64_t highest);

    std::string_view Name() const { return name; }
    /// Ascending; names that share a number stay in the order of the list.
    std::span<const EnumValue> Values() const { return byNumber; }

    /// The value's entry, the first of several names; none for a number without a name.
    const EnumValue* Find(std::int64_t number) const;
    std::string Text(std::int64_t number) const;
    std::optional<std::int64_t> Parse(std::string_view text) const;

private:
    std::string_view name;
    bool isFlagSet;
    std::int64_t lowest, highest;
    std::vector<EnumValue> byNumber, byName;
};

template <class E>
concept NamedEnum = std::is_enum_v<E> && requires(E value) { EnumList(value); };
template <class E>
concept FlagSet = std::is_enum_v<E> && requires(E value) { IsFlagSet(value); };

template <NamedEnum E>
const EnumInfo& InfoOf() {
    using Limits = std::numeric_limits<std::underlying_type_t<E>>;
    static const EnumInfo info(TypeName<E>(), EnumList(E{}), FlagSet<E>, Limits::min(), Limits::max());
    return info;
}

template <NamedEnum E>
std::string_view NameOf(E value) {
    const EnumValue* found = InfoOf<E>().Find(std::int64_t(value));
    return found ? found->name : std::string_view();
}
template <NamedEnum E>
std::string TextOf(E value) {
    return InfoOf<E>().Text(std::int64_t(value));
}
template <NamedEnum E>
std::string DescriptionOf(E value) {
    const EnumValue* found = InfoOf<E>().Find(std::int64_t(value));
    return found && !found->description.empty() ? std::string(found->description) : TextOf(value);
}
template <NamedEnum E>
bool IsDeclared(E value) {
    return InfoOf<E>().Find(std::int64_t(value));
}
/// Failing tests print the name.
template <NamedEnum E>
std::ostream& operator<<(std::ostream& out, E value) {
    return out << TextOf(value);
}

template <NamedEnum E>
std::optional<E> ParseEnum(std::string_view text) {
    const auto number = InfoOf<E>().Parse(text);
    return number ? std::optional(E(*number)) : std::nullopt;
}
template <NamedEnum E>
const std::vector<E>& ValuesOf() {
    static const std::vector<E> values = [] {
        std::vector<E> each;
        for (const EnumValue& value : InfoOf<E>().Values()) {
            if (each.empty() || each.back() != E(value.number)) each.push_back(E(value.number));
        }
        return each;
    }();
    return values;
}

/// Templates write values as texts.
template <NamedEnum E>
bool ReadField(E& to, const Json& from) {
    std::string text;
    const auto value = ReadField(text, from) ? ParseEnum<E>(text) : std::nullopt;
    if (value) to = *value;
    return value.has_value();
}

/// `using BuffIdUtil = Engine::EnumUtil<BuffId>;` for ids that name assets and documents.
template <NamedEnum E>
struct EnumUtil {
    static std::string_view AsString(E value) { return NameOf(value); }
};

template <FlagSet E>
constexpr E operator|(E a, E b) {
    return E(std::underlying_type_t<E>(a) | std::underlying_type_t<E>(b));
}
template <FlagSet E>
constexpr E operator&(E a, E b) {
    return E(std::underlying_type_t<E>(a) & std::underlying_type_t<E>(b));
}
template <FlagSet E>
constexpr E operator~(E a) {
    return E(~std::underlying_type_t<E>(a));
}
template <FlagSet E>
constexpr E& operator|=(E& a, E b) {
    return a = a | b;
}
template <FlagSet E>
constexpr E& operator&=(E& a, E b) {
    return a = a & b;
}
/// Whether all of `flags` are in the set.
template <FlagSet E>
constexpr bool HasFlag(E set, E flags) {
    return (set & flags) == flags;
}

#define ENGINE_DESCRIPTION(text)

// The names brought in beside the enumeration are found through its values, in whatever namespace the caller is.
#define ENGINE_ENUM(Enum, Type, ...)                                   \
    enum class Enum : Type { __VA_ARGS__ };                            \
    constexpr std::string_view EnumList(Enum) { return #__VA_ARGS__; } \
    using ::Engine::NameOf, ::Engine::TextOf, ::Engine::DescriptionOf, ::Engine::IsDeclared, ::Engine::operator<<

#define ENGINE_ENUM_FLAGS(Enum)                                                                                      \
    void IsFlagSet(Enum);                                                                                            \
    using ::Engine::operator|, ::Engine::operator&, ::Engine::operator~, ::Engine::operator|=, ::Engine::operator&=, \
        ::Engine::HasFlag

}  // namespace Engine
