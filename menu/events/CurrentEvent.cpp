/*
 * Looks up an event's parameters by name and turns them into a number for the screens, or into the
 * event type that analytics gets along with the event's name.
 */
#include "menu/events/CurrentEvent.h"

#include "client/analytics/DataCollection.h"
#include "engine/core/ParseNumber.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Client;

int GetEventNumber(const EventDetail& event, const char* parameter) {
    return Engine::ParseNumber<int>(SessionData::GetEventParameterValue(event, parameter)).value_or(0);
}

void TrackEvent(const EventDetail& event) {
    DataCollection::SetEventType(SessionData::GetEventParameterValue(event, "type"), event.event_name());
}

}  // namespace Menu::Events
