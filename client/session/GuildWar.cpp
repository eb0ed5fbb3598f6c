/*
 * Plays the guild war from one record, `war`, that lives as long as the program; no request is
 * made. The setters and `Enter` write the record, and the getters answer from it or with fixed
 * samples. Two cells keep answers that were made from `war.teamId`, so a changed team shows there
 * only once they are made anew.
 */
#include "client/session/GuildWar.h"

#include "client/session/SessionData.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"

namespace Client::SessionData {

using Engine::DateTime, Engine::TimeSpan;

namespace {

struct War {
    int teamId = 0;
    TeamStatusDummy teamState = TeamStatusDummy::InParty;
    int round = 1;
    /// The day on which the program was started.
    DateTime day;
} war;

// Replaces the whole record, so team, state and round start from their defaults. With the time of
// day cut off, registration runs from midnight for 18 hours and the war is played from 18:00.
void BeginWar() { war = {.day = DateTime::Now().Date()}; }
ENGINE_PHASE(Engine::Phase::Setup, BeginWar);

Cell<GuildWarInfoDummy> guildWarInfo(10);
Cell<int> currentTeam(2);

Task<int> Done() { return Task<int>::Of(1); }
// Both cells hold the team's id, so both have to go when it changes. 0 means leaving.
Task<int> Enter(int teamId) {
    war.teamId = teamId;
    currentTeam.Invalidate();
    guildWarInfo.Invalidate();
    return Done();
}

}  // namespace

Task<GuildWarInfoDummy> GetGuildWarInfo() {
    constexpr int Registration = 18, Playing = 2;
    return guildWarInfo.Get(UserId(), [] {
        return Task<GuildWarInfoDummy>::Of(
            GuildWarInfoDummy{war.day, Registration, war.day + TimeSpan::FromHours(Registration), Playing, war.teamId});
    });
}
TeamDetailDummy GetTeamDetail() { return {.teamState = war.teamState, .teamLeader = 10, .round = war.round}; }
WarMatchDetailDummy GetWarMatchInfo() { return {3, 1, {{1, "Enemy 01 Team"}, {2, "Enemy 02 Team"}}}; }
std::vector<TeamInfoDummy> GetGuildWarTeamList(const std::string&) { return {{1, "Team 1", 3}, {2, "Team 2", 2}}; }

Task<int> GetCurrentTeam(bool forceUpdate) {
    if (forceUpdate) currentTeam.Invalidate();
    return currentTeam.Get([] { return Task<int>::Of(war.teamId); });
}
void SetHaveGuildWarTeam(bool state) {
    Engine::Log::Info("have guild war team = {}", state ? "True" : "False");
    // The flag becomes the id: true gives team 1, the same one that `CreateTeamGuildWar` enters.
    war.teamId = state;
    if (!state) guildWarInfo.Invalidate();
}
void SetRound(int round) { war.round = round; }
void SetTeamStatus(TeamStatusDummy status) { war.teamState = status; }

Task<int> CreateTeamGuildWar() { return Enter(1); }
Task<int> JoinGuildWarTeam(int) { return Enter(1); }
Task<int> LeaveGuildWarTeam() { return Enter(0); }
Task<int> ChangeGuildWarTeamLeader(int) {
    currentTeam.Invalidate();
    guildWarInfo.Invalidate();
    return Done();
}
Task<int> KickGuildWarTeam(int) { return Done(); }
Task<int> SetReadyGuildWar() { return Done(); }
// Leaves `war.teamState` alone: after the start only `SetTeamStatus` moves it.
Task<int> FindMatchGuildWar() { return Done(); }
Task<int> CancelMatchGuildWar() { return Done(); }
Task<bool> InviteGuildWarTeam(int, std::string) {
    currentTeam.Invalidate();
    return Task<bool>::Of(true);
}
Task<int> CheckGuildWarTeamInvitation() { return Done(); }
Task<int> AcceptGuildWarTeamInvitation(int) { return Enter(1); }
Task<int> DeclineGuildWarTeamInvitation(int) { return Done(); }

}  // namespace Client::SessionData
