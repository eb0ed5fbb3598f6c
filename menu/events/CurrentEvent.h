// Finds the events that run now. Events come in families, each with its own screens. An event belongs to a family if
// its parameters contain the family's word.
//
//     const Found<EventDetail> event = co_await FindCurrentEvent("map");
//     TrackEvent(*event);                                  // analytics events from now on belong to it
#pragma once

#include <string>
#include <string_view>

#include "client/session/Events.h"

namespace Menu::Events {

using Client::SessionData::Found;
using EventDetail = trivanta::services::event::model::EventDetail;
using EventResult = trivanta::services::event::model::EventResult;

/// The first event whose parameters contain `word`, and also `otherWord`, that one in upper or lower case. None when no
/// such event runs; `IsUnknown()` when the back end can't tell.
Found<EventDetail> FindEvent(const Found<EventResult>& events, std::string_view word, std::string_view otherWord = {});
Engine::Task<Found<EventDetail>> FindCurrentEvent(std::string word, std::string otherWord = {});

/// Whether an event that was found is still on. Another one of its family may follow it.
bool IsCurrent(const Found<EventDetail>& event);

/// The event in which players put charms together to get a hero.
inline Engine::Task<Found<EventDetail>> FindCharmsEvent() { return FindCurrentEvent("combination", "gacha"); }

/// A number among its parameters; 0 when it has none of that name.
int GetEventNumber(const EventDetail& event, const char* parameter);

/// Marks all analytics events from now on with this event.
void TrackEvent(const EventDetail& event);

}  // namespace Menu::Events
