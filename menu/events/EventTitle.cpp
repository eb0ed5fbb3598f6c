/*
 * Registers the component; all that it does is in the header.
 */
#include "menu/events/EventTitle.h"

namespace Menu::Events {

ENGINE_COMPONENT(EventTitle);

}  // namespace Menu::Events
