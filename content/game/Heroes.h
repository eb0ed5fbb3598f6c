// The list of heroes, from which their documents, skills, and recommended items and runes are made.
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
    /// The kinds of the three active skills; see Skills.cpp.
    std::array<std::string_view, 3> skills;
    /// The statistics that differ from those of the hero's role.
    const char* statuses = "";
    /// The kind of the skill that works by itself.
    std::string_view passive = "Gift";

    bool IsMagical() const { return role == Game::Role::Mage || role == Game::Role::Support; }
};

std::span<const Hero> Heroes();

/// The colour of a variant of a skin's part (head, body, weapon), as 0xRRGGBB. The first variant is the skin's own: see
/// client/figures/Design.cpp.
std::uint32_t GetSkinColor(int hero, int skin, int part, int variant);

}  // namespace Content
