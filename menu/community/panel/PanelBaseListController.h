// `PanelBaseListController`: a page of the friend panel: players with what they are doing just now, read again every
// second, whom the player can invite into his party or room.
#pragma once

#include "client/session/Whereabouts.h"
#include "engine/core/Subscriptions.h"
#include "foundation/ActionSlot.h"
#include "menu/community/friends/PeopleList.h"
#include "menu/community/panel/PanelFriendListItem.h"
#include "menu/widgets/WidgetSubMenuController.h"

namespace Menu::Community {

class PanelBaseListController : public WidgetSubMenuController, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    using Page = PlayerPage<PanelFriendListItem>;

    virtual Engine::Task<Page> LoadData(int page) = 0;
    /// The key of the text for an empty list.
    void SetEmptyText(const char* key);
    /// Whether the player's party or room has a free place.
    bool MayInvite() const { return isEnableInvite; }

    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;
    void OnMenuChanged(const std::string& path) override;

private:
    void Follow(const Client::SessionData::Whereabouts& now);
    Engine::Task<> Invite(int userId, std::string username);
    /// Shows where more of the list is hidden.
    void SetArrow();

    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<PanelFriendListItem> friendItemTemplate;
    Engine::Ref<LoadingRow> loadingIndicator;
    Engine::Ref<Foundation::Busy> loadingIcon;
    Engine::Ref<Engine::Text> noPanelFriendIndicator;
    Engine::Ref<Engine::Image> lessArrow, moreArrow;

    PeopleList<PanelFriendListItem> people;
    bool isEnableInvite = false;
    Client::SessionData::Whereabouts where;
    Engine::Subscriptions following;
    Foundation::ActionSlots<int> inviting;
    Foundation::ActionSlot spectating;
};

}  // namespace Menu::Community
