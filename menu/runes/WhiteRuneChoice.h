// `WhiteRuneChoice`: shows the player's white runes as tiles, so that he can choose one.
//
//     runes->RuneSelected.Add(this, [this](WhiteRuneId rune) { ... });
//     runes->Show(GetShowing());                                // reads them until they are known
#pragma once

#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "menu/runes/DetailedWhiteRuneListItem.h"
#include "menu/widgets/Reading.h"

namespace Menu::Runes {

class WhiteRuneChoice : public Engine::Component {
public:
    /// Also raised with `NONE`, when the list begins at its start.
    Engine::Event<Game::WhiteRuneId> RuneSelected;

    /// The white runes of a colour: 9 are all.
    void Show(const Engine::CancelToken& showing, int colorCode = 9);

    void OnCreated() override;
    void OnDestroyed() override { RuneSelected.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<void> Load(int colorCode);
    void Restart();
    void Select(int rune);

    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<Engine::Text> emptyText;
    Engine::Ref<DetailedWhiteRuneListItem> runeSlotTemplate;
    Engine::Ref<Foundation::Busy> loading;
    Foundation::KeyedRows<int, DetailedWhiteRuneListItem> tiles;
    Reading reading;
};

}  // namespace Menu::Runes
