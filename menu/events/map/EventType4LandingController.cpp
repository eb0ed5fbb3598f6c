// `EventType4LandingController`: the first screen of the map event, with its story, the time that is left, and buttons
// to its parts. At night its background shows the night.
#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/DateTime.h"
#include "engine/core/Format.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/events/CurrentEvent.h"
#include "menu/events/EventTimer.h"
#include "menu/widgets/EventRewardsNotification.h"
#include "menu/widgets/Reading.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using Client::ClientResourceManager::LoadSprite;
using Client::LocalizedData::GetLocalizedValue;
using Foundation::MenuManager;

// Showing and unhiding both set the background and start LoadData through reading; hiding and
// closing both go through PutAway. The event found by one showing is kept for the next, so a
// return to the screen looks it up again only if it is no longer current.
class EventType4LandingController : public Foundation::MenuController, public IPlainScreen, public IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override;
    void OnHidden(const std::string& path) override { PutAway(); }
    void OnClosed(const std::string& path) override { PutAway(); }

private:
    Task<> LoadData();
    void UpdateBG();
    /// They cover every screen, and keep their shape.
    void UpdateBGSize();
    void PutAway();

    Ref<Foundation::Button> missionButton, albumButton, guideButton, exitButton;
    Ref<Text> eventTimer, eventStory;
    Ref<Foundation::Busy> loadingIndicator;
    Ref<Image> backgroundEvening, backgroundNight;
    std::vector<Ref<SceneObject>> vfx;

    // LoadData tells three cases apart: the answer is unknown, it is known that there is no event,
    // or there is an event.
    Found<EventDetail> eventDetail;
    EventTimer timer;
    Reading reading;
};

FOUNDATION_MENU("eventtype4landing", EventType4LandingController);
ENGINE_SHEET(EventType4LandingController,
             "(exitButton _ guideButton) / _ / "
             "([#'@header_eventtype4landing' / eventTimer:34 / eventStory:120 / "
             "(albumButton'@eventtype4_album' missionButton'@eventtype4_play'!)]:900 _) / _:60");

void EventType4LandingController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("backgroundEvening", backgroundEvening)("backgroundNight", backgroundNight).Optional("vfx", vfx);
    f("missionButton", missionButton)("albumButton", albumButton)("guideButton", guideButton);
    f("exitButton", exitButton)("eventTimer", eventTimer)("eventStory", eventStory);
    f("loadingIndicator", loadingIndicator);
}

void EventType4LandingController::CompletePlainly() {
    backgroundEvening->SetSprite(LoadSprite("menu/eventscenery", "Evening"));
    backgroundNight->SetSprite(LoadSprite("menu/eventscenery", "Night"));
    // The backgrounds fill the screen and are mere decoration, so they must not catch touches.
    for (const auto& background : {backgroundNight, backgroundEvening}) background->SetTakesTouches(false);
    missionButton->GetObject().Add<EventRewardsNotification>().SetFamily(Client::SessionData::EventFamily::Map);
    UpdateBGSize();
}

void EventType4LandingController::OnAwake() {
    for (const auto& background : {backgroundNight, backgroundEvening}) {
        background->GetObject().SetFirstSibling();  // behind the panels, too
    }
    UpdateBGSize();
    // The route is a string literal, so it is enough to capture the pointer. The event's id is
    // read at the press, because nothing is loaded yet when the buttons are connected.
    const auto open = [this](const Ref<Foundation::Button>& button, const char* route) {
        button->ButtonUp.Add(this, [this, route] { MenuManager::Show(route, {int(eventDetail->event_id())}); });
        button->DisableInput();  // until the event is known
    };
    open(missionButton, "eventtype4mission");
    open(albumButton, "eventtype4album");
    guideButton->ButtonUp.Add(this, [] { MenuManager::Show("eventtype4guide"); });
    exitButton->ButtonUp.Add(this, [this] { MenuManager::Close(GetPath()); });
}

void EventType4LandingController::OnShow(const std::string&, const Foundation::ScreenData&) {
    UpdateBG();
    reading.Begin(GetShowing(), [this] { return LoadData(); });
}

void EventType4LandingController::OnUnhidden(const std::string&) {
    // The hour may have changed while the screen was hidden, and PutAway has switched the effects
    // off, so the background is worked out anew. The load that follows starts the timer again.
    UpdateBG();
    reading.Begin(GetShowing(), [this] { return LoadData(); });
}

void EventType4LandingController::PutAway() {
    timer.Stop();
    for (const auto& effect : vfx) effect->SetActive(false);
}

Task<> EventType4LandingController::LoadData() {
    // Taken before the wait, so that it stands for the showing that began this load and not for a
    // later one.
    const auto showing = GetShowing();
    // Without an event at hand the indicator is asked for in any case; with one, reading.IsAsked()
    // decides. The result is held in a variable, so it lasts until the coroutine returns.
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || !eventDetail);
    if (!IsCurrent(eventDetail)) eventDetail = co_await FindCurrentEvent("map");
    // An unknown answer leaves texts and buttons as they were and doesn't reach reading.End(). If
    // the showing has ended during the wait, the event found is still kept in eventDetail.
    if (eventDetail.IsUnknown() || showing.IsCanceled()) co_return;
    reading.End();
    // Input is enabled whether or not there is an event; without one, both buttons are hidden
    // instead.
    for (const auto& button : {missionButton, albumButton}) {
        button->EnableInput();
        button->GetObject().SetActive(bool(eventDetail));
    }
    if (!eventDetail) {
        eventStory->SetText(GetLocalizedValue("event_timeends"));
        eventTimer->GetObject().SetActive(false);
        co_return;
    }
    const DateTime end(eventDetail->end_date());
    // The event's id is part of the text's key: event 31 reads "event_story31".
    eventStory->SetText(GetLocalizedValue(Format("event_story{0}", eventDetail->event_id())));
    // An event that ends at this very moment counts as over, since the comparison is strict.
    eventTimer->GetObject().SetActive(end > DateTime::UtcNow());
    timer.Start(eventTimer, end);
    TrackEvent(*eventDetail);
}

// ---- What lies behind it ----

void EventType4LandingController::UpdateBG() {
    constexpr int Dawn = 6, Dusk = 18;
    const int hour = DateTime::Now().Hour();
    // Night runs past midnight, so the two tests are joined by "or"; with "and" no hour would
    // pass. Hours 18 to 23 and 0 to 5 are night, while 6 and 17 still show the evening.
    const bool isNight = hour >= Dusk || hour < Dawn;
    backgroundNight->GetObject().SetActive(isNight);
    backgroundEvening->GetObject().SetActive(!isNight);
    // The effects belong to the night, so they follow the same flag as its background.
    for (const auto& effect : vfx) effect->SetActive(isNight);
}

void EventType4LandingController::UpdateBGSize() {
    for (const auto& background : {backgroundEvening, backgroundNight}) {
        background->GetObject().GetRect()->Stretch();
        background->SetCovers(true);
    }
}

}  // namespace Menu::Events
