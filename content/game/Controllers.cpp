#include "content/game/Controllers.h"

#include "content/Packer.h"

namespace Content {

namespace {

constexpr struct {
    const char* folder;
    const char* asset;
    const char* type;
} Controllers[] = {
    {"minion", "Base_Minion_Controller", "MinionController"},
    {"summonedunit", "Base_SummonedUnit_Controller", "SummonedUnitController"},
    {"creep", "Base_Creep_Controller", "CreepController"},
    {"creep", "Base_CreepCamp_Controller", "CreepCampController"},
    {"specialcreep", "Base_Raksasa_Controller", "RaksasaController"},
    {"specialcreep", "Base_RaksasaCamp_Controller", "RaksasaCampController"},
    {"specialcreep", "Base_Yaksa_Controller", "YaksaController"},
    {"specialcreep", "Base_YaksaCamp_Controller", "YaksaCampController"},
    {"ward", "Ward_Controller", "WardController"},
    {"visionentity", "VisionEntity_Controller", "VisionEntityController"},
};

}  // namespace

void PackControllers(Packer& out) {
    for (const auto& [folder, asset, type] : Controllers) {
        const auto document = Engine::Json().Set("class", std::string("Game::") + type).Set("plain", true);
        out.AddTemplate(std::string("ingame/object/") + folder, asset, document);
    }
}
CONTENT(PackControllers);

}  // namespace Content
