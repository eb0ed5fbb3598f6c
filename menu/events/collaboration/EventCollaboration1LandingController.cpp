// `EventCollaboration1LandingController`: where the event of the guests begins: its story, and the way into their shop.
#include "client/texts/LocalizedData.h"
#include "engine/core/DateTime.h"
#include "engine/core/Format.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/events/CurrentEvent.h"
#include "menu/events/EventTimer.h"
#include "menu/events/Scenery.h"
#include "menu/widgets/EventRewardsNotification.h"
#include "menu/widgets/Reading.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using Client::LocalizedData::GetLocalizedValue;
using Engine::DateTime, Engine::Task;
using Foundation::MenuManager;

// Finds the running event, tells its story and passes it on to the shop. `LoadData` decides what
// can be pressed: the two buttons that lead on start disabled, and they are visible only while
// there is an event to hand over.
class EventCollaboration1LandingController : public Foundation::MenuController,
                                             public Engine::IPlainScreen,
                                             public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHidden(const std::string& path) override { SetEffects(false); }
    // Coming back counts as a new showing, so an event that ended while another screen was in
    // front is noticed. `OnShow` uses neither argument, so empty data will do.
    void OnUnhidden(const std::string& path) override { OnShow(path, {}); }
    void OnClosed(const std::string& path) override;

private:
    Engine::Task<> LoadData();
    void OpenShop(bool isReplay);
    void SetEffects(bool isOn);

    Engine::Ref<Engine::Text> eventTimer, eventStory;
    Engine::Ref<Foundation::Button> replayButton, backButton, goToDestinationButton;
    Engine::Ref<Engine::SceneObject> vfxLight;
    Engine::Ref<Foundation::Busy> loadingIndicator;

    // Tells three cases apart: an event, no event, and not known. Only the first two are answers
    // that the screen can show.
    Found<EventDetail> eventDetail;
    EventTimer timer;
    Reading reading;
};

FOUNDATION_MENU("eventcollaboration1landing", EventCollaboration1LandingController);
ENGINE_SHEET(EventCollaboration1LandingController,
             "(backButton _) / _ / (_ [#'@header_eventcollaboration1landing' / eventTimer:34 / eventStory:120 / "
             "(replayButton'@eventmission_replay' goToDestinationButton'@eventcollab1_enter'!)]:900) / _:60");

void EventCollaboration1LandingController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("backButton", backButton)("replayButton", replayButton)("goToDestinationButton", goToDestinationButton);
    f("eventTimer", eventTimer)("eventStory", eventStory)("loadingIndicator", loadingIndicator);
    // The light may be missing from a layout, which is why `SetEffects` tests it before use.
    f.Optional("vfxLight", vfxLight);
}

void EventCollaboration1LandingController::CompletePlainly() {
    AddScenery(GetObject(), "Shop");
    // The notice about the guests' rewards sits on the button that leads to them.
    goToDestinationButton->GetObject().Add<EventRewardsNotification>().SetFamily(
        Client::SessionData::EventFamily::Guests);
}

void EventCollaboration1LandingController::OnAwake() {
    backButton->ButtonUp.Add(this, [this] { MenuManager::Close(GetPath()); });
    replayButton->ButtonUp.Add(this, [this] { OpenShop(true); });
    goToDestinationButton->ButtonUp.Add(this, [this] { OpenShop(false); });
    for (const auto& button : {replayButton, goToDestinationButton}) button->DisableInput();  // until it is known
}

void EventCollaboration1LandingController::OnShow(const std::string&, const Foundation::ScreenData&) {
    SetEffects(true);
    reading.Begin(GetShowing(), [this] { return LoadData(); });
}

void EventCollaboration1LandingController::OnClosed(const std::string&) {
    // Done on closing but not on hiding: the timer goes on while another screen is in front, and
    // only the light goes out.
    timer.Stop();
    SetEffects(false);
}

void EventCollaboration1LandingController::SetEffects(bool isOn) {
    if (vfxLight) vfxLight->SetActive(isOn);
}

Task<> EventCollaboration1LandingController::LoadData() {
    const auto showing = GetShowing();
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || !eventDetail);
    // An event that is still current is kept and needs no request. The answer is stored before the
    // check for cancellation, so even a showing that has ended leaves it for the next one.
    if (!IsCurrent(eventDetail)) eventDetail = co_await FindCurrentEvent("collaboration1");
    // When it isn't known whether there is an event, nothing on the screen changes. On the first
    // showing the buttons thus stay disabled.
    if (eventDetail.IsUnknown() || showing.IsCanceled()) co_return;
    reading.End();
    for (const auto& button : {replayButton, goToDestinationButton}) {
        button->EnableInput();
        // From here on a false `eventDetail` means for certain that no event runs. Hiding both
        // buttons then keeps `OpenShop` from being reached without an event.
        button->GetObject().SetActive(bool(eventDetail));
    }
    // Needs both an event and an end in the future, so no timer stands there for a period that is
    // already over.
    eventTimer->GetObject().SetActive(eventDetail && DateTime(eventDetail->end_date()) > DateTime::UtcNow());
    if (!eventDetail) {
        eventStory->SetText(GetLocalizedValue("event_timeends"));
        co_return;
    }
    // Each event has its own text, found by its id: event 35 uses the key `event_story35`.
    eventStory->SetText(GetLocalizedValue(Engine::Format("event_story{0}", eventDetail->event_id())));
    timer.Start(eventTimer, DateTime(eventDetail->end_date()));
}

void EventCollaboration1LandingController::OpenShop(bool isReplay) {
    // Needs an event, since `eventDetail` is dereferenced without a test. `LoadData` sees to that
    // through the buttons. The shop expects these two values in this order.
    MenuManager::Show("eventcollaboration1", {*eventDetail, isReplay});
}

}  // namespace Menu::Events
