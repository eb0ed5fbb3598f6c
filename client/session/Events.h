// What is on: the happy hours, the events of these weeks, news and tournaments.
#pragma once

#include <string>
#include <string_view>
#include <utility>

#include "client/ids/LanguageId.h"
#include "client/session/Found.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Client::SessionData {

namespace EventModel = trivanta::services::event::model;

Task<Found<EventModel::HappyHourResult>> GetHappyHour();
/// Whether it is happy hour now, and the hour's id.
Task<std::pair<Answer, int>> IsInsideHappyHour();

Task<Found<EventModel::EventResult>> GetCurrentEvents();
/// The first `count` of the current events.
Task<Found<EventModel::EventResult>> GetCurrentEvents(int count);
Task<Found<EventModel::EventResultById>> GetEventById(int eventId);
/// The value of one of an event's settings; empty when it has none of that name.
std::string GetEventParameterValue(const EventModel::EventDetail& detail, const std::string& parameter);

// Events come in families, each with its own screens. An event belongs to a family if its parameters contain the
// family's word.

/// The first event whose parameters contain `word`, and also `otherWord`, that one in upper or lower case. None when no
/// such event runs; `IsUnknown()` when the back end can't tell.
Found<EventModel::EventDetail> FindEvent(const Found<EventModel::EventResult>& events, std::string_view word,
                                         std::string_view otherWord = {});
Task<Found<EventModel::EventDetail>> FindCurrentEvent(std::string word, std::string otherWord = {});
/// Whether an event that was found is still on. Another one of its family may follow it.
bool IsCurrent(const Found<EventModel::EventDetail>& event);

Task<Found<EventModel::NewsResult>> GetRecentNews();
// The news, kept for half a minute in the language in which they were read first.
Task<Found<EventModel::NewsResult2>> GetRecentNewsV2(int page, LanguageId language, int newsType, int count);
Task<Found<EventModel::NewsResult2>> GetFeaturedNews(LanguageId language);
Task<Found<EventModel::TournamentResult>> GetTournaments();

}  // namespace Client::SessionData
