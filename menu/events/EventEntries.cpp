// `EventEntries`: the list of tiles on the home screen that open the events.
#include "engine/ui/Sheet.h"
#include "menu/events/EventEntry.h"
#include "menu/widgets/HomeWidget.h"

namespace Menu::Events {

class EventEntries : public HomeWidget {
public:
    // This callback can't wait for the task of showing or hiding, so Forget lets it run by itself.
    void OnMenuChanged(const std::string& path) override { Forget(IsHome(path) ? Show() : Hide()); }
    void Fields(Engine::FieldList& f) override;
};

ENGINE_COMPONENT(EventEntries);
ENGINE_SHEET(EventEntries, "@offers {newPlayers heroMissions map charms collaboration anniversary}");

void EventEntries::Fields(Engine::FieldList& f) {
    HomeWidget::Fields(f);
    // These names must be those of the sheet above. Each type is the enabler that decides for its
    // own tile whether it is seen, so the list itself knows nothing of dates.
    f.Child<EventNewPlayerMissionEnabler>("newPlayers").Child<EventMissionEnabler>("heroMissions");
    f.Child<EventType4Enabler>("map").Child<EventType5Enabler>("charms").Child<EventCollaboration1Enabler>(
        "collaboration");
    f.Child<EventAnniversaryMissionEnabler>("anniversary");
}

}  // namespace Menu::Events
