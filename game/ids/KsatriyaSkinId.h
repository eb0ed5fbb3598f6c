// The heroes' skins, numbered by hero: hero × 100 + skin.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

// Integer division by 100 gives the hero back, which HeroOf in SkinNumbers.h relies on: KSA019_03
// = 1903 gives 19, and KSA901_00 = 90100 gives 901. A skin's own number therefore has to stay
// below 100, or it would count as another hero's. The numbers have gaps, as KSA009 has 00 and 02
// but no 01, so a hero's skins can't be found by counting up.
ENGINE_ENUM(KsatriyaSkinId, std::int32_t, NONE = 0, KSA001_00 = 100, KSA001_01 = 101, KSA003_00 = 300, KSA003_01 = 301,
            KSA003_02 = 302, KSA004_00 = 400, KSA004_01 = 401, KSA004_02 = 402, KSA005_00 = 500, KSA006_00 = 600,
            KSA006_01 = 601, KSA006_02 = 602, KSA007_00 = 700, KSA007_01 = 701, KSA008_00 = 800, KSA008_01 = 801,
            KSA009_00 = 900, KSA009_02 = 902, KSA010_00 = 1000, KSA010_01 = 1001, KSA011_00 = 1100, KSA011_01 = 1101,
            KSA011_02 = 1102, KSA012_00 = 1200, KSA012_01 = 1201, KSA012_02 = 1202, KSA013_00 = 1300, KSA013_01 = 1301,
            KSA013_02 = 1302, KSA014_00 = 1400, KSA014_01 = 1401, KSA015_00 = 1500, KSA015_01 = 1501, KSA016_00 = 1600,
            KSA016_01 = 1601, KSA017_00 = 1700, KSA017_01 = 1701, KSA017_02 = 1702, KSA018_00 = 1800, KSA019_00 = 1900,
            KSA019_03 = 1903, KSA020_00 = 2000, KSA020_01 = 2001, KSA021_00 = 2100, KSA022_00 = 2200, KSA023_00 = 2300,
            KSA024_00 = 2400, KSA025_00 = 2500, KSA026_00 = 2600, KSA026_01 = 2601, KSA027_00 = 2700, KSA028_00 = 2800,
            KSA029_00 = 2900, KSA030_00 = 3000, KSA901_00 = 90100);
using KsatriyaSkinIdUtil = Engine::EnumUtil<KsatriyaSkinId>;

// These values are unrelated to the skin numbers though some coincide: 101 is both BackToSchool
// and KSA001_01.
ENGINE_ENUM(KsatriyaSkinType, std::int32_t, NONE = 0, Seatma = 1, Dvanda = 2, Vriti = 3, Nivriti = 4, Limited = 50,
            BackToSchool = 101, NewYear = 102, SeasonZero = 1000, SeasonOne = 1001, SeasonTwo = 1002);

}  // namespace Game
