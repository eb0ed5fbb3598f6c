// `EventType5Notification`: the red dot of the charms' entry, which stays as a template has it. Only used by artists'
// templates.
#include "menu/widgets/RedDotNotification.h"

namespace Menu::Events {

class EventType5Notification : public RedDotWidgetNotification {
public:
    void OnStarted() override {}
};
ENGINE_COMPONENT(EventType5Notification);

}  // namespace Menu::Events
