// `CustomizeGuildEmblemPopupController`: the emblem of a guild that is being founded.
#pragma once

#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/guild/EmblemEditor.h"

namespace Menu::Guilds {

/// As it was when the player changes his mind.
Engine::Task<EmblemLayers> CustomizeEmblem(EmblemLayers emblem);

class CustomizeGuildEmblemPopupController : public Foundation::Popup<EmblemLayers> {
public:
    CustomizeGuildEmblemPopupController() : Popup(DefaultEmblem) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<EmblemEditor> editor;
    Engine::Ref<Foundation::Button> closeButton, saveButton;
};

}  // namespace Menu::Guilds
