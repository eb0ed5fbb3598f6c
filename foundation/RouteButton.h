// `RouteButton`: beside a button, it opens the screen that its template names.
#pragma once

#include <string>

#include "foundation/Button.h"

namespace Foundation {

class RouteButton : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f.Beside<Button>().Optional("route", route); }

private:
    std::string route;
};

}  // namespace Foundation
