// `RuneIcon`: a coloured rune, as a stone for its level with the sign of its kind on it.
#pragma once

#include "engine/ui/Image.h"
#include "game/ids/RuneId.h"

namespace Menu {

class RuneIcon : public Engine::Component {
public:
    /// An invalid id clears the pictures; `NONE` hides them.
    virtual void SetData(Game::RuneId runeId);
    Game::RuneId GetRuneId() const { return runeId; }

    void Fields(Engine::FieldList& f) override { f("runeStone", runeStone)("runeIcon", runeIcon); }

private:
    Engine::Ref<Engine::Image> runeStone, runeIcon;
    Game::RuneId runeId = Game::RuneId::NONE;
};

}  // namespace Menu
