/*
 * Lays the tree out row by row: `AddParts` appends the parts of one node to `nodes`, and the lines
 * to them to `lines`. Both builders walk `nodes` by index while it grows. The constructor stops
 * after the parts' own parts, `Whole` when no node is left to expand.
 */
#include "client/tables/RecipeTree.h"

#include <algorithm>

#include "game/tables/EquipmentData.h"

namespace Client {

using Engine::Vec2;

RecipeTree::RecipeTree(Game::EquipmentId item, const Measures& measures) {
    constexpr float Apart = 25, PartsApart = 10;
    const float node = measures.node;
    nodes.push_back({item, {0, measures.top}});
    const std::size_t parts = AddParts(0, node + 0.75f * (measures.width * node + Apart), MostParts, measures);
    // Taken before the loop adds nodes, so that only the item's direct parts are expanded.
    const std::size_t ends = nodes.size();
    for (std::size_t part = parts; part < ends; ++part) {
        // What is left of the shared 25: with three parts `ends` is 4, and once ten nodes exist, 4
        // + 25 - 10 = 19 more fit.
        AddParts(part, node + 0.75f * PartsApart, ends + MostPartsOfParts - nodes.size(), measures);
    }
}

RecipeTree RecipeTree::Whole(Game::EquipmentId item, const Measures& measures, float apart) {
    using Game::EquipmentData;
    constexpr std::size_t MostNodes = 200;  // a table could say that an item is made of itself
    RecipeTree tree;
    tree.nodes.push_back({item, {0, measures.top}});
    for (std::size_t of = 0; of < tree.nodes.size(); ++of) {
        // Starts at 1, so that parts without parts of their own still get the width of one node.
        std::size_t most = 1;
        for (const Game::EquipmentId part : EquipmentData::GetRequirement(tree.nodes[of].item)) {
            most = std::max(most, EquipmentData::GetRequirement(part).size());
        }
        const auto width = static_cast<float>(most);
        // With nodes of 100, `apart` 20 and up to three parts below a part, the step is 300 + 50 =
        // 350.
        tree.AddParts(of, measures.node * width + apart * (width + 2) / 2, MostNodes - tree.nodes.size(), measures);
    }
    return tree;
}

std::size_t RecipeTree::AddParts(std::size_t of, float step, std::size_t most, const Measures& measures) {
    const std::size_t first = nodes.size();
    const auto parts = Game::EquipmentData::GetRequirement(nodes[of].item);
    const std::size_t count = std::min(parts.size(), most);
    if (count == 0) return first;

    const Vec2 top = nodes[of].place;
    const float drop = measures.gap + measures.node, y = top.y - drop;
    // Centres the row below its node: three parts with a step of 100 stand at -100, 0 and 100 from
    // it.
    const float left = top.x - step * static_cast<float>(count - 1) / 2;
    const float right = left + step * static_cast<float>(count - 1);
    const float toCross = drop * measures.toCross, fromCross = drop * measures.fromCross;
    const Vec2 start{0, measures.lineStart};
    lines.push_back({top - start, {0.5f, 1}, {measures.line, toCross}});
    for (std::size_t i = 0; i < count; ++i) {
        const Vec2 place{left + step * static_cast<float>(i), y};
        nodes.push_back({parts[i], place});
        lines.push_back({place - start, {0.5f, 0}, {measures.line, fromCross}});
    }
    // Starts at its left end, where the lines rising from the parts stop. A single part leaves
    // only the overhang as its length.
    lines.push_back({Vec2{left - measures.overhang / 2, y + fromCross} - start,
                     {0, 0.5f},
                     {right - left + measures.overhang, measures.line}});
    return first;
}

}  // namespace Client
