// `WhiteRuneCard`: a white rune with its name and what it does, or a word that there is none.
#pragma once

#include "engine/ui/Text.h"
#include "menu/widgets/items/WhiteRuneIcon.h"

namespace Menu::Runes {

class WhiteRuneCard : public Engine::Component {
public:
    void SetData(Game::WhiteRuneId rune);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<WhiteRuneIcon> whiteRuneIcon;
    Engine::Ref<Engine::Text> runeName, runeDescription;
};

}  // namespace Menu::Runes
