// The bodies of the jungle: creeps, the raksasa and the yaksa, and what heroes find or put up between the lanes.
#include "content/Packer.h"
#include "content/battle/Figures.h"
#include "game/ids/UnitIds.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

/// On four feet.
Figure MakeBeast(const char* fur, const char* belly) {
    Figure beast{{Capsule, {0, 0.8f, 0}, {0.75f, 1.5f, 0.7f}, fur, {90, 0, 0}},
                 {Sphere, {0, 1.1f, 0.85f}, {0.62f, 0.6f, 0.7f}, fur},
                 {Box, {0, 1, 1.25f}, {0.28f, 0.22f, 0.35f}, belly},
                 {Cone, {-0.2f, 1.5f, 0.8f}, {0.2f, 0.35f, 0.2f}, belly},
                 {Cone, {0.2f, 1.5f, 0.8f}, {0.2f, 0.35f, 0.2f}, belly}};
    for (const float x : {-0.28f, 0.28f}) {
        for (const float z : {-0.5f, 0.5f}) {
            beast.push_back({Cylinder, {x, 0.3f, z}, {0.2f, 0.6f, 0.2f}, fur});
        }
    }
    return beast;
}

Figure MakeBird(const char* feathers) {
    return {{Sphere, {0, 0.9f, 0}, {0.7f, 0.7f, 0.9f}, feathers},
            {Sphere, {0, 1.4f, 0.3f}, {0.45f, 0.45f, 0.45f}, feathers},
            {Cone, {0, 1.38f, 0.65f}, {0.18f, 0.35f, 0.18f}, Gold, {90, 0, 0}},
            {Box, {-0.65f, 1, -0.1f}, {0.8f, 0.08f, 0.5f}, feathers, {0, 0, -20}},
            {Box, {0.65f, 1, -0.1f}, {0.8f, 0.08f, 0.5f}, feathers, {0, 0, 20}},
            {Cylinder, {-0.15f, 0.25f, 0}, {0.08f, 0.5f, 0.08f}, Gold},
            {Cylinder, {0.15f, 0.25f, 0}, {0.08f, 0.5f, 0.08f}, Gold}};
}

/// Of rocks, with something that glows inside.
Figure MakeGolem(const char* glow) {
    return {{Box, {0, 1.3f, 0}, {1.3f, 1.2f, 0.9f}, DarkStone, {0, 12, 0}},
            {Sphere, {0, 1.4f, 0.4f}, {0.5f, 0.5f, 0.3f}, glow},
            {Box, {0, 2.2f, 0.1f}, {0.6f, 0.5f, 0.55f}, Stone},
            {Box, {-0.95f, 1.1f, 0.25f}, {0.45f, 1.3f, 0.5f}, Stone, {-15, 0, -8}},
            {Box, {0.95f, 1.1f, 0.25f}, {0.45f, 1.3f, 0.5f}, Stone, {-15, 0, 8}},
            {Box, {-0.35f, 0.35f, 0}, {0.45f, 0.7f, 0.5f}, DarkStone},
            {Box, {0.35f, 0.35f, 0}, {0.45f, 0.7f, 0.5f}, DarkStone}};
}

void PackJungleBodies(Packer& out) {
    const std::pair<std::string_view, Figure> creeps[] = {{"CRE001", MakeBeast("#8d7b68", "#d9c8ae")},
                                                          {"CRE002", MakeBird("#7d6bb0")},
                                                          {"CRE003", MakeBeast("#c97b4a", "#f3d9b1") * 0.7f},
                                                          {"CRE004", MakeGolem("#ff8c42")},
                                                          {"CRE005", MakeGolem("#5ce1e6")}};
    const Json hit = Json().Set("normalAttackHitEffect", HitEffect);
    for (const char* kind : {"creep", "specialcreep"}) {
        out.AddDependency(std::string("ingame/object/") + kind, HitEffectBundle);
    }
    for (const CreepId id : Engine::ValuesOf<CreepId>()) {
        for (const auto& [name, figure] : creeps) {  // the tutorials' copies are called like them, with an ending
            if (!NameOf(id).starts_with(name)) continue;
            out.AddTemplate("ingame/object/creep", std::string(NameOf(id)) + "_Creep_View",
                            MakeUnit("Game::CreepView", figure, hit));
        }
    }

    const Figure raksasa{{Capsule, {0, 1.6f, 0}, {1.7f, 2.4f, 1.3f}, "#a4243b"},
                         {Sphere, {0, 3, 0.25f}, {1.1f, 1, 1}, "#a4243b"},
                         {Cone, {-0.5f, 3.7f, 0.2f}, {0.35f, 0.9f, 0.35f}, "#f1e3d3", {0, 0, 25}},
                         {Cone, {0.5f, 3.7f, 0.2f}, {0.35f, 0.9f, 0.35f}, "#f1e3d3", {0, 0, -25}},
                         {Cone, {0, 2.7f, 0.75f}, {0.3f, 0.4f, 0.3f}, "#f1e3d3", {100, 0, 0}},
                         {Capsule, {-1.2f, 1.7f, 0.3f}, {0.6f, 1.8f, 0.6f}, "#7b1e2b", {-20, 0, -12}},
                         {Capsule, {1.2f, 1.7f, 0.3f}, {0.6f, 1.8f, 0.6f}, "#7b1e2b", {-20, 0, 12}},
                         {Cylinder, {1.5f, 1.5f, 1.3f}, {0.5f, 2.2f, 0.5f}, Wood, {80, 0, 0}}};
    const Figure yaksa{{Cone, {0, 1.4f, 0}, {2.4f, 2.8f, 2.4f}, "#2d6a4f"},
                       {Sphere, {0, 2.9f, 0}, {1.2f, 1.2f, 1.2f}, "#95d5b2"},
                       {Cylinder, {0, 3.5f, 0}, {1.3f, 0.25f, 1.3f}, Gold},
                       {Cone, {0, 4.1f, 0}, {0.9f, 1.1f, 0.9f}, Gold},
                       {Sphere, {-1.4f, 2, 0.5f}, {0.6f, 0.6f, 0.6f}, "#d8f3dc"},
                       {Sphere, {1.4f, 2, 0.5f}, {0.6f, 0.6f, 0.6f}, "#d8f3dc"}};
    out.AddTemplate("ingame/object/specialcreep", "RAK_Raksasa_View", MakeUnit("Game::RaksasaView", raksasa, hit));
    out.AddTemplate("ingame/object/specialcreep", "YAK_Yaksa_View", MakeUnit("Game::YaksaView", yaksa, hit));

    // Where they live: trodden ground.
    const Figure camp = MakeDisc({0, 0.03f, 0}, 8, "#77684f");
    out.AddTemplate("ingame/object/creep", "CreepCamp_View", MakeThing("Game::CreepCampView", camp));
    out.AddTemplate("ingame/object/specialcreep", "RaksasaCamp_View", MakeThing("Game::RaksasaCampView", camp * 1.4f));
    out.AddTemplate("ingame/object/specialcreep", "YaksaCamp_View", MakeThing("Game::YaksaCampView", camp * 1.4f));
}
CONTENT(PackJungleBodies);

void PackFinds(Packer& out) {
    const Figure ward{{Cylinder, {0, 0.6f, 0}, {0.14f, 1.2f, 0.14f}, Wood},
                      {Sphere, {0, 1.35f, 0}, {0.45f, 0.45f, 0.45f}, Side},
                      {Sphere, {0, 1.35f, 0.17f}, {0.2f, 0.2f, 0.2f}, "#ffffff"}};
    out.AddTemplate("ingame/object/ward", "Ward_View",
                    MakeUnit("Game::WardView", ward, Engine::Json().Set("wardRenderer", "Figure/Body/0")));
    out.AddMaterial("ingame/object/ward", "Mat_MAN010_TeamB",
                    Engine::Json().Set("shader", "Unlit/UnlitFade").Set("color", "#b08a7a"));

    const Figure rune{{Cone, {0, 1.15f, 0}, {0.6f, 0.7f, 0.6f}, "#f8f9ff"},
                      {Cone, {0, 0.6f, 0}, {0.6f, 0.4f, 0.6f}, "#dfe7ff", {180, 0, 0}},
                      {Cylinder, {0, 0.06f, 0}, {1.4f, 0.12f, 1.4f}, Stone}};
    out.AddTemplate("ingame/object/whiterune", "WhiteRune_View", MakeUnit("Game::WhiteRuneView", rune));

    Figure temple{{Box, {0, 0.2f, 0}, {4, 0.4f, 4}, Stone}, {Cone, {0, 3.2f, 0}, {4.4f, 1.2f, 4.4f}, Gold}};
    for (const float x : {-1.6f, 1.6f}) {
        for (const float z : {-1.6f, 1.6f}) temple.push_back({Cylinder, {x, 1.5f, z}, {0.4f, 2.4f, 0.4f}, Stone});
    }
    const Figure light{{Sphere, {0, 1.3f, 0}, {0.9f, 0.9f, 0.9f}, "#ffe9a8"}};
    const Json content = Json().Set("name", "Content").Set("active", false).Set("children", MakeShapes(light));
    for (const TempleId id : Engine::ValuesOf<TempleId>()) {
        if (id == TempleId::None) continue;
        out.AddTemplate("ingame/object/temple", std::string(NameOf(id)) + "_View",
                        With(MakeThing("Game::TempleView", temple, Json().Set("content", "Content")), content));
    }

    const Figure shade{{Capsule, {0, 0.8f, 0}, {0.7f, 1.2f, 0.5f}, Side},
                       {Sphere, {0, 1.6f, 0}, {0.5f, 0.5f, 0.5f}, Night}};
    for (const SummonedUnitId id : Engine::ValuesOf<SummonedUnitId>()) {
        out.AddTemplate("ingame/object/summonedunit", std::string(NameOf(id)) + "_View",
                        MakeUnit("Game::SummonedUnitView", shade));
    }
}
CONTENT(PackFinds);

}  // namespace
}  // namespace Content
