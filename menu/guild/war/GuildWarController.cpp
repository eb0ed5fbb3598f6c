/*
 * Asks for the guild war info at short intervals while the page is in view, and switches between
 * the schedule, the teams to join and the player's own team. RefreshData decides which panel is
 * due and UpdatePanel makes the switch. Both rely on lastPanelState, which also tells the first
 * load from later ones. Hiding and closing stop the polling, and closing sets the state back to
 * None, so that the next show loads afresh.
 */
#include "menu/guild/war/GuildWarController.h"

#include "client/session/Login.h"
#include "engine/core/Log.h"
#include "engine/ui/Input.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/PicturedGuide.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Engine::Task;
using State = GuildWarPanelState;

FOUNDATION_PAGE("guild/guildwar", GuildWarController);
ENGINE_SHEET(GuildWarController, "defaultPanel+joinTeamController+partyController+((_ infoButton) / _)");

class InfoGuildWarController : public PicturedGuide {};
FOUNDATION_MENU("infoguildwar", InfoGuildWarController);
PICTURED_GUIDE_SHEET(InfoGuildWarController, "infoguildwar");

void GuildWarController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("defaultPanel", defaultPanel)("joinTeamController", joinTeamController)("partyController", partyController);
    f("infoButton", infoButton)("loadingIcon", loadingIcon);
}

void GuildWarController::OnAwake() {
    infoButton->ButtonUp.Add(this, [] { Foundation::MenuManager::Show("infoguildwar"); });
    defaultPanel->JoinPressed.Add(this, [this] { UpdatePanel(State::Join); });
    // The state is already None, and UpdatePanel does nothing for an unchanged state, so the
    // panels have to be switched off by hand here.
    defaultPanel->GetObject().SetActive(false);
    joinTeamController->GetObject().SetActive(false);
    partyController->GetObject().SetActive(false);
}

void GuildWarController::OnFrame(float) {
    if (TesterAccount && Engine::Input::WentDown(Engine::Key::W)) SetHaveGuildWarTeam(true);
}

void GuildWarController::OnHidden(const std::string&) {
    // Unlike closing, this keeps lastPanelState: the same panel is there on return, and the
    // refresh goes on without the loading sign.
    refreshing.Stop();
    partyController->Hidden();
}

void GuildWarController::OnUnhidden(const std::string&) {
    StartRefreshing();
    partyController->Unhidden();
}

void GuildWarController::OnClosed(const std::string&) {
    refreshing.Stop();
    UpdatePanel(State::None);
}

// ---- The player's team comes and goes ----

void GuildWarController::StartRefreshing() {
    constexpr double RefreshDelay = 1;  // seconds
    // The state is looked at on each round, so the loading sign comes with reads until an answer
    // has chosen a panel.
    refreshing.Start(RefreshDelay, [this] { return lastPanelState == State::None ? LoadData() : RefreshData(); });
}

Task<void> GuildWarController::LoadData() {
    const auto busy = loadingIcon->Begin();
    co_await RefreshData();
}

Task<void> GuildWarController::RefreshData() {
    // Taken before the wait: if the page is hidden or closed meanwhile, the late answer is dropped
    // and can't open a panel again.
    const Engine::CancelToken token = refreshing.GetToken();
    const GuildWarInfoDummy info = co_await GetGuildWarInfo();
    if (token.IsCanceled()) co_return;
    if (lastPanelState == State::None) {
        Engine::Log::Info("have guildWar team {}", info.teamId > 0);
    } else if (!GetRegistration(info).HasBegun()) {
        co_return;  // teams change on the day of the war only
    }
    if (info.teamId > 0) co_return UpdatePanel(State::Party, info.teamId);
    // These three tests depend on their order. A player who has left his team goes from Party to
    // Default, and the last test, which sees the new state, fills the schedule. Join is left
    // alone, so a refresh doesn't throw the player out while he looks for a team.
    if (lastPanelState == State::Party) defaultPanel->EndMemberView();
    if (lastPanelState != State::Join) UpdatePanel(State::Default);
    if (lastPanelState == State::Default) defaultPanel->Show(info);
}

void GuildWarController::UpdatePanel(State state, int teamId) {
    // Stores the new state and compares the old one in one step. Without the early return, each
    // refresh would close and open the party panel again.
    if (std::exchange(lastPanelState, state) == state) return;
    defaultPanel->GetObject().SetActive(state == State::Default);
    // Both are closed whatever the state was, so Close is also called on panels that aren't open.
    joinTeamController->Close();
    partyController->Close();
    if (state == State::Join) joinTeamController->Show();
    if (state == State::Party) partyController->Show(teamId, defaultPanel->IsMemberView());
}

}  // namespace Menu::Guilds
