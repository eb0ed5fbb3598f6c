// `ChangeWhiteRunePopup`: the white runes of the player, to put another one into a page.
#pragma once

#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/runes/WhiteRuneCard.h"
#include "menu/runes/WhiteRuneChoice.h"

namespace Menu::Runes {

class ChangeWhiteRunePopup : public Foundation::Popup<Game::WhiteRuneId> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;
    void OnClose() override;

private:
    Engine::Ref<WhiteRuneChoice> runeList;
    Engine::Ref<WhiteRuneCard> currentRuneSlot, changedRuneSlot;
    Engine::Ref<Foundation::Button> changeRuneButton, closeButton;
};

}  // namespace Menu::Runes
