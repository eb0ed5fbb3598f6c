// The runes, the forge, and the pages that are recommended to each hero.
#include "content/Packer.h"
#include "content/game/Heroes.h"
#include "content/game/Notation.h"
#include "game/Parameters.h"
#include "game/ids/RuneId.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

constexpr int HighestRuneLevel = 10;

void PackRunes(Packer& out) {
    const std::string bundle = "data/yantra";
    // With as many decimals as make each level stronger than the one before.
    constexpr struct {
        const char* kind;
        const char* parameters;
    } Kinds[] = {
        {"RUN01", "AttackDamage 1.0..6"},
        {"RUN02", "AbilityPower 1.5..10"},
        {"RUN03", "CriticalChance 0.5..3"},
        {"RUN04", "MovementSpeed 0.2..1.5, HpRegen 0.2..1.1"},
        {"RUN11", "AttackSpeed 1.0..6"},
        {"RUN12", "ArmorPierce 0.5..3"},
        {"RUN13", "MagicPierce 0.5..3"},
        {"RUN14", "CooldownReduction 0.3..1.5"},
        {"RUN15", "MaxMana 15..90"},
        {"RUN16", "ManaRegen 0.3..2"},
        {"RUN21", "MaxHp 15..90"},
        {"RUN22", "Armor 1.0..5"},
        {"RUN23", "MagicDefense 1.0..5"},
        {"RUN31", "CriticalChance 0.2..1.5, CriticalDamage 0.5..3"},  // the forge calls it the critical rune
        {"RUN32", "LifeSteal 0.3..1.5, AttackDamage 0.5..2"},
        {"RUN33", "SpellVamp 0.3..1.5, AbilityPower 0.5..4"},
    };
    for (const auto& [kind, parameters] : Kinds) {
        out.AddJson(bundle, std::string(kind) + "--", Document<RuneParameter>(parameters, HighestRuneLevel));
    }
    for (WhiteRuneId id : Engine::ValuesOf<WhiteRuneId>()) {
        if (id != WhiteRuneId::NONE) out.AddJson(bundle, std::string(NameOf(id)), Json().Set("Buff", NameOf(id)));
    }

    Json forge;  // by the left rune's level
    for (int left = 1; left <= HighestRuneLevel; ++left) forge.Add(Json().Set("Cost", 100 * left * left));
    // The colours of the slots: first the white rune's, then those of the eight others, as the runes' ids begin.
    out.AddJson(bundle, "YantraData",
                Json().Set("Forge", forge).Set("RuneSlotColor", Json::Parse("[9, 0, 1, 2, 3, 0, 1, 2, 3]")));
}
CONTENT(PackRunes);

void PackRunePages(Packer& out) {
    constexpr struct {
        Role role;
        WhiteRuneId white;
        std::array<int, 4> runes;  // red, blue, green, yellow; each is used in two slots
    } Pages[] = {
        {Role::Fighter, WhiteRuneId::RUN9110, {110, 1210, 2110, 3210}},
        {Role::Tank, WhiteRuneId::RUN9130, {410, 1410, 2110, 3210}},
        {Role::Mage, WhiteRuneId::RUN9120, {210, 1310, 2310, 3310}},
        {Role::Marksman, WhiteRuneId::RUN9010, {310, 1110, 2210, 3110}},
        {Role::Assassin, WhiteRuneId::RUN9040, {110, 1210, 2110, 3110}},
        {Role::Support, WhiteRuneId::RUN9100, {410, 1410, 2110, 3310}},
    };
    for (const Hero& hero : Heroes()) {
        const auto page = std::ranges::find(Pages, hero.role, [](const auto& each) { return each.role; });
        Json runes;
        for (int i = 0; i < 8; ++i) runes.Add(page->runes[static_cast<std::size_t>(i % 4)]);
        const Json build = Json().Set("WhiteRune", static_cast<int>(page->white)).Set("Runes", runes);
        out.AddJson("data/yantrabuild", std::string(NameOf(hero.id)), Json().Set("Builds", Json().Add(build)));
    }
}
CONTENT(PackRunePages);

}  // namespace
}  // namespace Content
