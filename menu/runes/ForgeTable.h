// `ForgeTable`: shows the two runes, the rune that they would become, and the price.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "menu/runes/ForgeMergeRuneSlot.h"

namespace Menu::Runes {

/// The result of joining two runes.
struct ForgePreview {
    /// If several runes are possible, one of them as an example.
    Game::RuneId rune = Game::RuneId::NONE;
    std::string text;
    int price = 0;
};

class ForgeTable : public Engine::Component {
public:
    /// The left slot, 0, and the right one, 1.
    ForgeMergeRuneSlot& GetSlot(int slot) const { return slot == 0 ? *runeButtonLeft : *runeButtonRight; }
    void ShowPreview(const ForgePreview& preview, bool isAffordable);
    void HidePreview();

    void Appear();
    /// Plays how the two runes are burnt.
    void Melt();

    void OnCreated() override;
    void OnDestroyed() override { moving.Kill(); }
    void Fields(Engine::FieldList& f) override;

private:
    void Stand();

    Engine::Ref<ForgeMergeRuneSlot> runeButtonLeft, runeButtonRight;
    Engine::Ref<RuneIcon> resultRune;
    Engine::Ref<Engine::Text> resultRuneText, priceText, notEnoughOriText;
    Engine::Sequence moving;
};

}  // namespace Menu::Runes
