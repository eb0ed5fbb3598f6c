// `EventNewPlayerMissionController`: seven days of missions for new players, with a reward for each day.
#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/Login.h"
#include "client/session/Missions.h"
#include "client/session/Party.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/DateTime.h"
#include "engine/core/MapEntries.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Palette.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/events/DayColor.h"
#include "menu/events/EventTimer.h"
#include "menu/events/EventTitle.h"
#include "menu/events/NewPlayerMissionListItem.h"
#include "menu/events/Winnings.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/RedDotNotification.h"
#include "menu/widgets/SunRays.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;
using Client::LocalizedData::GetLocalizedValue;
using Foundation::ActionSlot, Foundation::MenuManager;

// Loads the missions and the rewards of all days together and keeps both replies. ApplySelectedDay
// draws the screen from them, from selectedDate and from the two flags isEventEnded and
// isShowAllMissions. Stepping to another day therefore only draws again, while claiming a reward
// or unlocking the missions ends with a new read. The end of the timer sets isEventEnded and draws
// once more.
class EventNewPlayerMissionController : public Foundation::MenuController, public IPlainScreen, public IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override {
        // A screen that is opened picks its starting day as soon as the days have arrived. One
        // that comes back after being hidden skips this and stays on the day it had.
        selectsDay = true;
        OnUnhidden(path);
    }
    void OnUnhidden(const std::string& path) override {
        reading.Begin(GetShowing(), [this] { return LoadData(); });
    }
    void OnClosed(const std::string& path) override;

private:
    using Day = trivanta::services::mission::model::NewPlayerMission;
    using Reward = trivanta::services::mission::model::MissionRewardItem;

    Task<> LoadData();
    /// The last of the first days that can be played and weren't claimed.
    int FindStartingDay() const;
    void SelectDay(int day);
    void ApplySelectedDay();
    const Day* FindDay() const;
    /// Whether a reward waits on one of these days, both included.
    bool IsRewardWaiting(int first, int last) const;
    /// The first thing that the day gives; none where it gives nothing.
    const Reward* FindReward() const;

    Task<> ClaimReward();
    /// Lets the player choose one of the offered heroes; 0 when he cancels.
    Task<int> ChooseHero();
    void OnGoClicked(int missionId);
    Task<> OpenParty();
    Task<> UnlockAllMissions();

    Ref<Text> eventTimer, dateText, rewardBoxName;
    Ref<Foundation::Button> backButton, guideButton, dateBeforeButton, dateAfterButton, rewardClaimButton,
        unlockAllMissionsButton;
    Ref<GenericItemBox> rewardBox;
    /// They say that a reward waits before the chosen day, or after it.
    Ref<SceneObject> beforeDot, afterDot;
    Ref<SceneObject> noRewardIndicator, rewardClaimedText, eventEndIndicator, missionLockedIndicator;
    Ref<SceneObject> missionListItemParent;
    Ref<Foundation::Busy> loadingIndicator;
    Ref<Image> bgVfxImage;
    Ref<NewPlayerMissionListItem> missionListItemPrefab;

    // Both are empty until a load succeeds. FindDay and FindReward return pointers into them, so
    // such a pointer shouldn't be used after a co_await, during which a load may have replaced the
    // data.
    Client::SessionData::Found<Client::SessionData::MissionModel::NewPlayerMissionResult> missions;
    Client::SessionData::Found<Client::SessionData::MissionModel::NewPlayerMissionRewardResult> rewards;
    Foundation::KeyedRows<int, NewPlayerMissionListItem> missionListItemList;
    EventTimer timer;
    Foundation::ActionSlot acting;
    Reading reading;
    // Tells the newest load from older ones that are still waiting for their replies.
    RequestNumber loads;
    int selectedDate = 1;
    // selectsDay asks the next successful load to choose the day. SelectDay withdraws it, so a
    // load that finishes late doesn't overrule the player.
    bool selectsDay = false, isEventEnded = false;
    /// Testers see the missions of locked days.
    bool isShowAllMissions = false;
};

FOUNDATION_MENU("eventnewplayermission", EventNewPlayerMissionController);
ENGINE_SHEET(
    EventNewPlayerMissionController,
    "(backButton #title'@header_eventnewplayermission' _ eventTimer "
    "unlockAllMissionsButton'@eventnewplayermission_unlock' guideButton) / "
    "(_ dateBeforeButton #dayText'@eventnewplayermission_day' #dateText:30 dateAfterButton _) / "
    "((missionListItemParent+missionLockedIndicator'@eventnewplayermission_locked'+"
    "eventEndIndicator'@eventnewplayermission_eventtimeends'):1 "
    "[#'@eventnewplayermission_reward' / (rays+rewardBox+noRewardIndicator'@eventnewplayermission_noreward'):1 / "
    "rewardClaimButton'@common_claim'!+rewardClaimedText'@eventnewplayermission_claimed']:460):1");

void EventNewPlayerMissionController::Fields(FieldList& f) {
    MenuController::Fields(f);
    // A template may lack these. OnAwake then creates the dots, but bgVfxImage can stay empty and
    // is tested before each use there and in ApplySelectedDay.
    f.Optional("bgVfxImage", bgVfxImage).Optional("beforeDot", beforeDot).Optional("afterDot", afterDot);
    f("backButton", backButton)("guideButton", guideButton)("unlockAllMissionsButton", unlockAllMissionsButton);
    f.Child<EventTitle>("title").Child<EventTitle>("dayText").Child<SunRays>("rays");
    f("eventTimer", eventTimer)("dateText", dateText)("dateBeforeButton", dateBeforeButton);
    f("dateAfterButton", dateAfterButton)("missionListItemParent", missionListItemParent);
    f.Template("missionListItemPrefab", missionListItemPrefab)("missionLockedIndicator", missionLockedIndicator);
    f("eventEndIndicator", eventEndIndicator)("rewardBox", rewardBox).Optional("rewardBoxName", rewardBoxName);
    f("noRewardIndicator", noRewardIndicator)("rewardClaimButton", rewardClaimButton);
    f("rewardClaimedText", rewardClaimedText)("loadingIndicator", loadingIndicator);
}

/// The colour of the day shines behind everything.
void EventNewPlayerMissionController::CompletePlainly() {
    rewardBoxName = rewardBox->GetObject().Find("name")->Get<Text>();
    SceneObject& glow = SceneObject::Create("bgVfxImage", &GetObject());
    glow.GetRect()->SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
    glow.GetRect()->SetSizeDelta({2400, 1200});
    bgVfxImage = &glow.Add<Image>();
    bgVfxImage->SetSprite(ClientResourceManager::LoadSprite("menu/eventscenery", "Glow"));
    // The glow is only decoration and mustn't catch touches meant for the controls.
    bgVfxImage->SetTakesTouches(false);
    dateText->SetColor(Palette::Text);
    FindBelow<SunRays>(true)->SetStaysInside(true);
}

void EventNewPlayerMissionController::OnAwake() {
    if (bgVfxImage) bgVfxImage->GetObject().SetFirstSibling();  // behind the panels, too
    backButton->ButtonUp.Add(this, [this] { MenuManager::Close(GetPath()); });
    guideButton->ButtonUp.Add(this, [] { MenuManager::Show("eventnewplayermissionguide"); });
    dateBeforeButton->ButtonUp.Add(this, [this] { SelectDay(selectedDate - 1); });
    dateAfterButton->ButtonUp.Add(this, [this] { SelectDay(selectedDate + 1); });
    acting.Add(*this, rewardClaimButton, &EventNewPlayerMissionController::ClaimReward);
    acting.Add(*this, unlockAllMissionsButton, &EventNewPlayerMissionController::UnlockAllMissions);
    missionListItemList.SetUp(missionListItemPrefab, missionListItemParent, [this](NewPlayerMissionListItem& row) {
        row.GoClicked.Add(this, &EventNewPlayerMissionController::OnGoClicked);
    });
    // Needs no new load: the days are still there, and drawing them again replaces the missions
    // with the notice that the event is over.
    timer.Ended.Add(this, [this] {
        isEventEnded = true;
        ApplySelectedDay();
    });
    // From here on both dots exist, so the code below and ApplySelectedDay use them without a
    // test.
    if (!beforeDot) beforeDot = &AddRedDot(dateBeforeButton->GetObject());
    if (!afterDot) afterDot = &AddRedDot(dateAfterButton->GetObject());
    // Hidden until the days are loaded.
    for (const auto& hidden :
         {missionLockedIndicator, eventEndIndicator, noRewardIndicator, rewardClaimedText, beforeDot, afterDot}) {
        hidden->SetActive(false);
    }
    rewardBox->GetObject().SetActive(false);
    // There is no day to step from or to claim yet. ApplySelectedDay decides about these buttons
    // once there is.
    for (const auto& button : {dateBeforeButton, dateAfterButton, rewardClaimButton}) button->DisableInput();
    // LoadData brings it back for testers.
    unlockAllMissionsButton->Hide();
}

// A reply that arrives after closing must not be applied, and the timer must not go on drawing a
// closed screen.
void EventNewPlayerMissionController::OnClosed(const std::string&) {
    loads.Drop();
    timer.Stop();
    missionListItemList.Clear();
}

// ---- Days ----

Task<> EventNewPlayerMissionController::LoadData() {
    const auto load = loads.Next();
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || !missions);
    // The two requests wait side by side, and their replies are taken over together or not at all,
    // so the missions and rewards on screen come from the same load.
    const auto [newMissions, newRewards] =
        co_await WhenAll(SessionData::GetNewPlayerMission(), SessionData::GetNewPlayerMissionRewards());
    // When one request fails or a newer load has begun, the earlier data stays as it is.
    if (!newMissions || !newRewards || !load.IsLatest()) co_return;
    missions = newMissions;
    rewards = newRewards;
    // Clears the wish while reading it, so later loads keep the player's day. As failed loads have
    // returned above, the wish survives them and is met by the next one that succeeds.
    if (std::exchange(selectsDay, false)) selectedDate = FindStartingDay();
    ApplySelectedDay();
    // Started after the day is drawn, because an event that is over already raises Ended, and that
    // draws the day again with its notice.
    timer.Start(eventTimer, DateTime(missions->end_date()), "eventnewplayermission_eventtimeends");
    reading.End();
    // Asked last, so that the days are visible without waiting for this answer, which only
    // concerns one button.
    const bool isTester = co_await SessionData::GetTesterStatus();
    unlockAllMissionsButton->GetObject().SetActive(isTester);
}

// Stops at the first day that is claimed or locked. With days 1 and 2 open and unclaimed and day 3
// locked the result is 2; when the very first entry stops the search, it stays 1. The missions
// must be loaded, as they aren't tested here.
int EventNewPlayerMissionController::FindStartingDay() const {
    int found = 1;
    for (const Day& day : missions->mission()) {
        if (day.claim() || day.locked()) break;
        found = day.day();
    }
    return found;
}

// Days outside 1 to LastDay are ignored, so the arrow buttons can simply pass the neighbouring
// number. The new day is drawn from the data at hand, without a request.
void EventNewPlayerMissionController::SelectDay(int day) {
    if (day < 1 || day > LastDay) return;
    selectsDay = false;
    selectedDate = day;
    ApplySelectedDay();
}

// Null before the first load, and also when the reply has no entry for the selected day. Callers
// have to handle both.
auto EventNewPlayerMissionController::FindDay() const -> const Day* {
    if (!missions) return nullptr;
    const Day* found = nullptr;
    for (const Day& day : missions->mission()) {
        if (day.day() == selectedDate) found = &day;  // the last counts
    }
    return found;
}

// The range may be empty: on day 1, the days before it are asked for as 1 to 0. Once the event has
// ended no day counts as waiting, so both dots go out.
bool EventNewPlayerMissionController::IsRewardWaiting(int first, int last) const {
    return missions && !isEventEnded && SessionData::CountWaitingDays(*missions, first, last) > 0;
}

// As in FindDay the last entry for the day counts, even if it is empty: it then resets the result
// to null although an earlier entry had a reward.
auto EventNewPlayerMissionController::FindReward() const -> const Reward* {
    if (!rewards) return nullptr;
    const Reward* found = nullptr;
    for (const auto& day : rewards->rewards()) {
        if (day.day() == selectedDate) found = day.reward_list().empty() ? nullptr : &day.reward_list(0);
    }
    return found;
}

namespace {

// A hero reward with the id 0 names no particular hero. ClaimReward lets the player choose one for
// it, and the reward box shows a general name.
bool IsHeroOfChoice(const auto& reward) {
    return ItemType(reward.item_type()) == ItemType::Ksatriya && reward.item_id() == 0;
}

}  // namespace

// Brings every part of the screen in line with the current state and asks the server nothing, so
// it can be called after any change of that state. It also copes with a missing day or reward.
void EventNewPlayerMissionController::ApplySelectedDay() {
    const Day* const day = FindDay();
    const Reward* const reward = FindReward();
    dateText->SetText(std::to_string(selectedDate));
    dateBeforeButton->SetTakesInput(selectedDate > 1);
    dateAfterButton->SetTakesInput(selectedDate < LastDay);
    beforeDot->SetActive(IsRewardWaiting(1, selectedDate - 1));
    afterDot->SetActive(IsRewardWaiting(selectedDate + 1, LastDay));
    if (bgVfxImage) bgVfxImage->SetColor(GetDayColor(selectedDate));

    // Testers get past the lock here, but only to see the missions; the claim button below asks
    // for the lock itself.
    const bool isOpen = day && (!day->locked() || isShowAllMissions);
    int count = 0;
    if (day) {
        for (const auto& mission : day->mission_list()) {
            // Rows are keyed by position and not by mission, so the same keys return on each day.
            // The lock is passed on, since a tester may be looking at a locked day.
            missionListItemList.Place(count, count)->SetData(mission, selectedDate, day->locked());
            ++count;
        }
    }
    // Going from a day with five missions to one with three leaves the rows 3 and 4 over. Without
    // a day the count is 0 and no row remains.
    missionListItemList.Trim(std::size_t(count));
    // Exactly one of the list, the lock notice and the end notice is active. A locked day still
    // has its rows filled, but their parent is hidden. A missing day gets the end notice, like an
    // event that is over.
    missionListItemParent->SetActive(isOpen && !isEventEnded);
    missionLockedIndicator->SetActive(day && !isOpen && !isEventEnded);
    eventEndIndicator->SetActive(!day || isEventEnded);

    const bool isClaimed = day && day->claim();
    rewardClaimButton->GetObject().SetActive(!isClaimed);
    rewardClaimedText->SetActive(isClaimed);
    // An unclaimed day always shows the button, but it reacts only when the missions are done,
    // there is something to give and the day isn't locked. A tester's view of a locked day doesn't
    // change that.
    rewardClaimButton->SetTakesInput(day && reward && !day->locked() && day->done() && !isClaimed);
    rewardBox->GetObject().SetActive(reward != nullptr);
    noRewardIndicator->SetActive(!reward);
    if (!reward) return;
    rewardBox->SetData({ItemType(reward->item_type()), reward->item_id(), reward->amount()});
    // Written after SetData, so that nothing SetData puts into the box can replace this name.
    if (rewardBoxName && IsHeroOfChoice(*reward)) {
        rewardBoxName->SetText(GetLocalizedValue("eventnewplayermission_ksatriyaselectionname"));
    }
}

// ---- Rewards ----

Task<> EventNewPlayerMissionController::ClaimReward() {
    const Day* const day = FindDay();
    const Reward* const reward = FindReward();
    if (!day || !reward) co_return;
    // Copied before the first co_await. While the player chooses a hero, a load may replace what
    // day and reward point to, and selectedDate may change, but the claim must still be for the
    // day on which it began.
    const int date = selectedDate, id = day->user_mission_new_player_id();
    const bool isHeroOfChoice = IsHeroOfChoice(*reward);
    const int hero = isHeroOfChoice ? co_await ChooseHero() : 0;
    // 0 means that the player cancelled or the heroes couldn't be read; nothing is claimed then,
    // and the reward keeps waiting.
    if (isHeroOfChoice && hero == 0) co_return;

    const auto reply = co_await loadingIndicator->During(
        isHeroOfChoice ? SessionData::ClaimNewPlayerMissionKsatriyaRewards(id, hero, date)
                       : SessionData::ClaimNewPlayerMissionRewards(id, date));
    // Asked for after a failed claim, too, so the screen shows what the server knows. The winnings
    // are shown before the result is awaited.
    const auto known = reading.Again();
    if (reply) DataCollection::TrackNewPlayerMission(date);
    if (reply && !reply->reward().empty()) {
        const Reward& gain = reply->reward(0);
        co_await ShowWinnings({{ItemType(gain.item_type()), gain.item_id(), gain.amount()}},
                              DataCollection::ClearEventNewPlayerMission);
    }
    co_await known;
}

Task<int> EventNewPlayerMissionController::ChooseHero() {
    const auto heroes = co_await loadingIndicator->During(SessionData::GetNewPlayerMissionKsatriyaRewards());
    if (!heroes) co_return 0;
    std::vector<int> offered;
    // The map can also name heroes that aren't offered; those are left out.
    for (const auto& [hero, isOffered] : InArrivalOrder(heroes->ksatriya_list())) {
        if (isOffered) offered.push_back(hero);
    }
    if (offered.empty()) co_return 1;
    // The popup answers -1 when the player leaves it, which becomes this method's 0. A chosen
    // hero, such as 13, passes unchanged.
    co_return std::max(0, co_await MenuManager::ShowPopup<int>("ksatriyaselectionreward", {offered}));
}

// ---- Where missions are played ----

void EventNewPlayerMissionController::OnGoClicked(int missionId) {
    using enum NewPlayerMissionId;
    // The missions that are played on a screen of their own. Any other declared mission leads to a
    // party.
    constexpr struct {
        NewPlayerMissionId mission;
        const char* route;
    } Places[] = {{NPM003, "social/findfriend"},    {NPM004, "yantra/forge"},       {NPM013, "yantra/forge"},
                  {NPM007, "generalshop/ksatriya"}, {NPM011, "generalshop/yantra"}, {NPM017, "generalshop/gacha"}};
    const auto id = NewPlayerMissionId(missionId);
    // Without this test an unknown number would pass the table and open a party.
    if (!IsDeclared(id)) return;
    for (const auto& [mission, route] : Places) {
        if (mission == id) {
            MenuManager::Show(route);
            return;
        }
    }
    acting.Run([this] { return OpenParty(); });
}

/// The lobby comes up by itself once the player is in a party.
Task<> EventNewPlayerMissionController::OpenParty() {
    const auto busy = loadingIndicator->Begin();
    // Goes on only for a player without a party, so that none is created on top of an existing
    // one.
    if (!co_await SessionData::HasNoParty()) co_return;
    // With a reply of 0 the screen stays open.
    if (co_await SessionData::CreateClassicParty() != 0) MenuManager::Close(GetPath());
}

Task<> EventNewPlayerMissionController::UnlockAllMissions() {
    // Asks again instead of relying on the button having been visible.
    const bool isTester = co_await loadingIndicator->During(SessionData::GetTesterStatus());
    // Changes only this screen's flag. The days keep their lock in the loaded data, and a refused
    // request takes the flag back.
    isShowAllMissions = isTester && !isEventEnded;
    co_await ShowNotice(isShowAllMissions ? "Access Granted" : "Access Denied",
                        !isTester      ? "You're not authorized to access this feature."
                        : isEventEnded ? "The Event has ended. Contact the Backend to reset the Event date."
                                       : "All Missions Unlocked for the current Session.");
    // The flag alone changes nothing on screen; the day is drawn with it when this read succeeds.
    co_await reading.Again();
}

}  // namespace Menu::Events
