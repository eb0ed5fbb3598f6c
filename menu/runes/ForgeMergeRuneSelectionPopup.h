// `ForgeMergeRuneSelectionPopup`: the runes that can be forged or merged. Opened by `ChooseRuneItem` (ChooseRune.h).
#pragma once

#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/runes/ChooseRune.h"
#include "menu/runes/RuneCard.h"
#include "menu/runes/RuneChoice.h"

namespace Menu::Runes {

// The answer names a rune and one particular copy of it, since joining runes uses up copies by
// their item ids.
class ForgeMergeRuneSelectionPopup : public Foundation::Popup<RuneItem> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    using OwnedRunes = Client::SessionData::OwnedRunes;
    Engine::Task<void> Load(Engine::Task<OwnedRunes> runes);
    void Select(Game::RuneId rune);

    Engine::Ref<RuneChoice> runeList;
    Engine::Ref<RuneCard> currentRuneSlot;
    Engine::Ref<Foundation::Button> confirmButton, exitButton;
    Engine::Ref<Foundation::Busy> loading;

    OwnedRunes inventory;
    // Item ids rather than rune ids, because of two copies of the same rune one can be on a page
    // and the other free.
    std::vector<int> usedRuneItemIds;
};

}  // namespace Menu::Runes
