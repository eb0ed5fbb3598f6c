// The templates of the tutorial's steps, and what players read in them.
#include "content/Packer.h"

namespace Content {

namespace {

void PackTutorialSteps(Packer& out) {
    for (const char* step : {"TutorialMascot", "TutorialBasic", "TutorialBattle", "TutorialGeneralShop",
                             "TutorialYantra", "TutorialMission", "TutorialGuild"}) {
        const std::string name = step, ending = name == "TutorialMascot" ? "Controller" : "";
        std::string bundle = "menu/";
        for (const char letter : name) bundle += static_cast<char>(letter | 0x20);
        out.AddTemplate(bundle, name,
                        Engine::Json().Set("plain", true).Set("class", "Menu::Tutorial::" + name + ending));
    }
}
CONTENT(PackTutorialSteps);

}  // namespace
}  // namespace Content
