// The heroes that move and sound as all do.
#include "battle/views/KsatriyaView.h"

namespace Game {

HERO_VIEW(KsatriyaView, KSA003);
HERO_VIEW(KsatriyaView, KSA004);
HERO_VIEW(KsatriyaView, KSA007);
HERO_VIEW(KsatriyaView, KSA009);
HERO_VIEW(KsatriyaView, KSA010);
HERO_VIEW(KsatriyaView, KSA011);
HERO_VIEW(KsatriyaView, KSA014);
HERO_VIEW(KsatriyaView, KSA015);
HERO_VIEW(KsatriyaView, KSA016);
HERO_VIEW(KsatriyaView, KSA019);
HERO_VIEW(KsatriyaView, KSA021);
HERO_VIEW(KsatriyaView, KSA024);
HERO_VIEW(KsatriyaView, KSA026);
HERO_VIEW(KsatriyaView, KSA027);
HERO_VIEW(KsatriyaView, KSA028);
HERO_VIEW(KsatriyaView, KSA029);

}  // namespace Game
