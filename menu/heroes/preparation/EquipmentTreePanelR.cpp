// `EquipmentTreePanelR`: a recipe of any depth, with measures that a template sets. Only used by artists' templates.
#include "menu/heroes/preparation/EquipmentTreeController.h"

namespace Menu::Heroes::Preparation {

// Changes only the field names and the measures: UpdateData of the base class still creates,
// places and marks the nodes and lines.
class EquipmentTreePanelR : public EquipmentTreePanel {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    Client::RecipeTree MakeTree(Game::EquipmentId item) const override;

private:
    float topPadding = 10, tierDistance = 65, lastTierNodeDistance = 10;
    // The two defaults add up to 1. They go to the layout unchanged, as toCross and fromCross.
    float parentDistanceMultiplier = 0.52f, childDistanceMultiplier = 0.48f;
};
ENGINE_COMPONENT(EquipmentTreePanelR);

// Lists the parents again instead of calling the base, because the base asks for a template called
// "line", which is "linePrefab" here.
void EquipmentTreePanelR::Fields(Engine::FieldList& f) {
    f("lineParent", lineParent)("nodeParent", nodeParent)
        .Template("linePrefab", line)
        .Template("nodePrefab", nodePrefab);
    // Optional, so a template that leaves out a measure keeps the default from the class.
    f.Optional("topPadding", topPadding).Optional("tierDistance", tierDistance);
    f.Optional("lastTierNodeDistance", lastTierNodeDistance);
    f.Optional("parentDistanceMultiplier", parentDistanceMultiplier);
    f.Optional("childDistanceMultiplier", childDistanceMultiplier);
}

Client::RecipeTree EquipmentTreePanelR::MakeTree(Game::EquipmentId item) const {
    const Engine::Vec2 thickness = line->GetObject().GetRect()->GetSize();
    const float node = nodePrefab->GetObject().GetRect()->GetSize().x;
    // Half of the height that one node leaves free, less the padding. A parent 600 high with a
    // node of 100 gives 250 - 10 = 240.
    const float top = (nodeParent->GetSize().y - node) / 2 - topPadding;
    return Client::RecipeTree::Whole(item,
                                     {.node = node,
                                      .line = thickness.x,
                                      .gap = tierDistance,
                                      .top = top,
                                      .toCross = parentDistanceMultiplier,
                                      .fromCross = childDistanceMultiplier,
                                      .overhang = thickness.y / 2},
                                     lastTierNodeDistance);
}

}  // namespace Menu::Heroes::Preparation
