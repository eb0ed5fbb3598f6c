// The guides of events that only tell.
#include "menu/widgets/PicturedGuide.h"

namespace Menu::Events {

// Class, menu and sheet get their route from one place, so they can't differ. The class adds
// nothing to PicturedGuide and exists so that each route has a type of its own.
#define EVENT_GUIDE(Class, route)          \
    class Class : public PicturedGuide {}; \
    FOUNDATION_MENU(route, Class);         \
    PICTURED_GUIDE_SHEET(Class, route)

EVENT_GUIDE(EventNewPlayerMissionGuideController, "eventnewplayermissionguide");
EVENT_GUIDE(EventType4GuideController, "eventtype4guide");
EVENT_GUIDE(EventType4MapGuideController, "eventtype4mapguide");
EVENT_GUIDE(EventType5GuideController, "eventtype5guide");
EVENT_GUIDE(EventAnniversaryMissionGuideController, "eventanniversarymissionguide");
EVENT_GUIDE(EventCollaboration1GuideController, "eventcollaboration1guide");
/// Nothing opens this yet.
EVENT_GUIDE(EventCollaboration1MissionGachaGuideController, "eventcollaboration1missiongachaguide");

}  // namespace Menu::Events
