// The controllers of skills, mantras, combos and item passives: an object with its class, and nothing else.
#include <algorithm>

#include "content/Packer.h"
#include "engine/core/LowerCase.h"
#include "engine/scene/ClassRegistry.h"
#include "game/ids/ComboId.h"
#include "game/ids/EquipmentPassiveId.h"
#include "game/ids/MantraId.h"
#include "game/ids/SkillId.h"

namespace Content {

namespace {

// Goes through the values of four id enums and adds a template for each id that has a class named
// Game::, the id and Controller; ids without such a class are passed over. The folder takes the
// kind and the id in lower case, while the asset keeps the id's own case.
template <Engine::NamedEnum Id>
void PackControllersOf(Packer& out, const std::string& kind) {
    for (const Id id : Engine::ValuesOf<Id>()) {
        const std::string name(NameOf(id));
        const std::string controller = "Game::" + name + "Controller";
        if (!Engine::FindClass(controller)) continue;
        out.AddTemplate("ingame/object/" + kind + "/" + Engine::LowerCase(name), name + "_Controller",
                        Engine::Json().Set("class", controller).Set("world", true));
    }
}

void PackAbilities(Packer& out) {
    // The second argument becomes a folder in the template's path, here ingame/object/skill/.
    PackControllersOf<Game::SkillId>(out, "skill");
    PackControllersOf<Game::MantraId>(out, "mantra");
    PackControllersOf<Game::ComboId>(out, "combo");
    PackControllersOf<Game::EquipmentPassiveId>(out, "equipment");
}
CONTENT(PackAbilities);

}  // namespace
}  // namespace Content
