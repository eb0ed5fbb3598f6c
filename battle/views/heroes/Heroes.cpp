// The heroes that move and sound as all do.
#include "battle/views/KsatriyaView.h"

namespace Game {

// Gives these heroes views that add nothing to KsatriyaView, so they move and sound as it decides.
// A hero that needs an override, as KSA001View does, gets a class of its own.
HERO_VIEW(KSA003View, KsatriyaView);
HERO_VIEW(KSA004View, KsatriyaView);
HERO_VIEW(KSA007View, KsatriyaView);
HERO_VIEW(KSA009View, KsatriyaView);
HERO_VIEW(KSA010View, KsatriyaView);
HERO_VIEW(KSA011View, KsatriyaView);
HERO_VIEW(KSA014View, KsatriyaView);
HERO_VIEW(KSA015View, KsatriyaView);
HERO_VIEW(KSA016View, KsatriyaView);
HERO_VIEW(KSA019View, KsatriyaView);
HERO_VIEW(KSA021View, KsatriyaView);
HERO_VIEW(KSA024View, KsatriyaView);
HERO_VIEW(KSA026View, KsatriyaView);
HERO_VIEW(KSA027View, KsatriyaView);
HERO_VIEW(KSA028View, KsatriyaView);
HERO_VIEW(KSA029View, KsatriyaView);

}  // namespace Game
