// `YantraCircle`: shows a rune page: the white rune in the middle, with the coloured slots around it.
//
//     circle->SlotSelected.Add(this, [this](int slot) { ... });         // slots count from 1; 0 is the white rune's
//     circle->Show(page.equippedWhiteRune, page.slots);
//     circle->Select(slot);
#pragma once

#include <map>

#include "engine/animation/Tween.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/CanvasGroup.h"
#include "menu/runes/YantraCircleRuneButton.h"
#include "menu/widgets/items/WhiteRuneIcon.h"

namespace Menu::Runes {

class YantraCircle : public Engine::Component, public Engine::IPlainTemplate {
public:
    static constexpr int WhiteSlot = 0;

    Engine::Event<int> SlotSelected;

    /// Slots that aren't among them are locked.
    void Show(Game::WhiteRuneId white, const std::map<int, Game::RuneId>& slots);
    /// None for a locked slot.
    std::optional<Game::RuneId> GetRune(int slot) const;
    /// Moves the ring to a slot. If no slot was selected, the ring appears there at once.
    void Select(int slot);
    void Deselect();
    /// Hides everything until the next page is shown.
    void Vanish();
    /// For pages that can't be changed: shows the runes' names beside them.
    void ShowNames();

    void OnCreated() override;
    void OnDestroyed() override;
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

private:
    Engine::Ref<Engine::Image> background, selectionIndicator;
    Engine::Ref<WhiteRuneIcon> whiteRune;
    Engine::Ref<Foundation::Tappable> whiteButton;
    std::vector<Engine::Ref<YantraCircleRuneButton>> runes;
    Engine::Ref<Engine::CanvasGroup> group;
    Engine::Tween tweener, fading;
};

}  // namespace Menu::Runes
