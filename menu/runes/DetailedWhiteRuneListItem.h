// `DetailedWhiteRuneListItem`: a white rune that the player has, with what it does.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "menu/widgets/items/WhiteRuneIcon.h"

namespace Menu::Runes {

class DetailedWhiteRuneListItem : public Foundation::Tappable {
public:
    void SetData(Game::WhiteRuneId rune);
    void SetSelected(bool on) { selectedFrame->SetActive(on); }

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<WhiteRuneIcon> whiteRuneIcon;
    Engine::Ref<Engine::Text> runeName, runeDescription;
    Engine::Ref<Engine::SceneObject> selectedFrame;
};

}  // namespace Menu::Runes
