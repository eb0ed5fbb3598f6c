// `RecipeTree`: where an item, its parts and their parts stand when they are shown as a tree, and the lines that join
// them. The battle's shop and the menus show the same tree with measures of their own:
//
//     const RecipeTree tree(item, RecipeTree::InShop(nodeWidth, lineWidth));
//     for (const auto& node : tree.nodes) Place(node.item, node.place);            // the item itself comes first
//     for (const auto& line : tree.lines) Place(line.place, line.pivot, line.size);
//
// Places are anchored positions, from the middle of the nodes' parent.
#pragma once

#include <vector>

#include "engine/core/Maths.h"
#include "game/ids/EquipmentId.h"

namespace Client {

class RecipeTree {
public:
    /// Panels make so many nodes once: the item, its parts, and all of theirs. What goes beyond isn't shown.
    static constexpr std::size_t MostParts = 5, MostPartsOfParts = 25;

    struct Measures {
        /// The width of a node, and the thickness of a line.
        float node, line;
        /// Between the rows.
        float gap;
        /// For parts, in nodes; their own parts stand closer.
        float width;
        /// How high above the middle the item stands.
        float top;
        /// Lines begin so far below the middle of their node.
        float lineStart;
        /// The parts of the way down to the cross line, and from there on.
        float toCross, fromCross;
        /// How much longer the cross line is than the way between its ends.
        float overhang;
    };
    static constexpr Measures InShop(float node, float line) {
        return {node, line, 50, 2, 0, node / 2 + 10, 0.5f, 0.5f, line};
    }
    /// `overhang`: half the height of the line's template.
    static constexpr Measures InMenu(float node, float line, float overhang) {
        return {node, line, 65, 3, 65 + node, 0, 0.52f, 0.48f, overhang};
    }

    struct Node {
        Game::EquipmentId item;
        Engine::Vec2 place;
    };
    struct Line {
        Engine::Vec2 place, pivot, size;
    };
    std::vector<Node> nodes;
    std::vector<Line> lines;

    RecipeTree(Game::EquipmentId item, const Measures& measures);
    /// With the parts of those parts, too, down to the last. The more of them there are, the further they stand apart;
    /// those without any are `apart` from each other.
    static RecipeTree Whole(Game::EquipmentId item, const Measures& measures, float apart);

private:
    RecipeTree() = default;
    /// A row of parts below their node, `step` apart. Answers where they begin among the nodes.
    std::size_t AddParts(std::size_t of, float step, std::size_t most, const Measures& measures);
};

}  // namespace Client
