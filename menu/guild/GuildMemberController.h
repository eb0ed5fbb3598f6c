// `GuildMemberController`: the page with all members of the player's guild, read again every ten seconds. Here members
// get another rank, are removed, or leave.
#pragma once

#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/PollLoop.h"
#include "menu/guild/GuildMemberListItem.h"

namespace Menu::Guilds {

class GuildMemberController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHidden(const std::string& path) override { refreshing.Stop(); }
    void OnUnhidden(const std::string& path) override { StartRefreshing(); }
    void OnClosed(const std::string& path) override;

private:
    void StartRefreshing();
    /// Reads the list again after a change, if the player still looks at it.
    void Refresh(const Engine::CancelToken& showing) {
        if (!showing.IsCanceled()) StartRefreshing();
    }
    /// Loads the list when it is empty.
    Engine::Task<void> LoadData();
    Engine::Task<void> RefreshMemberList();
    void Bind(GuildMemberListItem& item);
    /// Closes the boxes with options of all rows except `open`.
    void NormalizeOptionBox(const GuildMemberListItem* open = nullptr);

    Engine::Task<void> SetRole(int memberId, std::string memberName, Services::MemberRank role);
    Engine::Task<void> Kick(int memberId, std::string memberName);
    Engine::Task<void> OnQuitPressed();

    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<Engine::Text> memberCount;
    Engine::Ref<Foundation::Button> quitButton, infoTierButton;
    Engine::Ref<Foundation::Busy> loadingIcon;
    Engine::Ref<GuildMemberListItem> memberItemPrefab;
    Foundation::KeyedRows<int, GuildMemberListItem> memberItemsList;
    Foundation::PollLoop refreshing;
    Foundation::ActionSlot acting;
    /// The player, with his rank as it was last known.
    GuildViewer viewer;
    /// How far the list was scrolled when a box was opened.
    Engine::Vec2 openedAt;
};

}  // namespace Menu::Guilds
