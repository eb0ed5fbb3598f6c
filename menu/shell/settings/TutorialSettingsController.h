// `TutorialSettingsController`: the parts of the tutorial that the player may see again.
#pragma once

#include <vector>

#include "foundation/MenuController.h"
#include "menu/shell/settings/ReplayTutorialItem.h"

namespace Menu::Shell {

class TutorialSettingsController : public Foundation::SubMenuController {
public:
    /// An account from before the tutorial had parts knows only how far it had come: gives the parts that it has
    /// completed by that. Once on each device.
    static int ConvertTutorialState(int target);

    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string&, const Foundation::ScreenData&) override { LoadData(); }
    void OnUnhidden(const std::string&) override { LoadData(); }

private:
    void LoadData();
    Engine::Task<> ReplayTutorial(ReplayTutorialType replayType, std::string typeText);

    std::vector<Engine::Ref<ReplayTutorialItem>> listTutorial;
};

}  // namespace Menu::Shell
