/*
 * Shows the guild's missions with their rewards, the milestones and the time until the reset, and
 * claims rewards singly, all at once or for a milestone. LoadData fills the page and notes in
 * missionIdDone what can be claimed. Claims run through claiming, and those that succeed end in
 * ShowGain, which shows the rewards and has the missions read again. Each loading takes a number
 * from loads, so an answer that comes after a newer loading, or after the page was hidden, is
 * ignored.
 */
#include "menu/guild/missions/GuildMissionController.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Granted.h"
#include "client/session/GuildMissions.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/PicturedGuide.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Task;

FOUNDATION_PAGE("guild/mission", GuildMissionController);
ENGINE_SHEET(GuildMissionController,
             "(scrollRect+comingSoon'@guild_nomission'):1 [missionTimerText / _ / milestonePanel / _ / "
             "(guideButton claimAllButton'@guild_claimall':1)]:540");

// Adds nothing to PicturedGuide, but gives the menu and its sheet a type of their own.
class GuildMissionGuideController : public PicturedGuide {};
FOUNDATION_MENU("guildmissionguide", GuildMissionGuideController);
PICTURED_GUIDE_SHEET(GuildMissionGuideController, "guildmissionguide");

namespace {

// Takes texts instead of numbers, so that ShowResetTime can pass dashes when there is no date.
std::string DescribeTime(const std::string& days, const std::string& hours, const std::string& minutes) {
    return Engine::Fill(GetLocalizedValue("guild_missionresettime"),
                        {{"|DAY|", days}, {"|HOUR|", hours}, {"|MINUTE|", minutes}});
}

}  // namespace

void GuildMissionController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("scrollRect", scrollRect)("milestonePanel", milestonePanel)("missionTimerText", missionTimerText);
    f("comingSoon", comingSoon)("claimAllButton", claimAllButton)("guideButton", guideButton);
    f("loadingIcon", loadingIcon).Template("missionListItemPrefab", missionListItemPrefab);
}

void GuildMissionController::OnAwake() {
    missionItemsList.SetUp(missionListItemPrefab, &scrollRect->GetContent()->GetObject(),
                           [this](GuildMissionListItem& item) {
                               item.ClaimEvent.Add(this, [this](int mission, const Rewards& rewards) {
                                   claiming.Run([&] { return Claim(mission, rewards); });
                               });
                               claiming.JoinAll(item);
                           });
    milestonePanel->ClaimMilestoneRewardEvent.Add(
        this, [this](const Rewards& bonus) { claiming.Run([&] { return ClaimMilestoneReward(bonus); }); });
    scrollRect->Reload.Add(this, [this] { Forget(reading.Again()); });
    claiming.Add(*this, claimAllButton, &GuildMissionController::OnClaimAllPressed);
    guideButton->ButtonUp.Add(this, [] { Foundation::MenuManager::Show("guildmissionguide"); });
    comingSoon->SetActive(false);
    // The page starts as it is after closing: no rows, no time, no milestones and nothing to
    // claim.
    Clear();
}

/// Removes everything that can be claimed, until it is loaded again.
void GuildMissionController::Clear() {
    missionItemsList.Clear();
    missionIdDone.clear();
    ShowClaimable(*claimAllButton, false, "guild_claimall");
    countdown.Stop();
    missionTimerText->SetText("");
    milestonePanel->GetObject().SetActive(false);
}

void GuildMissionController::OnShow(const std::string&, const Foundation::ScreenData&) {
    scrollRect->SetEnabled(true);
    scrollRect->GetContent()->SetAnchoredPosition({});
    reading.Begin(GetShowing(), [this] { return LoadData(); });
}

void GuildMissionController::OnHidden(const std::string&) {
    scrollRect->SetEnabled(false);
    // Answers still on their way are ignored from here on. The rows stay, unlike in OnClosed, and
    // are there when the page comes back.
    loads.Drop();
}

void GuildMissionController::OnUnhidden(const std::string&) {
    scrollRect->SetEnabled(true);
    // Loads again but leaves the list where the player had scrolled it, while OnShow goes back to
    // the top.
    reading.Begin(GetShowing(), [this] { return LoadData(); });
}

void GuildMissionController::OnClosed(const std::string&) {
    scrollRect->SetEnabled(false);
    loads.Drop();
    Clear();
}

// ---- The missions ----

Task<void> GuildMissionController::LoadData() {
    const auto load = loads.Next();
    // The icon is wanted when the player asked for the reading or the list is empty; otherwise the
    // present rows are refreshed quietly.
    const auto busy = loadingIcon->Begin(reading.IsAsked() || missionItemsList.Count() == 0);
    const auto missions = co_await GetGuildMission();
    if (!load.IsLatest()) co_return;
    scrollRect->SetFailed(!missions);
    if (!missions) co_return;
    // All rewards are collected before a row is touched. The rows change only after the last
    // co_await, so a loading that fails or is overtaken leaves the earlier ones whole.
    std::vector<Rewards> rewards;
    for (const auto& mission : missions->mission_list()) {
        const auto found = co_await GetGuildMissionRewardById(GuildMissionId(mission.mission_id()));
        if (!load.IsLatest()) co_return;
        scrollRect->SetFailed(found.IsUnknown());
        if (found.IsUnknown()) co_return;  // nobody claims what he doesn't know
        // A reward that is known not to exist becomes an empty list, and the mission is still
        // shown.
        rewards.push_back(found ? ToItems(*found) : Rewards());
    }
    const auto bonus = co_await GetBonusMissionReward();
    const int ownGuild = co_await GetGuildId();
    if (!load.IsLatest() || ownGuild == 0) co_return;  // nobody knows in which guild he has claimed

    int place = 0, done = 0;
    missionIdDone.clear();
    for (const auto& mission : missions->mission_list()) {
        Rewards& gain = rewards.at(std::size_t(place));
        // The row has to be given its rewards before they are moved into missionIdDone below.
        missionItemsList.Place(mission.mission_id(), place++)->UpdateMissionData(mission, gain, ownGuild);
        done += mission.done();
        // Counts differ on purpose: with three missions done and one of them claimed, done is 3
        // for the milestones, but missionIdDone gets 2. A claim made in any guild rules the
        // mission out.
        if (mission.done() && mission.claimed_guild_id() == 0) {
            missionIdDone.emplace_back(mission.mission_id(), std::move(gain));
        }
    }
    // Removes rows left from a longer list: if six were shown and four came, the last two go.
    missionItemsList.Trim(std::size_t(place));
    comingSoon->SetActive(place == 0);
    ShowClaimable(*claimAllButton, !missionIdDone.empty(), "guild_claimall");
    ShowResetTime(missions->has_guild_mission() ? missions->guild_mission().end_date() : 0);
    milestonePanel->UpdateMilestone(done, bonus ? std::optional(ToItems(*bonus)) : std::nullopt,
                                    missions->has_guild_mission() ? &missions->guild_mission() : nullptr);
    milestonePanel->GetObject().SetActive(true);
    reading.End();
}

void GuildMissionController::ShowResetTime(std::int64_t endDate) {
    // An earlier countdown would otherwise go on and write over the dashes.
    countdown.Stop();
    if (endDate == 0) {
        missionTimerText->SetText(DescribeTime("--", "--", "--"));
        return;
    }
    countdown.Start(Engine::DateTime(endDate), Foundation::Countdown::Step::Minute, [this](Engine::TimeSpan left) {
        missionTimerText->SetText(
            DescribeTime(std::to_string(left.Days()), std::to_string(left.Hours()), std::to_string(left.Minutes())));
    });
}

// ---- Claims ----

Task<void> GuildMissionController::Claim(int missionId, Rewards rewards) {
    if (!co_await loadingIcon->During(ClaimMission(GuildMissionId(missionId)))) {
        co_return co_await reading.Ended();
    }
    co_await ShowGain(std::move(rewards));
}

Task<void> GuildMissionController::OnClaimAllPressed() {
    Rewards gained;
    // Kept apart from gained, since a claimed mission may have no rewards; the missions must be
    // read again even then.
    bool isClaimed = false;
    {
        const auto busy = loadingIcon->Begin();
        // Goes through a copy, because a loading that finishes during one of the waits clears and
        // refills missionIdDone.
        for (const auto& [mission, rewards] : std::vector(missionIdDone)) {
            if (!co_await ClaimMission(GuildMissionId(mission))) {
                Engine::Log::Error("claim all error");
                // The first failure ends the round, but what was claimed before it is still shown.
                // If the second of three fails, the player sees the rewards of the first, and the
                // third isn't tried.
                break;
            }
            isClaimed = true;
            gained.insert(gained.end(), rewards.begin(), rewards.end());
        }
    }
    co_await (isClaimed ? ShowGain(std::move(gained)) : reading.Ended());
}

Task<void> GuildMissionController::ClaimMilestoneReward(Rewards bonus) {
    // Written with its namespace, as the bare name would find this method itself.
    if (!co_await loadingIcon->During(Client::SessionData::ClaimMilestoneReward())) {
        co_return co_await reading.Ended();
    }
    co_await ShowGain(std::move(bonus));
}

Task<void> GuildMissionController::ShowGain(Rewards rewards) {
    using Client::DataCollection::ClaimGuildMission;
    // Comes first because ShowRewards takes the list over by move.
    RefreshGranted(rewards, ClaimGuildMission);
    // Requested before the rewards are shown and awaited after them, so a claim isn't over until
    // the player has seen its gain and the reading is done.
    const auto known = reading.Again();
    if (!rewards.empty()) co_await ShowRewards(std::move(rewards), ClaimGuildMission);
    co_await known;
}

}  // namespace Menu::Guilds
