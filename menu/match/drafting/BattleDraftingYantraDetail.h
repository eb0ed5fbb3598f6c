// `BattleDraftingYantraDetail`: shows the name and the white rune of the rune page for the battle.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/core/Task.h"
#include "engine/ui/Text.h"
#include "menu/widgets/items/WhiteRuneIcon.h"

namespace Menu::Match {

class BattleDraftingYantraDetail : public Engine::Component {
public:
    /// Pages count from 0.
    Engine::Task<void> SetData(int index);
    void Fields(Engine::FieldList& f) override { f("whiteRuneIcon", whiteRuneIcon)("yantraName", yantraName); }

private:
    Engine::Ref<WhiteRuneIcon> whiteRuneIcon;
    Engine::Ref<Engine::Text> yantraName;
    Engine::RequestNumber requests;
};

}  // namespace Menu::Match
