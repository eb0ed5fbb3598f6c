// `YantraCircleRuneButton`: one of the coloured slots around a page's white rune: locked, empty, or with a rune.
#pragma once

#include <optional>

#include "engine/animation/Tween.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "menu/widgets/items/RuneIcon.h"

namespace Menu::Runes {

class YantraCircleRuneButton : public Foundation::Tappable, public Engine::IPlainTemplate {
public:
    /// The colour of the runes that fit: 0 red, 1 blue, 2 green, 3 yellow.
    void SetColor(int colorCode);
    /// None for a locked slot.
    void SetData(std::optional<Game::RuneId> newRune);
    const std::optional<Game::RuneId>& GetRune() const { return rune; }
    /// For pages that can't be changed: shows the rune's name below its level.
    void ShowName() { showsName = true; }

    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

private:
    Engine::Ref<Engine::Image> fx, socket, addIcon, lockIcon;
    Engine::Ref<RuneIcon> runeIcon;
    Engine::Ref<Engine::Text> runeLevel, runeName;

    std::optional<Game::RuneId> rune = Game::RuneId::NONE;
    bool showsName = false;
    Engine::Tween landing;
};

}  // namespace Menu::Runes
