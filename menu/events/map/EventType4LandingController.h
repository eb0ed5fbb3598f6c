// `EventType4LandingController`: where the map event begins: its story, how long it goes on, and the ways into it. By
// night it shows the night.
#pragma once

#include "engine/ui/PlainLayout.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/events/CurrentEvent.h"
#include "menu/events/EventTimer.h"

namespace Menu::Events {

class EventType4LandingController : public Foundation::MenuController,
                                    public Engine::IPlainScreen,
                                    public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override;
    // Hiding and closing share PutAway, so the timer and effects have one place where they are
    // stopped.
    void OnHidden(const std::string& path) override { PutAway(); }
    void OnClosed(const std::string& path) override { PutAway(); }

private:
    // A coroutine that can resume after the screen was hidden or closed, so it checks its showing
    // again after the wait.
    Engine::Task<> LoadData();
    void UpdateBG();
    void UpdateBGSize();
    void PutAway();

    Engine::Ref<Foundation::Button> missionButton, albumButton, guideButton, exitButton;
    Engine::Ref<Engine::Text> eventTimer, eventStory;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Engine::Ref<Engine::Image> backgroundEvening, backgroundNight;
    std::vector<Engine::Ref<Engine::SceneObject>> vfx;

    // Kept between showings; LoadData replaces it when IsCurrent turns it down.
    Found<EventDetail> eventDetail;
    // Started by LoadData once an event is found, and stopped by PutAway. A new way of leaving the
    // screen has to stop it too.
    EventTimer timer;
};

}  // namespace Menu::Events
