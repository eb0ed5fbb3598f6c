/*
 * Holds which hero shops, and tells the panels by events when he, his items, the selected build or
 * the wanted item changes. SetTarget ties it to a hero; prices and remaining parts are then worked
 * out from the items he carries. What may be bought and the gold come from the current player
 * instead, without regard to that hero.
 */
#include "battle/hud/shop/ClientShopAssistant.h"

#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/core/AtOrNone.h"

namespace Game {

void ClientShopAssistant::SetTarget(KsatriyaView& ksatriyaView) {
    // Ends the subscription to the former hero, whose purchases would otherwise still raise
    // EquipmentChanged.
    hero.Clear();
    ksatriya = &ksatriyaView;
    ksatriyaView.GetModel().equipmentList.Changed.Add(&hero, [this] { EquipmentChanged.Raise(); });

    // A transformed hero keeps his own builds.
    const KsatriyaId id = ksatriyaView.GetOriginalId();
    for (int i = 0; i < BuildCount; ++i) builds[std::size_t(i)] = Client::PersistentLocalData::GetEquipmentBuild(id, i);
    // A saved index out of range is pulled in: 5 becomes 2, and -1 becomes 0.
    selectedRecommendation =
        std::clamp(Client::PersistentLocalData::GetEquipmentBuildSelectedIndex(id), 0, BuildCount - 1);
    // Comes last, so that listeners already read the new builds and selection.
    TargetChanged.Raise();
}

void ClientShopAssistant::SetPriority(EquipmentId item) {
    prioritizedEquipment = item;
    PriorityChanged.Raise();
}

// The index must be from 0 to BuildCount - 1, as GetRecommendedEquipment uses it unchecked.
void ClientShopAssistant::SetRecommended(int index) {
    selectedRecommendation = index;
    RecommendedChanged.Raise();
}

const std::vector<EquipmentId>& ClientShopAssistant::GetRecommendedEquipment() const {
    return builds[std::size_t(selectedRecommendation)].build;
}

const std::vector<EquipmentId>& ClientShopAssistant::GetKsatriyaEquipment() const {
    // Static, because the caller gets a reference that must outlive this call.
    static const std::vector<EquipmentId> nothing;
    return ksatriya ? ksatriya->GetModel().equipmentList.GetItems() : nothing;
}

EquipmentId ClientShopAssistant::GetKsatriyaEquipment(int slotIndex) const {
    const EquipmentId* item = Engine::AtOrNone(GetKsatriyaEquipment(), slotIndex);
    return item ? *item : EquipmentId::NONE;
}

bool ClientShopAssistant::IsEquipmentBuyable(EquipmentId item) {
    const Player* player = ClientGameManager::CurrentPlayer();
    return player && ShopAssistant::IsEquipmentBuyable(*player, item);
}

bool ClientShopAssistant::IsSlotSufficient(EquipmentId item) {
    const Player* player = ClientGameManager::CurrentPlayer();
    return player && ShopAssistant::IsSlotSufficient(*player, item);
}

int ClientShopAssistant::GetGold() {
    const Player* player = ClientGameManager::CurrentPlayer();
    return player ? player->goldCount.GetValue() : 0;
}

int ClientShopAssistant::CalculateRemainingPrice(EquipmentId item) const {
    return ShopAssistant::CalculateRemainingPrice(GetKsatriyaEquipment(), item);
}

std::vector<EquipmentId> ClientShopAssistant::GetEquipmentRemainingRequirement(EquipmentId item) const {
    return ShopAssistant::GetEquipmentRemainingRequirement(GetKsatriyaEquipment(), item);
}

}  // namespace Game
