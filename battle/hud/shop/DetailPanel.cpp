/*
 * Shows one item at a time, either to buy or to sell, and passes the player's presses on to the
 * shop manager. Both ways of showing end in ShowItem, which fills the texts and sets the deal; the
 * deal then decides which buttons are visible and whether later changes matter. Initialize must
 * come first, as it sets the manager that the other methods use. When the hero's items change, the
 * shown item is checked again, and while gold is short OnFrame waits for it.
 */
#include "battle/hud/shop/DetailPanel.h"

#include "battle/hud/shop/ClientShopAssistant.h"
#include "battle/hud/shop/EquipmentTexts.h"
#include "client/ClientResourceManager.h"
#include "client/SceneSounds.h"
#include "client/texts/LocalizedData.h"
#include "engine/audio/Sound.h"
#include "engine/core/Round.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "game/tables/EquipmentData.h"

namespace Game {

using namespace Engine;
using Client::LocalizedParameter;

ENGINE_COMPONENT(DetailPanel);
// The recipe stands below what has always the same height, so that a tap on one of its parts moves none of them.
ENGINE_SHEET(DetailPanel,
             "(icon:120 (#name / price):1 prioritizeButton'@shop_prioritize' cancelButton'@shop_cancelpriority' "
             "buyButton'@shop_buy'! sellButton'@shop_sell'!):136 / statusBox _ / equipmentTreePanel:1 / description / "
             "('@shop_buildsinto':170 upgradesPanel:1):84 / _ chooseText'@shop_choose' _");

void DetailPanel::Fields(FieldList& f) {
    constexpr int MostParameters = 4;  // of any item
    f("upgradesPanel", upgradesPanel)("equipmentTreePanel", equipmentTreePanel)("statusBox", statusBox, MostParameters);
    f("icon", icon)("name", name)("description", description)("price", price);
    f("buyButton", buyButton)("prioritizeButton", prioritizeButton)("cancelButton", cancelButton);
    f("sellButton", sellButton)("chooseText", chooseText);
    // A sheet places the buttons beside each other.
    f.Optional("merchandiseBox", merchandiseBox).Optional("buyObject", buyObject).Optional("sellObject", sellObject);
}

void DetailPanel::Initialize(IShopManager& manager) {
    shopManager = &manager;
    ClientShopAssistant& assistant = manager.GetShopAssistant();
    assistant.EquipmentChanged.Add(this, &DetailPanel::RefreshDetailPanel);
    upgradesPanel->Initialize();
    upgradesPanel->BoxPressed.Add(this, &DetailPanel::SetBuyingPanel);
    upgradesPanel->BoxPressed.Add(this, [this] { Sound::Post("Play_Click_Item", GetObject()); });
    equipmentTreePanel->Initialize(assistant);
    // A tapped part is described while the recipe stays, so the player can return to the whole
    // item; a tapped upgrade, above, brings its own recipe.
    equipmentTreePanel->EquipmentSelected.Add(this, &DetailPanel::UpdateBuyingPanel);
    for (const auto& button : {buyButton, sellButton}) Client::ButtonSFX::Silence(*button);
    buyButton->ButtonUp.Add(this, &DetailPanel::OnBuyPressed);
    sellButton->ButtonUp.Add(this, &DetailPanel::OnSellPressed);
    prioritizeButton->ButtonUp.Add(this, [this] { SetPriority(selectedMerchandise); });
    cancelButton->ButtonUp.Add(this, [this] { SetPriority(EquipmentId::NONE); });
    Reset();
}

// ---- What is shown ----

void DetailPanel::SetBuyingPanel(EquipmentId item) {
    if (item == EquipmentId::NONE) return;
    UpdateBuyingPanel(item);
    equipmentTreePanel->UpdateData(item);
}

// With 300 gold and a remaining price of 450, the buy button is off and priceTrackpoint is 450;
// OnFrame calls this again once the gold reaches that. OnFrame doesn't wait for a free slot: that
// is looked at again when the hero's items change.
void DetailPanel::UpdateBuyingPanel(EquipmentId item) {
    if (item == EquipmentId::NONE) return;
    const int cost = shopManager->GetShopAssistant().CalculateRemainingPrice(item);
    isTracking = ClientShopAssistant::GetGold() < cost;
    priceTrackpoint = cost;
    buyButton->SetTakesInput(!isTracking && ClientShopAssistant::IsSlotSufficient(item));
    ShowItem(item, cost, Deal::Buying);
}

void DetailPanel::SetSellingPanel(int slotIndex) {
    const EquipmentId item = shopManager->GetShopAssistant().GetKsatriyaEquipment(slotIndex);
    // An empty slot leaves the panel as it was.
    if (item == EquipmentId::NONE) return;
    selectedEquipmentSlot = slotIndex;
    const auto whole = static_cast<float>(ShopAssistant::CalculateTotalPrice(item));
    // The share is rounded to whole gold, halves up: 362.5 is shown as 363.
    ShowItem(item, static_cast<int>(std::round(ShopAssistant::SellPriceCut * whole)), Deal::Selling);
    equipmentTreePanel->UpdateData(item);
}

void DetailPanel::ShowItem(EquipmentId item, int cost, Deal newDeal) {
    selectedMerchandise = item;
    SetEmpty(false);
    icon->SetSprite(Client::ClientResourceManager::LoadSprite("common/equipmenticon", NameOf(item)));
    name->SetText(Client::LocalizedData::GetEquipmentString(item, LocalizedParameter::Name));
    description->SetText(DescribePassives(item, Palette::Good));
    price->SetText(std::to_string(cost));
    // Must follow the description, whose text SetStatusPanel reads to tell whether the item has
    // passive effects.
    SetStatusPanel(item);
    upgradesPanel->SetupBoxes(item);
    deal = newDeal;
    ShowDeal();
}

void DetailPanel::SetEmpty(bool isEmpty) {
    if (merchandiseBox) {
        merchandiseBox->SetActive(!isEmpty);
    } else {
        for (SceneObject* child : GetObject().GetChildren()) child->SetActive(!isEmpty);
    }
    // Comes after the loop, which also switches the hint when that is one of the children.
    chooseText->GetObject().SetActive(isEmpty);
}

void DetailPanel::ShowDeal() {
    const bool isBuying = deal == Deal::Buying, isSelling = deal == Deal::Selling;
    // With no item selected and none preferred, both are NONE and this is true, but then isBuying
    // is false and neither priority button shows.
    const bool isFirst = shopManager->GetShopAssistant().GetPrioritizedEquipment() == selectedMerchandise;
    buyButton->GetObject().SetActive(isBuying);
    prioritizeButton->GetObject().SetActive(isBuying && !isFirst);
    cancelButton->GetObject().SetActive(isBuying && isFirst);
    sellButton->GetObject().SetActive(isSelling);
    if (buyObject) buyObject->SetActive(isBuying);
    if (sellObject) sellObject->SetActive(isSelling);
}

// An item with two figures fills boxes 0 and 1 and hides 2 and 3. One without figures clears box 0
// but leaves it visible, and the box says that the item has no effect if the description is empty
// too. Figures past the last box aren't shown.
void DetailPanel::SetStatusPanel(EquipmentId item) {
    const auto parameters = EquipmentData::GetParameters(item);
    for (std::size_t i = 0; i < statusBox.size(); ++i) {
        const bool isThere = i < parameters.size();
        isThere ? statusBox[i]->SetData(parameters[i], EquipmentData::GetFloat(item, parameters[i]))
                : statusBox[i]->Clear(description->GetText().empty());
        statusBox[i]->GetObject().SetActive(isThere || i == 0);  // the first one keeps the room of all
    }
}

void DetailPanel::RefreshDetailPanel() {
    // The remaining price depends on the parts that the hero carries, so it is worked out again.
    if (deal == Deal::Buying) SetBuyingPanel(selectedMerchandise);
    // If another item has come into the slot, that mustn't be sold in place of the one that is shown.
    const EquipmentId held = shopManager->GetShopAssistant().GetKsatriyaEquipment(selectedEquipmentSlot);
    if (deal == Deal::Selling && held != selectedMerchandise) Reset();
}

void DetailPanel::Reset() {
    // selectedMerchandise and isTracking keep their old values; OnFrame and RefreshDetailPanel
    // look at the deal and so ignore them.
    deal = Deal::None;
    for (const auto& box : statusBox) box->Clear(false);
    equipmentTreePanel->ClearTree();
    for (const auto& text : {name, description, price}) text->SetText("");
    icon->SetSprite(nullptr);
    upgradesPanel->SetupBoxes(EquipmentId::NONE);
    SetEmpty(true);
    ShowDeal();
}

void DetailPanel::OnFrame(float) {
    const bool isWaiting = isActive && isTracking && deal == Deal::Buying;
    // UpdateBuyingPanel keeps the recipe as it is and clears isTracking once the gold suffices, so
    // this doesn't repeat each frame.
    if (isWaiting && ClientShopAssistant::GetGold() >= priceTrackpoint) UpdateBuyingPanel(selectedMerchandise);
}

// ---- What the player does ----

void DetailPanel::OnBuyPressed() {
    shopManager->BuyEquipment(selectedMerchandise);
    ClientShopAssistant& assistant = shopManager->GetShopAssistant();
    if (assistant.GetPrioritizedEquipment() == selectedMerchandise) SetPriority(EquipmentId::NONE);
}

void DetailPanel::OnSellPressed() {
    shopManager->SellEquipment(selectedEquipmentSlot);
    // Hides the sell button at once, so that a second press can't sell what comes into the slot
    // next.
    Reset();
}

void DetailPanel::SetPriority(EquipmentId item) {
    shopManager->GetShopAssistant().SetPriority(item);
    // Swaps the two priority buttons, now that the assistant has the new value.
    ShowDeal();
}

}  // namespace Game
