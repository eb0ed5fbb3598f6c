// `Design`: which body a figure has, as templates name it; and what that looks like.
//
//     const Looks looks = GetLooks({.body = "hero", .number = 7, .bearing = Bearing::Tank}, Side::Ally);
//
// Heroes follow from their number and role. All other bodies are called as they are listed in Design.cpp: "beast",
// "tower", "palm".
#pragma once

#include <array>
#include <string>

#include "client/figures/BodyPainter.h"
#include "client/figures/Side.h"

namespace Client {

struct Design {
    std::string body;
    /// A hero's number, its role, and which of its skins it wears.
    int number = 0;
    Bearing bearing = Bearing::Tank;
    int skin = 0;
    /// Colours that the hero wears in place of its own, as 0xRRGGBB: on its head, on its body, on its weapon. 0 for
    /// none.
    std::array<std::uint32_t, 3> tints{};

    friend auto operator<=>(const Design&, const Design&) = default;
    friend bool operator==(const Design&, const Design&) = default;
};

/// By what one knows a hero, in battle and on its portraits.
struct HeroFeatures {
    Engine::Color cloth, metal, hair, skin;
    bool hasHalo, hasVisor, hasBeard;
    enum Headdress : std::uint8_t { Crown, Horns, Spire, Plume, Bare } headdress;
};
HeroFeatures GetHeroFeatures(int number, int skin);

/// Throws for a body that nobody knows. Workers may ask, too.
Looks GetLooks(const Design& design, Side side, Condition condition = Condition::Whole);

}  // namespace Client
