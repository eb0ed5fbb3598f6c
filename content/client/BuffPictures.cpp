// Pictures of the buffs that come from no skill, mantra, item or rune of their own, and of combos.
#include "content/Drawing.h"
#include "content/Emblem.h"
#include "content/Packer.h"
#include "game/ids/BuffId.h"
#include "game/ids/ComboId.h"

namespace Content {

namespace {

/// The sign of a buff, by a word in its name. The first row that fits counts.
constexpr struct {
    std::string_view word, sign;
} BuffSigns[] = {
    {"Stun", "star"},
    {"Knockup", "quake"},
    {"Slow", "snow"},
    {"HPRegen", "cross"},
    {"Heal", "cross"},
    {"HP", "heart"},
    {"Mana", "drop"},
    {"AttackSpeed", "bow"},
    {"peed", "speed"},
    {"Vision", "eye"},
    {"UNTARGETABLE", "moon"},
    {"ASSIST", "chain"},
    {"INVULNERABLE", "shield"},
    {"Reduction", "shield"},
    {"Defense", "cloak"},
    {"Armor", "armor"},
    {"Damage", "sword"},
    {"Attack", "sword"},
    {"Power", "flame"},
    {"TRANSITION", "horns"},
    {"CHANGEFORM", "horns"},
    {"ROTATION", "target"},
    {"", "gem"},
};

void Add(Packer& out, const std::string& bundle, const std::string& name, int number, std::string_view sign) {
    if (!out.Has(bundle, name)) out.AddPicture(bundle, name, DrawEmblem({sign, ColorOf(number)}));
}

void PackBuffPictures(Packer& out) {
    constexpr int LastCommon = 1010, FirstOfTemples = 3'000'000;
    for (const auto& [name, number, description] : Engine::InfoOf<Game::BuffId>().Values()) {
        const int id = static_cast<int>(number);
        const auto sign = std::ranges::find_if(BuffSigns, [&name](const auto& each) {
                              return name.find(each.word) != name.npos;
                          })->sign;
        if (id <= LastCommon) Add(out, "common/skillicon/others", std::string(name), id, sign);
        if (id >= FirstOfTemples) Add(out, "common/templeicon", std::string(name), id, sign);
    }
    for (const auto& [name, number, description] : Engine::InfoOf<Game::ComboId>().Values()) {
        const int hero = static_cast<int>(number);
        Add(out, fmt::format("common/skillicon/ksa{:03}", hero), std::string(name), hero, "chain");
    }
}
CONTENT_LAST(PackBuffPictures);

}  // namespace
}  // namespace Content
