// `YantraTotals`: shows a rune page's white rune, and the sums of its other runes.
//
//     totals->Show(index);                                              // pages count from 0
//     totals->Show(*page);
#pragma once

#include <optional>

#include "engine/core/RequestNumber.h"
#include "engine/core/Task.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/KeyedRows.h"
#include "game/tables/YantraData.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/items/WhiteRuneIcon.h"
#include "menu/widgets/items/YantraStatusSlot.h"

namespace Menu {

class YantraTotals : public Engine::Component {
public:
    void Show(int index) {
        reading.Begin([=, this] { return Load(index); });
    }
    /// Values that are different from those of the page before light up.
    void Show(const Game::YantraPage& page);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// False when the page can't be read.
    Engine::Task<bool> Load(int index);

    Engine::Ref<WhiteRuneIcon> whiteRuneIcon;
    Engine::Ref<Engine::Text> yantraName, whiteRuneName, whiteRuneDescription;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<YantraStatusSlot> statusSlotPrefab;
    Foundation::KeyedRows<Game::RuneParameter, YantraStatusSlot> statusList;
    std::optional<Game::YantraPage> shown;
    Engine::RequestNumber requests;
    Reading reading;
};

}  // namespace Menu
