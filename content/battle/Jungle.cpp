// The bodies of the jungle: creeps, the raksasa and the yaksa, and what heroes find or put up between the lanes.
#include "content/Packer.h"
#include "content/battle/Figures.h"
#include "game/ids/UnitIds.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

void PackJungleBodies(Packer& out) {
    constexpr std::pair<std::string_view, const char*> Creeps[] = {{"CRE001", "beast"},
                                                                   {"CRE002", "bird"},
                                                                   {"CRE003", "small beast"},
                                                                   {"CRE004", "fire golem"},
                                                                   {"CRE005", "ice golem"}};
    const Json hit = Json().Set("normalAttackHitEffect", HitEffect);
    for (const char* kind : {"creep", "specialcreep"}) {
        out.AddDependency(std::string("ingame/object/") + kind, HitEffectBundle);
    }
    for (const CreepId id : Engine::ValuesOf<CreepId>()) {
        for (const auto& [name, body] : Creeps) {  // the tutorials' copies are called like them, with an ending
            if (!NameOf(id).starts_with(name)) continue;
            out.AddTemplate("ingame/object/creep", std::string(NameOf(id)) + "_Creep_View",
                            MakeUnit("Game::CreepView", {body}, hit));
        }
    }

    out.AddTemplate("ingame/object/specialcreep", "RAK_Raksasa_View", MakeUnit("Game::RaksasaView", {"ogre"}, hit));
    out.AddTemplate("ingame/object/specialcreep", "YAK_Yaksa_View", MakeUnit("Game::YaksaView", {"spirit"}, hit));

    // The ground has where they live.
    const auto camp = [](const char* view) { return Json().Set("world", true).Set("class", view); };
    out.AddTemplate("ingame/object/creep", "CreepCamp_View", camp("Game::CreepCampView"));
    out.AddTemplate("ingame/object/specialcreep", "RaksasaCamp_View", camp("Game::RaksasaCampView"));
    out.AddTemplate("ingame/object/specialcreep", "YaksaCamp_View", camp("Game::YaksaCampView"));
}
CONTENT(PackJungleBodies);

void PackFinds(Packer& out) {
    out.AddTemplate("ingame/object/ward", "Ward_View",
                    MakeUnit("Game::WardView", {"ward"}, Engine::Json().Set("wardRenderer", "Figure")));
    out.AddMaterial("ingame/object/ward", "Mat_MAN010_TeamB",
                    Engine::Json().Set("shader", "Unlit/UnlitFade").Set("color", "#b08a7a"));

    out.AddTemplate("ingame/object/whiterune", "WhiteRune_View", MakeUnit("Game::WhiteRuneView", {"rune"}));

    const Json light = Json().Set("class", "Client::Effect").Set("fields", Json().Set("looks", "aura 2.4 light"));
    const Json content = Json().Set("name", "Content").Set("active", false).Set("components", Json().Add(light));
    for (const TempleId id : Engine::ValuesOf<TempleId>()) {
        if (id == TempleId::None) continue;
        out.AddTemplate("ingame/object/temple", std::string(NameOf(id)) + "_View",
                        With(MakeThing("Game::TempleView", {"temple"}, Json().Set("content", "Content")), content));
    }

    for (const SummonedUnitId id : Engine::ValuesOf<SummonedUnitId>()) {
        out.AddTemplate("ingame/object/summonedunit", std::string(NameOf(id)) + "_View",
                        MakeUnit("Game::SummonedUnitView",
                                 {.body = "swordsman", .bearing = Client::Bearing::Fighter, .size = 1.3f}));
    }
}
CONTENT(PackFinds);

}  // namespace
}  // namespace Content
