// `EventAnniversaryMissionController`: the feast of the game's birthday. Its missions give tokens for the feast's shop,
// which stays open three days longer.
#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/EventShops.h"
#include "client/session/Granted.h"
#include "client/session/Login.h"
#include "client/tables/ItemData.h"
#include "client/texts/LocalizedData.h"
#include "engine/animation/Tween.h"
#include "engine/core/Format.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/events/CurrentEvent.h"
#include "menu/events/EventTimer.h"
#include "menu/events/EventTitle.h"
#include "menu/events/Scenery.h"
#include "menu/events/anniversary/AnniversaryMissionListItem.h"
#include "menu/events/anniversary/AnniversaryToken.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;
using Foundation::MenuManager;
using LocalizedData::GetLocalizedValue;

// Loads the event, its missions and their rewards, and lets the player claim them. OnShow and
// OnUnhidden start a reading that runs LoadData; this asks OpenEvent whether the screen is open
// and only then fetches the missions. Claims come from the rows, pass through one action slot and
// end with another reading, so the rows and the token count follow the back end. OnClosed undoes
// what a showing started: pending loads, the timer, the rows and the endless tweens.
class EventAnniversaryMissionController : public Foundation::MenuController,
                                          public IPlainScreen,
                                          public IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // Reads again on return from a screen such as the shop, where the number of tokens may have
    // changed. The decorations still run, so they are left alone.
    void OnUnhidden(const std::string&) override {
        reading.Begin(GetShowing(), [this] { return LoadData(); });
    }
    void OnClosed(const std::string& path) override;

private:
    Task<void> LoadData();
    /// Whether the event's screen can be opened: until three days after its end, and for testers always.
    bool OpenEvent(const EventResult& events, bool isTester);
    // Swaps the mission list and the closing text, so that one of them is visible at a time.
    void ShowEnd(bool isOver);
    Task<void> OnClaimClicked(int missionId);
    Task<void> OnManualLoginPressed();
    void MoveDecorations();

    Ref<Foundation::Button> backButton, shopButton, guideButton, manualLoginButton;
    Ref<Text> eventTimer, resourceAmount, eventEndText;
    Ref<Foundation::ExtendedScrollRect> missionScrollRect;
    Ref<AnniversaryMissionListItem> missionPrefab;
    Ref<Foundation::Busy> loadingIndicator;
    std::vector<Ref<Image>> diamondVFX;

    Foundation::KeyedRows<int, AnniversaryMissionListItem> missionListItemList;
    // Filled by LoadData under the mission's id and read again on a claim, which gets nothing but
    // that id.
    std::map<int, std::vector<Client::QuantitativeItem>> missionRewardsList;
    EventTimer timer;
    Foundation::ActionSlot claiming;
    Reading reading;
    // Numbers the loads, so that one overtaken by a newer load, or by closing, can tell and stop.
    RequestNumber loads;
    std::vector<Tween> decorations;
};

FOUNDATION_MENU("eventanniversarymission", EventAnniversaryMissionController);
ENGINE_SHEET(EventAnniversaryMissionController,
             "backButton #title'@header_eventanniversarymission' _ [eventTimer] [resourceAmount] "
             "manualLoginButton'@eventanniversary_login' guideButton shopButton'@eventanniversary_shop'! /"
             "[missionScrollRect:1+(_ / _ eventEndText _ / _)]:1");

void EventAnniversaryMissionController::Fields(FieldList& f) {
    constexpr int Diamonds = 6;
    MenuController::Fields(f);
    f("diamondVFX", diamondVFX, Diamonds).Child<EventTitle>("title");
    f("backButton", backButton)("shopButton", shopButton)("guideButton", guideButton);
    f("manualLoginButton", manualLoginButton)("eventTimer", eventTimer)("resourceAmount", resourceAmount);
    f("eventEndText", eventEndText)("missionScrollRect", missionScrollRect)("loadingIndicator", loadingIndicator);
    f.Template("missionPrefab", missionPrefab);
}

/// Tokens float below the lamps.
void EventAnniversaryMissionController::CompletePlainly() {
    constexpr float Side = 56, From = 0.25f, Step = 0.045f, Height = 0.94f;
    AddScenery(GetObject(), "Feast");
    for (std::size_t i = 0; i < diamondVFX.size(); ++i) {
        RectTransform& rect = *diamondVFX[i]->GetObject().GetRect();
        // Places go from left to right in equal steps: the first at 0.25 of the width, the sixth
        // at 0.25 + 5 * 0.045 = 0.475. Both anchors are the same point, so the size below is
        // absolute.
        const Vec2 place{From + Step * static_cast<float>(i), Height};
        rect.SetAnchors(place, place);
        rect.SetSizeDelta({Side, Side});
        diamondVFX[i]->SetTakesTouches(false);
    }
}

void EventAnniversaryMissionController::OnAwake() {
    const SpriteRef token = LoadAnniversaryToken();
    resourceAmount->SetSprites({token});
    for (const auto& diamond : diamondVFX) {
        // Pictures that already have a sprite keep it.
        if (!diamond->GetSprite()) diamond->SetSprite(token);
    }
    eventEndText->SetText(GetLocalizedValue("eventanniversary_eventtimeendstext1") +
                          GetLocalizedValue("eventanniversary_eventtimeendstext2"));
    backButton->ButtonUp.Add(this, [this] { MenuManager::Close(GetPath()); });
    shopButton->ButtonUp.Add(this, [] { MenuManager::Show("eventanniversaryshop"); });
    guideButton->ButtonUp.Add(this, [] { MenuManager::Show("eventanniversarymissionguide"); });
    Foundation::ActionSlot::Bind(*this, manualLoginButton, &EventAnniversaryMissionController::OnManualLoginPressed);
    missionScrollRect->Reload.Add(this, [this] { Forget(reading.Again()); });
    missionListItemList.SetUp(
        missionPrefab, &missionScrollRect->GetContent()->GetObject(), [this](AnniversaryMissionListItem& row) {
            // Rows only know their mission's id; the claim itself runs here. The id is captured by
            // value because the task may outlive the click.
            row.ClaimClicked.Add(
                this, [this](int missionId) { claiming.Run([this, missionId] { return OnClaimClicked(missionId); }); });
            claiming.JoinAll(row);
        });
    // The timer runs to the event's end, not to the three days after it, so the closing text can
    // appear while the shop button is still there.
    timer.Ended.Add(this, [this] { ShowEnd(true); });
}

void EventAnniversaryMissionController::OnShow(const std::string&, const Foundation::ScreenData&) {
    // Starts with the list visible, undoing a closing text from an earlier showing until the
    // event's end is known.
    ShowEnd(false);
    // Hidden until OpenEvent has learned whether the player is a tester.
    manualLoginButton->GetObject().SetActive(false);
    MoveDecorations();
    reading.Begin(GetShowing(), [this] { return LoadData(); });
}

void EventAnniversaryMissionController::OnClosed(const std::string&) {
    // Without this, an answer that arrives after closing would fill the list again.
    loads.Drop();
    timer.Stop();
    missionListItemList.Clear();
    // Endless tweens don't finish by themselves, so they have to be killed before their handles
    // are dropped.
    for (Tween& tween : decorations) tween.Kill();
    decorations.clear();
}

void EventAnniversaryMissionController::ShowEnd(bool isOver) {
    eventEndText->GetObject().SetActive(isOver);
    missionScrollRect->GetObject().SetActive(!isOver);
}

// ---- Missions ----

Task<void> EventAnniversaryMissionController::LoadData() {
    constexpr int EventsOnPage = 10;
    const auto load = loads.Next();
    // Rows that are already there stay usable during a quiet refresh; the indicator is for a
    // reading that was asked for or for an empty list.
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || missionListItemList.Count() == 0);
    // These three don't depend on each other, so they are awaited together. The missions wait for
    // the second step, since a closed event doesn't need them.
    const auto [tokens, events, isTester] = co_await WhenAll(
        CountAnniversaryTokens(), SessionData::GetCurrentEvents(EventsOnPage), SessionData::GetTesterStatus());
    // Checked after each wait, before the screen is touched, because a newer load or closing may
    // have come in between.
    if (!load.IsLatest()) co_return;
    // A failed count leaves the old number in place instead of showing 0.
    if (tokens) resourceAmount->SetText(Format("<sprite index=0> {0}", *tokens));
    // When the events can't be read, the screen counts as open and the missions are still tried.
    const bool isOpen = !events || OpenEvent(*events, isTester);
    if (!isOpen) co_return reading.End();
    const auto [missions, rewards] =
        co_await WhenAll(SessionData::GetEventAnniversaryMission(), SessionData::GetEventAnniversaryMissionRewards());
    if (!missions || !rewards || !load.IsLatest()) co_return;
    for (const auto& reward : rewards->rewards()) {
        auto items = ToItems(reward.reward_items());
        // A row has one tile, so at most one reward is kept. The minimum matters for an empty
        // list, which a plain resize to 1 would fill with a blank item.
        items.resize(std::min<std::size_t>(items.size(), 1));
        missionRewardsList[reward.mission_id()] = std::move(items);
    }
    int count = 0;
    for (const auto& mission : missions->mission_list()) {
        const int id = mission.event_mission_id();
        // Rows are keyed by mission id and placed in the order of the reply. A mission without an
        // entry gets an empty list from the map, which hides its tile.
        missionListItemList.Place(id, count++)->SetData(mission, missionRewardsList[id]);
    }
    // Removes rows left from a longer list: after 8 missions, a reply with 6 trims to 6.
    missionListItemList.Trim(static_cast<std::size_t>(count));
    // The missions may be shown although the token count or the events failed; the reading isn't
    // ended then.
    if (tokens && events) reading.End();
}

bool EventAnniversaryMissionController::OpenEvent(const EventResult& events, bool isTester) {
    const TimeSpan longer = TimeSpan::FromDays(3);
    manualLoginButton->GetObject().SetActive(isTester);
    const auto& all = events.events();
    const auto event = std::ranges::find(all, AnniversaryEvent, &EventDetail::event_id);
    // An event missing from the page gets the date 0, so its screen is closed to all but testers.
    const DateTime end(event == all.end() ? 0 : event->end_date());
    if (event != all.end()) TrackEvent(*event);
    // An event that ended two days ago is still open, as its end plus three days lies ahead; after
    // four days only testers get in.
    const bool isOpen = isTester || end + longer > DateTime::UtcNow();
    shopButton->GetObject().SetActive(isOpen);
    // Comes before the timer starts, so that it can't undo the closing text if the timer finds the
    // end already past.
    ShowEnd(false);
    timer.Start(eventTimer, end, "eventanniversary_eventtimeends");
    return isOpen;
}

Task<void> EventAnniversaryMissionController::OnClaimClicked(int missionId) {
    const char* const source = DataCollection::ClearEventAnniversaryMission;
    // A failed claim shows no rewards and leaves the stored data as it was.
    if (!co_await loadingIndicator->During(SessionData::ClaimEventAnniversaryMission(missionId))) {
        co_return co_await reading.Ended();
    }
    SessionData::RefreshGranted(missionRewardsList[missionId], source);
    // The new reading is requested before the rewards appear and awaited after them, so the list
    // needn't wait for the player to dismiss the rewards.
    const auto known = reading.Again();
    co_await ShowRewards(missionRewardsList[missionId], source);
    co_await known;
}

Task<void> EventAnniversaryMissionController::OnManualLoginPressed() {
    // Asks again at the press instead of relying on the button's visibility, which dates from the
    // last load.
    if (!co_await SessionData::GetTesterStatus()) co_return;
    if (!co_await loadingIndicator->During(SessionData::EventAnniversaryMissionLogin())) co_return;
    co_await ShowNotice("Access Granted", "Early Missions Access Unlocked.");
    // The login may change what the back end reports, so the missions are read anew after the
    // notice.
    co_await reading.Again();
}

/// Each turns and floats at its own pace, every other one the other way.
void EventAnniversaryMissionController::MoveDecorations() {
    constexpr float Way = 18, Shortest = 5, Longer = 0.8f;
    // Showing again without closing would otherwise leave two sets of tweens pulling at the same
    // pictures.
    for (Tween& tween : decorations) tween.Kill();
    decorations.clear();
    for (std::size_t i = 0; i < diamondVFX.size(); ++i) {
        const auto& diamond = diamondVFX[i];
        // With six pictures the remainder runs through 0 to 5, so each gets a different length: 5,
        // 5.8 and so on up to 9.
        const float length = Shortest + Longer * static_cast<float>(i * 7 % diamondVFX.size());
        const float side = i % 2 == 0 ? 1.0f : -1.0f;
        // Killed tweens leave a picture wherever it was, so turn and position go back to zero
        // first. From there a full turn ends where it began, and the loop has no visible jump.
        diamond->GetTransform().SetLocalEuler({0, 0, 0});
        diamond->GetObject().GetRect()->SetAnchoredPosition({0, 0});
        decorations.push_back(
            TweenRotation(diamond, side * 360, length).SetEase(Ease::Linear).SetLoops(Tween::Endless));
        // Yoyo brings the picture back the way it came; a plain loop would snap from 18 to 0 each
        // time.
        decorations.push_back(TweenAnchoredPosition(diamond, Axis::Y, side * Way, length)
                                  .SetEase(Ease::InOutSine)
                                  .SetLoops(Tween::Endless, Loops::Yoyo));
    }
}

}  // namespace Menu::Events
