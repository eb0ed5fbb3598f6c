// The templates of the tutorial's steps, and what players read in them.
#include "content/Packer.h"
#include "engine/core/LowerCase.h"

namespace Content {

namespace {

void PackTutorialSteps(Packer& out) {
    for (const char* step : {"TutorialMascot", "TutorialBasic", "TutorialBattle", "TutorialGeneralShop",
                             "TutorialYantra", "TutorialMission", "TutorialGuild"}) {
        const std::string name = step, ending = name == "TutorialMascot" ? "Controller" : "";
        out.AddTemplate("menu/" + Engine::LowerCase(name), name,
                        Engine::Json().Set("plain", true).Set("class", "Menu::Tutorial::" + name + ending));
    }
}
CONTENT(PackTutorialSteps);

}  // namespace
}  // namespace Content
