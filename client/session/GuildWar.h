// The guild war. The back end has none yet: it is played out here, with the same teams and opponents for everybody, for
// testers to look at. What a back end will answer later comes in tasks already.
#pragma once

#include <string>
#include <vector>

#include "client/session/Found.h"
#include "engine/core/DateTime.h"

namespace Client::SessionData {

enum class TeamStatusDummy : std::uint8_t { InParty = 0, Searching = 1, MatchFound = 2, InMatch = 3, Finished = 4 };

struct GuildWarInfoDummy {
    /// Local time.
    Engine::DateTime regisTime;
    int durationRegis = 0;  // in hours
    Engine::DateTime playWarTime;
    int durationPlayWar = 0;
    /// 0 for none.
    int teamId = 0;
};
struct TeamDetailDummy {
    TeamStatusDummy teamState = TeamStatusDummy::InParty;
    int teamLeader = 0, round = 0, countdownTime = 0, searchTime = 0;
};
struct TeamInfoDummy {
    int teamId;
    std::string teamName;
    int filledSlot, maxSlot = 5;
};
struct WarMatchInfoDummy {
    int matchOrder;
    std::string teamName;
};
struct WarMatchDetailDummy {
    int currentPlace, trophyIcon;
    std::vector<WarMatchInfoDummy> matchList;
};

Task<GuildWarInfoDummy> GetGuildWarInfo();
TeamDetailDummy GetTeamDetail();
WarMatchDetailDummy GetWarMatchInfo();
std::vector<TeamInfoDummy> GetGuildWarTeamList(const std::string& searchKeyword);

/// The player's team; 0 for none.
Task<int> GetCurrentTeam(bool forceUpdate);
void SetHaveGuildWarTeam(bool state);
void SetRound(int round);
void SetTeamStatus(TeamStatusDummy status);

// Each of these answers with 1: done.
Task<int> CreateTeamGuildWar();
Task<int> JoinGuildWarTeam(int teamId);
Task<int> LeaveGuildWarTeam();
Task<int> ChangeGuildWarTeamLeader(int slot);
Task<int> KickGuildWarTeam(int userId);
Task<int> SetReadyGuildWar();
Task<int> FindMatchGuildWar();
Task<int> CancelMatchGuildWar();
Task<bool> InviteGuildWarTeam(int userId, std::string username);
Task<int> CheckGuildWarTeamInvitation();
Task<int> AcceptGuildWarTeamInvitation(int invitationId);
Task<int> DeclineGuildWarTeamInvitation(int invitationId);

}  // namespace Client::SessionData
