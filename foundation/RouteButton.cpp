// `RouteButton`: beside a button, it opens the screen that its template names.
#include <string>

#include "foundation/Button.h"
#include "foundation/MenuManager.h"

namespace Foundation {

class RouteButton : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f.Beside<Button>().Optional("route", route); }

private:
    std::string route;
};

ENGINE_COMPONENT(RouteButton);

void RouteButton::OnCreated() {
    Get<Button>()->ButtonUp.Add(this, [this] {
        if (!route.empty()) MenuManager::Show(route);
    });
}

}  // namespace Foundation
