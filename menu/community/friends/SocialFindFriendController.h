// `SocialFindFriendController`: the page of the social screen on which the player finds others to follow: some that
// the back end picks, or those whose names have what he types.
#pragma once

#include "engine/ui/InputField.h"
#include "foundation/ActionSlot.h"
#include "foundation/MenuController.h"
#include "menu/community/friends/FindFriendListItem.h"
#include "menu/community/friends/PeopleList.h"
#include "menu/widgets/Reading.h"

namespace Menu::Community {

class SocialFindFriendController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHidden(const std::string& path) override { people.Rest(); }
    void OnUnhidden(const std::string& path) override;
    void OnClosed(const std::string& path) override { people.Clear(); }

private:
    using Page = PlayerPage<FindFriendListItem>;

    Engine::Task<Page> LoadData(int page, bool isRefresh);
    Engine::Task<> LookAgainAt(int playerId);
    void Read();
    void OnSearchFriend(const std::string& keyword);
    void Reload();
    Engine::Task<> FollowPlayer(int playerId, std::string name);
    void ShowFollowed(int playerId);
    bool IsGetRandom() const { return lastSearchKeyword.empty(); }

    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<FindFriendListItem> findFriendItemTemplate;
    Engine::Ref<LoadingRow> loadingIndicator;
    Engine::Ref<Foundation::Busy> loadingIcon;
    Engine::Ref<Engine::InputField> searchFriendInput;
    Engine::Ref<Engine::Text> dontHaveAny;
    Engine::Ref<Foundation::Button> refreshButton;

    PeopleList<FindFriendListItem> people;
    /// Since the list was loaded. They stay in it, where the player's finger is.
    std::vector<int> followed;
    std::string lastSearchKeyword;
    /// Keeps the order of what is found from page to page.
    int currSearchSeed = 1;
    Foundation::ActionSlots<int> following;
    Reading reading;
};

}  // namespace Menu::Community
