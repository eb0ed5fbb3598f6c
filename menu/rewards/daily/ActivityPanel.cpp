/*
 * Shows the energy a player has earned, the chests it opens and the time until it is reset. The
 * day and the week share ActivityPanel, which picks its own stretch of one common chest table,
 * sets the state of each chest and runs the countdown; the derived panels only differ in how
 * ShowScore presents the energy. Claims travel the other way: a chest raises ClaimReward, and the
 * panel passes it on as ClaimActivity.
 */
#include "menu/rewards/daily/ActivityPanel.h"

#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/rewards/FillTo.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Engine;
using Client::LocalizedData::GetLocalizedValue;

ENGINE_COMPONENT(DailyActivityPanel);
// Each chest ends where the bar does when the player has reached it.
ENGINE_SHEET(DailyActivityPanel,
             "#'@mission_dailyactivity' scoreText _ refreshText / progressBar /"
             "(_ activityRewards0):2 (_ activityRewards1):5 (_ activityRewards2):3 (_ activityRewards3):5");
ENGINE_COMPONENT(WeeklyActivityPanel);
ENGINE_SHEET(WeeklyActivityPanel,
             "#'@mission_weeklyactivity' scoreText _ refreshText / _ / _ activityRewards0 _ activityRewards1 _ / _");

void ActivityPanel::Fields(FieldList& f) {
    // The constructor's count sets how many chests the layout must offer: four for the day, two
    // for the week.
    f("refreshText", refreshText)("scoreText", scoreText)("activityRewards", activityRewards, chestCount);
}

void ActivityPanel::OnCreated() {
    for (const auto& chest : activityRewards) {
        chest->ClaimReward.Add(this, [this](int energyId, const std::vector<Client::QuantitativeItem>& items) {
            ClaimActivity.Raise(energyId, items);
        });
    }
}

void ActivityPanel::UpdateActivity(const trivanta::services::mission::model::EnergyResult& energy,
                                   const trivanta::services::mission::model::MissionRewardResult& chests,
                                   int secondsLeft) {
    // The day takes entries 0 to 3 of the table, the week 4 and 5. With only five entries, the
    // second weekly chest is hidden.
    int place = firstChest;
    for (const auto& chest : activityRewards) {
        const bool isThere = place < chests.rewards_size();
        chest->GetObject().SetActive(isThere);
        if (!isThere) continue;
        chest->UpdateRewards(chests.rewards(place++));
        // Must follow UpdateRewards, which sets the score and the id that the state is worked out
        // from.
        chest->UpdateRewardObjectState(energy.energy(), energy.claimed_reward(), setsScore);
    }
    // The service gives a remaining time, which is turned into a fixed end here, so the display
    // doesn't depend on how often it is refreshed.
    countdown.Start(DateTime::UtcNow() + TimeSpan::FromSeconds(secondsLeft), Foundation::Countdown::Step::Second,
                    [this](TimeSpan left) { refreshText->SetText(TellTimeLeft(left)); });
    ShowScore(energy.energy());
}

std::string TellTimeLeft(TimeSpan left) {
    const std::string& beginning = GetLocalizedValue("mission_refreshin");
    // From one day on only whole days are told: 1 day and 23 hours reads as 1 day.
    if (left.Days() >= 1) {
        return Format("{0} <color=#F5D27F>{1} {2}</color>", beginning, left.Days(), GetLocalizedValue("mission_day"));
    }
    return Format("{0} <color=#F5D27F>{1}{2} {3}{4} {5}{6}</color>", beginning, left.Hours(),
                  GetLocalizedValue("mission_hour"), left.Minutes(), GetLocalizedValue("mission_minute"),
                  left.Seconds(), GetLocalizedValue("mission_seconds"));
}

// ---- The day ----

void DailyActivityPanel::Fields(FieldList& f) {
    ActivityPanel::Fields(f);
    f("progressBar", progressBar).Optional("initialCircle", initialCircle);
}

void DailyActivityPanel::OnCreated() {
    ActivityPanel::OnCreated();
    // Starts the bar empty, whatever fill the layout gave it, until the first score arrives.
    progressBar->SetFillAmount(0);
}

void DailyActivityPanel::ShowScore(int score) {
    constexpr int MaxDailyEnergy = 75;
    if (initialCircle) initialCircle->SetEnabled(score > 0);
    // Without the cast this would be an integer division, and each score below 75 would give 0. A
    // score of 30 fills 0.4 of the bar.
    FillTo(progressBar, static_cast<float>(score) / MaxDailyEnergy);
    scoreText->SetText(Client::Say("Score: {0}", Format("<color=#68faff>{0} / {1}</color>", score, MaxDailyEnergy)));
}

// ---- The week ----

void WeeklyActivityPanel::ShowScore(int score) {
    // The week has no maximum here; each weekly chest shows the energy against its own goal
    // instead.
    scoreText->SetText(Client::Say("Score: {0}", Format("<color=#68faff>{0}</color>", score)));
}

}  // namespace Menu::Rewards
