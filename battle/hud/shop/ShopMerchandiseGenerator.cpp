/*
 * Keeps a column of tiles that grows to the longest list it was given and never shrinks.
 * `SetEquipment` adds missing tiles, sizes the column, fills the tiles in order and hides the
 * rest. `Initialize` has to come first, as it loads the prefab that new tiles are made from.
 */
#include "battle/hud/shop/ShopMerchandiseGenerator.h"

#include "foundation/ResourceManager.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(ShopMerchandiseGenerator);

void ShopMerchandiseGenerator::Initialize() {
    using namespace Foundation;
    merchandiseBoxPrefab = ResourceManager::Load<MerchandiseBox>(
        AssetSource::AssetBundle, "ingameui/shop", useSimpleBox ? "MerchandiseBoxSimple" : "MerchandiseBoxStandard");
}

void ShopMerchandiseGenerator::AddBox() {
    const Ref<MerchandiseBox> box = Instantiate(merchandiseBoxPrefab, &GetObject());
    // The list's size is still the new tile's index here: the first stands at 0, the second at
    // -180, the third at -360. So the tile is added to the list only afterwards.
    box->GetObject().GetRect()->SetAnchoredPosition({0, -Pitch * static_cast<float>(merchandiseBoxes.size())});
    box->ButtonDown.Add(this, [this](EquipmentId item) { MerchandisePressed.Raise(item); });
    merchandiseBoxes.push_back(box);
}

void ShopMerchandiseGenerator::SetEquipment(const std::vector<std::pair<EquipmentId, int>>& details) {
    constexpr float Gap = 30;
    while (merchandiseBoxes.size() < details.size()) AddBox();
    RectTransform& rect = *GetObject().GetRect();
    // The last tile needs no gap below it: three tiles take 3 * 180 - 30 = 510.
    rect.SetSizeDelta({rect.GetSizeDelta().x, static_cast<float>(details.size()) * Pitch - Gap});
    for (std::size_t i = 0; i < merchandiseBoxes.size(); ++i) {
        MerchandiseBox& box = *merchandiseBoxes[i];
        // Tiles left over from a longer list are hidden and kept for later.
        if (i >= details.size()) {
            box.Hide();
            continue;
        }
        box.SetData(details[i].first, details[i].second);
        box.Show();
    }
}

void ShopMerchandiseGenerator::Disable() {
    GetObject().SetActive(false);
    for (const auto& box : merchandiseBoxes) box->SetSelected(false);
}

void ShopMerchandiseGenerator::SetSelected(EquipmentId item) {
    for (const auto& box : merchandiseBoxes) box->SetSelected(box->GetEquipmentId() == item);
}

}  // namespace Game
