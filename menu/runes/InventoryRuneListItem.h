// `InventoryRuneListItem`: a coloured rune in the player's collection.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "menu/widgets/items/RuneIcon.h"

namespace Menu::Runes {

// A tappable tile that stores no rune itself. SetData only writes to the widgets and SetSelected
// only switches the frame, so both can be called again and in either order.
class InventoryRuneListItem : public Foundation::Tappable {
public:
    void SetData(Game::RuneId rune, int quantity);
    void SetSelected(bool on) { selectedFrame->SetActive(on); }

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<RuneIcon> runeIcon;
    Engine::Ref<Engine::Text> runeName, runeLevel, runeQuantity;
    Engine::Ref<Engine::SceneObject> selectedFrame;
};

}  // namespace Menu::Runes
