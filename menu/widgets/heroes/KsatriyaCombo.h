// `KsatriyaCombo`: a button that tells what a hero's combo does while it is held.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "game/ids/ComboId.h"
#include "menu/widgets/heroes/KsatriyaDetails.h"
#include "menu/widgets/items/DetailCard.h"

namespace Menu {

// The card with the description, which is looked up anew at each Show.
class KsatriyaComboDetail : public DetailCard {
public:
    void Show(Game::ComboId combo);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> comboDescription;
};

// Show only notes the combo, and the card reads it at the next press. A card that is already open
// therefore keeps its text when the skin changes.
class KsatriyaCombo : public KsatriyaSubDetail {
public:
    // A combo has the same number as its hero, so all skins of a hero share one.
    void Show(Game::KsatriyaSkinId skin) override { currentComboId = Game::ComboId(int(HeroOf(skin))); }
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f("button", button)("detail", detail); }

private:
    Engine::Ref<Foundation::Button> button;
    Engine::Ref<KsatriyaComboDetail> detail;
    // Zero for no combo; a press then does nothing.
    Game::ComboId currentComboId{};
};

}  // namespace Menu
