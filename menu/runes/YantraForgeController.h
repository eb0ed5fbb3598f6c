// `YantraForgeController`: two runes of a kind become one of a higher level.
#pragma once

#include "menu/runes/ForgeMergeController.h"

namespace Menu::Runes {

class YantraForgeController : public ForgeMergeController {
public:
    YantraForgeController();

protected:
    RuneSource GetRunes(int slot, RuneItem other) const override;
    Task<std::optional<ForgePreview>> LoadPreview(Game::RuneId left, Game::RuneId right) override;
    Task<std::optional<Game::RuneId>> Make(int leftItem, int rightItem) override;
};

}  // namespace Menu::Runes
