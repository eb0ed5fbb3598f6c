// What flies and flashes: missiles, hits, deaths, levels.
#include "content/Packer.h"
#include "content/battle/Figures.h"
#include "game/ids/ComboId.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/SkillId.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

/// A ball with a tail.
Json MakeMissile(const std::string& view, const std::string& color, float size) {
    const Figure ball{{Sphere, {0, 0, 0}, {size, size, size}, color}};
    const Json look = Json().Set("duration", 0.25).Set("width", size * 0.8f).Set("color", color);
    return With(MakeThing(view, ball), Json().Set("name", "Tail").Set("class", "TrailRenderer").Set("fields", look));
}

void PackMissiles(Packer& out) {
    constexpr struct {
        const char *bundle, *asset, *view, *color;
        float size;
    } Missiles[] = {
        {"tower", "Tower_Projectile_View_TeamA", "Tower", "#ffd166", 0.5f},
        {"tower", "Tower_Projectile_View_TeamB", "Tower", "#ffd166", 0.5f},
        {"ancient", "Ancient_Projectile_View_TeamA", "Ancient", "#fff3b0", 0.6f},
        {"ancient", "Ancient_Projectile_View_TeamB", "Ancient", "#fff3b0", 0.6f},
        {"fountain", "Fountain_Projectile_View_TeamA", "Pooled", "#69c7ec", 0.5f},
        {"fountain", "Fountain_Projectile_View_TeamB", "Pooled", "#69c7ec", 0.5f},
        {"megaancient", "VFX_MANC_AttackTrail_TeamA", "Pooled", "#ff9f1c", 0.8f},
        {"megaancient", "VFX_MANC_AttackTrail_TeamB", "Pooled", "#ff9f1c", 0.8f},
        {"minion", "Minion_Projectile_View", "Pooled", "#ffe8a3", 0.22f},
        {"creep", "CRE002_Projectile_View", "Pooled", "#b79ced", 0.25f},
        {"creep", "CRE003_Projectile_View", "Pooled", "#f4a261", 0.25f},
        {"creep", "CRE005_Projectile_View", "Pooled", "#5ce1e6", 0.35f},
    };
    for (const auto& [bundle, asset, view, color, size] : Missiles) {
        out.AddTemplate(std::string("ingame/object/") + bundle, asset,
                        MakeMissile(fmt::format("Game::{}ProjectileView", view), color, size));
    }
    for (const KsatriyaId id : Engine::ValuesOf<KsatriyaId>()) {
        const std::string name(NameOf(id));
        out.AddTemplate(BundleOf("ksatriya", name), name + "_Projectile_View",
                        MakeMissile("Game::ProjectileView", "#fdf0a8", 0.3f));
    }
}
CONTENT(PackMissiles);

template <Engine::NamedEnum Id>
void PackMissilesOf(Packer& out, const std::string& kind) {
    for (const Id id : Engine::ValuesOf<Id>()) {
        out.AddTemplate(BundleOf(kind, NameOf(id)), "Projectile_View",
                        MakeMissile("Game::ProjectileView", "#9be7ff", 0.45f));
    }
}

void PackAbilityMissiles(Packer& out) {
    PackMissilesOf<SkillId>(out, "skill");
    PackMissilesOf<ComboId>(out, "combo");
    // This one's missiles grow with the marks that its target has.
    for (int marks = 1; marks <= 3; ++marks) {
        out.AddTemplate("ingame/object/skill/ski02001", fmt::format("Projectile_View_{}", marks),
                        MakeMissile("Game::ProjectileView", "#ff9f1c", 0.45f + 0.15f * static_cast<float>(marks)));
    }
}
CONTENT(PackAbilityMissiles);

void PackFlashes(Packer& out) {
    // Two colours that its sparks take, and their fields.
    constexpr struct {
        const char *bundle, *asset, *color, *otherColor, *fields;
    } Flashes[] = {
        {"common", "VFX_COM_Hit", "#fff6d5", "#ffb347", R"({"rate": 0, "burst": 7, "lifetime": 0.3, "size": 0.3,
          "startSpeed": 3, "spread": 80})"},
        {"common", "VFX_COM_Coin", "#ffe066", "#f4b400", R"({"rate": 0, "burst": 6, "lifetime": 0.9, "size": 0.3,
          "startSpeed": 3.5, "gravity": 6, "spread": 20})"},
        {"common", "VFX_COM_LevelUp", "#fff3b0", "#8ecae6", R"({"rate": 60, "duration": 1, "lifetime": 0.9, "size": 0.3,
          "startSpeed": 3, "spread": 25})"},
        {"common", "VFX_COM_Ripple", "#eafdff", "#62cbff", R"({"rate": 14, "loops": true, "lifetime": 0.7, "size": 0.22,
          "startSpeed": 1.1, "spread": 85})"},
        {"common", "VFX_COM_KsatriyaDead", "#ffffff", "#9d4edd", R"({"rate": 0, "burst": 40, "lifetime": 1.4,
          "size": 0.5, "startSpeed": 3, "spread": 70})"},
        {"common", "VFX_COM_RakshasaTransformIn", "#ff4d4d", "#ffb347", R"({"rate": 80, "duration": 1.5, "lifetime": 1,
          "size": 0.6, "startSpeed": 4, "spread": 40})"},
        {"common", "VFX_COM_RakshasaTransformOut", "#6c757d", "#adb5bd", R"({"rate": 60, "duration": 1, "lifetime": 1.2,
          "size": 0.6, "startSpeed": 2, "spread": 60})"},
        {"rakshasa", "VFX_Rakshasa_Spawn", "#ff4d4d", "#7b1e2b", R"({"rate": 80, "duration": 2, "lifetime": 1.2,
          "size": 0.8, "startSpeed": 4, "spread": 50})"},
        {"rakshasa", "VFX_Rakshasa_Dead", "#ffe066", "#ff4d4d", R"({"rate": 0, "burst": 60, "lifetime": 1.6,
          "size": 0.7, "startSpeed": 5, "spread": 80})"},
        {"yaksha", "VFX_Yaksha_Spawn", "#95d5b2", "#2d6a4f", R"({"rate": 80, "duration": 2, "lifetime": 1.2,
          "size": 0.8, "startSpeed": 4, "spread": 50})"},
        {"yaksha", "VFX_Yaksha_Dead", "#ffe066", "#95d5b2", R"({"rate": 0, "burst": 60, "lifetime": 1.6, "size": 0.7,
          "startSpeed": 5, "spread": 80})"},
    };
    for (const auto& [bundle, asset, color, otherColor, fields] : Flashes) {
        Json sparks = Json::Parse(fields).Set("startColor", color).Set("otherStartColor", otherColor);
        out.AddTemplate(std::string("ingame/vfx/") + bundle, asset,
                        Json().Set("world", true).Set("class", "ParticleEffect").Set("fields", sparks));
    }
}
CONTENT(PackFlashes);

}  // namespace
}  // namespace Content
