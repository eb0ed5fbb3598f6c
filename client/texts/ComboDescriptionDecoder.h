// `ComboDescriptionDecoder`: what a hero's combo does, as players read it. Its descriptions are written like those of
// skills (see SkillDescriptionDecoder.h), with values of the combo and of its buffs only.
//
//     label->SetText(ComboDescriptionDecoder::Describe(combo, &hero));
//
// Menus have no hero.
#pragma once

#include <string>
#include <string_view>

#include "game/ids/ComboId.h"

namespace Game {
class KsatriyaModel;
}

namespace Client::ComboDescriptionDecoder {

std::string Describe(Game::ComboId combo, Game::KsatriyaModel* hero = nullptr);
/// Expands any text as if it were a combo's.
std::string GetComboDescription(std::string_view text, Game::ComboId combo, Game::KsatriyaModel* hero = nullptr);

}  // namespace Client::ComboDescriptionDecoder
