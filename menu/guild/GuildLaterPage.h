// Stands in for the pages of guilds that aren't there yet.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/MenuController.h"

namespace Menu::Guilds {

class GuildOverviewPage : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override {
        SubMenuController::Fields(f);
        f("noticeText", noticeText);
    }

private:
    Engine::Ref<Engine::Text> noticeText;
};

}  // namespace Menu::Guilds
