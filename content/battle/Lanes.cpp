// The bodies of the lanes: minions, towers, ancients, fountains.
#include "content/Packer.h"
#include "content/battle/EffectTemplates.h"
#include "content/battle/Figures.h"
#include "game/ids/UnitIds.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

// These are the endings of template names. Minions exist only with a side, so there is no empty
// one here, unlike in the list for buildings.
constexpr const char* Teams[] = {"_TeamA", "_TeamB"};

// The tutorials' copies have the same last digit: 10012 is a copy of the second one.
constexpr int KindOf(MinionId id) { return static_cast<int>(id) % 10; }

Shown MakeMinion(int kind) {
    using enum Client::Bearing;
    const Shown kinds[] = {{"swordsman", 0, Fighter}, {"wizard", 0, Mage}, {"ram", 0, Fighter}};
    // The bodies repeat after three kinds: kind 2 gives index 1, the wizard, and kind 5 gives (5 -
    // 1) % 3 = 1, the wizard again, but larger. `kind` must be at least 1, since 0 would give the
    // index -1.
    Shown minion = kinds[(kind - 1) % 3];
    // Kinds above 3 are stronger versions of the first three, for lanes whose buildings have fallen.
    if (kind > 3) minion.size = 1.35f;
    return minion;
}

void PackMinions(Packer& out) {
    for (const MinionId id : Engine::ValuesOf<MinionId>()) {
        for (const char* team : Teams) {
            // Both sides get the same body and fields; their templates differ only in name.
            out.AddTemplate("ingame/object/minion", std::string(NameOf(id)) + team + "_Minion_View",
                            MakeWatcher("Game::MinionView", MakeMinion(KindOf(id))));
        }
    }
}
CONTENT(PackMinions);

/// A building that shoots, with a display of its range and its target.
Json MakeGuard(Packer& out, const std::string& kind, const std::string& view, const char* body, Json fields) {
    const std::string bundle = "ingame/object/" + kind;
    // The fields name the children that the loop below adds: "Warning", "Range", "Line" and
    // "Sight". A name has to change in both places.
    fields.Set("normalAttackHitEffect", HitEffect).Set("warningTrigger", "Warning").Set("rangeAttack", "Range");
    fields = AddEffects(out, bundle, view, kind, fields.Set("lineRendererTarget", "Line"));
    Json guard = MakeThing(view, {body}, fields.Set("visionTrigger", "Sight"));
    for (const Json& part : {MakeTrigger("Sight"), MakeTrigger("Warning"), MakeRange(),
                             Json::Parse(R"({"name": "Line", "active": false, "class": "LineRenderer"})")}) {
        // With returns the extended view, so each turn must build on the result of the one before.
        guard = With(guard, part);
    }
    return guard;
}
/// A building that leaves a ruin.
Json MakeBuilding(Packer& out, const std::string& kind, const std::string& view, const char* body, Json fields = {}) {
    // The ruin is the same body in its fallen condition. It is there from the start as an inactive
    // child, and `destroyedVersion` refers to it by its name.
    const Json ruin = MakeBody("Ruin", {.body = body, .condition = Client::Condition::Fallen}).Set("active", false);
    return With(MakeGuard(out, kind, view, body, fields.Set("animator", "Figure").Set("destroyedVersion", "Ruin")),
                ruin);
}

/// The mega ancient, with stones around it.
Json MakeGiant(Packer& out) {
    constexpr const char* Bundle = "ingame/object/megaancient";
    // Makes an object with nothing but a name, a height straight above the root and an even scale.
    // The giant's fields refer to these objects.
    const auto above = [](const char* name, float height, float size) {
        return Json()
            .Set("name", name)
            .Set("place", Json()
                              .Set("position", Json().Add(0).Add(height).Add(0))
                              .Set("scale", Json().Add(size).Add(size).Add(size)));
    };
    Json fields =
        Json().Set("normalAttackHitEffect", HitEffect).Set("jawObj", "Jaw").Set("stoneFormationObj", "Stones");
    // PackBuildings adds these two templates to the same bundle, under just these names.
    fields.Set("ancientPlateBrokenPrefab", std::string(Bundle) + ":AncientPlateBroken");
    fields.Set("stoneFormationPrefab", std::string(Bundle) + ":StoneFormation");
    fields = AddEffects(out, Bundle, "Game::MegaAncientView", "megaancient", fields);
    // This comes from MakeUnit and not from MakeGuard, so the giant has a body that moves, but
    // none of the triggers, the range circle, the line or the ruin that other buildings have.
    const Json giant = MakeUnit("Game::MegaAncientView", {.body = "giant", .size = 2}, fields);
    return With(With(giant, above("Jaw", 4, 1)), above("Stones", 1.6f, 2.6f));
}

void PackBuildings(Packer& out) {
    const Json crystal =
        Json::Parse(R"({"name": "Crystal", "place": {"position": [0, 3.6, 0]}, "class": "Client::Effect",
                                         "fields": {"looks": "hit 1.1 light", "playsByItself": false}})");
    // Buildings without a side have no ending.
    for (const std::string team : {"", "_TeamA", "_TeamB"}) {
        // Only towers get the crystal, 3.6 above the ground. It doesn't play by itself, so the
        // view needs this field to reach it.
        const Json flash = Json().Set("normalAttackCrystalEffect", "Crystal");
        out.AddTemplate("ingame/object/tower", "Tower" + team + "_View",
                        With(MakeBuilding(out, "tower", "Game::TowerView", "tower", flash), crystal));
        out.AddTemplate("ingame/object/ancient", "ANC001" + team + "_View",
                        MakeBuilding(out, "ancient", "Game::AncientView", "heart"));
        out.AddTemplate("ingame/object/megaancient", "MEGA001" + team + "_View", MakeGiant(out));
        // A fountain is a guard but not a building in the sense of MakeBuilding: it has no ruin
        // and no animator.
        out.AddTemplate("ingame/object/fountain", "Fountain" + team + "_View",
                        MakeGuard(out, "fountain", "Game::FountainView", "fountain", {}));
    }
    // The radius is the same as that of the ancients' plates in the map's scene, 4.4, so that a
    // broken plate covers the same floor. Change both together.
    out.AddTemplate("ingame/object/megaancient", "AncientPlateBroken", Json::Parse(R"({
        "world": true, "class": "Game::FloorPlate", "fields": {"radius": 4.4, "isBroken": true}})"));
    out.AddTemplate("ingame/object/megaancient", "StoneFormation",
                    MakeBody("Stone", {.body = "stones", .size = 1.2f}).Set("world", true));
    for (const char* kind : {"tower", "ancient", "megaancient", "fountain"}) {
        out.AddDependency(std::string("ingame/object/") + kind, HitEffectBundle);
    }
}
CONTENT(PackBuildings);

}  // namespace
}  // namespace Content
