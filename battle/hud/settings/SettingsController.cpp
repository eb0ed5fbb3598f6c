// `SettingsController`: the settings, as they are opened during a battle. `SettingButton` opens them. What the player
// changes holds at once. In the menus: menu/shell/settings.
#include <map>

#include "battle/hud/Page.h"
#include "battle/hud/PageButton.h"
#include "battle/hud/settings/ControlSettingsController.h"
#include "battle/hud/settings/GeneralSettingsController.h"
#include "battle/hud/settings/ISettingPanel.h"
#include "battle/hud/settings/SoundSettingsController.h"
#include "battle/hud/settings/TesterSettingsController.h"
#include "client/session/Login.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/TabGroup.h"

namespace Game {

using namespace Engine;

// Owns the frame around the setting panels. It finds them below itself, files them by tab and
// keeps one of them shown. A chosen tab travels from the tab group as a string through OnTabSet to
// ChangeSettingsMenu, so the tabs' ids must equal the names of SettingsTabMenu.
class SettingsController : public Page, public IPlainTemplate {
public:
    void Show();
    void Hide() override;

    void OnCreated() override;
    void OnStarted() override;
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

private:
    void OnTabSet(const std::string& tab);
    void ChangeSettingsMenu(SettingsTabMenu tab);

    Ref<Foundation::TabGroup> settingsTabbing;
    Ref<Foundation::Button> closeButton;
    /// The way to the testers' page.
    Ref<SceneObject> testerCategory;

    // Filled in OnCreated. A tab without a panel yields an empty reference.
    std::map<SettingsTabMenu, Ref<ISettingPanel>> panels;
    // The tab whose panel is shown; ChangeSettingsMenu hides that panel before it moves on.
    SettingsTabMenu currSettingsTabMenu = SettingsTabMenu::General;
};

ENGINE_COMPONENT(SettingsController);
ENGINE_SHEET(SettingsController, "@screen [settingsTabbing:1010 _ closeButton / general+control+sound+tester:720]");

void SettingsController::Fields(FieldList& f) {
    f.Beside<Canvas>()("settingsTabbing", settingsTabbing)("closeButton", closeButton);
    f.Optional("testerCategory", testerCategory);
    f.Child<GeneralSettingsController>("general").Child<ControlSettingsController>("control");
    f.Child<SoundSettingsController>("sound").Child<TesterSettingsController>("tester");
}

void SettingsController::CompletePlainly() {
    std::vector<std::string> tabs;
    // The enum's own names serve as ids, which lets OnTabSet turn them back into values.
    for (const SettingsTabMenu tab : ValuesOf<SettingsTabMenu>()) tabs.emplace_back(NameOf(tab));
    settingsTabbing->AddPlainTabs(tabs, "setting_tab");
    // Must follow AddPlainTabs, which creates the object looked for: "@setting_tab" and the name
    // give "@setting_tabTester".
    testerCategory = settingsTabbing->GetObject().Find("@setting_tab" + std::string(NameOf(SettingsTabMenu::Tester)));
}

void SettingsController::OnCreated() {
    Hide();
    closeButton->ButtonUp.Add(this, &SettingsController::Hide);
    settingsTabbing->TabSelected.Add(this, &SettingsController::OnTabSet);
    for (auto* panel : FindAllBelow<ISettingPanel>(true)) {
        panels[panel->GetTab()] = panel;
        // All panels are hidden here, so that the call at the end leaves just the general one
        // visible.
        panel->Hide();
        if (auto* general = As<GeneralSettingsController>(panel)) {
            // A vote to surrender also closes the settings. Hide takes no arguments, so the vote's
            // value isn't used.
            general->SurrenderGameEvent.Add(this, &SettingsController::Hide);
        }
    }
    // This removes the way to the testers' page, not the page, which is still filed in panels.
    if (testerCategory) testerCategory->SetActive(Client::SessionData::TesterAccount);
    ChangeSettingsMenu(SettingsTabMenu::General);
}

/// Not earlier: the tabs must have found each other.
void SettingsController::OnStarted() { settingsTabbing->SetSelected(std::string(NameOf(currSettingsTabMenu))); }

void SettingsController::Show() {
    TakeScreen();
    Get<Canvas>()->SetEnabled(true);
}
void SettingsController::Hide() { Get<Canvas>()->SetEnabled(false); }

void SettingsController::OnTabSet(const std::string& tab) {
    const auto menu = ParseEnum<SettingsTabMenu>(tab);
    // The comparison demands the exact name: whatever else the parser might accept for a value, a
    // string that differs from its name is ignored.
    if (menu && NameOf(*menu) == tab) ChangeSettingsMenu(*menu);
}

// Hides the old panel before showing the new one, so the same tab may be passed again: it is
// hidden and shown once more. OnCreated relies on this, as General is already current then.
void SettingsController::ChangeSettingsMenu(SettingsTabMenu tab) {
    // Looking up a missing tab adds an empty entry to the map, which the test then skips.
    if (const auto& panel = panels[currSettingsTabMenu]) panel->Hide();
    currSettingsTabMenu = tab;
    if (const auto& panel = panels[currSettingsTabMenu]) panel->Show();
}

// ---- The way there ----

class SettingButton : public PageButton {
public:
    void Fields(FieldList& f) override { f("settingsButton", button); }

protected:
    void Open() override {
        // Searches the scene at each press, and does nothing if there are no settings in it.
        if (auto* settings = Scenes::FindFirst<SettingsController>()) settings->Show();
    }
};
ENGINE_COMPONENT(SettingButton);
ENGINE_SHEET(SettingButton, "@corner settingsButton");

}  // namespace Game
