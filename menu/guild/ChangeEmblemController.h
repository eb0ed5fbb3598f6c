// `ChangeEmblemController`: a window in which a guild's master changes its emblem.
#pragma once

#include "engine/ui/PlainLayout.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/guild/EmblemEditor.h"

namespace Menu::Guilds {

// A window over the menu before it, which stays in view, with an emblem editor and buttons to
// close and to save. Saving is a coroutine, so the window can be closed while a save is still on
// its way.
class ChangeEmblemController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    Engine::Task<void> Save();

    Engine::Ref<EmblemEditor> editor;
    Engine::Ref<Foundation::Button> closeButton, saveButton;
    Engine::Ref<Foundation::Busy> loading;
};

}  // namespace Menu::Guilds
