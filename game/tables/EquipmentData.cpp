/*
 * Tells what items are made from, what is made from them, and what they add to a hero.
 * `Initialize` reads each item's document and builds the recipes in both directions; the recipe
 * getters run it themselves while the table is empty, and teardown empties the table again.
 */
#include "game/tables/EquipmentData.h"

#include "engine/core/App.h"
#include "engine/core/Log.h"

namespace Game {

namespace {

struct Recipe {
    std::vector<EquipmentId> parts, results;
};
using Recipes = std::unordered_map<EquipmentId, Recipe>;

/// Empty until the first question.
Recipes recipes;

void ClearRecipes() { recipes.clear(); }
ENGINE_PHASE(Engine::Phase::Teardown, ClearRecipes);

// Follows the parts downwards until it meets `part`. It ends because `Initialize` lets no loop
// into the recipes.
bool IsMadeFrom(const Recipes& known, EquipmentId item, EquipmentId part) {
    return item == part || std::ranges::any_of(known.at(item).parts, [&known, part](EquipmentId each) {
               return IsMadeFrom(known, each, part);
           });
}

// The reference points into the table, so it holds only until the next `Initialize` or teardown.
const Recipe& RecipeOf(EquipmentId item) {
    static const Recipe none;
    if (recipes.empty()) EquipmentData::Initialize();
    const auto found = recipes.find(item);
    return found == recipes.end() ? none : found->second;
}

}  // namespace

void EquipmentData::Initialize() {
    Reader().Clear();
    Recipes read;
    for (EquipmentId item : Engine::ValuesOf<EquipmentId>()) {
        GetData(item);
        // Makes an entry even for items without parts: `IsMadeFrom` uses `at`, which throws for a
        // missing one.
        read[item];
    }
    for (EquipmentId item : Engine::ValuesOf<EquipmentId>()) {
        for (int number : GetIntArray(item, EquipmentParameter::Requirement)) {
            const auto part = EquipmentId(number);
            // A part that is the item itself, or is made from it, would close a loop. If A lists B
            // and B lists A, the one read first keeps its part and the other is refused.
            if (!IsDeclared(part) || IsMadeFrom(read, part, item)) {
                Engine::Log::Error("{} can't be made from {}", NameOf(item), TextOf(part));
                continue;
            }
            read[item].parts.push_back(part);
            read[part].results.push_back(item);
        }
    }
    // Done last, so that an exception while reading leaves the former recipes in place.
    recipes = std::move(read);
}

const std::vector<EquipmentId>& EquipmentData::GetRequirement(EquipmentId item) { return RecipeOf(item).parts; }
const std::vector<EquipmentId>& EquipmentData::GetRequiredBy(EquipmentId item) { return RecipeOf(item).results; }

std::vector<EquipmentParameter> EquipmentData::GetParameters(EquipmentId item) {
    using enum EquipmentParameter;
    std::vector<EquipmentParameter> parameters;
    for (const auto& [name, value] : Reader().FindDocument(Number(item)).Members()) {
        const auto key = Engine::ParseEnum<EquipmentParameter>(name);
        // A member counts only when it is spelled exactly like the parameter and lies within `Hp`
        // to `SpellVamp`.
        if (!key || NameOf(*key) != name || *key < Hp || *key > SpellVamp) continue;
        if (GetInt(item, *key) != 0) parameters.push_back(*key);
    }
    return parameters;
}

std::vector<EquipmentPassiveId> EquipmentData::GetPassives(EquipmentId item) {
    std::vector<EquipmentPassiveId> passives;
    for (const Engine::Json& passive : ElementsOf(Reader().Find(Number(item), "Passives"))) {
        passives.push_back(EquipmentPassiveId(passive.ToInt()));
    }
    return passives;
}

std::vector<EquipmentId> EquipmentData::GetEquipmentsOfTypeBasedOnTier(int type, int tier) {
    const std::string start = fmt::format("EQU{}{}", type, tier);
    std::vector<EquipmentId> items;
    for (EquipmentId item : Engine::ValuesOf<EquipmentId>()) {
        // Type 1 and tier 2 look for "EQU12". The length check refuses numbers of more than one
        // digit: type 1 and tier 10 would give "EQU110".
        if (start.size() == 5 && NameOf(item).starts_with(start)) items.push_back(item);
    }
    return items;
}

}  // namespace Game
