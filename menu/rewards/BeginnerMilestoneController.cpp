// `BeginnerMilestoneController`: the milestones of a new player. Claiming one unlocks a feature of the game.
#include "client/analytics/DataCollection.h"
#include "client/session/Missions.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/rewards/BeginnerMilestoneListItem.h"
#include "menu/rewards/MilestoneProgress.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/Reading.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Engine;
using namespace Client;
using LocalizedData::GetLocalizedValue;

// Lists the milestones of a new player under a bar with the share already claimed. OnShow and
// OnUnhidden give UpdateBeginnerMilestone to reading, and a pull on the list asks reading for it
// again; each successful read places the rows and counts the claimed ones for headerPanel. A row's
// button runs ClaimReward in the claiming slot, which claims, asks for a new read and announces
// the feature. The loads number keeps a late answer from overwriting a newer one.
class BeginnerMilestoneController : public Foundation::MenuController {
public:
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // Unlike OnShow this leaves headerPanel as it is, so the bar moves on from where it stands and
    // doesn't start at 0 again.
    void OnUnhidden(const std::string&) override {
        reading.Begin(GetShowing(), [this] { return UpdateBeginnerMilestone(); });
    }
    void OnClosed(const std::string& path) override;

private:
    Task<void> UpdateBeginnerMilestone();
    Task<void> ClaimReward(int missionId);

    Ref<MilestoneProgress> headerPanel;
    Ref<BeginnerMilestoneListItem> beginnerMilestonePrefab;
    Ref<Foundation::ExtendedScrollRect> beginnerMilestoneScrollRect;
    Ref<Foundation::Busy> loadingIndicator;
    // The key is the mission id, so a milestone is found again by its id when the list is read
    // anew.
    Foundation::KeyedRows<int, BeginnerMilestoneListItem> beginnerMilestoneList;
    Foundation::ActionSlot claiming;
    RequestNumber loads;
    Reading reading;
};

FOUNDATION_MENU("beginnermilestone", BeginnerMilestoneController);
ENGINE_SHEET(BeginnerMilestoneController, "headerPanel / beginnerMilestoneScrollRect:1");

namespace {

/// Tells which feature was unlocked. Most milestones unlock a slot for a rune.
void ReportFeature(int milestone) {
    constexpr int FirstPage = 2, FirstSlot = 3, LastSlot = 9;
    if (milestone == FirstPage) DataCollection::GetYantraPage(1, DataCollection::ClearBeginnerMission);
    // Slots are numbered one below their milestone: milestone 3 reports slot 2 and milestone 9
    // reports slot 8. Milestone 1 and those above 9 report nothing.
    if (milestone >= FirstSlot && milestone <= LastSlot) DataCollection::UnlockedRuneSlot(milestone - 1);
}

}  // namespace

void BeginnerMilestoneController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("headerPanel", headerPanel)("beginnerMilestoneScrollRect", beginnerMilestoneScrollRect);
    f("loadingIndicator", loadingIndicator).Template("beginnerMilestonePrefab", beginnerMilestonePrefab);
}

void BeginnerMilestoneController::OnAwake() {
    beginnerMilestoneList.SetUp(beginnerMilestonePrefab, &beginnerMilestoneScrollRect->GetContent()->GetObject(),
                                [this](BeginnerMilestoneListItem& row) {
                                    // The row passes the id it holds when it is pressed, so this
                                    // handler needn't know which milestone the row shows.
                                    row.ClaimButtonPressed.Add(this, [this](int missionId) {
                                        claiming.Run([this, missionId] { return ClaimReward(missionId); });
                                    });
                                    claiming.JoinAll(row);
                                });
    beginnerMilestoneScrollRect->Reload.Add(this, [this] { Forget(reading.Again()); });
}

void BeginnerMilestoneController::OnShow(const std::string&, const Foundation::ScreenData&) {
    // Sets the bar to 0 and hides it, so no old share is seen before the first answer, and the bar
    // then grows from empty.
    headerPanel->Hide();
    reading.Begin(GetShowing(), [this] { return UpdateBeginnerMilestone(); });
}

void BeginnerMilestoneController::OnClosed(const std::string&) {
    // UpdateBeginnerMilestone asks IsLatest after its wait, so a read still under way must lose
    // its number before the rows are cleared, or it could fill the closed list again.
    loads.Drop();
    beginnerMilestoneList.Clear();
}

Task<void> BeginnerMilestoneController::UpdateBeginnerMilestone() {
    const auto load = loads.Next();
    // The flag is true when the read was asked for or there are no rows yet. Otherwise the old
    // rows stay in view during the read.
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || beginnerMilestoneList.Count() == 0);
    const auto milestones = co_await SessionData::GetBeginnerMilestoneInfo();
    // Without an answer, or when a newer read has begun, rows and header stay untouched and
    // reading.End isn't reached from here.
    if (!milestones || !load.IsLatest()) co_return;
    int count = 0, claimed = 0;
    for (const auto& milestone : *milestones) {
        // The count before the increase is the row's position: the first milestone gets 0, the
        // next 1.
        beginnerMilestoneList.Place(milestone.mission_id(), count++)->UpdateBeginnerMilestoneData(milestone);
        claimed += milestone.claim_status();
    }
    // Drops rows left over from a longer list: with 7 milestones after 8, the last row goes.
    beginnerMilestoneList.Trim(static_cast<std::size_t>(count));
    headerPanel->Show(claimed, count);
    reading.End();
}

Task<void> BeginnerMilestoneController::ClaimReward(int missionId) {
    const bool isClaimed = bool(co_await loadingIndicator->During(SessionData::ClaimBeginnerMilestone(missionId)));
    // A claim that failed announces and reports nothing; it only waits for the current read to
    // end.
    if (!isClaimed) co_return co_await reading.Ended();
    // Asked for before the notice and awaited last, so the claim isn't over until the rows have
    // been read again.
    const auto known = reading.Again();
    const std::string feature = LocalizedData::GetBeginnerMilestoneString(BeginnerMilestoneId(missionId),
                                                                          LocalizedMissionParameter::FeaturesUnlock);
    co_await ShowNotice(GetLocalizedValue("mission_congratulations"),
                        GetLocalizedValue("mission_featureunlocked") + " " + feature);
    ReportFeature(missionId);
    co_await known;
}

}  // namespace Menu::Rewards
