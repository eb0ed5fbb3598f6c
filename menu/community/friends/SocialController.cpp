// `SocialController`: the other players of the game: the player's friends, whom he follows, who follows him, whom he
// has blocked, and a page on which he finds new ones.
//
//     MenuManager::Show("social");                              // or one of its pages: "social/follower"
#include "client/settings/NonPersistentLocalData.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuController.h"
#include "menu/community/friends/SocialFindFriendController.h"
#include "menu/community/friends/SocialFriendlistController.h"
#include "menu/community/friends/SocialLists.h"

namespace Menu::Community {

class SocialController : public Foundation::TabbedMenuController {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    std::string GetDefaultTab() const override { return "friendlist"; }
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

private:
    /// Connects the widgets that the pages with lists share. The page for finding players has its own.
    void SetUpSharedWidgets(const std::string& path);

    Engine::Ref<Engine::InputField> searchFriendInput;
    Engine::Ref<Engine::Dropdown> dropDownMenu;
    Engine::Ref<Engine::Text> count;
};

FOUNDATION_MENU("social", SocialController);
ENGINE_SHEET(SocialController,
             "tabGroup _ / searchFriendInput'@guild_playerinput':640 dropDownMenu:400 _ count / "
             "(friendlist+following+follower+blacklist+findfriend):1");

namespace {

/// By the numbers that the back end has for them. The last two are for friends alone.
constexpr const char* SortLabels[] = {"player_filter_nameaz",        "player_filter_nameza",
                                      "social_filter_oldest",        "social_filter_newest",
                                      "player_filter_lowestwinrate", "player_filter_highestwinrate"};
constexpr std::size_t SortsForAll = 4;

}  // namespace

void SocialController::OnShow(const std::string& path, const Foundation::ScreenData&) {
    SetUpSharedWidgets(path);
    TabbedMenuController::OnShow(path, {searchFriendInput, dropDownMenu, count});
}

void SocialController::SetUpSharedWidgets(const std::string& path) {
    const bool isList = path != "social/findfriend", isFriends = path == GetPath() || path == "social/friendlist";
    searchFriendInput->GetObject().SetActive(isList);
    dropDownMenu->GetObject().SetActive(isList);
    count->GetObject().SetActive(isList);
    std::vector<std::string> options;
    for (const char* label : std::span(SortLabels).first(isFriends ? std::size(SortLabels) : SortsForAll)) {
        options.push_back(Client::LocalizedData::GetLocalizedValue(label));
    }
    dropDownMenu->ClearOptions();
    dropDownMenu->AddOptions(options);
}

void SocialController::OnClosed(const std::string& path) {
    TabbedMenuController::OnClosed(path);
    using enum Client::ProfilePictureFileNameType;
    Client::NonPersistentLocalData::CheckLocalProfilePictureFileNames(path == "social/friendlist" ? Friend : Public);
}

void SocialController::CompletePlainly() {
    tabGroup->AddPlainTabs({"friendlist", "following", "follower", "blacklist", "findfriend"}, "social_tab");
}

void SocialController::Fields(Engine::FieldList& f) {
    TabbedMenuController::Fields(f);
    f("searchFriendInput", searchFriendInput)("dropDownMenu", dropDownMenu)("count", count);
    f.Child<SocialFriendlistController>("friendlist").Child<SocialFollowingController>("following");
    f.Child<SocialFollowerController>("follower").Child<SocialBlacklistController>("blacklist");
    f.Child<SocialFindFriendController>("findfriend");
}

}  // namespace Menu::Community
