// The units that nobody plays, with the copies that tutorials use for either side.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

// The tutorial copies are 10010 + number for side A and 10020 + number for side B, so MNI006
// becomes 10016 and 10026. There is no None: 0 is not a declared minion.
ENGINE_ENUM(MinionId, std::int32_t, MNI001 = 1, MNI002 = 2, MNI003 = 3, MNI004 = 4, MNI005 = 5, MNI006 = 6,
            TUT_MNI001A = 10011, TUT_MNI002A = 10012, TUT_MNI003A = 10013, TUT_MNI004A = 10014, TUT_MNI005A = 10015,
            TUT_MNI006A = 10016, TUT_MNI001B = 10021, TUT_MNI002B = 10022, TUT_MNI003B = 10023, TUT_MNI004B = 10024,
            TUT_MNI005B = 10025, TUT_MNI006B = 10026);

// Skill number × 10 + the unit's place: 2902 × 10 + 1 = 29021.
ENGINE_ENUM(SummonedUnitId, std::int32_t, SU_SKI02902_1 = 29021, SU_SKI02912_1 = 29121);

// Here a tutorial copy is 1000 + number, and one copy serves without a side.
ENGINE_ENUM(CreepId, std::int32_t, CRE001 = 1, CRE002 = 2, CRE003 = 3, CRE004 = 4, CRE005 = 5, CRE001TUT = 1001,
            CRE002TUT = 1002, CRE003TUT = 1003, CRE004TUT = 1004, CRE005TUT = 1005);

ENGINE_ENUM(CreepCampId, std::int32_t, None = 0, Camp01 = 1, Camp02 = 2, Camp03 = 3, Camp04 = 4, Camp05 = 5);

ENGINE_ENUM(RaksasaId, std::int32_t, RAK = 1, RAKTUT = 1001);

ENGINE_ENUM(RaksasaCampId, std::int32_t, None = 0, RAKCamp = 1, RAKCampTut = 1001);

ENGINE_ENUM(YaksaId, std::int32_t, YAK = 1, YAKTUT = 1001);

ENGINE_ENUM(YaksaCampId, std::int32_t, None = 0, YAKCamp = 1, YAKCampTut = 1001);

// Numbered like the minions' copies: TWR003 becomes 10013 for A and 10023 for B.
ENGINE_ENUM(TowerId, std::int32_t, None = 0, TWR001 = 1, TWR002 = 2, TWR003 = 3, TUT_TWR001A = 10011,
            TUT_TWR002A = 10012, TUT_TWR003A = 10013, TUT_TWR001B = 10021, TUT_TWR002B = 10022, TUT_TWR003B = 10023);

ENGINE_ENUM(AncientId, std::int32_t, None = 0, ANC001 = 1, TUT_ANC001A = 10011, TUT_ANC001B = 10021);
using AncientIdUtil = Engine::EnumUtil<AncientId>;

ENGINE_ENUM(MegaAncientId, std::int32_t, None = 0, MEGA001 = 1, TUT_MEGA001A = 10011, TUT_MEGA001B = 10021);

// The last digit tells A from B, and the tens tell the kind. An id is not a TempleType:
// BuffTempleB is 2, and so is the type ArtifactTemple.
ENGINE_ENUM(TempleId, std::int32_t, None = 0, BuffTempleA = 1, BuffTempleB = 2, ArtifactTempleA = 11,
            ArtifactTempleB = 12);

ENGINE_ENUM(TempleType, std::int32_t, None = 0, BuffTemple = 1, ArtifactTemple = 2);

/// What an artifact temple gives.
ENGINE_ENUM(ArtifactId, std::int32_t, None = 0, Healing = 1, Vision = 2, Teleportation = 3, MantraRefresh = 4);

}  // namespace Game
