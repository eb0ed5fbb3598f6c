#include "menu/events/CurrentEvent.h"

#include "client/analytics/DataCollection.h"
#include "engine/core/DateTime.h"
#include "engine/core/LowerCase.h"
#include "engine/core/ParseNumber.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Client;

namespace {

/// How many events to search.
constexpr int PageLength = 10;

}  // namespace

Found<EventDetail> FindEvent(const Found<EventResult>& events, std::string_view word, std::string_view otherWord) {
    if (!events) return {};
    const auto& list = events->events();
    const auto event = std::ranges::find_if(list, [&](const EventDetail& each) {
        const std::string& parameters = each.parameter();
        return parameters.find(word) != parameters.npos &&
               Engine::LowerCase(parameters).find(otherWord) != parameters.npos;
    });
    return event == list.end() ? Found<EventDetail>::None() : Found<EventDetail>(events, *event);
}

Engine::Task<Found<EventDetail>> FindCurrentEvent(std::string word, std::string otherWord) {
    co_return FindEvent(co_await SessionData::GetCurrentEvents(PageLength), word, otherWord);
}

bool IsCurrent(const Found<EventDetail>& event) {
    return event && Engine::DateTime(event->end_date()) > Engine::DateTime::UtcNow();
}

int GetEventNumber(const EventDetail& event, const char* parameter) {
    return Engine::ParseNumber<int>(SessionData::GetEventParameterValue(event, parameter)).value_or(0);
}

void TrackEvent(const EventDetail& event) {
    DataCollection::SetEventType(SessionData::GetEventParameterValue(event, "type"), event.event_name());
}

}  // namespace Menu::Events
