// `EventMissionController`: the event of one hero. Players get energy in matches, and unlock its rewards one after the
// other.
#include "client/AudioEvent.h"
#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/EventMissions.h"
#include "client/session/Granted.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/core/MapEntries.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Palette.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/events/CurrentEvent.h"
#include "menu/events/EventComic.h"
#include "menu/events/EventMissionListItem.h"
#include "menu/events/EventTimer.h"
#include "menu/events/EventTitle.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/SunRays.h"
#include "menu/widgets/heroes/KsatriyaDisplay.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;
using Client::LocalizedData::GetLocalizedValue;
using Foundation::MenuManager;

// OnShow and OnUnhidden both begin LoadData. It finds the event, has ShowEvent fill in what
// depends on the event alone, then reads energy and rewards for the row of items. Since each of
// these waits may outlast the screen or overlap with another load, LoadData checks after them
// whether it is still the latest.
class EventMissionController : public Foundation::MenuController,
                               public Foundation::IBackOverride,
                               public IPlainScreen,
                               public IPlainTemplate {
public:
    void Back(const std::string& path) override;
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHiding(const std::string& path) override { PutAway(); }
    void OnUnhidden(const std::string& path) override;
    void OnClosing(const std::string& path) override;
    void OnClosed(const std::string& path) override;

private:
    Task<> LoadData();
    /// False when there is no such event now.
    bool ShowEvent();
    Task<> OnClaimPressed(int rewardId, std::vector<Client::QuantitativeItem> rewards);
    Task<> PlayComic(bool isReplay);
    void SetEffects(bool isOn);
    void PutAway() {
        // A LoadData that is still waiting ends at its next check instead of filling a screen that
        // is hidden or closing.
        loads.Drop();
        SetEffects(false);
    }

    Ref<Foundation::Button> backButton, guideButton, replayButton;
    Ref<EventMissionListItem> eventMissionPrefab;
    Ref<ScrollRect> missionScrollrect;
    Ref<Foundation::Busy> loadingIndicator;
    Ref<Text> eventTimer, totalEnergy, energyName, eventStoryText;
    Ref<KsatriyaDisplay> ksatriyaDisplay;
    std::vector<Ref<SceneObject>> vfx;
    Ref<EventComic> comic;
    // A template can turn this off through Fields. The replay button is then hidden and PlayComic
    // returns at once.
    bool isComicAvailable = true;

    // Kept when the screen closes: LoadData looks for the event again only when this one is no
    // longer current.
    Found<EventDetail> eventDetail;
    Game::KsatriyaId currentKsatriyaId = Game::KsatriyaId::NONE;
    EventTimer timer;
    // The keys are places in the row, not reward ids.
    Foundation::KeyedRows<int, EventMissionListItem> eventMissionItems;
    Foundation::ActionSlot claiming;
    Reading reading;
    RequestNumber loads;
};

FOUNDATION_MENU("eventmission", EventMissionController);
ENGINE_SHEET(
    EventMissionController,
    "(backButton #title'@header_eventmission' _ eventTimer replayButton'@eventmission_replay' guideButton) / "
    "((rays+ksatriyaDisplay):600 ([(#totalEnergy energyName _) / eventStoryText] / missionScrollrect!:1):1):1");

void EventMissionController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f.Child<SunRays>("rays");  // behind all others
    f("backButton", backButton).Child<EventTitle>("title")("guideButton", guideButton)("replayButton", replayButton);
    f("missionScrollrect", missionScrollrect).Template("eventMissionPrefab", eventMissionPrefab);
    f("eventTimer", eventTimer)("totalEnergy", totalEnergy)("energyName", energyName);
    f("eventStoryText", eventStoryText)("ksatriyaDisplay", ksatriyaDisplay);
    f("comic", comic)("isComicAvailable", isComicAvailable)("loadingIndicator", loadingIndicator);
    f.Optional("vfx", vfx);
}

/// The rewards are in a row, like steps of a road.
void EventMissionController::CompletePlainly() {
    missionScrollrect->SetHorizontal(true);
    missionScrollrect->SetVertical(false);
    auto& grid = missionScrollrect->GetContent()->GetObject().Add<GridLayout>();
    grid.SetRows(1);
    grid.SetCellSize(EventMissionListItem::PlainSize);
    grid.SetSpacing({16, 16});
    // The rays are the plain screen's only effect, so SetEffects rests them while the comic plays
    // or the screen is away.
    vfx.emplace_back(GetObject().Find("rays"));
    totalEnergy->SetColor(Palette::Accent);
}

void EventMissionController::OnAwake() {
    backButton->ButtonUp.Add(this, [this] { MenuManager::Close(GetPath()); });
    guideButton->ButtonUp.Add(this, [this] {
        const auto name = LocalizedData::GetKsatriyaString(currentKsatriyaId, LocalizedParameter::Name);
        // The button takes input only while there is an event, so eventDetail has a value here.
        MenuManager::Show("eventmissionguide", {name, int(eventDetail->event_id())});
    });
    replayButton->ButtonUp.Add(this, [this] { Forget(PlayComic(true)); });
    replayButton->GetObject().SetActive(isComicAvailable);
    for (const auto& button : {guideButton, replayButton}) button->DisableInput();  // until the event is known
    eventMissionItems.SetUp(
        eventMissionPrefab, &missionScrollrect->GetContent()->GetObject(), [this](EventMissionListItem& row) {
            row.ClaimPressed.Add(this, [this](int id, const std::vector<QuantitativeItem>& rewards) {
                claiming.Run([&] { return OnClaimPressed(id, rewards); });
            });
            claiming.JoinAll(row);
        });
}

void EventMissionController::OnShow(const std::string&, const Foundation::ScreenData&) {
    SetEffects(true);
    reading.Begin(GetShowing(), [this] { return LoadData(); });
}
void EventMissionController::OnUnhidden(const std::string&) {
    SetEffects(true);
    reading.Begin(GetShowing(), [this] { return LoadData(); });
}
void EventMissionController::OnClosing(const std::string&) {
    // Hiding leaves the comic alone, but closing must end it, or its sound and changed music would
    // go on over the next screen.
    comic->Stop();
    PutAway();
}
void EventMissionController::OnClosed(const std::string&) {
    // These wait until the screen has closed, so it doesn't empty while it is still in view.
    // Without rows, the next LoadData counts as new and scrolls to the start.
    timer.Stop();
    eventMissionItems.Clear();
    ksatriyaDisplay->Close();
}

void EventMissionController::Back(const std::string& path) {
    // While the comic plays, going back does nothing.
    if (!comic->IsPlaying()) MenuManager::Close(path);
}

void EventMissionController::SetEffects(bool isOn) {
    for (const auto& effect : vfx) effect->SetActive(isOn);
}

// ---- The event ----

Task<> EventMissionController::LoadData() {
    const auto load = loads.Next();
    // The indicator is for loads that the player asked for or that have nothing to show yet; other
    // refreshes leave the rows in view without it. It lasts as long as this object.
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || eventMissionItems.Count() == 0);
    if (!IsCurrent(eventDetail)) eventDetail = co_await FindCurrentEvent("ksatriyamission", "energy");
    // This comes before the check of the load, because eventDetail has been replaced even if the
    // load is out of date.
    for (const auto& button : {guideButton, replayButton}) button->SetTakesInput(bool(eventDetail));
    // The order matters: ShowEvent starts the timer and the comic, which an outdated load must not
    // do.
    if (!load.IsLatest() || !ShowEvent()) co_return;

    const int eventId = eventDetail->event_id();
    const auto energy = co_await SessionData::GetEventEnergy(eventId);
    // Without an answer the load ends here and doesn't reach reading.End(), so the reading isn't
    // marked as done.
    if (!energy || !load.IsLatest()) co_return;
    const auto rewards = co_await SessionData::GetEventEnergyRewards(eventId);
    if (!rewards || !load.IsLatest()) co_return;
    // Energy beyond the maximum isn't shown: 1200 of 1000 becomes 1000, for the total and for the
    // rows alike.
    const int currentPoint = std::min(energy->energy(), energy->max_energy());
    // Must be read before the loop, which adds rows.
    const bool isNew = eventMissionItems.Count() == 0;
    totalEnergy->SetText(std::to_string(currentPoint));
    int count = 0;
    for (const auto& [rewardId, reward] : InArrivalOrder(rewards->energy_rewards())) {
        // Rows are used again by place. If five rewards become three, rows 0 to 2 get new data and
        // Trim takes away the other two.
        eventMissionItems.Place(count, count)->SetData(eventId, currentPoint, rewardId, reward);
        ++count;
    }
    eventMissionItems.Trim(std::size_t(count));
    // Later loads, such as the one after a claim, keep the place to which the player has scrolled.
    if (isNew) missionScrollrect->SetHorizontalPosition(0);
    reading.End();
}

bool EventMissionController::ShowEvent() {
    // Not knowing leaves the reading open, while a definite lack of an event ends it below.
    if (eventDetail.IsUnknown()) return false;
    // An event without a hero's number gives 0 and is treated as if there were none.
    const int hero = eventDetail ? GetEventNumber(*eventDetail, "ksatriya_id") : 0;
    if (hero == 0) {
        eventTimer->SetText(GetLocalizedValue("event_timeends"));
        reading.End();
        return false;
    }
    const int eventId = eventDetail->event_id();
    const DateTime end(eventDetail->end_date());
    currentKsatriyaId = Game::KsatriyaId(hero);
    // An event can still be found after its end date. Then only the timer disappears, and the
    // rewards are loaded as usual.
    eventTimer->GetObject().SetActive(end > DateTime::UtcNow());
    timer.Start(eventTimer, end);
    energyName->SetText(GetLocalizedValue(Format("eventmission_energyname{0}", eventId)));
    eventStoryText->SetText(GetLocalizedValue(Format("eventmission_eventstory{0}", eventId)));
    TrackEvent(*eventDetail);
    ksatriyaDisplay->Show(currentKsatriyaId);
    // Hero and story text must be set by now, as the comic uses both. It runs beside the load, so
    // the rewards are ready when it ends. Later calls come here too, but the check for seen comics
    // stops them.
    Forget(PlayComic(false));
    return true;
}

Task<> EventMissionController::OnClaimPressed(int rewardId, std::vector<QuantitativeItem> rewards) {
    const char* const source = DataCollection::ClearEventMission;
    // When the claim fails, nothing is granted or shown.
    if (!co_await loadingIndicator->During(SessionData::ClaimEventRewards(eventDetail->event_id(), rewardId))) {
        co_return co_await reading.Ended();
    }
    SessionData::RefreshGranted(rewards, source);
    // Begun before the rewards are shown and awaited after them, so the rows can be brought up to
    // date while the player looks at the rewards.
    const auto known = reading.Again();
    co_await ShowRewards(std::move(rewards), source);
    co_await known;
}

// ---- The comic ----

Task<> EventMissionController::PlayComic(bool isReplay) {
    const std::string hero(NameOf(currentKsatriyaId));
    // The key goes by hero and not by event: a second event of the same hero doesn't start the
    // comic by itself.
    const std::string key = "EventOpeningKsatriyaEvent_" + hero;
    if (!isComicAvailable || currentKsatriyaId == Game::KsatriyaId::NONE) co_return;
    if (!isReplay && EventComic::WasSeen(key)) co_return;
    SetEffects(false);
    const auto sound = [&hero](std::string_view event) { return Fill(event, {{"[KSATRIYA]", hero}}); };
    co_await comic->Play({.key = key,
                          .music = sound(AudioEvent::Menu::EventMission::ComicBGM),
                          .sound = sound(AudioEvent::Menu::EventMission::Comic),
                          .land = "Evening",
                          .hero = EventComic::LoadTeller(currentKsatriyaId),
                          .words = eventStoryText->GetText()});
    // The screen may have been hidden during the comic, and its effects must then stay off. A
    // comic that is cut short throws and never gets here; OnClosing has already put the effects
    // away.
    SetEffects(IsActiveAndEnabled() && !GetShowing().IsCanceled());
}

}  // namespace Menu::Events
