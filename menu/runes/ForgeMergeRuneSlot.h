// `ForgeMergeRuneSlot`: a place for one of the two runes that become one. A tap chooses the rune.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "menu/widgets/items/RuneIcon.h"
#include "menu/widgets/items/YantraStatusSlot.h"

namespace Menu::Runes {

class ForgeMergeRuneSlot : public Foundation::Tappable {
public:
    void SetData(Game::RuneId rune);
    /// The rune is on one of the player's pages, and would go from there.
    void ShowWarning(bool on) { equippedText->GetObject().SetActive(on); }

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<RuneIcon> runeIcon;
    Engine::Ref<Engine::Text> runeName, runeLevel, hintText, equippedText;
    Engine::Ref<Engine::SceneObject> addSign;
    std::vector<Engine::Ref<YantraStatusSlot>> statusSlots;
};

}  // namespace Menu::Runes
