// The keys of the client's own data documents and texts, spelled as they stand there.
#pragma once

#include "engine/core/Enum.h"

namespace Client {

// The numbers hold within one list only: Name is 0 here but 1 in ItemParameter.
ENGINE_ENUM(LocalizedParameter, std::int32_t, Name = 0, Description = 1, Title = 2, Species = 3, Content = 4, Info = 5,
            Topic = 6);
using LocalizedParameterUtil = Engine::EnumUtil<LocalizedParameter>;

// Agrees with LocalizedParameter on 0 and 1, but 2 is FeaturesUnlock here and Title there.
ENGINE_ENUM(LocalizedMissionParameter, std::int32_t, Name = 0, Description = 1, FeaturesUnlock = 2);

ENGINE_ENUM(LocalizedET4MilestoneParameter, std::int32_t, AlbumStory = 0);

ENGINE_ENUM(LocalizedBibliothecaParameter, std::int32_t, Category = 0, Rev = 1, LayoutsList = 2, ImageNamesList = 3);

// Id comes first and pushes Name and Description one further than in the lists of texts.
ENGINE_ENUM(ItemParameter, std::int32_t, Id = 0, Name = 1, Description = 2, Type = 3, Category = 4, Price = 5,
            ItemImageIcon = 6);

ENGINE_ENUM(BoxParameter, std::int32_t, AnimationType = 0);

ENGINE_ENUM(MissionParameter, std::int32_t, MaxObjectiveCount = 0, ProgressType = 1, GuildMissionType = 2,
            CompletedMissionType = 3, MissionDetails = 4);

ENGINE_ENUM(EquipmentBuildParameter, std::int32_t, BuildName = 0, Equipments = 1);

}  // namespace Client
