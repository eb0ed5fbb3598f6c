// `ChangeRunePopup`: the runes that fit a slot, each compared with the one that is there.
#pragma once

#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/runes/RuneCard.h"
#include "menu/runes/RuneChoice.h"

namespace Menu::Runes {

class ChangeRunePopup : public Foundation::Popup<Game::RuneId> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Task<void> UpdateData(int color, int page);

    Engine::Ref<RuneChoice> runeList;
    Engine::Ref<RuneCard> currentRuneSlot, selectedRuneSlot;
    Engine::Ref<Foundation::Button> changeRuneButton, closeButton;
    Engine::Ref<Foundation::Busy> loading;
    Game::RuneId currentRuneId = Game::RuneId::NONE;
};

}  // namespace Menu::Runes
