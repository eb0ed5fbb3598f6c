/*
 * Shows the items that a given item is a part of, in a row of boxes that grows on demand and is
 * reused. `Initialize` loads the prefab and makes the first boxes, `SetupBoxes` fills them for an
 * item, and a press travels from the box's `ButtonUp` through `OnBoxPressed` to `BoxPressed`.
 */
#include "battle/hud/shop/UpgradesPanel.h"

#include "engine/ui/Sheet.h"
#include "foundation/ResourceManager.h"
#include "game/tables/EquipmentData.h"

namespace Game {

using namespace Engine;

SHOP_PLACE(UpgradesBox, "80x80");
ENGINE_COMPONENT(UpgradesPanel);
ENGINE_SHEET(UpgradesPanel, "boxHolder");

/// How many places are always seen, empty ones, too.
constexpr std::size_t minimumBox = 8;

void UpgradesBox::OnPointerUp(const PointerEvent& event) {
    // A release that ends a drag is not a press, so scrolling the row selects nothing.
    if (!event.dragging && !event.cancelled) ButtonUp.Raise(GetEquipmentId());
}

void UpgradesPanel::Fields(FieldList& f) { f("boxHolder", boxHolder).Optional("scrollContent", scrollContent); }

void UpgradesPanel::Initialize() {
    using namespace Foundation;
    upgradesBoxPrefab = ResourceManager::Load<UpgradesBox>(AssetSource::AssetBundle, "ingameui/shop", "UpgradesBox");
    AddBoxes(minimumBox);
}

void UpgradesPanel::AddBoxes(std::size_t count) {
    while (upgradesBoxes.size() < count) {
        const Ref<UpgradesBox> box = Instantiate(upgradesBoxPrefab, boxHolder.Get());
        box->ButtonUp.Add(this, &UpgradesPanel::OnBoxPressed);
        upgradesBoxes.push_back(box);
    }
}

void UpgradesPanel::SetupBoxes(EquipmentId item) {
    std::vector<EquipmentId> upgrades = EquipmentData::GetRequiredBy(item);  // ascending
    // `unique` removes equal neighbours only, so it depends on the ascending order: 3, 3, 5
    // becomes 3, 5.
    upgrades.erase(std::ranges::unique(upgrades).begin(), upgrades.end());
    AddBoxes(upgrades.size());
    for (std::size_t i = 0; i < upgradesBoxes.size(); ++i) {
        UpgradesBox& box = *upgradesBoxes[i];
        box.SetData(i < upgrades.size() ? upgrades[i] : EquipmentId::NONE);
        // With 5 upgrades, boxes 5 to 7 stay as empty places, and those from 8 on are hidden.
        const bool isSurplus = i >= minimumBox && upgrades.size() <= minimumBox;
        isSurplus ? box.Hide() : box.Show();
    }
    if (scrollContent) scrollContent->SetAnchoredPosition({0, 0});
}

void UpgradesPanel::OnBoxPressed(EquipmentId item) {
    // Empty places hold `NONE` and can be pressed too.
    if (item != EquipmentId::NONE) BoxPressed.Raise(item);
}

}  // namespace Game
