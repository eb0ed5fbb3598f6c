/*
 * Turns the source text of an enum's entries into tables that translate between numbers and names.
 * The constructor takes entries off the list one at a time and keeps them twice, sorted by number
 * for Find and Text and by name for Parse. Flag sets may also be written and read as several names
 * joined by commas.
 */
#include "engine/core/Enum.h"

#include <algorithm>
#include <stdexcept>

#include "engine/core/LowerCase.h"
#include "engine/core/ParseNumber.h"
#include "engine/core/Trim.h"

namespace Engine {

namespace {

// Sorting and look-up must share this order, or the binary search in Parse would miss names.
bool ComesBefore(std::string_view a, std::string_view b) {
    return std::ranges::lexicographical_compare(a, b, [](char x, char y) { return LowerCase(x) < LowerCase(y); });
}

/// Takes the first entry off a list: `Gold = 3`, `Gold`, `Diamond = 1 ENGINE_DESCRIPTION("Diamond Prize")`.
EnumValue TakeEntry(std::string_view& list, std::int64_t next) {
    bool isQuoted = false;
    const auto end = std::ranges::find_if(list, [&](char c) {
        // Commas inside a quoted description don't end the entry.
        if (c == '"') isQuoted = !isQuoted;
        return c == ',' && !isQuoted;
    });
    std::string_view entry(list.begin(), end);
    list = std::string_view(end == list.end() ? end : end + 1, list.end());

    EnumValue value{.number = next};
    if (const std::size_t mark = entry.find("ENGINE_DESCRIPTION"); mark != entry.npos) {
        const std::size_t begin = entry.find('"') + 1;
        value.description = entry.substr(begin, entry.rfind('"') - begin);
        // The description is cut off first, so that an equals sign inside it isn't taken for the
        // entry's value.
        entry = entry.substr(0, mark);
    }
    const std::size_t equals = entry.find('=');
    value.name = Trim(entry.substr(0, equals));
    if (equals != entry.npos) {
        const auto number = ParseNumber<std::int64_t>(Trim(entry.substr(equals + 1)));
        if (!number) throw std::logic_error("The value of " + std::string(value.name) + " is no plain number");
        value.number = *number;
    }
    return value;
}

}  // namespace

EnumInfo::EnumInfo(std::string_view name, std::string_view list, bool isFlagSet, std::int64_t lowest,
                   std::int64_t highest)
    : name(name), isFlagSet(isFlagSet), lowest(lowest), highest(highest) {
    while (!list.empty()) byNumber.push_back(TakeEntry(list, byNumber.empty() ? 0 : byNumber.back().number + 1));
    // Until here the entries stand in declared order, which the numbering relies on: after `Gold =
    // 3` a bare entry gets 4.
    byName = byNumber;
    // Stable, so that of several names for one number the first declared stays in front, where
    // Find's lower bound meets it.
    std::ranges::stable_sort(byNumber, {}, &EnumValue::number);
    std::ranges::sort(byName, ComesBefore, &EnumValue::name);
}

const EnumValue* EnumInfo::Find(std::int64_t number) const {
    const auto found = std::ranges::lower_bound(byNumber, number, {}, &EnumValue::number);
    return found != byNumber.end() && found->number == number ? &*found : nullptr;
}

std::string EnumInfo::Text(std::int64_t number) const {
    if (const EnumValue* value = Find(number)) return std::string(value->name);
    if (isFlagSet && number != 0) {
        std::string names;
        std::int64_t rest = number;
        // With A = 1, B = 2, AB = 3 and C = 4, the number 7 takes C, then AB, and nothing is left
        // for B or A. Names go in at the front, giving "AB, C".
        for (auto value = byNumber.rbegin(); value != byNumber.rend(); ++value) {  // joined flags before single ones
            if (value->number == 0 || (rest & value->number) != value->number) continue;
            names.insert(0, std::string(value->name) + (names.empty() ? "" : ", "));
            rest &= ~value->number;
        }
        // If some bits have no name, the whole number is written instead of a partial list.
        if (rest == 0) return names;
    }
    return std::to_string(number);
}

std::optional<std::int64_t> EnumInfo::Parse(std::string_view text) const {
    text = Trim(text);
    const auto found = std::ranges::lower_bound(byName, text, ComesBefore, &EnumValue::name);
    // The search gives the first name not before the text; the two are equal if the text isn't
    // before that name either.
    if (found != byName.end() && !ComesBefore(text, found->name)) return found->number;
    if (const auto number = ParseNumber<std::int64_t>(text)) {
        // A number needs no entry of its own, only to lie within the bounds given to the
        // constructor.
        return *number >= lowest && *number <= highest ? number : std::nullopt;
    }
    const std::size_t comma = text.find(',');
    if (!isFlagSet || comma == text.npos) return std::nullopt;
    // Splits at the first comma and recurses for the rest, so names and numbers may be mixed; one
    // bad part fails the whole.
    const auto first = Parse(text.substr(0, comma)), others = Parse(text.substr(comma + 1));
    return first && others ? std::optional(*first | *others) : std::nullopt;
}

}  // namespace Engine
