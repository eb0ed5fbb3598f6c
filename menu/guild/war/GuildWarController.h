// `GuildWarController`: the page of the guild war: its times, the teams that one can join, or the player's own team.
#pragma once

#include "foundation/Busy.h"
#include "foundation/MenuController.h"
#include "foundation/PollLoop.h"
#include "menu/guild/war/GuildWarJoinTeamController.h"
#include "menu/guild/war/GuildWarPartyController.h"
#include "menu/guild/war/GuildWarSchedule.h"

namespace Menu::Guilds {

// Declares the guild war page, which shows at most one of its three panels, and the states that
// name them. None means that no panel is chosen: before the first answer and after closing.
// Showing and unhiding start the polling, hiding and closing stop it. Panels are to be changed
// through UpdatePanel, which keeps lastPanelState in step with what is seen.
enum class GuildWarPanelState : std::uint8_t { None = 0, Default = 1, Join = 2, Party = 3 };

class GuildWarController : public Foundation::SubMenuController {
public:
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { StartRefreshing(); }
    void OnHidden(const std::string& path) override;
    void OnUnhidden(const std::string& path) override;
    void OnClosed(const std::string& path) override;

private:
    void StartRefreshing();
    // RefreshData with the loading sign around it, for as long as no panel is chosen.
    Engine::Task<void> LoadData();
    Engine::Task<void> RefreshData();
    // The team's id matters for Party only; other states leave it at 0.
    void UpdatePanel(GuildWarPanelState state, int teamId = 0);

    Engine::Ref<GuildWarSchedule> defaultPanel;
    Engine::Ref<GuildWarJoinTeamController> joinTeamController;
    Engine::Ref<GuildWarPartyController> partyController;
    Engine::Ref<Foundation::Button> infoButton;
    Engine::Ref<Foundation::Busy> loadingIcon;

    GuildWarPanelState lastPanelState = GuildWarPanelState::None;
    // Its token tells RefreshData whether polling was stopped during a wait.
    Foundation::PollLoop refreshing;
};

}  // namespace Menu::Guilds
