#include "engine/ui/CanvasGroup.h"

namespace Engine {

ENGINE_COMPONENT(CanvasGroup);

bool CanvasGroup::Shape(Appearance& appearance) const {
    if (!IsEnabled()) return true;
    appearance.alpha *= alpha;
    appearance.blocksTouches &= blocksTouches;
    appearance.interactable &= interactable;
    return true;
}

}  // namespace Engine
