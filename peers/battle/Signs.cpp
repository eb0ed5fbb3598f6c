/*
 * Says which signs go with a skill. FindSigns first looks in a table by id, and what it finds
 * there stands as it is, without a look at the ability. Skills outside the table get one usual
 * sign or none, by their shape and whether they dash.
 */
#include "peers/battle/Signs.h"

#include <algorithm>
#include <array>

#include "peers/battle/Casting.h"

namespace Peers {

namespace {

using enum Game::SkillId;
using enum Sign::When;

/// The signs that don't follow from how a skill is aimed.
const struct {
    // The order of the rows doesn't matter, but of two rows with the same skill only the first
    // would be found.
    Game::SkillId skill;
    // The same number may come twice: SKI01701 has 0 both for Works and for Ends.
    std::vector<Sign> signs;
} Rows[] = {
    {SKI00101, {{0, Ends}}},
    {SKI00102, {{0, Works}, {1, Ends}}},
    {SKI00104, {{0, Ends}}},
    {SKI00403, {{0, Works}, {1, Ends, 1500}, {2, Ends, 1500}}},
    {SKI00503, {{0, Works}, {1, Ends}}},
    {SKI00513, {{0, Ends}}},
    {SKI00702, {{0, Ends}}},
    {SKI00903, {{1, Works}, {2, Ends}}},
    {SKI01102, {{0, Works}, {1, Ends}}},
    {SKI01201, {{0, Ends}}},
    {SKI01203, {{0, Ends}}},
    {SKI01301, {{0, Works, 0, {-0.8f, 0}}, {1, Works, 0, {0.8f, 0}}}},
    {SKI01402, {{0, Ends, 3000, {-2.5f, 0}, 90}}},  // across the way
    {SKI01403, {{0, Ends}}},
    {SKI01501, {{0, Works}, {1, Ends, 4000}}},
    {SKI01502, {{0, Works}}},
    {SKI01503, {{1, Works}}},
    {SKI01504, {{1, Ends}}},
    {SKI01603, {{0, Works}, {1, Ends}}},
    {SKI01611, {{0, Ends}}},
    {SKI01701, {{0, Works}, {0, Ends, 5000}}},
    {SKI01702, {{0, Ends}}},
    {SKI01703, {{0, Ends}}},
    {SKI01903, {{0, Works}, {1, Ends}}},
    {SKI01921, {{0, Ends}}},
    {SKI02101, {{0, Works}, {1, Ends}}},
    {SKI02202, {{0, Ends, 2000}}},
    {SKI02212, {{0, Ends, 2000}}},
    {SKI02302, {{0, Works}, {1, Ends}}},
    {SKI02401, {{0, Works}, {2, Ends}}},
    {SKI02402, {{0, Behind, 2500}}},
    {SKI02403, {{0, Ends, 1500}}},
    {SKI02501, {{0, Ends}}},
    {SKI02511, {{0, Ends}}},
    {SKI02503, {{0, Ends}}},
    {SKI02701, {{0, Works}, {1, Ends}}},
    {SKI02803, {{0, Ends}}},
    {SKI03002, {{0, Works}, {1, Ends}}},
    // Three corners, and what bursts between them.
    {SKI90103, {{0, Ends, 1500, {0, 2}}, {0, Ends, 1500, {1.7f, -1}}, {0, Ends, 1500, {-1.7f, -1}}, {1, After}}},
    {SKI99901, {{0, Ends, 1200}}},
    {RAK001, {{0, Ends, 1200}}},
    {MEGA002, {{0, Ends, 1200}}},
};

}  // namespace

// The span may be empty. It points to storage that lasts as long as the program, so callers need
// not copy the signs.
std::span<const Sign> FindSigns(Game::SkillId skill, const Ability& ability) {
    const auto row = std::ranges::find(Rows, skill, [](const auto& each) { return each.skill; });
    // SKI01502 has the usual sign in a row of its own, and so gets it whatever its shape.
    if (row != std::end(Rows)) return row->signs;
    using enum Game::SkillTargetingShape;
    // It must be static, because the span returned below still points here after the call.
    static constexpr std::array usual{Sign{0, Works}};
    constexpr std::array seen{Circle, LineWithCircle, Donut, Line, Box, ChargingLine, Wall};
    // A Circle with a dashTime of 0 gets the usual sign; a Circle with a dash gets none.
    const bool isSeen = std::ranges::count(seen, ability.shape) > 0 && ability.dashTime == 0;
    return isSeen ? std::span<const Sign>(usual) : std::span<const Sign>();
}

}  // namespace Peers
