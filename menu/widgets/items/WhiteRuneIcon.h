// `WhiteRuneIcon`: a white rune: the stone that all of them share, with its sign on it.
#pragma once

#include "engine/ui/Image.h"
#include "game/ids/RuneId.h"

namespace Menu {

class WhiteRuneIcon : public Engine::Component {
public:
    /// `NONE` shows a stone without a sign.
    virtual void SetData(Game::WhiteRuneId id);
    Game::WhiteRuneId GetWhiteRuneId() const { return whiteRuneId; }

    void Fields(Engine::FieldList& f) override { f("runeImage", runeImage)("runeIcon", runeIcon); }

private:
    Engine::Ref<Engine::Image> runeImage, runeIcon;
    Game::WhiteRuneId whiteRuneId = Game::WhiteRuneId::NONE;
};

}  // namespace Menu
