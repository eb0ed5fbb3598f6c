// Reads the documents of the game's rules from a short notation, so that long tables of them stay readable.
//
//     Document<SkillParameter>("Range 700, Cooldown 12..8, DamageType Magical, TargetFilter Enemy|Minion", 6)
//
// `12..8` is 12 at the first level and 8 at the last, with even steps; `[1 1 5]` is a list; `A|B` are several flags.
#pragma once

#include <string_view>

#include "engine/core/Enum.h"
#include "engine/core/Json.h"

namespace Content {

/// Adds the text's values to a document; values that it has already are replaced. A key that isn't in `keys` ends the
/// program.
void Extend(Engine::Json& document, const Engine::EnumInfo& keys, std::string_view text, int levels = 1);

template <Engine::NamedEnum Key>
Engine::Json Document(std::string_view text, int levels = 1) {
    Engine::Json document = Engine::Json::Parse("{}");
    Extend(document, Engine::InfoOf<Key>(), text, levels);
    return document;
}

/// A list with a value for each level, in even steps, with that many decimals.
Engine::Json Levels(double first, double last, int levels, int decimals = 0);

/// {"x": ..., "y": ...}
Engine::Json Point(double x, double y);

}  // namespace Content
