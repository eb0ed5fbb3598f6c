/*
 * Goes through the chapters in order and collects the milestones to show, up to the first chapter
 * that hasn't begun or isn't finished. Each step holds the progress since the milestone before it,
 * so that a piece of road can be filled by itself.
 */
#include "menu/events/map/MapWalk.h"

#include "engine/core/NearestInt.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

MapWalk WalkMap(const EventMapResult& map, Engine::DateTime now) {
    constexpr std::size_t AlwaysSeen = 3;
    MapWalk walk;
    bool isPreviousDone = true;
    for (const EventMapItem& chapter : map.map_list()) {
        walk.current = &chapter;
        // The chapter is already noted as current here, so one that is yet to open is still
        // reported, though without steps.
        if (Engine::DateTime(chapter.start_date()) > now) break;
        std::int64_t reached = 0;  // up to the milestone before
        for (const EventMapMilestone& milestone : chapter.milestone()) {
            const bool isFirst = &milestone == &chapter.milestone(0);
            // With a progress of 120 and goals at 50, 100, 250 and 400, the walk stops before 400,
            // as 250 isn't reached. The step to 250 then has a progress of 20 and a target of 150.
            // The progress isn't clamped: the step to 50 has 120 of 50, and a step beyond the next
            // goal has a negative one.
            if (!isFirst && walk.steps.size() >= AlwaysSeen && chapter.progress() < reached) break;
            walk.steps.push_back({&chapter, &milestone, isPreviousDone,
                                  Engine::NearestInt(chapter.progress() - reached),
                                  Engine::NearestInt(milestone.target_energy() - reached)});
            reached = milestone.target_energy();
            isPreviousDone = milestone.done();
        }
        if (chapter.progress() < chapter.max_energy()) break;
    }
    return walk;
}

}  // namespace Menu::Events
