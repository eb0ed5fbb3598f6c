// `MissionData`: what missions demand, for every family of missions alike.
//
//     const int target = MissionData::GetMaxObjectiveCount(DailyMissionId(id));
//     if (MissionData::GetMissionProgressType(EventMissionType(type)) == MissionProgressType::Bool) ...
//     name->SetText(LocalizedData::GetDailyMissionString(MissionData::GetBulkId(id), LocalizedMissionParameter::Name));
//
// What a document doesn't tell is 0. The tiers of a mission share a document, and their texts.
#pragma once

#include "client/ids/MissionIds.h"
#include "client/ids/Parameters.h"
#include "game/tables/Table.h"
#include "services/clients/ids/GuildMissionId.h"

namespace Client::MissionData {

struct Family {
    const char* bundle;
    bool hasTiers = false;
};

constexpr Family FamilyOf(BeginnerMilestoneId) { return {"data/beginnermilestone"}; }
constexpr Family FamilyOf(NewPlayerMissionId) { return {"data/newplayermission"}; }
constexpr Family FamilyOf(EventAnniversaryMissionId) { return {"data/eventanniversarymission"}; }
constexpr Family FamilyOf(EventCollaboration1MissionId) { return {"data/eventcollaboration1mission"}; }
constexpr Family FamilyOf(EventMissionType) { return {"data/eventmissiontype"}; }
constexpr Family FamilyOf(DailyMissionId) { return {"data/dailymission", true}; }
constexpr Family FamilyOf(EventMissionId) { return {"data/eventmission", true}; }
constexpr Family FamilyOf(Services::GuildMissionId) { return {"data/guildmission", true}; }
constexpr Family FamilyOf(KsatriyaMasteryMissionId) { return {"data/ksatriyamasterymission", true}; }

template <class Id>
concept Mission = requires { FamilyOf(Id()); };
template <class Id>
concept TieredMission = Mission<Id> && FamilyOf(Id()).hasTiers;

/// The name that all tiers share, of their document and their texts: "MIS001--" for `MIS00102`. Empty for an unknown
/// mission.
template <TieredMission Id>
std::string GetBulkId(Id mission) {
    return Game::GetBulkId(NameOf(mission));
}

template <Mission Id>
const Engine::Json& GetDocument(Id mission) {
    constexpr int Tiers = TieredMission<Id> ? 100 : 1;
    constexpr auto NameOfDocument = [](std::int64_t group) {
        if constexpr (TieredMission<Id>) return GetBulkId(Id(group * Tiers + 1));
        return TextOf(Id(group));
    };
    static Game::Detail::TableReader reader(FamilyOf(Id()).bundle, NameOfDocument, Engine::InfoOf<MissionParameter>(),
                                            Game::MissingKeys::Silent);
    return reader.FindDocument(static_cast<int>(mission) / Tiers);
}
template <Mission Id>
const Engine::Json& Get(Id mission, MissionParameter key) {
    return GetDocument(mission)[NameOf(key)];
}

/// How often a mission's task has to be done.
int GetMaxObjectiveCount(const Engine::Json& document, int mission);
template <Mission Id>
int GetMaxObjectiveCount(Id mission) {
    return GetMaxObjectiveCount(GetDocument(mission), static_cast<int>(mission));
}
/// All tiers of an event's mission demand what the last one does.
int GetMaxObjectiveCount(EventMissionId mission);

template <Mission Id>
MissionProgressType GetMissionProgressType(Id mission) {
    return MissionProgressType(Get(mission, MissionParameter::ProgressType).ToInt());
}

template <TieredMission Id>
int GetTotalTier(Id mission) {
    return static_cast<int>(Get(mission, MissionParameter::MissionDetails).Items().size());
}

// ---- Daily missions ----

struct MissionDetailsData {
    DailyMissionId missionId;
    int maxObjectiveCount = 0;
};
inline MissionDetailsData GetDailyMissionDetailData(DailyMissionId mission) {
    return {mission, GetMaxObjectiveCount(mission)};
}
inline constexpr auto GetDailyMissionProgressType = GetMissionProgressType<DailyMissionId>;
inline constexpr auto GetTotalTierDailyMission = GetTotalTier<DailyMissionId>;

// ---- Missions of guilds ----

inline constexpr auto GetGuildMissionProgressType = GetMissionProgressType<Services::GuildMissionId>;
inline GuildMissionType GetGuildMissionType(Services::GuildMissionId mission) {
    return GuildMissionType(Get(mission, MissionParameter::GuildMissionType).ToInt());
}
inline CompletedMissionType GetCompletedMissionType(Services::GuildMissionId mission) {
    return CompletedMissionType(Get(mission, MissionParameter::CompletedMissionType).ToInt());
}

}  // namespace Client::MissionData
