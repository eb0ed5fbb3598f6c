// What the screens of events need to find theirs: see client/session/Events.h.
//
//     const Found<EventDetail> event = co_await FindCurrentEvent("map");
//     TrackEvent(*event);                                  // analytics events from now on belong to it
#pragma once

#include "client/session/Events.h"

namespace Menu::Events {

using Client::SessionData::FindCurrentEvent, Client::SessionData::FindEvent, Client::SessionData::IsCurrent;
using Client::SessionData::Found;
using EventDetail = trivanta::services::event::model::EventDetail;
using EventResult = trivanta::services::event::model::EventResult;

/// The event in which players put charms together to get a hero.
inline Engine::Task<Found<EventDetail>> FindCharmsEvent() { return FindCurrentEvent("combination", "gacha"); }

/// A number among its parameters; 0 when it has none of that name.
int GetEventNumber(const EventDetail& event, const char* parameter);

/// Marks all analytics events from now on with this event.
void TrackEvent(const EventDetail& event);

}  // namespace Menu::Events
