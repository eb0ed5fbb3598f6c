// Documents of the game's rules in a short notation, so that a table of them reads at a glance.
//
//     Document<SkillParameter>("Range 700, Cooldown 12..8, DamageType Magical, TargetFilter Enemy|Minion", 6)
//
// `12..8` goes evenly from the first level to the last; `[1 1 5]` is a list; `A|B` are several flags.
#pragma once

#include <string_view>

#include "engine/core/Enum.h"
#include "engine/core/Json.h"

namespace Content {

/// Adds to a document, or changes what it says. Keys that aren't in `keys` are mistakes and end the program.
void Extend(Engine::Json& document, const Engine::EnumInfo& keys, std::string_view text, int levels = 1);

template <Engine::NamedEnum Key>
Engine::Json Document(std::string_view text, int levels = 1) {
    Engine::Json document = Engine::Json::Parse("{}");
    Extend(document, Engine::InfoOf<Key>(), text, levels);
    return document;
}

/// Evenly from the first level to the last, with so many decimals.
Engine::Json Levels(double first, double last, int levels, int decimals = 0);

/// {"x": ..., "y": ...}
Engine::Json Point(double x, double y);

}  // namespace Content
