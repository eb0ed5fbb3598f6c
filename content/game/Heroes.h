// Who the heroes are: what their documents, skills and recommended items and runes are made from.
#pragma once

#include <array>
#include <span>
#include <string_view>

#include "game/Role.h"
#include "game/ids/KsatriyaId.h"

namespace Content {

struct Hero {
    Game::KsatriyaId id;
    Game::Role role;
    /// What the three active skills are like; see Skills.cpp.
    std::array<std::string_view, 3> skills;
    /// What differs from others of the role.
    const char* statuses = "";

    bool IsMagical() const { return role == Game::Role::Mage || role == Game::Role::Support; }
};

std::span<const Hero> Heroes();

/// What the three variants of a skin's parts (head, body, weapon) look like, as 0xRRGGBB. The first is how it comes:
/// see client/figures/Design.cpp.
std::uint32_t GetSkinColor(int hero, int skin, int part, int variant);

}  // namespace Content
