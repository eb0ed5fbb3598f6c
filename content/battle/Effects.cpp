// Effects that belong to no single ability: missiles of units, hits, deaths, new levels, ripples.
#include "content/Packer.h"
#include "content/battle/EffectTemplates.h"
#include "content/battle/Figures.h"
#include "game/ids/KsatriyaId.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

// Packs the missiles of units from a table, then one for each ksatriya.
void PackMissiles(Packer& out) {
    // `view` is the middle of a class name: "Tower" becomes "Game::TowerProjectileView". Both
    // teams have an asset of their own, though the looks are the same.
    constexpr struct {
        const char *bundle, *asset, *view, *looks;
    } Missiles[] = {
        {"tower", "Tower_Projectile_View_TeamA", "Tower", "bolt 2 light"},
        {"tower", "Tower_Projectile_View_TeamB", "Tower", "bolt 2 light"},
        {"ancient", "Ancient_Projectile_View_TeamA", "Ancient", "bolt 2.4 light"},
        {"ancient", "Ancient_Projectile_View_TeamB", "Ancient", "bolt 2.4 light"},
        {"fountain", "Fountain_Projectile_View_TeamA", "Pooled", "bolt 2 water"},
        {"fountain", "Fountain_Projectile_View_TeamB", "Pooled", "bolt 2 water"},
        {"megaancient", "VFX_MANC_AttackTrail_TeamA", "Pooled", "bolt 3 fire"},
        {"megaancient", "VFX_MANC_AttackTrail_TeamB", "Pooled", "bolt 3 fire"},
        {"minion", "Minion_Projectile_View", "Pooled", "bolt 0.7 light"},
        {"creep", "CRE002_Projectile_View", "Pooled", "bolt 0.8 dark"},
        {"creep", "CRE003_Projectile_View", "Pooled", "bolt 0.8 earth"},
        {"creep", "CRE005_Projectile_View", "Pooled", "bolt 1.1 water"},
    };
    for (const auto& [bundle, asset, view, looks] : Missiles) {
        out.AddTemplate(std::string("ingame/object/") + bundle, asset,
                        MakeMissile(fmt::format("Game::{}ProjectileView", view), looks));
    }
    // Goes through the values of the enum, so a new ksatriya gets its missile without a row here.
    for (const KsatriyaId id : Engine::ValuesOf<KsatriyaId>()) {
        const std::string name(NameOf(id));
        // BundleOf puts the id in lower case, but the asset keeps the case of the name. The name
        // is also the source, from whose digits the missile's colours follow.
        out.AddTemplate(BundleOf("ksatriya", name), name + "_Projectile_View",
                        MakeMissile("Game::ProjectileView", "bolt", name));
    }
}
CONTENT(PackMissiles);

// Packs effects whose looks are written out in full, since their asset names don't follow the
// pattern from which MakeEffect reads a look.
void PackFlashes(Packer& out) {
    constexpr struct {
        const char *bundle, *asset, *looks;
    } Flashes[] = {
        {"common", "VFX_COM_Hit", "hit 0.7 steel"},
        {"common", "VFX_COM_Coin", "hit 0.6 light"},
        {"common", "VFX_COM_LevelUp", "burst 1.3 light + better 1 2"},
        {"common", "VFX_COM_Ripple", "aura 0.8 water"},
        {"common", "VFX_COM_KsatriyaDead", "burst 1.6 dark"},
        {"common", "VFX_KSA_Common_Respawn", "burst 1.3 light + heal"},
        {"common", "VFX_COM_RakshasaTransformIn", "burst 2.4 fire + cast 1.5 fire"},
        {"common", "VFX_COM_RakshasaTransformOut", "burst 1.8 dark"},
        {"rakshasa", "VFX_Rakshasa_Spawn", "burst 3 fire"},
        {"rakshasa", "VFX_Rakshasa_Dead", "burst 3 light"},
        {"yaksha", "VFX_Yaksha_Spawn", "burst 3 wild"},
        {"yaksha", "VFX_Yaksha_Dead", "burst 3 light"},
    };
    for (const auto& [bundle, asset, looks] : Flashes) {
        out.AddTemplate(std::string("ingame/vfx/") + bundle, asset, MakeFlash(looks));
    }
}
CONTENT(PackFlashes);

// Packs two swings for each weapon, one for either direction of the stroke.
void PackSwings(Packer& out) {
    // The braces take the sign of the stroke: the sword gives "swing 1.9 steel" and "swing -1.9
    // steel". A row without them would give both strokes the same look.
    constexpr std::pair<Weapon, const char*> Swings[] = {
        {Weapon::Sword, "swing {}1.9 steel"},   {Weapon::Mace, "swing {}1.8 earth"},
        {Weapon::Daggers, "swing {}1.4 steel"}, {Weapon::Staff, "swing {}1.2 storm"},
        {Weapon::Bow, "swing {}0.9 light"},     {Weapon::Claws, "swing {}1.3 steel"},
        {Weapon::Club, "swing {}3.2 fire"}};
    for (const auto& [weapon, looks] : Swings) {
        for (const int stroke : {0, 1}) {
            // The name comes from SwingOf, so that it matches what others get from there. That
            // gives "bundle:asset", while AddTemplate wants the two apart, hence the cut after the
            // colon.
            const std::string name = SwingOf(weapon, stroke);
            // The pattern comes from the table, so it needs fmt::runtime: fmt would otherwise
            // check it while compiling.
            const std::string shown = fmt::format(fmt::runtime(looks), stroke == 0 ? "" : "-");
            out.AddTemplate(HitEffectBundle, name.substr(name.find(':') + 1), MakeFlash(shown));
        }
    }
}
CONTENT(PackSwings);

}  // namespace
}  // namespace Content
