// What buffs look like on a unit. The last word of a buff's name says what it does, and that is what one sees.
#include "battle/views/BuffEffectName.h"
#include "content/Packer.h"
#include "content/battle/Figures.h"
#include "game/ids/VahanaSkinId.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

/// Its sparks rise, or circle where the buff stands.
Json MakeSparks(const char* color, const char* otherColor, float speed, float spread) {
    const Json fields = Json()
                            .Set("startColor", color)
                            .Set("otherStartColor", otherColor)
                            .Set("rate", 9)
                            .Set("loops", true)
                            .Set("lifetime", 0.9)
                            .Set("size", 0.28)
                            .Set("startSpeed", speed)
                            .Set("spread", spread);
    return Json().Set("class", "ParticleEffect").Set("fields", fields);
}

constexpr struct {
    std::string_view word;
    const char *color, *otherColor;
    float speed, spread;
} Looks[] = {
    {"Stun", "#ffe14d", "#ffffff", 0.6f, 85},          {"Charm", "#ff9fd6", "#ffffff", 0.6f, 85},
    {"Silence", "#d9a8ff", "#5525a6", 0.6f, 85},       {"Root", "#86e05e", "#23854a", 0.8f, 40},
    {"Slow", "#7fd8ff", "#2b7fe0", 0.7f, 80},          {"Frostbite", "#eafdff", "#2b7fe0", 0.7f, 80},
    {"Burn", "#ff9a2e", "#d93a1a", 1.5f, 20},          {"BurningAura", "#ff9a2e", "#fff3b8", 1.2f, 70},
    {"Poison", "#86e05e", "#23854a", 1, 30},           {"Corruption", "#b56cf7", "#5525a6", 0.8f, 60},
    {"Speed", "#ffd24a", "#ffffff", 1.4f, 25},         {"Shield", "#bfebff", "#e6faff", 1, 60},
    {"Heal", "#5fe08a", "#ffffff", 1.8f, 15},          {"HealOverTime", "#5fe08a", "#ffffff", 1.8f, 15},
    {"Immortality", "#ffe27a", "#ffffff", 1.2f, 50},   {"Vital", "#d08cff", "#ffffff", 0.5f, 85},
    {"Mark", "#ffe14d", "#d93a1a", 0.5f, 85},          {"Track", "#ff4b3e", "#ffe14d", 0.5f, 85},
    {"WarningMarker", "#ff4b3e", "#ffe14d", 0.5f, 85},
};

Json MakeChain() {
    const Json line = Json().Set("startWidth", 0.16).Set("endWidth", 0.16).Set("startColor", "#c3c9d1");
    return Json().Set("class", "LineRenderer").Set("fields", Json(line).Set("endColor", "#ffffff"));
}

void PackMounts(Packer& out) {
    const Figure mount{{Capsule, {0, 0.55f, 0}, {0.9f, 0.8f, 1.9f}, Wood},
                       {Sphere, {0, 0.95f, 1}, {0.6f, 0.6f, 0.7f}, Wood},
                       {Box, {0, 0.92f, 0}, {0.8f, 0.12f, 0.8f}, Gold}};
    for (const VahanaSkinId skin : Engine::ValuesOf<VahanaSkinId>()) {
        const auto name = BuffEffectName::Of(BuffId::MAN101_Mount, 1, int(skin));
        out.AddTemplate(name->bundle, name->asset, Json().Set("world", true).Set("children", MakeShapes(mount)));
    }
}

void PackBuffEffects(Packer& out) {
    PackMounts(out);
    for (const BuffId id : Engine::ValuesOf<BuffId>()) {
        const std::string_view name = NameOf(id);
        const std::string_view word = name.substr(name.rfind('_') + 1);
        const bool isChain = word == "Leash" || word == "Coil";
        const auto* look = std::ranges::find(Looks, word, [](const auto& each) { return each.word; });
        if (!isChain && look == std::end(Looks)) continue;
        const Json effect =
            isChain ? MakeChain() : MakeSparks(look->color, look->otherColor, look->speed, look->spread);
        constexpr int MostStacks = 5;
        for (int stacks = 1; stacks <= (BuffEffectName::ShowsStacks(id) ? MostStacks : 1); ++stacks) {
            const auto place = BuffEffectName::Of(id, stacks);
            out.AddTemplate(place->bundle, place->asset, Json(effect).Set("world", true));
        }
    }
}
CONTENT(PackBuffEffects);

}  // namespace
}  // namespace Content
