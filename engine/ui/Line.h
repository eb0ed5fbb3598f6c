// Divides the room of a sheet or a list among its parts: each part tells what it wants along an axis (`Wish`), and gets
// its place there (`Cell`).
//
// Axes are 0 for x and 1 for y, which counts downwards here. A part that wants neither a length nor a share counts as
// absent: it gets no room and no gap.
#pragma once

#include <array>
#include <limits>
#include <span>

namespace Engine {

/// What a part wants along one axis.
struct Wish {
    static constexpr float Endless = std::numeric_limits<float>::infinity();
    /// A share so large that its part gets nearly all the free room, after the other parts got their own lengths.
    static constexpr float AllOfIt = 1000;

    float length = 0;
    /// The part's share of the room that is left.
    float share = 0;
    /// The length up to which it grows across its line.
    float most = 0;
    /// Whether it grows along its line when no part of the line has a share.
    bool grows = false;
    /// The length to which it may shrink so that a flow needs no further line. 0: it doesn't shrink.
    float least = 0;

    static constexpr Wish Exactly(float length) { return {length, 0, length, false}; }
    bool IsThere() const { return length > 0 || share > 0; }
};

/// A part of a line, a stack or a flow: for each axis its wish, and the place that it got.
struct Cell {
    std::array<Wish, 2> wishes;
    std::array<float, 2> from{}, length{};
    /// The line of the flow in which the part stands.
    int line = 0;
};

/// What the parts of a group want together: along their line, and across it.
Wish JoinAlong(std::span<const Cell> parts, int axis, float gap);
Wish JoinAcross(std::span<const Cell> parts, int axis);

/// Gives each part of a line its place in `room`. A part with a share begins with no length, or with its own when
/// `keepLengths`, and gets its share of what is left.
void CutLine(std::span<Cell> parts, int axis, float from, float room, float gap, bool keepLengths);
/// Places a part in the middle of its line's breadth.
void PutAcross(Cell& part, int axis, float from, float room);

/// Breaks a flow into lines, each with as many parts as fit, and gives the parts their places along x.
void BreakFlow(std::span<Cell> parts, float from, float room, float gap);
/// The height that the lines of a flow want together, once `BreakFlow` has given them their widths.
Wish JoinFlow(std::span<const Cell> parts, float gap);
/// Places the lines of a flow below each other.
void StackFlow(std::span<Cell> parts, float from, float room, float gap);

}  // namespace Engine
