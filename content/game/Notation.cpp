/*
 * Turns comma-separated pairs of key and value into members of a Json document. Extend cuts off
 * one entry at a time and checks its key; Value then tells lists, ranges, plain JSON and flags
 * apart by their form. Ranges end in Levels, which other content also calls directly.
 */
#include "content/game/Notation.h"

#include <cstdlib>
#include <stdexcept>

#include "engine/core/Round.h"
#include "engine/core/Trim.h"

namespace Content {

using Engine::Json, Engine::Trim;

namespace {

/// Takes what stands before the next `mark` off the text.
std::string_view Take(std::string_view& text, char mark) {
    // Without a mark the whole rest is taken and the text becomes empty, which ends the callers'
    // loops.
    const std::size_t end = std::min(text.find(mark), text.size());
    const std::string_view taken = Trim(text.substr(0, end));
    text.remove_prefix(std::min(end + 1, text.size()));
    return taken;
}

int DecimalsOf(std::string_view number) {
    const std::size_t point = number.find('.');
    return point == number.npos ? 0 : static_cast<int>(number.size() - point - 1);
}

Json Value(std::string_view text, int levels) {
    if (text.starts_with('[')) {
        text = text.substr(1, text.size() - 2);
        Json list = Json::Parse("[]");
        while (!text.empty()) list.Add(Value(Take(text, ' '), levels));
        return list;
    }
    if (const std::size_t dots = text.find(".."); dots != text.npos) {
        const std::string first(text.substr(0, dots)), last(text.substr(dots + 2));
        // The more precise end sets the rounding: `1.0..6` over ten levels gives 1, 1.6, 2.1 and
        // so on.
        return Levels(std::atof(first.c_str()), std::atof(last.c_str()), levels,
                      std::max(DecimalsOf(first), DecimalsOf(last)));
    }
    const Json value = Json::Parse(text);
    if (value.Exists()) return value;
    std::string names(text);
    // `Enemy|Minion` becomes `Enemy, Minion`.
    for (std::size_t at = 0; (at = names.find('|', at)) != names.npos;) names.replace(at, 1, ", ");
    return names;
}

}  // namespace

void Extend(Json& document, const Engine::EnumInfo& keys, std::string_view text, int levels) {
    while (!text.empty()) {
        // Commas split entries even inside brackets, so list items are separated by spaces.
        std::string_view entry = Take(text, ',');
        if (entry.empty()) continue;
        const std::string key(Take(entry, ' '));
        const auto known = keys.Parse(key);
        if (!known || keys.Text(*known) != key)
            throw std::logic_error("No " + std::string(keys.Name()) + " is called " + key);
        document.Set(key, Value(Trim(entry), levels));
    }
}

Json Levels(double first, double last, int levels, int decimals) {
    Json list;
    for (int i = 0; i < levels; ++i) {
        // A single level takes `first`, which avoids a division by zero. With `9..6` over six
        // levels, the second value is 8.4, stored as 8.
        const double value = levels > 1 ? first + (last - first) * i / (levels - 1) : first;
        const double rounded = Engine::RoundDecimals(value, decimals);
        list.Add(decimals == 0 ? Json(static_cast<int>(rounded)) : Json(rounded));
    }
    return list;
}

Json Point(double x, double y) { return Json().Set("x", x).Set("y", y); }

}  // namespace Content
