/*
 * Polls the state of the player's team once a second and redraws the panel from it. Show resets
 * `party` and starts the loop through Unhidden; each UpdateTeam waits for the team's id and the
 * war's times, then fills slots, buttons, matches and time text from them and from the flags in
 * `party`. Finding or cancelling a match, getting ready and kicking wait for their call, set a
 * flag and ask for an update at once, so the buttons are decided in one place, ShowButtons. Hidden
 * and Close stop the loop.
 */
#include "menu/guild/war/GuildWarPartyController.h"

#include "client/session/Cell.h"
#include "client/session/Guild.h"
#include "client/session/Login.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/Log.h"
#include "engine/ui/Input.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "menu/guild/war/GuildWarSchedule.h"
#include "menu/widgets/ErrorPopup.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Client::Say;
using Engine::DateTime, Engine::Task, Engine::TimeSpan;
using Foundation::ActionSlot, Foundation::Button, Foundation::MenuManager;

ENGINE_COMPONENT(MatchListItem);
ENGINE_SHEET(MatchListItem, "match");
ENGINE_COMPONENT(GuildWarPartyController);
ENGINE_SHEET(
    GuildWarPartyController,
    "(guildEmblem:88 (#teamName / guildName):2 (warTimeNotif / autoSearchMatch'@guild_warautosearch'):2 _:88):92 / "
    "{slots} / "
    "([(iconTrophy:64 / currentPlace):170 matchScrollRect:1]:800 "
    "(_ / (_ filledAllSlotButton'@guild_warfillteam' forceWarTimeButton'@guild_warstartnow') / "
    "(_ leaveButton'@guild_warleave' inviteButton'@guild_invite' readyButton'@guild_warready' "
    "cancelMatchButton'@common_cancel' matchButton'@guild_warfindmatch'!)):1):1");

namespace {

// Both the number of slots bound in Fields and the count at which ShowButtons takes the team for
// full.
constexpr std::size_t MaxSlot = 5;
// The war is only simulated: the leader of the player's team, and a member of his own.
constexpr int SampleLeader = 10, SampleMember = 69;

// Visibility and input are separate, so a button can stay in view and yet refuse presses, as the
// ready button does for a member before the war.
void Allow(Button& button, bool isShown, bool takesInput) {
    button.GetObject().SetActive(isShown);
    button.SetTakesInput(takesInput);
}

}  // namespace

void MatchListItem::SetData(const WarMatchInfoDummy& info) {
    match->SetText(Say("Match {0} : vs {1}", info.matchOrder, Engine::Text::Plain(info.teamName)));
}

void GuildWarPartyController::Fields(Engine::FieldList& f) {
    f("guildEmblem", guildEmblem)("teamName", teamName)("guildName", guildName)("warTimeNotif", warTimeNotif);
    f("autoSearchMatch", autoSearchMatch)("slots", slots, MaxSlot)("currentPlace", currentPlace);
    f("iconTrophy", iconTrophy)("matchScrollRect", matchScrollRect).Template("matchItemPrefab", matchItemPrefab);
    f("inviteButton", inviteButton)("matchButton", matchButton)("cancelMatchButton", cancelMatchButton);
    f("readyButton", readyButton)("leaveButton", leaveButton)("loadingIcon", loadingIcon);
    f("filledAllSlotButton", filledAllSlotButton)("forceWarTimeButton", forceWarTimeButton);
}

void GuildWarPartyController::OnCreated() {
    matchItemsList.SetUp(matchItemPrefab, &matchScrollRect->GetContent()->GetObject());
    inviteButton->ButtonUp.Add(this, [] { MenuManager::Show("guildwarinvitation"); });
    searching.Add(*this, matchButton, &GuildWarPartyController::FindMatch);
    searching.Add(*this, cancelMatchButton, &GuildWarPartyController::CancelMatch);
    ActionSlot::Bind(*this, readyButton, &GuildWarPartyController::SetReady);
    ActionSlot::Bind(*this, leaveButton, &GuildWarPartyController::Leave);
    for (int i = 0; i < int(slots.size()); ++i) {
        GuildWarTeamSlot& slot = *slots.at(std::size_t(i));
        slot.KickEvent.Add(this, [this](int user) { ruling.Run([=, this] { return Kick(user); }); });
        // Hands on the index of the slot, whereas Kick gets the id of the user.
        slot.ChangeLeaderEvent.Add(this, [i] {
            Engine::Log::Info("change leader {}", i);
            Forget(ChangeGuildWarTeamLeader(i));
        });
    }
    filledAllSlotButton->ButtonUp.Add(this, [this] {
        Engine::Log::Info("set slot filled = max filled");
        // Changes only the local count. Before the war the next update then hides the leader's
        // invite button and shows him the match button, which takes no presses until the war.
        party.slotFilled = MaxSlot;
        updateTeamStatus.AskNow();
    });
    forceWarTimeButton->ButtonUp.Add(this, [this] {
        Engine::Log::Info("force start war");
        party.forceWarTime = true;
        // Sets the limit anew at each press, even if a countdown is already running.
        StartCountdown();
        updateTeamStatus.AskNow();
    });
}

void GuildWarPartyController::OnFrame(float) {
    if (TesterAccount && Engine::Input::WentDown(Engine::Key::V)) SetRound(2);
}

void GuildWarPartyController::Show(int teamId, bool asPartyMember) {
    // Replaces the whole struct, so that the flags and the countdown of an earlier team don't
    // carry over; `slotFilled` is back at 3.
    party = {.teamId = teamId, .asPartyMember = asPartyMember};
    GetObject().SetActive(true);
    Unhidden();
}

void GuildWarPartyController::Unhidden() {
    constexpr double RefreshRate = 1;  // seconds
    // Without this check a panel that was closed while hidden would begin to poll again.
    if (GetObject().IsSelfActive()) updateTeamStatus.Start(RefreshRate, [this] { return UpdateTeam(); });
}

void GuildWarPartyController::Close() {
    if (!GetObject().IsSelfActive()) return;
    updateTeamStatus.Stop();
    MenuManager::Close("guildwarinvitation");  // into a team that he hasn't any more
    // Emptying a slot also makes it forget its user id, so the next Show loads the players afresh.
    for (const auto& slot : slots) {
        slot->SetReady(false);
        slot->SetPlayer(0, 0, false);
    }
    GetObject().SetActive(false);
}

// ---- The team as it is now ----

Task<void> GuildWarPartyController::UpdateTeam() {
    // Taken before the waits: if the loop is stopped during them, the check below returns before
    // `party` or the display is touched.
    const Engine::CancelToken token = updateTeamStatus.GetToken();
    const int team = co_await GetCurrentTeam(false);
    const GuildWarInfoDummy info = co_await GetGuildWarInfo();
    if (token.IsCanceled()) co_return;
    // The exchange sets the flag and returns its old value, so the popup comes once and not with
    // every update. Leave sets the flag beforehand, and somebody who left by himself isn't told
    // that he was removed.
    if (team < 0 && !std::exchange(party.knowsOfEnd, true)) {
        co_await ShowErrorPopup(Client::LocalizedData::GetLocalizedValue("room_kicked"));
    }
    // Zero or the id of another team ends the update too, so what follows draws only the team that
    // Show was given.
    if (team <= 0 || team != party.teamId) co_return;

    const TeamDetail detail = GetTeamDetail();
    const WarPeriod war = GetWarTime(info);
    const bool isWar = party.forceWarTime || war.IsNow();
    // Set before the calls below, since ShowMembers, ShowButtons, DescribeTime and HasMissedStart
    // read it. The exchange keeps the log to changes.
    if (std::exchange(party.isGuildWarTime, isWar) != isWar) Engine::Log::Info("guild war time {}", isWar);
    // Must run before HasMissedStart: without a countdown the time left counts as zero, and the
    // team would be dissolved in the first update of the war. Later updates leave the limit alone,
    // but Show clears it, so opening the panel during the war begins a new minute.
    if (isWar && !party.countdownEndTime) StartCountdown();
    ShowMembers();
    ShowButtons(detail.round == 1);
    ShowMatches();
    warTimeNotif->SetText(DescribeTime(detail, war));
    autoSearchMatch->SetActive(isWar && detail.round != 1);
    Forget(ShowGuild());
    if (!HasMissedStart(detail)) co_return;
    party.teamId = 0;  // ends only once, though the back end may still report the team
    SetHaveGuildWarTeam(false);
    co_await ShowErrorPopup(Say("Your leader haven't start a match within a time limit. Your party will be dissolved"));
}

Task<void> GuildWarPartyController::ShowGuild() {
    const auto guild = co_await GetCurrentGuildInfo();
    if (!guild) co_return;
    teamName->SetText("Guild War Team 01");
    guildName->SetText(Engine::Text::Plain(guild->guild_name()));
    guildEmblem->SetBadge(guild->badge());
}

void GuildWarPartyController::ShowMembers() {
    const int self = UserId();
    // These two lines keep leader and member apart even if the player has one of the sample ids.
    // User 7 leads 69, or as a party member stands under 10; user 69 stands under 10 in both
    // views, and user 10 leads 69 in both.
    const int leader = party.asPartyMember || self == SampleMember ? SampleLeader : self;
    const int member = party.asPartyMember && self != SampleLeader ? self : SampleMember;
    slots.at(0)->SetPlayer(leader, leader, party.isGuildWarTime);
    // After a kick the place is shown as free.
    slots.at(1)->SetPlayer(party.isKicked ? 0 : member, leader, party.isGuildWarTime);
}

void GuildWarPartyController::ShowButtons(bool isFirstMatch) {
    const bool isLeader = !party.asPartyMember && UserId() != SampleMember;
    const bool isFull = party.slotFilled == MaxSlot, isWar = party.isGuildWarTime;
    Allow(*inviteButton, isLeader && !isFull && !isWar, true);
    Allow(*readyButton, !isLeader && isFirstMatch, isWar && !party.isReady);
    // Before the war the leader sees this button once the team is full, but can't press it. In the
    // war he sees it until he searches or the first match is past, and only a full team may press
    // it: with 3 of 5 it is visible and dead.
    Allow(*matchButton, isLeader && (isWar ? isFirstMatch && !party.isFindMatch : isFull), isWar && isFull);
    Allow(*cancelMatchButton, isWar && party.isFindMatch, true);
    // During the first match of the war the button stays in view without taking presses; later it
    // goes.
    Allow(*leaveButton, !isWar || isFirstMatch, !isWar);
    for (const auto& button : {filledAllSlotButton, forceWarTimeButton}) button->GetObject().SetActive(TesterAccount);
}

std::string GuildWarPartyController::DescribeTime(const TeamDetail& detail, const WarPeriod& war) const {
    const DateTime now = DateTime::Now();
    if (!party.isGuildWarTime) {
        const TimeSpan left = war.start - now;
        return now < war.end ? Say("Guild war start in {0}:{1}:{2}", left.Hours(), left.Minutes(), left.Seconds()) : "";
    }
    // Comes before the countdown, which doesn't matter during a search: HasMissedStart is false
    // then.
    if (party.isFindMatch) return Say("Searching match {0}", detail.searchTime);
    const TimeSpan left = GetTimeToStart();
    return detail.round == 1 ? Say("Must start match in {0}:{1}", left.Minutes(), left.Seconds()) : "";
}

void GuildWarPartyController::ShowMatches() {
    const WarMatchDetailDummy matches = GetWarMatchInfo();
    currentPlace->SetText(Say("{0}rd Place", matches.currentPlace));
    int place = 0;
    for (const WarMatchInfoDummy& match : matches.matchList) {
        matchItemsList.Place(match.matchOrder, place++)->SetData(match);
    }
    matchItemsList.Trim(std::size_t(place));
}

// ---- The time to begin the first match in ----

void GuildWarPartyController::StartCountdown() {
    constexpr double CountdownLimit = 1;  // minutes
    party.countdownEndTime = DateTime::Now() + TimeSpan::FromMinutes(CountdownLimit);
}

TimeSpan GuildWarPartyController::GetTimeToStart() const {
    // A limit that has passed gives zero and not a negative time; so does a countdown that hasn't
    // begun.
    return party.countdownEndTime ? std::max(*party.countdownEndTime - DateTime::Now(), TimeSpan()) : TimeSpan();
}

bool GuildWarPartyController::HasMissedStart(const TeamDetail& detail) const {
    // The last second counts as over, because the text then already reads 0:0: with 0.9 seconds
    // left the start is missed, with 1.0 not yet.
    const bool isOver = GetTimeToStart() < TimeSpan(TimeSpan::TicksPerSecond);
    return party.isGuildWarTime && detail.round == 1 && !party.isFindMatch && isOver;
}

// ---- What its members do ----

Task<void> GuildWarPartyController::FindMatch() {
    co_await FindMatchGuildWar();
    party.isFindMatch = true;
    updateTeamStatus.AskNow();
}

Task<void> GuildWarPartyController::CancelMatch() {
    co_await CancelMatchGuildWar();
    party.isFindMatch = false;
    updateTeamStatus.AskNow();
}

Task<void> GuildWarPartyController::SetReady() {
    co_await SetReadyGuildWar();
    party.isReady = true;
    // ShowMembers puts the leader in slot 0 and the other member in slot 1.
    slots.at(1)->SetReady(true);
    updateTeamStatus.AskNow();
}

Task<void> GuildWarPartyController::Leave() {
    const auto busy = loadingIcon->Begin();
    // Set before the wait, since an update may run meanwhile, find no team and report a removal.
    party.knowsOfEnd = true;
    co_await LeaveGuildWarTeam();
}

Task<void> GuildWarPartyController::Kick(int userId) {
    // On 0 the member keeps his place; any other result empties slot 1 from the next update on.
    if (co_await KickGuildWarTeam(userId) == 0) co_return;
    party.isKicked = true;
    updateTeamStatus.AskNow();
}

}  // namespace Menu::Guilds
