// `SocialBaseController`: a page of the social screen that lists players: those whose names have what is searched for,
// in the order that the player chose. The search field, the choice and the line that counts them are the screen's; it
// lends them to the page that is shown:
//
//     MenuManager::Show("social/following");
#pragma once

#include "engine/core/Subscriptions.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"
#include "foundation/ActionSlot.h"
#include "foundation/MenuController.h"
#include "menu/community/friends/FriendListItem.h"
#include "menu/community/friends/PeopleList.h"
#include "menu/community/friends/PlayerDeeds.h"
#include "services/clients/ids/PlayerStatus.h"

namespace Menu::Community {

class SocialBaseController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    using Page = PlayerPage<FriendListItem>;
    /// What the page says: "You have", 12, "followers", or that there is nobody.
    struct Words {
        const char *before, *after, *nobody;
    };
    explicit SocialBaseController(Words words) : words(words) {}

    // ---- What differs ----
    virtual Engine::Task<Page> LoadData(int page, bool isRefresh) = 0;
    /// Binds the buttons that this page's rows have, beside the one that opens a profile.
    virtual void BindRow(FriendListItem& row) = 0;

    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHidden(const std::string& path) override;
    void OnUnhidden(const std::string& path) override;
    void OnClosed(const std::string& path) override;

    /// Does it when the player is sure, and reads the list again.
    void Do(FriendListItem::Pressed& pressed, Deed deed);

    const std::string& GetKeyword() const { return lastSearchKeyword; }
    Services::Sorting GetSorting() const { return Services::Sorting(currentSortingState); }

    PeopleList<FriendListItem> people;

private:
    void OnSortingChange(int value);
    void OnSearchFriend(const std::string& keyword);
    void UpdateBottomPanel(const Page& page);
    void NormalizeTopBottomPanel();
    Engine::Task<> Change(Deed deed, int playerId, std::string name);

    const Words words;
    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<FriendListItem> friendItemPrefab;
    Engine::Ref<LoadingRow> loadingIndicator;
    Engine::Ref<Foundation::Busy> loadingIcon;
    Engine::Ref<Engine::Text> dontHaveAny;

    // The screen's.
    Engine::Ref<Engine::InputField> searchFriendInput;
    Engine::Ref<Engine::Dropdown> dropDownMenu;
    Engine::Ref<Engine::Text> count;
    Engine::Subscriptions shared;

    int currentSortingState = 0;
    std::string lastSearchKeyword;
    Foundation::ActionSlot changing;
};

}  // namespace Menu::Community
