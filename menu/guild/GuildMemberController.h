// `GuildMemberController`: the page with all members of the player's guild, read again every ten seconds. Here people
// rise, are removed, and leave.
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
    /// After a change, if he still looks at the list.
    void Refresh(const Engine::CancelToken& showing) {
        if (!showing.IsCanceled()) StartRefreshing();
    }
    /// While nothing is there yet.
    Engine::Task<void> LoadData();
    Engine::Task<void> RefreshMemberList();
    void Bind(GuildMemberListItem& item);
    /// Leaves no option box open but that of one row, or none.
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
    /// Where the list stood when a box was opened.
    Engine::Vec2 openedAt;
};

}  // namespace Menu::Guilds
