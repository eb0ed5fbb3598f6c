// `YantraMergeController`: two different runes of a level become one of a third kind.
#pragma once

#include "menu/runes/ForgeMergeController.h"

namespace Menu::Runes {

class YantraMergeController : public ForgeMergeController {
public:
    YantraMergeController();

protected:
    RuneSource GetRunes(int slot, RuneItem other) const override;
    Task<std::optional<ForgePreview>> LoadPreview(Game::RuneId left, Game::RuneId right) override;
    Task<std::optional<Game::RuneId>> Make(int leftItem, int rightItem) override;
};

}  // namespace Menu::Runes
