/*
 * Reads how often a task must be done from the mission's own tier, or from the document itself
 * when no tier has its id.
 */
#include "client/tables/MissionData.h"

namespace Client {

using Engine::Json;

int MissionData::GetMaxObjectiveCount(const Json& document, int mission) {
    for (const Json& tier : document["MissionDetails"].Items()) {
        const Json& id = tier["Id"];
        if (id.IsNumber() && id.ToInt() == mission) return tier["MaxObjectiveCount"].ToInt();
    }
    return document["MaxObjectiveCount"].ToInt();
}

int MissionData::GetMaxObjectiveCount(EventMissionId mission) {
    const auto tiers = Get(mission, MissionParameter::MissionDetails).Items();
    // An empty list has no last tier to read, hence the check.
    return tiers.empty() ? 0 : tiers.back()["MaxObjectiveCount"].ToInt();
}

}  // namespace Client
