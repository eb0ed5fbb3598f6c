// The goals of missions. The tiers of a mission share a document, and each asks for more than the one before.
#include "client/tables/MissionData.h"
#include "content/Packer.h"
#include "content/client/Goals.h"

namespace Content {

namespace {

using namespace Client;
using Engine::Json;

/// The first mission of each family only has to be done once; the others are counted.
template <MissionData::Mission Id>
void PackFamily(Packer& out) {
    std::map<std::string, Json> groups;
    int place = 0;
    for (const Id id : Engine::ValuesOf<Id>()) {
        const int number = static_cast<int>(id);
        if constexpr (MissionData::TieredMission<Id>) {
            Json& group = groups[MissionData::GetBulkId(id)];
            if (!group.Exists()) {
                group.Set("ProgressType", place++ == 0 ? 1 : 0).Set("GuildMissionType", number / 10000);
                group.Set("CompletedMissionType", number / 100 % 2 + 1);
            }
            Json tiers = group["MissionDetails"];
            const int count = GoalOfMission(static_cast<std::size_t>(number % 100 - 1));
            group.Set("MissionDetails", tiers.Add(Json().Set("Id", number).Set("MaxObjectiveCount", count)));
        } else {
            // A match a day is enough for the first week.
            constexpr int FirstWeek[] = {1, 2, 1, 1, 1, 2, 1, 1, 30, 3, 1, 3, 2, 2, 1, 5, 1, 3, 1, 10000, 2};
            const auto index = static_cast<std::size_t>(place);
            const int count = std::same_as<Id, NewPlayerMissionId>    ? FirstWeek[index]
                              : std::same_as<Id, BeginnerMilestoneId> ? GoalsOfFirstSteps[index]
                                                                      : GoalOfMission(index);
            groups[TextOf(id)].Set("ProgressType", place++ == 0 ? 1 : 0).Set("MaxObjectiveCount", count);
        }
    }
    for (const auto& [name, document] : groups) out.AddJson(MissionData::FamilyOf(Id()).bundle, name, document);
}

void PackMissions(Packer& out) {
    PackFamily<BeginnerMilestoneId>(out);
    PackFamily<NewPlayerMissionId>(out);
    PackFamily<EventAnniversaryMissionId>(out);
    PackFamily<EventCollaboration1MissionId>(out);
    PackFamily<EventMissionType>(out);
    PackFamily<DailyMissionId>(out);
    PackFamily<EventMissionId>(out);
    PackFamily<Services::GuildMissionId>(out);
    PackFamily<KsatriyaMasteryMissionId>(out);
}
CONTENT(PackMissions);

}  // namespace
}  // namespace Content
