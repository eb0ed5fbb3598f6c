// The colours of everything on canvases. No code names other colours: pictures of widgets are made of these (see
// Look.h).
#pragma once

#include <array>

#include "engine/core/Maths.h"

namespace Engine::Palette {

/// As designers write it.
constexpr Color FromHex(int rgb, float alpha = 1) {
    Color color = Color::FromBytes(rgb >> 16, rgb >> 8 & 255, rgb & 255);
    color.a = alpha;
    return color;
}

// Backgrounds
inline constexpr Color Ground = FromHex(0x12112A), GroundLight = FromHex(0x37306E), Panel = FromHex(0x211F45, 0.94f);
inline constexpr Color Raised = FromHex(0x45417F), Line = FromHex(0x6A65A8), Well = FromHex(0x0D0C20, 0.8f);
inline constexpr Color Glass = FromHex(0x0B0D1E, 0.62f), Shade = FromHex(0x05040E, 0.7f);

// Books
inline constexpr Color Paper = FromHex(0xF3E8D2), Ink = FromHex(0x3A2A1C), Leather = FromHex(0x5E3426);

// Texts
inline constexpr Color Text = FromHex(0xF4F0FC), Dim = FromHex(0xB4B7C5), Off = FromHex(0x7A7C93);

// Signals
inline constexpr Color Accent = FromHex(0xF0AE50), OnAccent = FromHex(0x2B1A06), Good = FromHex(0x5FD68A);
inline constexpr Color Warning = FromHex(0xFFCB00), Bad = FromHex(0xF45F5F);
inline constexpr Color OwnTeam = FromHex(0x4FA6FF), OtherTeam = FromHex(0xFF6459);

/// How precious something is.
inline constexpr std::array Tiers{FromHex(0xD9DBEA), FromHex(0x5FD68A), FromHex(0x4FA6FF), FromHex(0xF0AE50),
                                  FromHex(0xE279E1)};

}  // namespace Engine::Palette
