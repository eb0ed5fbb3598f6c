/*
 * Draws an item's recipe as nodes joined by lines. Initialize makes the nodes in advance and must
 * run before UpdateData, which hides the old tree, takes places and sizes from a RecipeTree and
 * shows as many nodes and lines as that needs. A pressed node is reported through
 * EquipmentSelected and then marked.
 */
#include "battle/hud/shop/EquipmentTreePanel.h"

#include "battle/hud/shop/ClientShopAssistant.h"
#include "client/tables/RecipeTree.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;
using Client::RecipeTree;

ENGINE_COMPONENT(EquipmentTreeIcon);
ENGINE_SHEET(EquipmentTreeIcon, "96x104 equipmentIcon / price");
ENGINE_COMPONENT(EquipmentTreePanel);
ENGINE_SHEET(EquipmentTreePanel, "lineParent+nodeParent");

void EquipmentTreePanel::Fields(FieldList& f) {
    f("lineParent", lineParent)("nodeParent", nodeParent);
    f.Template("linePrefab", linePrefab).Template("nodePrefab", nodePrefab);
}

void EquipmentTreePanel::CompletePlainly() {
    constexpr float LineWidth = 4;
    linePrefab->SetColor(Palette::Line);
    linePrefab->GetObject().GetRect()->SetSizeDelta({LineWidth, LineWidth});
    SceneObject& node = nodePrefab->GetObject();
    node.Add<Image>().SetSprite(FindLook("button"));  // nothing shines through it: lines begin behind the nodes
    ArrangePlainly(node, false);
    node.GetRect()->SetSizeDelta({PreferredLength(node, 0), PreferredLength(node, 1)});
    // Both hang from the middle of their parent's top edge, so places in the tree count from
    // there.
    for (RectTransform* rect : {linePrefab->GetObject().GetRect(), node.GetRect()}) {
        constexpr Vec2 Top{0.5f, 1};
        rect->SetAnchors(Top, Top);
        rect->SetPivot(Top);
    }
}

void EquipmentTreePanel::Initialize(ClientShopAssistant& assistant) {
    shopAssistant = &assistant;
    // One node for the item, and as many as its parts and their parts can be at most; UpdateData
    // relies on this and indexes nodes unchecked.
    for (std::size_t i = 0; i < 1 + RecipeTree::MostParts + RecipeTree::MostPartsOfParts; ++i) {
        const Ref<EquipmentTreeIcon> node = Instantiate(nodePrefab, &nodeParent->GetObject());
        node->ButtonDown.Add(this, &EquipmentTreePanel::OnEquipmentSelected);
        node->Hide();
        nodes.push_back(node);
    }
}

void EquipmentTreePanel::UpdateData(EquipmentId item) {
    ClearTree();
    // The prefabs' widths go into the layout, so they must have their final size by now.
    const RecipeTree tree(item, RecipeTree::InShop(nodePrefab->GetObject().GetRect()->GetWidth(),
                                                   linePrefab->GetObject().GetRect()->GetWidth()));
    for (std::size_t i = 0; i < tree.nodes.size(); ++i) {
        const auto& [part, place] = tree.nodes[i];
        nodes[i]->SetData(part, shopAssistant->CalculateRemainingPrice(part));
        nodes[i]->GetObject().GetRect()->SetAnchoredPosition(place);
        nodes[i]->Show();
    }
    for (std::size_t i = 0; i < tree.lines.size(); ++i) {
        SceneObject& line = GetLine(i).GetObject();
        // The place refers to the pivot, so a reused line needs its own pivot again.
        line.GetRect()->SetPivot(tree.lines[i].pivot);
        line.GetRect()->SetSizeDelta(tree.lines[i].size);
        line.GetRect()->SetAnchoredPosition(tree.lines[i].place);
        line.SetActive(true);
    }
    SetSelected(item);
    nodeParent->SetAnchoredPosition({0, 0});
}

// Lines are made when first needed and then reused: with three there, index 5 adds three more.
Image& EquipmentTreePanel::GetLine(std::size_t index) {
    while (treeLines.size() <= index) treeLines.push_back(Instantiate(linePrefab, &lineParent->GetObject()));
    return *treeLines[index];
}

void EquipmentTreePanel::ClearTree() {
    for (const auto& node : nodes) node->Hide();
    for (const auto& line : treeLines) line->GetObject().SetActive(false);
}

void EquipmentTreePanel::SetSelected(EquipmentId item) {
    // A part that the recipe needs twice is marked in both nodes.
    for (const auto& node : nodes) node->SetSelected(node->GetEquipmentId() == item);
}

void EquipmentTreePanel::OnEquipmentSelected(EquipmentId item) {
    EquipmentSelected.Raise(item);
    SetSelected(item);
}

}  // namespace Game
