// Events that are on. They come in families, each with screens of its own: an event belongs to the family whose word
// its parameters hold.
//
//     const Found<EventDetail> event = co_await FindCurrentEvent("map");
//     TrackEvent(*event);                                  // what is told to the analytics services now is about it
#pragma once

#include <string>
#include <string_view>

#include "client/session/Events.h"

namespace Menu::Events {

using Client::SessionData::Found;
using EventDetail = trivanta::services::event::model::EventDetail;
using EventResult = trivanta::services::event::model::EventResult;

/// The first whose parameters hold that word, and the other one however it is written. None when no such event is on;
/// `IsUnknown()` when nobody knows.
Found<EventDetail> FindEvent(const Found<EventResult>& events, std::string_view word, std::string_view otherWord = {});
Engine::Task<Found<EventDetail>> FindCurrentEvent(std::string word, std::string otherWord = {});

/// The one in which a hero is put together from charms.
inline Engine::Task<Found<EventDetail>> FindCharmsEvent() { return FindCurrentEvent("combination", "gacha"); }

/// A number among its parameters; 0 when it has none of that name.
int GetEventNumber(const EventDetail& event, const char* parameter);

/// Labels what is told to the analytics services from now on.
void TrackEvent(const EventDetail& event);

}  // namespace Menu::Events
