// What can be claimed in the events of these weeks, for the red dots on the way there.
//
//     if (const auto count = co_await CountWaitingRewards(EventFamily::Map)) SetShown(*count > 0);
#pragma once

#include <optional>

#include "client/session/Events.h"
#include "engine/core/Enum.h"
#include "engine/core/Task.h"

namespace Client::SessionData {

/// `FirstWeek` are the new player's seven days. The guests have vouchers besides their missions.
ENGINE_ENUM(EventFamily, std::int32_t, Hero, Map, Anniversary, Guests, GuestMissions, Charms, FirstWeek);

/// The one that runs now, if there is one. `FirstWeek` isn't among the events.
Engine::Task<Found<EventModel::EventDetail>> FindEventOf(EventFamily family);
/// 0 while no such event runs; nothing when the back end can't tell.
Engine::Task<std::optional<int>> CountWaitingRewards(EventFamily family);

}  // namespace Client::SessionData
