// `DailyMissionController`: the missions of the day, and the chests that their energy opens.
#include <numeric>

#include "client/analytics/DataCollection.h"
#include "client/session/Granted.h"
#include "client/session/Missions.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Look.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/rewards/daily/ActivityPanel.h"
#include "menu/rewards/daily/DailyMissionListItem.h"
#include "menu/widgets/ClaimState.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Engine;
using namespace Client;
using Items = std::vector<QuantitativeItem>;

/// The chests of the day and of the week.
class ActivityPanels : public Component {
public:
    void Fields(FieldList& f) override { f("dailyPanel", dailyPanel)("weeklyPanel", weeklyPanel); }

    Ref<DailyActivityPanel> dailyPanel;
    Ref<WeeklyActivityPanel> weeklyPanel;
};

class DailyMissionController : public Foundation::MenuController, public IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string&) override { Read(); }
    void OnClosed(const std::string& path) override;

private:
    /// One of the ways to claim a reward, with the requests, sounds and events that belong to it.
    struct Claim;
    // Static because the handlers made in OnAwake keep references to them, which have to stay
    // valid as long as the handlers do.
    static const Claim OfMission, OfDailyActivity, OfWeeklyActivity;

    /// From the first mission on: the player has come, or has come back.
    void Read() {
        missionScrollrect->SetHorizontalPosition(0);
        reading.Begin(GetShowing(), [this] { return LoadDailyMission(); });
    }
    Task<void> LoadDailyMission();
    /// Claimable missions first, then those in progress, then the claimed ones.
    std::vector<int> SortMissions(const trivanta::services::mission::model::MissionInfo& info) const;
    /// Claims a reward, and shows it to the player.
    Task<void> Run(Claim claim, int id, std::vector<Client::QuantitativeItem> rewards);
    void ShowArrow(Vec2 position);

    Ref<Image> leftArrow, rightArrow;
    Ref<DailyMissionListItem> dailyMissionPrefab;
    Ref<ScrollRect> missionScrollrect;
    Ref<ActivityPanels> activityPanel;
    Ref<Foundation::Busy> loadingIndicator;
    // Keyed by mission id, so a card is found again by its mission when the order changes.
    Foundation::KeyedRows<int, DailyMissionListItem> dailyMissionList;
    // Claims from the cards and from both chest panels run through this one slot.
    Foundation::ActionSlot claiming;
    RequestNumber loads;
    Reading reading;
};

ENGINE_COMPONENT(ActivityPanels);
ENGINE_SHEET(ActivityPanels, "[dailyPanel]:5 [weeklyPanel]:3");
FOUNDATION_MENU("dailymission", DailyMissionController);
ENGINE_SHEET(DailyMissionController, "missionScrollrect:1 / activityPanel:330");

// Lets one method, Run, serve missions and chests alike: what differs between them is data here.
struct DailyMissionController::Claim {
    SessionData::MissionClaim (*claim)(int id);
    // Handed on both when the granted items are refreshed and when the rewards are shown.
    const char* source;
    // Null if there is nothing more to report, as for missions, so Run tests it before the call.
    void (*report)(int id);
    // Set for the weekly chests alone, which play a box opening before their rewards.
    bool opensChest;
};
const DailyMissionController::Claim DailyMissionController::OfMission{
    &SessionData::ClaimDailyMission, DataCollection::ClaimDailyMission, nullptr, false};
const DailyMissionController::Claim DailyMissionController::OfDailyActivity{
    &SessionData::ClaimEnergy, DataCollection::ClaimDailyActivity, &DataCollection::ClaimDailyActivityReward, false};
const DailyMissionController::Claim DailyMissionController::OfWeeklyActivity{
    &SessionData::ClaimWeeklyEnergy, DataCollection::ClaimWeeklyActivity, &DataCollection::ClaimWeeklyActivityReward,
    true};

void DailyMissionController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("leftArrow", leftArrow)("rightArrow", rightArrow)("missionScrollrect", missionScrollrect);
    f("activityPanel", activityPanel)("loadingIndicator", loadingIndicator);
    f.Template("dailyMissionPrefab", dailyMissionPrefab);
}

/// One row of cards that scrolls to the right.
void DailyMissionController::CompletePlainly() {
    constexpr Vec2 Card{440, 584}, Gap{12, 12}, ArrowSide{56, 56};
    constexpr float ArrowInset = 36, Height = 0.66f;
    missionScrollrect->SetHorizontal(true);
    missionScrollrect->SetVertical(false);
    auto& grid = missionScrollrect->GetContent()->GetObject().Add<GridLayout>();
    grid.SetRows(1);
    grid.SetCellSize(Card);
    grid.SetSpacing(Gap);
    // `side` is both the anchor and the direction: 0 puts the arrow at the left edge and moves it
    // 36 inwards, 1 puts it at the right edge and moves it by -36.
    for (const auto& [arrow, icon, side] : {std::tuple(leftArrow, "previous", 0.0f), {rightArrow, "next", 1.0f}}) {
        arrow->SetSprite(FindIcon(icon));
        arrow->SetTakesTouches(false);
        RectTransform& rect = *arrow->GetObject().GetRect();
        rect.SetAnchors({side, Height}, {side, Height});
        rect.SetSizeDelta(ArrowSide);
        rect.SetAnchoredPosition({side == 0 ? ArrowInset : -ArrowInset, 0});
    }
}

void DailyMissionController::OnAwake() {
    const auto bind = [this](const Claim& claim) {
        // Run takes the id and the rewards by value, so its coroutine has its own copies and
        // doesn't depend on the references that the event passed.
        return [this, &claim](int id, const Items& rewards) { claiming.Run([&] { return Run(claim, id, rewards); }); };
    };
    // Cards are made from the prefab, so their handlers are attached in this callback. The two
    // panels are there from the start and are bound once below.
    dailyMissionList.SetUp(dailyMissionPrefab, &missionScrollrect->GetContent()->GetObject(),
                           [this, bind](DailyMissionListItem& card) {
                               card.OnMissionClaim.Add(this, bind(OfMission));
                               claiming.JoinAll(card);
                           });
    activityPanel->dailyPanel->ClaimActivity.Add(this, bind(OfDailyActivity));
    activityPanel->weeklyPanel->ClaimActivity.Add(this, bind(OfWeeklyActivity));
    missionScrollrect->ValueChanged.Add(this, &DailyMissionController::ShowArrow);
}

void DailyMissionController::OnShow(const std::string&, const Foundation::ScreenData&) {
    // Arrows stay off until the scroll view reports a position to ShowArrow, and the chests until
    // a load has filled them.
    leftArrow->SetEnabled(false);
    rightArrow->SetEnabled(false);
    activityPanel->GetObject().SetActive(false);
    Read();
}

void DailyMissionController::OnClosed(const std::string&) {
    // Comes before the list is cleared, so that a late answer doesn't fill it again behind a
    // closed screen.
    loads.Drop();
    dailyMissionList.Clear();
    activityPanel->dailyPanel->Stop();
    activityPanel->weeklyPanel->Stop();
}

Task<void> DailyMissionController::LoadDailyMission() {
    const auto load = loads.Next();
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || dailyMissionList.Count() == 0);
    const auto [info, table, daily, weekly, chests, left] = co_await WhenAll(
        SessionData::GetDailyMissionInfo(), SessionData::GetDailyMissionRewards(), SessionData::GetEnergy(),
        SessionData::GetWeeklyEnergy(), SessionData::GetEnergyRewards(), SessionData::GetTimeRemaining());
    // All six answers are needed. If one is missing, or this load is no longer the latest, the
    // cards and chests stay as they were.
    if (!info || !table || !daily || !weekly || !chests || !left || !load.IsLatest()) co_return;
    std::map<int, Items> rewards;
    // If a mission has several rows, the first one counts, as try_emplace leaves an existing entry
    // alone.
    for (const auto& row : table->rewards()) rewards.try_emplace(row.mission_id(), ToItems(row.reward_items()));

    int place = 0;
    for (const int i : SortMissions(*info)) {
        const auto& mission = info->mission_list(i);
        const int id = mission.mission_id();
        // The card takes the next place in the sorted order. A mission without a row in the table
        // gets an empty list of rewards, since the lookup creates one.
        dailyMissionList.Place(id, place++)->UpdateMissionData(mission, rewards[id]);
    }
    // `place` is now the number of missions, so cards beyond it, left from an earlier and longer
    // list, are dropped.
    dailyMissionList.Trim(static_cast<std::size_t>(place));
    activityPanel->GetObject().SetActive(true);
    activityPanel->dailyPanel->UpdateActivity(*daily, *chests, left->daily());
    activityPanel->weeklyPanel->UpdateActivity(*weekly, *chests, left->weekly());
    reading.End();
}

std::vector<int> DailyMissionController::SortMissions(
    const trivanta::services::mission::model::MissionInfo& info) const {
    std::vector<int> order(static_cast<std::size_t>(info.mission_list_size()));
    std::iota(order.begin(), order.end(), 0);
    // Sorts places in the list, not the missions themselves, by group and then by id. Claimable 9
    // and 2, 3 in progress and 7 claimed come out as 2, 9, 3, 7. A state that is neither Claimable
    // nor InProgress falls into the last group.
    std::ranges::stable_sort(order, {}, [&info](int i) {
        const auto& mission = info.mission_list(i);
        const ClaimState state = StateOf(mission);
        const int group = state == ClaimState::Claimable ? 0 : state == ClaimState::InProgress ? 1 : 2;
        return std::pair(group, mission.mission_id());
    });
    return order;
}

Task<void> DailyMissionController::Run(Claim claim, int id, Items rewards) {
    // A claim that fails ends here: nothing is refreshed, reported or shown.
    if (!co_await loadingIndicator->During(claim.claim(id))) co_return co_await reading.Ended();
    SessionData::RefreshGranted(rewards, claim.source);
    if (claim.report) claim.report(id);
    missionScrollrect->SetHorizontalPosition(0);  // what was claimed moves to the end
    // Held here and awaited last, so that Run doesn't end before the rewards have been shown and
    // the new reading is done.
    const auto known = reading.Again();
    if (claim.opensChest) co_await ShowBoxOpening(BoxAnimationType::Common);
    // These are the rewards that the card or chest passed along with the press, not ones taken
    // from the claim's answer.
    co_await ShowRewards(rewards, claim.source);
    co_await known;
}

void DailyMissionController::ShowArrow(Vec2 position) {
    constexpr float End = 0.01f;
    // The position runs from 0 to 1, and within a hundredth of an end counts as being there. At
    // 0.005 the left arrow is off and at 0.995 the right one is. Without cards the right arrow
    // stays off too, as there is nothing to scroll to.
    leftArrow->SetEnabled(position.x > End);
    rightArrow->SetEnabled(position.x < 1 - End && dailyMissionList.Count() > 0);
}

}  // namespace Menu::Rewards
