// Finds out how far the player has come on an event's map: which milestones he sees, and which chapter he is in.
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
        /// The progress on the way from the milestone before to this one.
        int progress, target;
    };
    /// The milestones that are shown: all of the finished chapters, and those of the present one up to the next goal.
    /// The first three are always shown.
    std::vector<Step> steps;
    /// The chapter he is in, or the next one to open; none where there are no chapters.
    const EventMapItem* current = nullptr;
};

/// All that it points to belongs to the map.
MapWalk WalkMap(const EventMapResult& map, Engine::DateTime now);

}  // namespace Menu::Events
