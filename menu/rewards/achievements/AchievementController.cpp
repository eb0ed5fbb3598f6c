// `AchievementController`: the list of achievements, each with its next goal. Claimed ones are celebrated on a screen
// of their own.
#include "client/analytics/DataCollection.h"
#include "client/session/Achievements.h"
#include "client/session/Granted.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/rewards/achievements/AchievementListItem.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/AchievementServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Engine;
using namespace Client;

// The rows, the claim and the reading meet here: a touch on a row starts Claim through the one
// action slot, and LoadAchievements is what writes data into the rows.
class AchievementController : public Foundation::MenuController {
public:
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // Reads again when the screen comes back into view, so that a tier claimed in the meantime
    // gives way to the next goal.
    void OnUnhidden(const std::string&) override { Read(); }
    void OnClosed(const std::string& path) override;

private:
    void Read() {
        reading.Begin(GetShowing(), [this] { return LoadAchievements(); });
    }
    Task<void> LoadAchievements();
    Task<void> Claim(AchievementTier achievement);

    Ref<AchievementListItem> achievementPrefab;
    Ref<Foundation::ExtendedScrollRect> achievementScrollRect;
    Ref<Foundation::Busy> loadingIndicator;
    Foundation::KeyedRows<int, AchievementListItem> achievementList;
    Foundation::ActionSlot claiming;
    RequestNumber loads;
    Reading reading;
};

FOUNDATION_MENU("achievement", AchievementController);
ENGINE_SHEET(AchievementController, "achievementScrollRect:1");

namespace {
// The service list is cut into groups of this size, so it has to match the number of tiers that
// each achievement has there.
constexpr int TierCount = 3;
}

void AchievementController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("achievementScrollRect", achievementScrollRect)("loadingIndicator", loadingIndicator);
    f.Template("achievementPrefab", achievementPrefab);
}

void AchievementController::OnAwake() {
    achievementList.SetUp(achievementPrefab, &achievementScrollRect->GetContent()->GetObject(),
                          [this](AchievementListItem& row) {
                              row.ShowRewardPopup.Add(this, [this, &row](const AchievementTier& achievement) {
                                  // The claim button is hidden only if the slot took the claim. If
                                  // Run refuses, the row stays as it is and can be touched again.
                                  if (claiming.Run([&] { return Claim(achievement); })) row.HideClaim();
                              });
                              claiming.JoinAll(row);
                          });
    achievementScrollRect->Reload.Add(this, [this] { Forget(reading.Again()); });
}

void AchievementController::OnShow(const std::string&, const Foundation::ScreenData&) {
    achievementScrollRect->SetVerticalPosition(1);
    Read();
}

void AchievementController::OnClosed(const std::string&) {
    // Drops the load under way together with the rows, so that a late answer doesn't fill the list
    // of a closed screen.
    loads.Drop();
    achievementList.Clear();
}

/// The tiers of an achievement follow each other in the data. Shows the first one that isn't claimed, or else the last
/// one.
Task<void> AchievementController::LoadAchievements() {
    // Taken before the wait, so that an answer can tell whether a newer load has started since.
    const auto load = loads.Next();
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || achievementList.Count() == 0);
    const auto [achievements, rewards] =
        co_await WhenAll(SessionData::GetAchievementList(), SessionData::GetAchievementRewardsList());
    // Has to come before anything is shown: an outdated answer must touch neither the failure
    // state nor the rows.
    if (!load.IsLatest()) co_return;
    achievementScrollRect->SetFailed(!achievements || !rewards);
    // Without both lists nothing is rebuilt, and rows from an earlier load stay as they were.
    if (!achievements || !rewards) co_return;
    reading.End();
    // Whole groups only: 7 entries make 2 achievements, and the seventh is left out. This also
    // keeps the indices below within the list.
    const int count = achievements->achievements_size() / TierCount;
    for (int i = 0; i < count; ++i) {
        // For i = 2 the search starts at entry 6. If 6 is claimed and 7 isn't, it stops at 7; if
        // all are claimed, it stops at 8, because 8 % 3 is 2.
        int shown = i * TierCount;
        while (achievements->achievements(shown).claim() && shown % TierCount < TierCount - 1) ++shown;
        const auto& achievement = achievements->achievements(shown);
        std::vector<QuantitativeItem> given;
        for (const auto& reward : rewards->achievement_rewards()) {
            if (reward.achievement_id() != achievement.achievement_id()) continue;
            given.push_back({ItemType(reward.item_type()), reward.item_id(), reward.amount()});
        }
        // The key is the achievement's position and not its id, so the same row goes on to the
        // next tier once one is claimed.
        achievementList.Place(i, i)->UpdateAchievementData(achievement, std::move(given));
    }
    // Removes rows beyond the new count, left from a longer list.
    achievementList.Trim(static_cast<std::size_t>(count));
}

// Takes the tier by value: the row that raised the event may get another tier while this waits for
// the service.
Task<void> AchievementController::Claim(AchievementTier achievement) {
    // Kept from before the wait, since it tells whether this very showing of the screen has ended
    // when the answer comes.
    const auto showing = GetShowing();
    if (!co_await loadingIndicator->During(SessionData::ClaimAchievement(int(achievement.id)))) {
        co_return co_await reading.Ended();
    }
    // Stands before the branch because the rewards are granted either way, whether or not the
    // player is still on this screen.
    SessionData::RefreshGranted(achievement.rewards, DataCollection::ClaimAchievement);
    if (showing.IsCanceled()) {  // a celebration would cover what the player does now
        co_await ShowRewards(achievement.rewards, DataCollection::ClaimAchievement);
    } else {
        Foundation::MenuManager::Show("achievementclaim", {achievement});
    }
}

}  // namespace Menu::Rewards
