/*
 * Shows the teams that match a keyword and lets the player join one. Show, the refresh button and
 * the end of an edit in the search field all lead to LoadData, which takes a number from `loads`,
 * waits for the guild because its emblem goes on the rows, and then places one row for each team.
 * A press on a row comes back as an event with the team's id and runs Join through `joining`.
 */
#include "menu/guild/war/GuildWarJoinTeamController.h"

#include "client/session/Guild.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Engine::Task;

ENGINE_COMPONENT(GuildWarJoinTeamController);
ENGINE_SHEET(GuildWarJoinTeamController,
             "(searchInput'@guild_warteamname':480 refreshButton _) / "
             "scrollRect:1+noItemIndicator'@guild_warnoteam'");

void GuildWarJoinTeamController::Fields(Engine::FieldList& f) {
    f("refreshButton", refreshButton)("searchInput", searchInput)("scrollRect", scrollRect);
    f("noItemIndicator", noItemIndicator)("loadingIcon", loadingIcon);
    f.Template("joinTeamItemPrefab", joinTeamItemPrefab);
}

void GuildWarJoinTeamController::OnCreated() {
    joinTeamItemsList.SetUp(joinTeamItemPrefab, &scrollRect->GetContent()->GetObject(), [this](JoinTeamListItem& item) {
        item.JoinClicked.Add(this, [this](int team) { joining.Run([=, this] { return Join(team); }); });
        joining.JoinAll(item);
    });
    refreshButton->ButtonUp.Add(this, [this] { Forget(LoadData()); });
    searchInput->EditEnded.Add(this, [this](const std::string& keyword) {
        // Kept so that the refresh button repeats the same search.
        lastSearchKeyword = keyword;
        Forget(LoadData());
    });
}

void GuildWarJoinTeamController::Show() {
    GetObject().SetActive(true);
    Forget(LoadData());
}

void GuildWarJoinTeamController::Close() {
    // Comes before the clearing, so that a load still waiting for the guild gives up and doesn't
    // fill the closed panel again.
    loads.Drop();
    joinTeamItemsList.Clear();
    lastSearchKeyword.clear();
    searchInput->SetText("");
    GetObject().SetActive(false);
}

Task<void> GuildWarJoinTeamController::LoadData() {
    const auto load = loads.Next();
    const auto busy = loadingIcon->Begin();
    noItemIndicator->GetObject().SetActive(false);
    scrollRect->GetContent()->SetAnchoredPosition({});
    const auto guild = co_await GetCurrentGuildInfo();
    if (!load.IsLatest()) co_return;
    int place = 0;
    for (const TeamInfoDummy& team : GetGuildWarTeamList(lastSearchKeyword)) {
        joinTeamItemsList.Place(team.teamId, place++)->SetData(team, guild ? ToEmblem(guild->badge()) : DefaultEmblem);
    }
    // With three teams the rows took places 0, 1 and 2 and `place` is now 3, the number of rows to
    // keep; with none it is 0 and the indicator appears.
    joinTeamItemsList.Trim(std::size_t(place));
    noItemIndicator->GetObject().SetActive(place == 0);
}

/// `GuildWarController` shows the team when it updates itself.
Task<void> GuildWarJoinTeamController::Join(int teamId) {
    const auto busy = loadingIcon->Begin();
    co_await JoinGuildWarTeam(teamId);
}

}  // namespace Menu::Guilds
