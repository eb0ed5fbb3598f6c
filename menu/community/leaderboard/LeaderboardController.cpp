// `LeaderboardController`: where the players of the game stand, by rank and by victories.
#include "client/settings/NonPersistentLocalData.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuController.h"
#include "menu/community/leaderboard/LeaderboardPages.h"

namespace Menu::Community {

// Gathers the two boards under one menu with tabs. The names "rank" and "victory" tie it together:
// they are the tab keys, the child names in Fields and the default tab, so a renamed page must
// change in all of them.
class LeaderboardController : public Foundation::TabbedMenuController {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    std::string GetDefaultTab() const override { return "rank"; }
    void OnClosed(const std::string& path) override;
};

FOUNDATION_MENU("leaderboard", LeaderboardController);
ENGINE_SHEET(LeaderboardController, "(tabGroup _) / (rank+victory):1");

// The base closes first; then the picture file names of the Public type are checked, as the friend
// panel does for Friend and Guild.
void LeaderboardController::OnClosed(const std::string& path) {
    TabbedMenuController::OnClosed(path);
    Client::NonPersistentLocalData::CheckLocalProfilePictureFileNames(Client::ProfilePictureFileNameType::Public);
}

void LeaderboardController::CompletePlainly() { tabGroup->AddPlainTabs({"rank", "victory"}, "leaderboard_tab"); }

// The base binds its own fields, among them the tab group that CompletePlainly fills.
void LeaderboardController::Fields(Engine::FieldList& f) {
    TabbedMenuController::Fields(f);
    f.Child<LeaderboardRankController>("rank").Child<LeaderboardVictoryController>("victory");
}

}  // namespace Menu::Community
