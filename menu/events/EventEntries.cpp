#include "menu/events/EventEntries.h"

#include "engine/ui/Sheet.h"
#include "menu/events/EventEntry.h"

namespace Menu::Events {

ENGINE_COMPONENT(EventEntries);
ENGINE_SHEET(EventEntries, "@offers {newPlayers heroMissions map charms collaboration anniversary}");

void EventEntries::Fields(Engine::FieldList& f) {
    HomeWidget::Fields(f);
    f.Child<EventNewPlayerMissionEnabler>("newPlayers").Child<EventMissionEnabler>("heroMissions");
    f.Child<EventType4Enabler>("map").Child<EventType5Enabler>("charms").Child<EventCollaboration1Enabler>(
        "collaboration");
    f.Child<EventAnniversaryMissionEnabler>("anniversary");
}

}  // namespace Menu::Events
