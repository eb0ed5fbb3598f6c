// `EventMissionGuideController`: how a hero's event is played.
//
//     MenuManager::Show("eventmissionguide", {heroName, eventId});          // both may lack
#pragma once

#include "engine/ui/Text.h"
#include "menu/events/EventGuide.h"

namespace Menu::Events {

class EventMissionGuideController : public EventGuide {
public:
    EventMissionGuideController() : EventGuide(2) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnPageChanged(int page) override;

private:
    Engine::Ref<Engine::Text> guideTitle, eventName, guideText01, tableTitle, guideText02;
};

}  // namespace Menu::Events
