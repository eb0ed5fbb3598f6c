// `DetailedRuneListItem`: a rune that the player can choose, with its statistics and the number of copies.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "menu/widgets/items/RuneIcon.h"
#include "menu/widgets/items/YantraStatusSlot.h"

namespace Menu::Runes {

class DetailedRuneListItem : public Foundation::Tappable {
public:
    void SetData(Game::RuneId rune, int quantity);
    /// Shows that all copies are on pages.
    void SetEquippedIndicatorActive(bool on) { equippedText->GetObject().SetActive(on); }
    void SetSelected(bool on) { selectedFrame->SetActive(on); }

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<RuneIcon> runeIcon;
    Engine::Ref<Engine::Text> runeNameText, runeLevelText, runeQuantityText, equippedText;
    std::vector<Engine::Ref<YantraStatusSlot>> statusSlots;
    Engine::Ref<Engine::SceneObject> selectedFrame;
};

}  // namespace Menu::Runes
