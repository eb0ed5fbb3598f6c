/*
 * Multiplies alphas down the tree and can only switch touches off, never on again.
 */
#include "engine/ui/CanvasGroup.h"

namespace Engine {

ENGINE_COMPONENT(CanvasGroup);

bool CanvasGroup::Shape(Appearance& appearance) const {
    if (!IsEnabled()) return true;
    appearance.alpha *= alpha;
    appearance.blocksTouches &= blocksTouches;
    return true;
}

}  // namespace Engine
