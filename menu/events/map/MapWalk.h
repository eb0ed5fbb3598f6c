// How far the player has come on the map of an event: which milestones he sees, and which chapter he is in.
#pragma once

#include <vector>

#include "engine/core/DateTime.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Menu::Events {

using EventMapResult = trivanta::services::event::model::EventMapResult;
using EventMapItem = trivanta::services::event::model::EventMapItem;
using EventMapMilestone = trivanta::services::event::model::EventMapMilestone;

struct MapWalk {
    struct Step {
        const EventMapItem* chapter;
        const EventMapMilestone* milestone;
        bool isPreviousDone;
        /// On the way to it, from the one before.
        int progress, target;
    };
    /// The steps that are seen: all of the finished chapters, and the present one's as far as the next to be reached.
    /// The first three always are.
    std::vector<Step> steps;
    /// The chapter he is in, or the next one to open; none where there are no chapters.
    const EventMapItem* current = nullptr;
};

/// All that it points to belongs to the map.
MapWalk WalkMap(const EventMapResult& map, Engine::DateTime now);

}  // namespace Menu::Events
