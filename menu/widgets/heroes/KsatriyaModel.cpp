/*
 * Registers the components that a hero's model may carry, and switches off the objects of its
 * listed effects, skipping empty entries.
 */
#include "menu/widgets/heroes/KsatriyaModel.h"

namespace Menu {

using namespace Engine;

ENGINE_COMPONENT(KsatriyaSkinPartDisplay);
ENGINE_COMPONENT(KsatriyaVFXDisplay);
ENGINE_COMPONENT(KsatriyaCameraDisplay);

void KsatriyaVFXDisplay::DisableVFX() {
    for (const auto& effect : vfxList) {
        if (effect) effect->GetObject().SetActive(false);
    }
}

}  // namespace Menu
