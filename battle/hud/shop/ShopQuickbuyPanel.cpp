/*
 * Turns the shop assistant's plan into purchase offers, no more than there are boxes, and buys one
 * on a tap or after a delay. An event from the assistant starts a search through
 * `FindSuggestions`, and `SetQuickbuy` then fills the boxes and restarts the automatic purchase.
 * `OnFrame` repeats the search when the gold has changed while something is still too expensive,
 * and carries out the automatic purchase once it is due. `Initialize` has to come before a search
 * or a purchase, since both use `shopManager` without a check.
 */
#include "battle/hud/shop/ShopQuickbuyPanel.h"

#include "battle/hud/shop/ClientShopAssistant.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/core/Clock.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(ShopQuickbuyPanel);
ENGINE_SHEET(ShopQuickbuyPanel, "@shop quickbuyBoxes");

void ShopQuickbuyPanel::Fields(FieldList& f) {
    constexpr int BoxCount = 2;
    f("quickbuyBoxes", quickbuyBoxes, BoxCount).Optional("vfx_offset", vfx_offset);
    f.Optional("buyTrail_VFX", buyTrail_VFX).Optional("boxPressed_VFX", boxPressed_VFX);
}

void ShopQuickbuyPanel::OnCreated() {
    for (const auto& box : quickbuyBoxes) {
        box->ButtonDown.Add(this, &ShopQuickbuyPanel::OnRecommendationPressed);
        box->Hide();
    }
    // Switching the setting on during the battle starts a full delay for whatever is shown at that
    // moment.
    Client::PersistentLocalData::Settings().autoBuyEquipment.Changed.Add(this,
                                                                         &ShopQuickbuyPanel::OnAutoBuyEquipmentChanged);
}

void ShopQuickbuyPanel::Initialize(IShopManager& manager) {
    shopManager = &manager;
    ClientShopAssistant& assistant = manager.GetShopAssistant();
    for (Event<>* event : {&assistant.TargetChanged, &assistant.PriorityChanged, &assistant.RecommendedChanged,
                           &assistant.EquipmentChanged}) {
        event->Add(this, &ShopQuickbuyPanel::UpdateQuickBuy);
    }
}

// ---- What to suggest ----

void ShopQuickbuyPanel::UpdateQuickBuy() { SetQuickbuy(FindSuggestions()); }

std::vector<EquipmentId> ShopQuickbuyPanel::FindEquipmentsToBuy() const {
    const ClientShopAssistant& assistant = shopManager->GetShopAssistant();
    const EquipmentId first = assistant.GetPrioritizedEquipment();
    // A marked item replaces the whole build here: the plan then has this single entry, and the
    // build counts only while nothing is marked.
    std::vector<EquipmentId> plan =
        first == EquipmentId::NONE ? assistant.GetRecommendedEquipment() : std::vector{first};
    std::erase(plan, EquipmentId::NONE);
    // An owned item strikes out one entry, not all equal ones, so a build may contain the same
    // item twice. A plan of A, A, B with one A owned leaves A, B.
    for (const EquipmentId owned : assistant.GetKsatriyaEquipment()) {
        if (const auto found = std::ranges::find(plan, owned); found != plan.end()) plan.erase(found);
    }
    // Cut only after the owned items are gone, or they would take places from items that are still
    // to be bought.
    if (plan.size() > quickbuyBoxes.size()) plan.resize(quickbuyBoxes.size());
    return plan;
}

std::vector<ShopQuickbuyPanel::Suggestion> ShopQuickbuyPanel::FindSuggestions() {
    const ClientShopAssistant& assistant = shopManager->GetShopAssistant();
    const std::vector<EquipmentId> plan = FindEquipmentsToBuy();
    std::vector<Suggestion> suggestions;
    priceTrackpoint = 0;
    watchedGold = ClientShopAssistant::GetGold();
    for (const EquipmentId wanted : plan) {
        // The item itself comes first.
        for (const EquipmentId item : assistant.GetEquipmentRemainingRequirement(wanted)) {
            if (suggestions.size() == quickbuyBoxes.size()) break;
            const int price = assistant.CalculateRemainingPrice(item);
            if (!ClientShopAssistant::IsEquipmentBuyable(item)) {
                // Keeps the lowest price among the skipped items, with 0 for none so far. Prices
                // of 700 and then 450 give 450, the first amount of gold at which a new search is
                // worthwhile.
                if (priceTrackpoint == 0 || price < priceTrackpoint) priceTrackpoint = price;
                continue;
            }
            // Two planned items can need the same part, which must not fill both boxes.
            if (!std::ranges::count(suggestions, item, &Suggestion::item)) suggestions.push_back({item, price});
            // Once the planned item itself can be bought, its parts are of no interest. Otherwise
            // the loop goes on and collects parts until the boxes are full.
            if (item == wanted) break;
        }
    }
    // A suggestion that isn't in the plan is a part, so the item it belongs to is still waiting
    // for gold.
    const auto isOnlyPart = [&plan](const Suggestion& each) { return !std::ranges::count(plan, each.item); };
    isTracking = suggestions.empty() || std::ranges::any_of(suggestions, isOnlyPart);
    return suggestions;
}

void ShopQuickbuyPanel::SetQuickbuy(std::vector<Suggestion> recommendations) {
    shown = std::move(recommendations);
    for (std::size_t i = 0; i < quickbuyBoxes.size(); ++i) {
        if (i >= shown.size()) {
            quickbuyBoxes[i]->Hide();
            continue;
        }
        quickbuyBoxes[i]->SetData(shown[i].item, shown[i].price);
        quickbuyBoxes[i]->Show();
    }
    // Must follow the change of `shown`, whose first entry becomes the new target. An empty list
    // clears the target.
    OnAutoBuyEquipmentChanged(Client::PersistentLocalData::Settings().autoBuyEquipment);
}

void ShopQuickbuyPanel::OnFrame(float) {
    const int gold = ClientShopAssistant::GetGold();
    // With a trackpoint of 450, a rise from 300 to 400 gold does nothing, while 460 starts a
    // search. That search stores 460 in `watchedGold`, so the next frames don't repeat it.
    if (isTracking && shopManager && gold >= priceTrackpoint && gold != watchedGold) {
        // Only sets suggestions that have changed: items that don't fit into a full bag would otherwise restart the
        // delay again and again.
        auto suggestions = FindSuggestions();
        if (suggestions != shown) SetQuickbuy(std::move(suggestions));
    }
    // The setting is read when the purchase is due, so switching it off during the delay is enough
    // to prevent it.
    const bool isDue = autoBuyTarget != EquipmentId::NONE && Clock::Real() > autoBuyTime;
    if (!isDue || !Client::PersistentLocalData::Settings().autoBuyEquipment) return;
    // Takes the same way as a tap, with the effects and the removal of the mark.
    OnRecommendationPressed(autoBuyTarget);
    autoBuyTarget = EquipmentId::NONE;  // until the server has answered, whatever is suggested meanwhile
}

// ---- Buying ----

void ShopQuickbuyPanel::OnRecommendationPressed(EquipmentId equipment) {
    if (boxPressed_VFX) {
        // An item that isn't in the first box is taken to be in the last one.
        const bool isFirst = quickbuyBoxes.front()->GetEquipmentId() == equipment;
        const QuickbuyBox& box = *(isFirst ? quickbuyBoxes.front() : quickbuyBoxes.back());
        boxPressed_VFX->GetTransform().SetPosition(box.GetTransform().GetPosition() - vfx_offset);
        boxPressed_VFX->Play();
    }
    if (buyTrail_VFX) buyTrail_VFX->Play();
    shopManager->BuyEquipment(equipment);
    // A tap also cancels the automatic purchase that was pending, or a second one could follow
    // right after it.
    autoBuyTarget = EquipmentId::NONE;
    ClientShopAssistant& assistant = shopManager->GetShopAssistant();
    // Buying a part leaves the mark on the item it is for, so its other parts are suggested next.
    if (assistant.GetPrioritizedEquipment() == equipment) assistant.SetPriority(EquipmentId::NONE);
}

void ShopQuickbuyPanel::DelayedAutoBuy(EquipmentId equipment) {
    constexpr double autoBuyDelay = 2;
    autoBuyTarget = equipment;
    autoBuyTime = Clock::Real() + autoBuyDelay;
}

void ShopQuickbuyPanel::OnAutoBuyEquipmentChanged(bool isOn) {
    if (isOn) DelayedAutoBuy(shown.empty() ? EquipmentId::NONE : shown.front().item);
}

}  // namespace Game
