// `ReportProfilePopup`: lets the player report another one's profile, for its name, its picture, or both.
//
//     const auto [choice, categories] = co_await AskProfileReport(name, reportsLeft);       // 1: to be sent
#pragma once

#include <utility>

#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "foundation/ToggleButton.h"

namespace Menu::Profile {

class ReportProfilePopup : public Foundation::Popup<std::pair<int, int>> {
public:
    ReportProfilePopup() : Popup({-1, 0}) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    void Follow(const Engine::Ref<Foundation::ToggleButton>& option, int category);
    void End(int choice) { Finish({choice, answer.second}); }

    Engine::Ref<Engine::Text> reportPlayerName, reportLeft;
    Engine::Ref<Foundation::ToggleButton> optInappropriateName, optInappropriateProfilePic;
    Engine::Ref<Foundation::Button> cancelButton, reportButton;
};

/// The name is one that is shown already: it has no markup. The categories are a `PlayerReportType`.
Engine::Task<std::pair<int, int>> AskProfileReport(std::string playerName, int reportsLeft);

}  // namespace Menu::Profile
