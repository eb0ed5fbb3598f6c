/*
 * Turns a table of bundles, assets and controller classes into one small JSON template for each
 * row. PackControllers puts the class name of a row into a shared text, parses the result and adds
 * it to the packer under the row's bundle and asset. The templates therefore differ in nothing but
 * their controller, and a new kind of unit takes just a new row.
 */
#include "content/game/Controllers.h"

#include "content/Packer.h"

namespace Content {

namespace {

// Rows may share a bundle, as the two for creeps do, so the asset's name has to be unique within
// it. The controller is written with its namespace.
constexpr struct {
    const char *bundle, *asset, *controller;
} Controllers[] = {
    {"ingame/object/ksatriya/base", "Base_Ksatriya_Controller", "Game::KsatriyaController"},
    {"ingame/object/minion", "Base_Minion_Controller", "Game::MinionController"},
    {"ingame/object/summonedunit", "Base_SummonedUnit_Controller", "Game::SummonedUnitController"},
    {"ingame/object/creep", "Base_Creep_Controller", "Game::CreepController"},
    {"ingame/object/creep", "Base_CreepCamp_Controller", "Game::CreepCampController"},
    {"ingame/object/specialcreep", "Base_Raksasa_Controller", "Game::RaksasaController"},
    {"ingame/object/specialcreep", "Base_RaksasaCamp_Controller", "Game::RaksasaCampController"},
    {"ingame/object/specialcreep", "Base_Yaksa_Controller", "Game::YaksaController"},
    {"ingame/object/specialcreep", "Base_YaksaCamp_Controller", "Game::YaksaCampController"},
    {"ingame/object/ward", "Ward_Controller", "Game::WardController"},
    {"ingame/object/visionentity", "VisionEntity_Controller", "Game::VisionEntityController"},
    {"ingame/object/common", "Projectile_Controller", "Game::ProjectileController"},
    {"ingame/object/tower", "Base_Tower_Controller", "Game::TowerController"},
    {"ingame/object/ancient", "Base_Ancient_Controller", "Game::AncientController"},
    {"ingame/object/megaancient", "Base_MegaAncient_Controller", "Game::MegaAncientController"},
    {"ingame/object/fountain", "Base_Fountain_Controller", "Game::FountainController"},
    {"ingame/object/temple", "Base_Temple_Controller", "Game::BuffTempleController"},
    {"ingame/object/whiterune", "Base_WhiteRune_Controller", "Game::WhiteRuneController"},
};

/// Others find a unit by its collider.
constexpr const char* Template = R"({{"world": true, "plain": true, "layer": "Object",
                                      "components": [{{"class": "{}"}}, {{"class": "SphereCollider"}}]}})";

}  // namespace

void PackControllers(Packer& out) {
    for (const auto& [bundle, asset, controller] : Controllers) {
        // Formatting comes before parsing: it turns each doubled brace of the template into a
        // single one, and only then is the text valid JSON.
        out.AddTemplate(bundle, asset, Engine::Json::Parse(fmt::format(Template, controller)));
    }
}
CONTENT(PackControllers);

}  // namespace Content
