// `WhiteRuneChoice`: shows the player's white runes as tiles, so that he can choose one.
//
//     runes->RuneSelected.Add(this, [this](WhiteRuneId rune) { ... });
//     Forget(runes->Load());                                    // call it again to show new ones
#pragma once

#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "menu/runes/DetailedWhiteRuneListItem.h"

namespace Menu::Runes {

class WhiteRuneChoice : public Engine::Component {
public:
    /// Also raised with `NONE` after each `Load`.
    Engine::Event<Game::WhiteRuneId> RuneSelected;

    /// Loads the white runes of a colour: 9 are all.
    Engine::Task<void> Load(int colorCode = 9);

    void OnCreated() override;
    void OnDestroyed() override { RuneSelected.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    void Select(int rune);

    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<Engine::Text> emptyText;
    Engine::Ref<DetailedWhiteRuneListItem> runeSlotTemplate;
    Engine::Ref<Foundation::Busy> loading;
    Foundation::KeyedRows<int, DetailedWhiteRuneListItem> tiles;
};

}  // namespace Menu::Runes
