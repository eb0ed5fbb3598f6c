// The bodies of the lanes: minions, towers, ancients, fountains.
#include "content/Packer.h"
#include "content/battle/Figures.h"
#include "game/ids/UnitIds.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

constexpr const char* Teams[] = {"_TeamA", "_TeamB"};

// The tutorials' copies are numbered alike: 10012 is the second one's.
constexpr int KindOf(MinionId id) { return static_cast<int>(id) % 10; }

Shown MakeMinion(int kind) {
    using enum Client::Bearing;
    const Shown kinds[] = {{"swordsman", 0, Fighter}, {"wizard", 0, Mage}, {"ram", 0, Fighter}};
    Shown minion = kinds[(kind - 1) % 3];
    // Behind those three come the same once more, for the time after a lane has fallen.
    if (kind > 3) minion.size = 1.35f;
    return minion;
}

void PackMinions(Packer& out) {
    for (const MinionId id : Engine::ValuesOf<MinionId>()) {
        for (const char* team : Teams) {
            out.AddTemplate("ingame/object/minion", std::string(NameOf(id)) + team + "_Minion_View",
                            MakeWatcher("Game::MinionView", MakeMinion(KindOf(id))));
        }
    }
}
CONTENT(PackMinions);

void PackBuildings(Packer& out) {
    // From whoever shoots to whoever it means.
    const Json line = Json::Parse(R"({"name": "Line", "active": false, "class": "LineRenderer",
                                      "fields": {"startWidth": 0.08, "endWidth": 0.16}})");
    const auto aim = [] { return Json().Set("lineRendererTarget", "Line"); };
    const auto strike = [](Json fields) { return fields.Set("normalAttackHitEffect", HitEffect); };
    // Those of no side have no ending.
    for (const std::string team : {"", "_TeamA", "_TeamB"}) {
        out.AddTemplate("ingame/object/tower", "Tower" + team + "_View",
                        With(MakeUnit("Game::TowerView", {"tower"}, strike(aim())), line));
        out.AddTemplate("ingame/object/ancient", "ANC001" + team + "_View",
                        With(MakeUnit("Game::AncientView", {"heart"}, strike(aim())), line));
        out.AddTemplate("ingame/object/megaancient", "MEGA001" + team + "_View",
                        MakeUnit("Game::MegaAncientView", {.body = "giant", .size = 2}, strike(Json())));
        out.AddTemplate("ingame/object/fountain", "Fountain" + team + "_View",
                        With(MakeThing("Game::FountainView", {"fountain"}, strike(aim())), line));
    }
    for (const char* kind : {"tower", "ancient", "megaancient", "fountain"}) {
        out.AddDependency(std::string("ingame/object/") + kind, HitEffectBundle);
    }
}
CONTENT(PackBuildings);

}  // namespace
}  // namespace Content
