// `LaterScreen`: stands in for a menu that isn't there yet, so that its button leads somewhere and Back leads home. The
// routes are rows of LaterScreens.cpp: whoever builds a menu deletes its row.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/MenuController.h"

namespace Menu::Shell {

class LaterScreen : public Foundation::MenuController {
public:
    void Fields(Engine::FieldList& f) override {
        MenuController::Fields(f);
        f("noticeText", noticeText);
    }

private:
    Engine::Ref<Engine::Text> noticeText;
};

}  // namespace Menu::Shell
