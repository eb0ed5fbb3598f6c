#include "menu/community/leaderboard/LeaderboardController.h"

#include "client/settings/NonPersistentLocalData.h"
#include "engine/ui/Sheet.h"
#include "menu/community/leaderboard/LeaderboardPages.h"

namespace Menu::Community {

FOUNDATION_MENU("leaderboard", LeaderboardController);
ENGINE_SHEET(LeaderboardController, "(tabGroup _) / (rank+victory):1");

void LeaderboardController::OnClosed(const std::string& path) {
    TabbedMenuController::OnClosed(path);
    Client::NonPersistentLocalData::CheckLocalProfilePictureFileNames(Client::ProfilePictureFileNameType::Public);
}

void LeaderboardController::CompletePlainly() { tabGroup->AddPlainTabs({"rank", "victory"}, "leaderboard_tab"); }

void LeaderboardController::Fields(Engine::FieldList& f) {
    TabbedMenuController::Fields(f);
    f.Child<LeaderboardRankController>("rank").Child<LeaderboardVictoryController>("victory");
}

}  // namespace Menu::Community
