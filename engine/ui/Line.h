// How lines are cut: what things want along an axis, and what they get. Sheets and lists are laid out by it.
//
// Axes are 0 for x and 1 for y, which counts downwards here. What wants neither a length nor a share isn't there, and
// has no gap.
#pragma once

#include <array>
#include <limits>
#include <span>

namespace Engine {

struct Wish {
    static constexpr float Endless = std::numeric_limits<float>::infinity();
    /// Something with this share, like free room, leaves the others their own lengths.
    static constexpr float AllOfIt = 1000;

    float length = 0;
    /// The part's share of the room that is left.
    float share = 0;
    /// How long it grows across its line.
    float most = 0;
    /// Along its line, when nobody shares.
    bool grows = false;
    /// How short it becomes rather than stand in another line of a flow. 0: not at all.
    float least = 0;

    static constexpr Wish Exactly(float length) { return {length, 0, length, false}; }
    bool IsThere() const { return length > 0 || share > 0; }
};

/// Something in a line, a stack or a flow.
struct Cell {
    std::array<Wish, 2> wishes;
    std::array<float, 2> from{}, length{};
    /// The line of the flow in which the part stands.
    int line = 0;
};

/// What a group wants along its own line, and across it.
Wish JoinAlong(std::span<const Cell> parts, int axis, float gap);
Wish JoinAcross(std::span<const Cell> parts, int axis);

/// Cuts the room among the parts. Who shares counts with no length, or with its own when `keepLengths`.
void CutLine(std::span<Cell> parts, int axis, float from, float room, float gap, bool keepLengths);
/// Places something across its line.
void PutAcross(Cell& part, int axis, float from, float room);

/// Breaks a flow into lines, each with as many parts as fit, and places them across.
void BreakFlow(std::span<Cell> parts, float from, float room, float gap);
/// The height that the lines of a flow want together, once `BreakFlow` has given them their widths.
Wish JoinFlow(std::span<const Cell> parts, float gap);
/// Places the lines of a flow below each other.
void StackFlow(std::span<Cell> parts, float from, float room, float gap);

}  // namespace Engine
