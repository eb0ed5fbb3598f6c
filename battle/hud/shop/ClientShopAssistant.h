// `ClientShopAssistant`: the data that all panels of the battle's shop share: the hero who shops, his builds and the
// selected one, and the item that the player wants first.
//
//     assistant.EquipmentChanged.Add(this, &DetailPanel::RefreshDetailPanel);
//     price->SetText(std::to_string(assistant.CalculateRemainingPrice(item)));
#pragma once

#include <array>

#include "client/settings/KsatriyaAdjustmentData.h"
#include "engine/core/Event.h"
#include "engine/core/Ref.h"
#include "engine/core/Subscriptions.h"
#include "game/abilities/ShopAssistant.h"

namespace Game {

class KsatriyaView;

class ClientShopAssistant : public Engine::Owner, public ShopAssistant {
public:
    static constexpr int BuildCount = 3;

    Engine::Event<> RecommendedChanged, PriorityChanged;
    /// Another hero shops. Raised without `EquipmentChanged`, though his builds and items are different.
    Engine::Event<> TargetChanged;
    Engine::Event<> EquipmentChanged;

    void SetTarget(KsatriyaView& ksatriyaView);
    /// `NONE` when no item is preferred.
    void SetPriority(EquipmentId item);
    EquipmentId GetPrioritizedEquipment() const { return prioritizedEquipment; }

    const std::array<Client::EquipmentBuild, BuildCount>& GetEquipmentBuildPreparation() const { return builds; }
    /// Only for this battle: the next one starts with the build that the player chose in the menus.
    void SetRecommended(int index);
    int GetSelectedRecommendation() const { return selectedRecommendation; }
    const std::vector<EquipmentId>& GetRecommendedEquipment() const;

    /// Empty without a hero.
    const std::vector<EquipmentId>& GetKsatriyaEquipment() const;
    /// `NONE` for an empty slot.
    EquipmentId GetKsatriyaEquipment(int slotIndex) const;

    // For the local player.
    static bool IsEquipmentBuyable(EquipmentId item);
    static bool IsSlotSufficient(EquipmentId item);
    static int GetGold();

    // These count the parts that the hero has.
    int CalculateRemainingPrice(EquipmentId item) const;
    std::vector<EquipmentId> GetEquipmentRemainingRequirement(EquipmentId item) const;

private:
    std::array<Client::EquipmentBuild, BuildCount> builds;
    Engine::Ref<KsatriyaView> ksatriya;
    Engine::Subscriptions hero;
    int selectedRecommendation = 0;
    EquipmentId prioritizedEquipment = EquipmentId::NONE;
};

}  // namespace Game
