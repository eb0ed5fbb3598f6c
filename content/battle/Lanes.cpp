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

Figure MinionFigure(int kind) {
    const Figure soldier{{Capsule, {0, 0.5f, 0}, {0.5f, 0.85f, 0.4f}, Side},
                         {Sphere, {0, 1.08f, 0}, {0.4f, 0.4f, 0.4f}, Skin}};
    const Figure sword{{Cone, {0, 1.32f, 0}, {0.42f, 0.3f, 0.42f}, Steel},
                       {Box, {0.32f, 0.6f, 0.45f}, {0.07f, 0.1f, 0.75f}, Steel}};
    const Figure wand{{Cone, {0, 1.35f, -0.03f}, {0.5f, 0.5f, 0.5f}, Side},
                      {Cylinder, {0.32f, 0.75f, 0.25f}, {0.07f, 1.2f, 0.07f}, Wood},
                      {Sphere, {0.32f, 1.4f, 0.25f}, {0.2f, 0.2f, 0.2f}, Gold}};
    const Figure ram{{Box, {0, 0.5f, 0}, {0.8f, 0.5f, 1.3f}, Wood},
                     {Cylinder, {0, 0.85f, 0.35f}, {0.3f, 1.5f, 0.3f}, DarkStone, {90, 0, 0}},
                     {Sphere, {0, 0.85f, 1.15f}, {0.42f, 0.42f, 0.42f}, Steel},
                     {Box, {0, 1.2f, -0.2f}, {0.9f, 0.12f, 0.9f}, Side},
                     {Cylinder, {-0.45f, 0.25f, 0.4f}, {0.5f, 0.12f, 0.5f}, Night, {0, 0, 90}},
                     {Cylinder, {0.45f, 0.25f, 0.4f}, {0.5f, 0.12f, 0.5f}, Night, {0, 0, 90}},
                     {Cylinder, {-0.45f, 0.25f, -0.4f}, {0.5f, 0.12f, 0.5f}, Night, {0, 0, 90}},
                     {Cylinder, {0.45f, 0.25f, -0.4f}, {0.5f, 0.12f, 0.5f}, Night, {0, 0, 90}}};
    const Figure kinds[] = {soldier + sword, soldier + wand, ram};
    // Behind those three come the same once more, for the time after a lane has fallen.
    return kinds[(kind - 1) % 3] * (kind > 3 ? 1.35f : 1);
}

void PackMinions(Packer& out) {
    for (const MinionId id : Engine::ValuesOf<MinionId>()) {
        for (const char* team : Teams) {
            out.AddTemplate("ingame/object/minion", std::string(NameOf(id)) + team + "_Minion_View",
                            MakeUnit("Game::MinionView", MinionFigure(KindOf(id))));
        }
    }
}
CONTENT(PackMinions);

void PackBuildings(Packer& out) {
    const Figure tower{{Cylinder, {0, 0.3f, 0}, {3.2f, 0.6f, 3.2f}, DarkStone},
                       {Cylinder, {0, 1.9f, 0}, {1.7f, 2.8f, 1.7f}, Stone},
                       {Cylinder, {0, 3.4f, 0}, {2.2f, 0.4f, 2.2f}, DarkStone},
                       {Cone, {0, 4.4f, 0}, {1, 1.5f, 1}, Side},
                       {Cone, {0, 3.75f, 0}, {1, 0.4f, 1}, Side, {180, 0, 0}}};
    const Figure ancient{
        {Cylinder, {0, 0.25f, 0}, {6, 0.5f, 6}, DarkStone}, {Cylinder, {0, 0.75f, 0}, {4.4f, 0.5f, 4.4f}, Stone},
        {Cone, {0, 4, 0}, {2.4f, 3.4f, 2.4f}, Side},        {Cone, {0, 1.7f, 0}, {2.4f, 1.2f, 2.4f}, Side, {180, 0, 0}},
        {Cone, {2, 1.8f, 2}, {0.7f, 2, 0.7f}, Gold},        {Cone, {-2, 1.8f, 2}, {0.7f, 2, 0.7f}, Gold},
        {Cone, {2, 1.8f, -2}, {0.7f, 2, 0.7f}, Gold},       {Cone, {-2, 1.8f, -2}, {0.7f, 2, 0.7f}, Gold}};
    const Figure giant{{Capsule, {0, 2.6f, 0}, {2.6f, 3.6f, 2}, Stone},
                       {Cylinder, {0, 2.4f, 0}, {2.7f, 0.5f, 2.1f}, Side},
                       {Sphere, {0, 4.9f, 0}, {1.4f, 1.3f, 1.4f}, Side},
                       {Capsule, {-1.7f, 2.6f, 0.4f}, {0.8f, 2.6f, 0.8f}, DarkStone, {-20, 0, -12}},
                       {Capsule, {1.7f, 2.6f, 0.4f}, {0.8f, 2.6f, 0.8f}, DarkStone, {-20, 0, 12}},
                       {Capsule, {-0.7f, 0.8f, 0}, {0.9f, 1.7f, 0.9f}, DarkStone},
                       {Capsule, {0.7f, 0.8f, 0}, {0.9f, 1.7f, 0.9f}, DarkStone}};
    const Figure fountain{{Cylinder, {0, 0.3f, 0}, {4.6f, 0.6f, 4.6f}, Stone},
                          {Cylinder, {0, 0.5f, 0}, {4, 0.45f, 4}, "#69c7ec"},
                          {Cylinder, {0, 1.4f, 0}, {0.7f, 2.2f, 0.7f}, Stone},
                          {Sphere, {0, 2.8f, 0}, {1.2f, 1.2f, 1.2f}, Side}};
    // From whoever shoots to whoever it means.
    const Json line = Json::Parse(R"({"name": "Line", "active": false, "class": "LineRenderer",
                                      "fields": {"startWidth": 0.08, "endWidth": 0.16}})");
    const auto aim = [] { return Json().Set("lineRendererTarget", "Line"); };
    const auto strike = [](Json fields) { return fields.Set("normalAttackHitEffect", HitEffect); };
    // Those of no side have no ending.
    for (const std::string team : {"", "_TeamA", "_TeamB"}) {
        out.AddTemplate("ingame/object/tower", "Tower" + team + "_View",
                        With(MakeUnit("Game::TowerView", tower, strike(aim())), line));
        out.AddTemplate("ingame/object/ancient", "ANC001" + team + "_View",
                        With(MakeUnit("Game::AncientView", ancient, strike(aim())), line));
        out.AddTemplate("ingame/object/megaancient", "MEGA001" + team + "_View",
                        MakeUnit("Game::MegaAncientView", giant, strike(Json())));
        out.AddTemplate("ingame/object/fountain", "Fountain" + team + "_View",
                        With(MakeThing("Game::FountainView", fountain, strike(aim())), line));
    }
    for (const char* kind : {"tower", "ancient", "megaancient", "fountain"}) {
        out.AddDependency(std::string("ingame/object/") + kind, HitEffectBundle);
    }
}
CONTENT(PackBuildings);

}  // namespace
}  // namespace Content
