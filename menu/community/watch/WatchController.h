// `WatchController`: matches and videos to watch, and the player's own broadcast.
#pragma once

#include "foundation/MenuController.h"

namespace Menu::Community {

class WatchController : public Foundation::TabbedMenuController {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    std::string GetDefaultTab() const override { return "spectate"; }
};

}  // namespace Menu::Community
