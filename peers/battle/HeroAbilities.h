// The places of a hero's abilities in his lists, and what another body or an item puts in place of them.
#pragma once

#include <algorithm>

#include "game/ids/EquipmentPassiveId.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/MantraId.h"
#include "game/ids/SkillId.h"

namespace Peers {

inline constexpr int ActiveSkills = 3;
/// Behind the three and the passive one come those of the raksatriya, then those of the hero's other body.
inline constexpr int FirstRaksatriyaSkill = 4, FirstSkillOfOtherForm = FirstRaksatriyaSkill + ActiveSkills;

/// The heroes with a second body. The third skill of either leads to the other.
inline constexpr struct Form {
    Game::KsatriyaId hero, actsAs;
    Game::SkillId firstSkill;
    /// How long they stay in it, in milliseconds; 0: as long as they like.
    int duration;
} Forms[] = {
    {Game::KsatriyaId::KSA005, Game::KsatriyaId::KSA005Alter, Game::SkillId::SKI00511, 0},
    {Game::KsatriyaId::KSA022, Game::KsatriyaId::KSA022, Game::SkillId::SKI02211, 8000},
};

inline const Form* FormOf(Game::KsatriyaId hero) {
    const auto form = std::ranges::find(Forms, hero, &Form::hero);
    return form == std::end(Forms) ? nullptr : form;
}

/// The better mantra into which an item turns another one. It stands behind the three that every hero has.
inline constexpr struct Upgrade {
    Game::MantraId plain, better;
    Game::EquipmentPassiveStackType passive;
} Upgrades[] = {
    {Game::MantraId::MAN001, Game::MantraId::MAN201, Game::EquipmentPassiveStackType::UpgradeToArrival},
    {Game::MantraId::MAN002, Game::MantraId::MAN202, Game::EquipmentPassiveStackType::UpgradeToSubzero},
};
inline constexpr int BetterMantra = 3;

inline const Upgrade* UpgradeOf(Game::MantraId mantra) {
    const auto upgrade = std::ranges::find(Upgrades, mantra, &Upgrade::plain);
    return upgrade == std::end(Upgrades) ? nullptr : upgrade;
}

}  // namespace Peers
