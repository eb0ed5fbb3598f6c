// `Piece`: what effects are made of. A skill, a combo, a mantra or a buff is a row of one or two of them.
//
//     const Piece piece = FindPiece("castEffectTemplate");                   // the name of an effect brings its piece
//     DrawPiece(Piece::Burst, brush, {.place = place, .part = 0.4f, .side = side, .colors = GetElement("fire")});
#pragma once

#include <optional>
#include <string_view>

#include "client/figures/Zone.h"

namespace Client {

ENGINE_ENUM(Piece, std::uint8_t, Aim, Wait, Area, Burst, Bolt, Hit, Beam, Dash, Cast, Aura, Heal, Shield, Better, Worse,
            Slow, Stun, Root, Burn, Silence, Swing);

/// From the inside to the rim.
struct PieceColors {
    Engine::Color core, mid, deep;
};
/// "fire water wild earth light dark storm steel", or none.
std::optional<PieceColors> FindElement(std::string_view name);
/// The colours of a hero's effects, by its number.
PieceColors GetHeroColors(int number);

/// Finds the piece by the words in an effect's name; `Burst` when it knows none of them.
Piece FindPiece(std::string_view name);
/// How long it takes, in seconds.
float GetSeconds(Piece piece);
/// Does it go on until somebody ends it?
bool GoesOn(Piece piece);

struct PieceMoment {
    Engine::Vec3 place;
    float yaw = 0;
    /// Since its beginning, in seconds; and how much of it has passed, 0 to 1.
    float seconds = 0, part = 0;
    /// Less than 1 when it fades.
    float alpha = 1;
    Side side = Side::Nobody;
    PieceColors colors{};
    /// How much larger or smaller than usual missiles, signs and the like are. A swing below 0 comes from the left.
    float size = 1;
    Zone zone{};
};
void DrawPiece(Piece piece, Engine::Brush& brush, const PieceMoment& moment);

}  // namespace Client
