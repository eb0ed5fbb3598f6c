/*
 * Reads happy hours, current events, news and tournaments through cells that last ten or thirty
 * seconds, and answers questions about them. IsInsideHappyHour and FindCurrentEvent build on those
 * reads and keep apart "no" and "nobody knows". FindEvent works on a list that was already read,
 * and IsCurrent checks an event found earlier against the clock in UTC.
 */
#include "client/session/Events.h"

#include "client/session/SessionData.h"
#include "engine/core/DateTime.h"
#include "engine/core/Json.h"
#include "engine/core/LowerCase.h"
#include "services/clients/EventService.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Client::SessionData {

using Engine::DateTime, Engine::TimeSpan;

namespace {

Cell<Found<EventModel::HappyHourResult>> HappyHourInfo(10);
Cell<Found<EventModel::EventResult>> cachedEvent(30);
Cells<int, Found<EventModel::EventResult>> cachedFirstEvents(30);  // by their number
Cell<Found<EventModel::EventResultById>> eventDetailById(30);
Cell<Found<EventModel::NewsResult>> cachedRecentNews(30);
Cells<std::pair<int, int>, Found<EventModel::NewsResult2>> cachedNews(30);  // by page and type
Cell<Found<EventModel::NewsResult2>> cachedFeaturedNews(30);
Cell<Found<EventModel::TournamentResult>> cachedTournament(30);

}  // namespace

Task<Found<EventModel::HappyHourResult>> GetHappyHour() {
    // The user's id is the key, so after a change of account the schedule of the former player
    // isn't handed out.
    return HappyHourInfo.Get(UserId(), &EventService::GetHappyHour);
}
Task<std::pair<Answer, int>> IsInsideHappyHour() {
    const auto schedule = co_await GetHappyHour();
    if (!schedule) co_return std::pair(Answer::Unknown, 0);
    const DateTime now = DateTime::UtcNow();
    const EventModel::HappyHourItem* today = nullptr;
    for (const auto& day : schedule->happy_hour_list()) {
        // The search runs on after a match: if a weekday is listed twice, the later entry counts.
        if (day.weekday() == now.DayOfWeek()) today = &day;
    }
    if (!today) co_return std::pair(Answer::No, 0);
    for (const auto& window : today->happy_hour()) {
        const auto start = TimeSpan::Parse(window.start_time()), end = TimeSpan::Parse(window.end_time());
        // A time that can't be read ends the search, so a No may carry an id other than 0. Judge
        // by the Answer and not by the id.
        if (!start || !end) co_return std::pair(Answer::No, int(window.happy_hour_id()));
        // Both ends belong to the window: 18:00 to 19:00 still holds at exactly 19:00:00. A window
        // has to end on the day on which it starts, because only times of day are compared.
        if (*start <= now.TimeOfDay() && now.TimeOfDay() <= *end)
            co_return std::pair(Answer::Yes, int(window.happy_hour_id()));
    }
    co_return std::pair(Answer::No, 0);
}

Task<Found<EventModel::EventResult>> GetCurrentEvents() {
    return cachedEvent.Get([] { return EventService::Instance().Get(); });
}
// The count is the key, so the first 5 and the first 10 are separate answers and may differ in
// age.
Task<Found<EventModel::EventResult>> GetCurrentEvents(int count) {
    return cachedFirstEvents[count].Get([count] { return EventService::Instance().Get(1, count); });
}
Task<Found<EventModel::EventResultById>> GetEventById(int eventId) {
    return eventDetailById.Get(eventId, [eventId] { return EventService::Instance().GetEventById(eventId); });
}
std::string GetEventParameterValue(const EventModel::EventDetail& detail, const std::string& parameter) {
    return Engine::Json::Parse(detail.parameter())[parameter].ToText();
}

Found<EventModel::EventDetail> FindEvent(const Found<EventModel::EventResult>& events, std::string_view word,
                                         std::string_view otherWord) {
    // Without a list the result is unknown, even if the list itself was a known None().
    if (!events) return {};
    const auto& list = events->events();
    const auto event = std::ranges::find_if(list, [&](const EventModel::EventDetail& each) {
        const std::string& parameters = each.parameter();
        // Only the parameters are lowered, so otherWord must come in lower case: "gacha" finds
        // "GACHA", while "Gacha" finds nothing. An empty otherWord is found at position 0 and so
        // matches any event.
        return parameters.find(word) != parameters.npos &&
               Engine::LowerCase(parameters).find(otherWord) != parameters.npos;
    });
    // The event found is not copied; it points into the list and keeps the whole of it alive.
    return event == list.end() ? Found<EventModel::EventDetail>::None()
                               : Found<EventModel::EventDetail>(events, *event);
}

// Looks through the first ten events; one further down counts as not running. The words are
// strings by value because they must outlast the wait.
Task<Found<EventModel::EventDetail>> FindCurrentEvent(std::string word, std::string otherWord) {
    constexpr int PageLength = 10;
    co_return FindEvent(co_await GetCurrentEvents(PageLength), word, otherWord);
}

bool IsCurrent(const Found<EventModel::EventDetail>& event) {
    return event && DateTime(event->end_date()) > DateTime::UtcNow();
}

Task<Found<EventModel::NewsResult>> GetRecentNews() {
    return cachedRecentNews.Get([] { return EventService::Instance().GetNews(1, 8); });
}
// Neither count nor language is part of the key, so callers of the same page and type should ask
// for the same count.
Task<Found<EventModel::NewsResult2>> GetRecentNewsV2(int page, LanguageId language, int newsType, int count) {
    return cachedNews[{page, newsType}].Get(
        [=] { return EventService::Instance().GetNewsV2(page, count, DescriptionOf(language), newsType); });
}
Task<Found<EventModel::NewsResult2>> GetFeaturedNews(LanguageId language) {
    return cachedFeaturedNews.Get(
        [language] { return EventService::Instance().GetFeaturedNews(DescriptionOf(language)); });
}
Task<Found<EventModel::TournamentResult>> GetTournaments() {
    return cachedTournament.Get(&EventService::GetTournaments);
}

}  // namespace Client::SessionData
