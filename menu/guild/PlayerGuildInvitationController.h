// `PlayerGuildInvitationController`: the page with the invitations of guilds, which is updated every ten seconds.
#pragma once

#include "engine/ui/Dropdown.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/PagedLoader.h"
#include "foundation/PollLoop.h"
#include "menu/guild/GuildToggleView.h"
#include "menu/guild/PlayerInvitationListItem.h"
#include "menu/widgets/RowOrder.h"
#include "services/clients/ids/Guild.h"

namespace Menu::Guilds {

class PlayerGuildInvitationController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHidden(const std::string& path) override;
    void OnUnhidden(const std::string& path) override;
    void OnClosed(const std::string& path) override;

private:
    /// From the first page on.
    void Restart(Services::UserInviteSort sorting);
    void StartRefreshing();
    Engine::Task<Foundation::PageResult> LoadInvitationList(Foundation::PageRequest page);
    Engine::Task<void> RefreshInvitationList();
    /// With its words.
    void ShowSwitch(bool isSeen);

    Engine::Task<void> Accept(PlayerInvitationListItem::Info invitation);
    Engine::Task<void> Decline(PlayerInvitationListItem::Info invitation);
    /// Sends the switch's value until the back end has the same one.
    Engine::Task<void> SetInvitationsBlocked();

    Engine::Ref<Engine::Dropdown> dropDownMenu;
    Engine::Ref<GuildToggle> disableInvitationToggle;
    Engine::Ref<Engine::Text> penalty, noInvitationIndicator;
    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<Foundation::Busy> loading;
    Engine::Ref<PlayerInvitationListItem> invitationItemPrefab;

    Foundation::KeyedRows<int, PlayerInvitationListItem> invitationItemsList;
    Foundation::PagedLoader pages;
    Foundation::PollLoop refreshing;
    Foundation::ActionSlot answering, blocking;
    RowOrder order;
    Services::UserInviteSort currentSortingState = Services::UserInviteSort::DateDesc;
    /// As the back end last said.
    bool isDisableInvitation = false;
};

}  // namespace Menu::Guilds
