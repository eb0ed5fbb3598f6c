/*
 * Reads a mission's target count from its JSON, with the document's own count as the fallback.
 */
#include "client/MissionData.h"

namespace Client {

int MissionData::GetMaxObjectiveCount(const Engine::Json& document, int tier) {
    const Engine::Json* count = &document["MaxObjectiveCount"];
    for (const Engine::Json& details : document["MissionDetails"].Items()) {
        const Engine::Json& id = details["Id"];  // without one they hold for all tiers
        // The loop doesn't stop at a match, so the last fitting entry wins.
        if (!id.Exists() || (id.IsNumber() && id.ToInt() == tier)) count = &details["MaxObjectiveCount"];
    }
    return count->ToInt();
}

}  // namespace Client
