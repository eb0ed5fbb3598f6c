// `GuildWarPartyController`: the player's team in the guild war: who is in it, how long until it may fight, its search
// for an opponent, and its matches.
#pragma once

#include <optional>

#include "client/session/GuildWar.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/KeyedRows.h"
#include "foundation/PollLoop.h"
#include "menu/guild/war/GuildWarTeamSlot.h"
#include "menu/widgets/players/GuildEmblem.h"

namespace Menu::Guilds {

struct WarPeriod;

/// One match of the team.
class MatchListItem : public Engine::Component {
public:
    void SetData(const Client::SessionData::WarMatchInfoDummy& info);
    void Fields(Engine::FieldList& f) override { f("match", match); }

private:
    Engine::Ref<Engine::Text> match;
};

class GuildWarPartyController : public Engine::Component {
public:
    /// `asPartyMember`: as somebody sees it who doesn't lead.
    void Show(int teamId, bool asPartyMember);
    void Close();
    void Hidden() { updateTeamStatus.Stop(); }
    void Unhidden();

    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    using TeamDetail = Client::SessionData::TeamDetailDummy;

    Engine::Task<void> UpdateTeam();
    Engine::Task<void> ShowGuild();
    void ShowMembers();
    void ShowButtons(bool isFirstMatch);
    std::string DescribeTime(const TeamDetail& detail, const WarPeriod& war) const;
    void ShowMatches();
    /// Whether the leader didn't start the first match in time.
    bool HasMissedStart(const TeamDetail& detail) const;
    Engine::TimeSpan GetTimeToStart() const;
    void StartCountdown();

    Engine::Task<void> FindMatch();
    Engine::Task<void> CancelMatch();
    Engine::Task<void> SetReady();
    Engine::Task<void> Leave();
    Engine::Task<void> Kick(int userId);

    Engine::Ref<GuildEmblem> guildEmblem;
    Engine::Ref<Engine::Text> teamName, guildName, warTimeNotif, currentPlace;
    Engine::Ref<Engine::SceneObject> autoSearchMatch;
    std::vector<Engine::Ref<GuildWarTeamSlot>> slots;
    Engine::Ref<Engine::Image> iconTrophy;
    Engine::Ref<Engine::ScrollRect> matchScrollRect;
    Engine::Ref<MatchListItem> matchItemPrefab;
    Engine::Ref<Foundation::Button> inviteButton, matchButton, cancelMatchButton, readyButton, leaveButton;
    /// For testers.
    Engine::Ref<Foundation::Button> filledAllSlotButton, forceWarTimeButton;
    Engine::Ref<Foundation::Busy> loadingIcon;

    Foundation::KeyedRows<int, MatchListItem> matchItemsList;
    Foundation::PollLoop updateTeamStatus;
    Foundation::ActionSlot searching, ruling;

    /// Data that are reset when the panel closes.
    struct Party {
        int teamId = 0, slotFilled = 3;
        bool asPartyMember = false;
        bool isGuildWarTime = false, forceWarTime = false;
        bool isFindMatch = false, isReady = false, isKicked = false;
        /// Whether the player left by himself, or was told that he was removed.
        bool knowsOfEnd = false;
        /// Local time; none before the war.
        std::optional<Engine::DateTime> countdownEndTime;
    } party;
};

}  // namespace Menu::Guilds
