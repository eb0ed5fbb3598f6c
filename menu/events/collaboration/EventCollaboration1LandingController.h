// `EventCollaboration1LandingController`: where the event of the guests begins: its story, and the way into their shop.
#pragma once

#include "engine/ui/PlainLayout.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/events/CurrentEvent.h"
#include "menu/events/EventTimer.h"

namespace Menu::Events {

// Declares the landing screen with its own handling of the way back, through `IBackOverride`. The
// event found is kept as a member, so it outlasts a single load and both ways into the shop can
// use it.
class EventCollaboration1LandingController : public Foundation::MenuController,
                                             public Foundation::IBackOverride,
                                             public Engine::IPlainScreen,
                                             public Engine::IPlainTemplate {
public:
    void Back(const std::string& path) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHidden(const std::string& path) override { SetEffects(false); }
    // Only the light follows hiding and unhiding here. Neither of the two starts a read or touches
    // the timer, so what `OnShow` brought about stays as it was.
    void OnUnhidden(const std::string& path) override { SetEffects(true); }
    void OnClosed(const std::string& path) override;

private:
    Engine::Task<> LoadData();
    // One way in for both buttons; the flag tells whether the opening is to be played again.
    void OpenShop(bool isReplay);
    void SetEffects(bool isOn);

    Engine::Ref<Engine::Text> eventTimer, eventStory;
    Engine::Ref<Foundation::Button> replayButton, backButton, goToDestinationButton;
    Engine::Ref<Engine::SceneObject> vfxLight;
    Engine::Ref<Foundation::Busy> loadingIndicator;

    // `Found` can also hold that there is no event, so test it before reading the detail.
    Found<EventDetail> eventDetail;
    EventTimer timer;
};

}  // namespace Menu::Events
