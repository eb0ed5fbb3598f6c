#include "foundation/RouteButton.h"

#include "foundation/MenuManager.h"

namespace Foundation {

ENGINE_COMPONENT(RouteButton);

void RouteButton::OnCreated() {
    Get<Button>()->ButtonUp.Add(this, [this] {
        if (!route.empty()) MenuManager::Show(route);
    });
}

}  // namespace Foundation
