/*
 * Draws a recipe as a tree of buttons and lines, beside a scrolling row of the items it leads to
 * and a panel of details. A tap in the tree moves the border and refreshes the row and the
 * details, while a tap in the row makes that item the root of a new tree. Both ways end in
 * UpdateDetail, so the row and the details follow the item that was picked last. Nodes and lines
 * are kept and refilled from one tree to the next.
 */
#include "menu/heroes/preparation/EquipmentTreeController.h"

#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "game/tables/EquipmentData.h"

namespace Menu::Heroes::Preparation {

using namespace Engine;
using Client::RecipeTree;
using Game::EquipmentData, Game::EquipmentId;

ENGINE_COMPONENT(EquipmentTreeButton);
ENGINE_SHEET(EquipmentTreeButton, "104x124 equipment / equipmentPriceText");
ENGINE_COMPONENT(EquipmentTreePanel);
ENGINE_SHEET(EquipmentTreePanel, "lineParent+nodeParent");
ENGINE_COMPONENT(AdvanceTierEquipmentPanel);
ENGINE_SHEET(AdvanceTierEquipmentPanel, "#'@preparation_buildsinto' / scrollRect+fusibleStatus'@preparation_isbest'");
FOUNDATION_MENU("equipmenttree", EquipmentTreeController);
FOUNDATION_EXAMPLE(EquipmentTreeController, EquipmentId::EQU0101);
ENGINE_SHEET(EquipmentTreeController,
             "1760x948 (#'@preparation_recipe' _ closeButton) / "
             "((_:20 / equipmentTreePanel:1 / advanceEquipmentPanel:230):1 [equipmentDetailPanel:1]:460):1");

// ---- The tree ----

void EquipmentTreePanel::Fields(FieldList& f) {
    f("lineParent", lineParent)("nodeParent", nodeParent).Template("line", line).Template("nodePrefab", nodePrefab);
}

void EquipmentTreePanel::CompletePlainly() {
    constexpr float LineWidth = 4;
    line->SetColor(Palette::Line);
    // MakeTree reads this size back: the width as it is, and half of the height, here 2.
    line->GetObject().GetRect()->SetSizeDelta({LineWidth, LineWidth});
    // Nodes are opaque, because the lines begin behind them.
    nodePrefab->Get<Image>()->SetSprite(FindLook("button"));
}

// Creates nodes until the index exists, so a caller may ask for any place. The tap handler is
// added once, at creation, and keeps the place instead of the item: a node is refilled for other
// trees, and the lookup at the time of the tap finds the item it has then.
EquipmentTreeButton& EquipmentTreePanel::GetNode(std::size_t index) {
    while (nodes.size() <= index) {
        nodes.push_back(Instantiate(nodePrefab, &nodeParent->GetObject()));
        nodes.back()->Tapped.Add(this, [this, place = nodes.size() - 1] {
            MoveSelectedBorder(place);
            EquipmentSelected.Raise(nodes[place]->GetEquipmentId());
        });
    }
    return *nodes[index];
}

Image& EquipmentTreePanel::GetLine(std::size_t index) {
    while (treeLines.size() <= index) treeLines.push_back(Instantiate(line, &lineParent->GetObject()));
    return *treeLines[index];
}

// Measures the templates on every call, so the layout follows their size. A subclass can override
// this to arrange the tree differently, since UpdateData only places what it gets.
RecipeTree EquipmentTreePanel::MakeTree(EquipmentId item) const {
    const Vec2 size = nodePrefab->GetObject().GetRect()->GetSize(), thickness = line->GetObject().GetRect()->GetSize();
    return {item, RecipeTree::InMenu(size.x, thickness.x, thickness.y / 2)};
}

void EquipmentTreePanel::UpdateData(EquipmentId item) {
    // Hides everything first, because a smaller tree doesn't touch the later places. After a tree
    // of 5 nodes, one of 3 shows places 0 to 2, and the other two stay hidden.
    for (const auto& node : nodes) node->GetObject().SetActive(false);
    for (const auto& each : treeLines) each->GetObject().SetActive(false);
    const RecipeTree tree = MakeTree(item);
    for (std::size_t i = 0; i < tree.nodes.size(); ++i) {
        EquipmentTreeButton& node = GetNode(i);
        node.GetObject().SetActive(true);
        node.SetData(tree.nodes[i].item);
        node.GetObject().GetRect()->SetAnchoredPosition(tree.nodes[i].place);
    }
    for (std::size_t i = 0; i < tree.lines.size(); ++i) {
        SceneObject& object = GetLine(i).GetObject();
        object.SetActive(true);
        object.GetRect()->SetPivot(tree.lines[i].pivot);
        object.GetRect()->SetSizeDelta(tree.lines[i].size);
        object.GetRect()->SetAnchoredPosition(tree.lines[i].place);
    }
    // UpdateTree shows the details of the item itself, so the tree has to list that item first for
    // the border to agree with them.
    MoveSelectedBorder(0);
}

// Goes through hidden nodes too, so no mark from an earlier tree is left on them.
void EquipmentTreePanel::MoveSelectedBorder(std::size_t index) {
    for (std::size_t i = 0; i < nodes.size(); ++i) nodes[i]->SetImageState(i == index);
}

// ---- What it goes into ----

void AdvanceTierEquipmentPanel::Fields(FieldList& f) {
    f("scrollRect", scrollRect)("fusibleStatus", fusibleStatus).Template("objectPrefab", objectPrefab);
    arrows.AddFields(f);
}

void AdvanceTierEquipmentPanel::CompletePlainly() {
    constexpr float Gap = 12;
    scrollRect->SetHorizontal(true);
    scrollRect->SetVertical(false);
    scrollRect->GetContent()->GetObject().Add<HorizontalLayout>().SetSpacing(Gap);
    arrows.PlacePlainly();
}

void AdvanceTierEquipmentPanel::OnCreated() {
    arrows.Follow(scrollRect);
    equipmentObjects.SetUp(objectPrefab, &scrollRect->GetContent()->GetObject(), [this](EquipmentButton& button) {
        // Asks for the item when tapped, because UpdateData gives the button its item only later
        // and may change it.
        button.Tapped.Add(this, [this, &button] { EquipmentSelected.Raise(button.GetEquipmentId()); });
    });
}

// Collects two steps of use, without repeats and in the order found. If A goes into B and C, and
// both of these go into D, the row for A is B, C, D.
void AdvanceTierEquipmentPanel::UpdateData(EquipmentId item) {
    std::vector<EquipmentId> uses;
    const auto add = [&uses](const std::vector<EquipmentId>& more) {
        for (const EquipmentId each : more) {
            if (std::ranges::count(uses, each) == 0) uses.push_back(each);
        }
    };
    add(EquipmentData::GetRequiredBy(item));
    // Loops over a copy, because add appends to uses. Looping over uses itself could invalidate
    // the iterators, and would also follow the items found here, beyond the second step.
    for (const EquipmentId use : std::vector(uses)) add(EquipmentData::GetRequiredBy(use));
    int count = 0;
    // The number is both key and position, so buttons belong to places and not to items. The comma
    // raises it only after both arguments have been read.
    for (const EquipmentId use : uses) equipmentObjects.Place(count, count)->SetData(use), ++count;
    equipmentObjects.Trim(uses.size());
    // The row may still be scrolled from the item before.
    scrollRect->SetHorizontalPosition(0);
    fusibleStatus->SetActive(uses.empty());
}

// ---- All ----

void EquipmentTreeController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("equipmentTreePanel", equipmentTreePanel)("advanceEquipmentPanel", advanceEquipmentPanel);
    f("equipmentDetailPanel", equipmentDetailPanel)("closeButton", closeButton);
}

void EquipmentTreeController::OnAwake() {
    closeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
    equipmentTreePanel->EquipmentSelected.Add(this, &EquipmentTreeController::UpdateDetail);
    advanceEquipmentPanel->EquipmentSelected.Add(this, &EquipmentTreeController::UpdateTree);
}

void EquipmentTreeController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    UpdateTree(data.Get<EquipmentId>(0));
}

// A tap in the lower row arrives here while its button is still handling it, and UpdateDetail then
// refills that same row. The item is passed by value, so the refill can't change it midway.
void EquipmentTreeController::UpdateTree(EquipmentId item) {
    equipmentTreePanel->UpdateData(item);
    UpdateDetail(item);
}

// Leaves the tree alone, so that its root stays in place while the player looks at the parts.
void EquipmentTreeController::UpdateDetail(EquipmentId item) {
    advanceEquipmentPanel->UpdateData(item);
    equipmentDetailPanel->UpdateEquipmentData(item);
}

}  // namespace Menu::Heroes::Preparation
