/*
 * Joins the panels of the open shop. A press in the tabs, the merchandise or the carried items
 * comes back here as an event, and the handler passes the choice on to the other panels. The
 * detail panel either buys or sells, so choosing in one list clears the mark in the other.
 * `Initialize` has to run before `Show`, which asks the shop manager for the recommended items.
 * Opening and closing switch only the canvas and the detail panel.
 */
#include "battle/hud/shop/MainPanelManager.h"

#include "battle/hud/shop/AllMerchandisePanel.h"
#include "battle/hud/shop/ClientShopAssistant.h"
#include "battle/hud/shop/DetailPanel.h"
#include "battle/hud/shop/OwnedEquipmentPanel.h"
#include "battle/hud/shop/ShopPreparationPanel.h"
#include "engine/audio/Sound.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(MainPanelManager);
ENGINE_COMPONENT(ShopMerchandiseTabView);

namespace {

/// Keeps the tabs in one line, however narrow they get.
class CategoryLine : public Component {};
ENGINE_COMPONENT(CategoryLine);
ENGINE_SHEET(CategoryLine,
             "Recommended'@equipmenttype_Recommended' Attack'@equipmenttype_Attack' Magic'@equipmenttype_Magic' "
             "Defense'@equipmenttype_Defense' Movement'@equipmenttype_Movement' Jungling'@equipmenttype_Jungling' "
             "Support'@equipmenttype_Support'");

}  // namespace

void MainPanelManager::Fields(FieldList& f) {
    f.Beside<Canvas>()("typeTabbing", typeTabbing)("allMerchandisePanel", allMerchandisePanel);
    f("detailPanel", detailPanel)("ownedEquipmentPanel", ownedEquipmentPanel);
    // In plain templates it is on the same object.
    f.Beside<ShopPreparationPanel>().Link("shopPreparationPanel", shopPreparationPanel);
}

void MainPanelManager::CompletePlainly() {
    std::vector<std::string> categories;
    // The enum's names serve as the tabs' names. `Show` selects a tab by such a name and
    // `OnTypeTabPressed` parses it back, so all three places have to agree.
    for (const EquipmentType type : ValuesOf<EquipmentType>()) categories.emplace_back(NameOf(type));
    typeTabbing->AddPlainTabs(categories);
    typeTabbing->GetObject().Add<CategoryLine>();
}

void MainPanelManager::OnCreated() {
    typeTabbing->TabSelected.Add(this, &MainPanelManager::OnTypeTabPressed);
    // The shop starts closed; `Show` switches the canvas on.
    Get<Canvas>()->SetEnabled(false);
}

void MainPanelManager::Initialize(IShopManager& manager) {
    shopManager = &manager;
    ClientShopAssistant& assistant = manager.GetShopAssistant();
    allMerchandisePanel->Initialize(assistant);
    allMerchandisePanel->MerchandisePressed.Add(this, &MainPanelManager::OnMerchandisePressed);
    detailPanel->Initialize(manager);
    ownedEquipmentPanel->Initialize(assistant);
    ownedEquipmentPanel->OwnedEquipmentPressed.Add(this, &MainPanelManager::OnEquipmentPressed);
    shopPreparationPanel->Initialize(assistant);
}

void MainPanelManager::Show() {
    // The exchange gives true once and leaves false behind, so later openings keep the tab and the
    // item that were chosen last.
    if (std::exchange(isFirstShow, false)) {
        typeTabbing->SetTab(std::string(NameOf(EquipmentType::Recommended)));
        const auto& wanted = shopManager->GetShopAssistant().GetRecommendedEquipment();
        // This takes the same path as a real press, so details, marks and sound all follow. With
        // no recommendation nothing is chosen.
        if (!wanted.empty()) OnMerchandisePressed(wanted.front());
    }
    Get<Canvas>()->SetEnabled(true);
    detailPanel->SetIsActive(true);
}

void MainPanelManager::Hide() {
    Get<Canvas>()->SetEnabled(false);
    detailPanel->SetIsActive(false);
}

void MainPanelManager::OnTypeTabPressed(const std::string& path) {
    const auto type = ParseEnum<EquipmentType>(path);
    // A successful parse is not enough: the name has to equal the path exactly, or the list stays
    // as it is.
    if (type && NameOf(*type) == path) allMerchandisePanel->SetMainPanel(*type);
}

void MainPanelManager::OnMerchandisePressed(EquipmentId item) {
    detailPanel->SetBuyingPanel(item);
    allMerchandisePanel->SetSelected(item);
    // Slots count from 0, so -1 matches none and clears the mark.
    ownedEquipmentPanel->SetSelected(-1);
    Sound::Post("Play_Click_Item", GetObject());
}

// Only the merchandise loses its mark here. The panel of carried items marks the pressed slot
// itself, after this handler has returned.
void MainPanelManager::OnEquipmentPressed(int slotIndex) {
    detailPanel->SetSellingPanel(slotIndex);
    allMerchandisePanel->SetSelected(EquipmentId::NONE);
    Sound::Post("Play_Subtab_Per_Page", GetObject());
}

// ---- A category's tab ----

void ShopMerchandiseTabView::Fields(FieldList& f) {
    f("icon", icon)("selectedImage", selectedImage)("text", text);
    f("normalSprite", normalSprite)("pressedSprite", pressedSprite)("selectedSprite", selectedSprite);
}

void ShopMerchandiseTabView::SetView(bool selected, bool, bool pressed) {
    constexpr Color Active{0.525f, 0.64f, 0.68f, 1}, Inactive{0.274f, 0.4f, 0.47f, 1};
    // Selected goes before pressed: a tab that is both shows the selected sprite.
    icon->SetSprite(selected ? selectedSprite : pressed ? pressedSprite : normalSprite);
    selectedImage->SetEnabled(selected);
    text->SetColor(selected || pressed ? Active : Inactive);
}

}  // namespace Game
