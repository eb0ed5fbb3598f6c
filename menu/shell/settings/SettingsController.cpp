// `SettingsController`: all that the player sets on this device, in five pages. In a battle: battle/hud/settings.
#include "engine/ui/Sheet.h"
#include "menu/shell/settings/ControlSettingsController.h"
#include "menu/shell/settings/GeneralSettingsController.h"
#include "menu/shell/settings/NetworkSettingsController.h"
#include "menu/shell/settings/SoundSettingsController.h"
#include "menu/shell/settings/TutorialSettingsController.h"

namespace Menu::Shell {

// Joins five pages under one row of tabs and holds no settings itself. The pages read and store
// their own.
class SettingsController : public Foundation::TabbedMenuController {
public:
    void CompletePlainly() override {
        // These names tie three places together: the tabs here, the children in `Fields` and the
        // areas in the sheet below. A new page needs the same name in each of them.
        tabGroup->AddPlainTabs({"general", "control", "sound", "network", "tutorial"}, "settings_tab");
    }
    void Fields(Engine::FieldList& f) override {
        TabbedMenuController::Fields(f);
        f.Child<GeneralSettingsController>("general").Child<ControlSettingsController>("control");
        f.Child<SoundSettingsController>("sound").Child<NetworkSettingsController>("network");
        f.Child<TutorialSettingsController>("tutorial");
    }

protected:
    // Must be one of the names given to `AddPlainTabs`.
    std::string GetDefaultTab() const override { return "general"; }
};
FOUNDATION_MENU("settings", SettingsController);
ENGINE_SHEET(SettingsController, "(tabGroup _) / (general+control+sound+network+tutorial):1");

}  // namespace Menu::Shell
