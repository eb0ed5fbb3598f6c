// `ChangeGuildInitialController`: the guild's three or four letters.
#pragma once

#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/guild/GuildTextInput.h"

namespace Menu::Guilds {

/// The present ones when the player changes his mind.
Engine::Task<std::string> AskInitial(std::string current);

class ChangeGuildInitialController : public Foundation::Popup<std::string> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<GuildTextInput> initialInput;
    Engine::Ref<Foundation::Button> cancelButton, changeButton;
};

}  // namespace Menu::Guilds
