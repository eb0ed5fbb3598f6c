// `SocialBaseController`: the base of the social screen's pages with lists of players, which the player can search and
// sort. The search field, the dropdown and the line with the number of players belong to the screen, and are shared by
// its pages:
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
#include "menu/widgets/Reading.h"
#include "services/clients/ids/PlayerStatus.h"

namespace Menu::Community {

class SocialBaseController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    using Page = PlayerPage<FriendListItem>;
    /// The line with the number of players: "You have", 12, "followers"; and the text when there are none.
    /// For one player `after` has a word of its own, whose key ends in "_one".
    struct Words {
        const char *before, *after, *nobody;
    };
    explicit SocialBaseController(Words words) : words(words) {}

    // ---- What differs ----
    virtual Engine::Task<Page> LoadData(int page, bool isRefresh) = 0;
    /// Connects the row's buttons, except for the one that opens a profile.
    virtual void BindRow(FriendListItem& row) = 0;

    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHidden(const std::string& path) override;
    void OnUnhidden(const std::string& path) override;
    void OnClosed(const std::string& path) override;

    /// Connects a button: asks the player, does it, and reads the list again.
    void Do(FriendListItem::Pressed& pressed, Deed deed);

    const std::string& GetKeyword() const { return lastSearchKeyword; }
    Services::Sorting GetSorting() const { return Services::Sorting(currentSortingState); }

    PeopleList<FriendListItem> people;

private:
    /// Until a page has come, and again after a change of which nobody knows whether it happened.
    void Read();
    /// From the first page on.
    void Reload();
    void OnSortingChange(int value);
    void OnSearchFriend(const std::string& keyword);
    /// Says how many players there are, or why there are none.
    void Describe(const Page& page);
    void NormalizeTopBottomPanel();
    Engine::Task<> Change(Deed deed, int playerId, std::string name);

    const Words words;
    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<FriendListItem> friendItemPrefab;
    Engine::Ref<LoadingRow> loadingIndicator;
    Engine::Ref<Foundation::Busy> loadingIcon;
    Engine::Ref<Engine::Text> dontHaveAny;

    // Widgets of the screen.
    Engine::Ref<Engine::InputField> searchFriendInput;
    Engine::Ref<Engine::Dropdown> dropDownMenu;
    Engine::Ref<Engine::Text> count;
    Engine::Subscriptions shared;

    int currentSortingState = 0;
    std::string lastSearchKeyword;
    Foundation::ActionSlots<int> changing;
    Reading reading;
};

}  // namespace Menu::Community
