// What a hero gains: gold, experience, items, artifacts.
#include <algorithm>

#include "engine/core/AtOrNone.h"
#include "game/abilities/ShopAssistant.h"
#include "game/protocol/Event.pb.h"
#include "game/tables/GameModeData.h"
#include "peers/battle/Hero.h"

namespace Peers {

using namespace Game;
using namespace trivanta::game;
using enum Statistic;

namespace {

/// Buffs that add gold to what such a unit yields.
constexpr std::pair<ObjectType, BuffType> GoldBonuses[] = {{ObjectType::Ksatriya, BuffType::BonusGoldFromKsatriya},
                                                           {ObjectType::Minion, BuffType::BonusGoldFromMinion},
                                                           {ObjectType::Creep, BuffType::BonusGoldFromCreep},
                                                           {ObjectType::Raksasa, BuffType::BonusGoldFromCreep},
                                                           {ObjectType::Yaksa, BuffType::BonusGoldFromCreep}};

}  // namespace

void Hero::EarnGold(int amount, const Unit* source) {
    for (const auto& [type, bonus] : GoldBonuses) {
        // Each type stands once in the list, so at most one bonus is added. The bonus is scaled by
        // the field's pace here, while amount is taken as it comes.
        if (source && source->GetType() == type) amount += int(Sum(bonus) * field.pace);
    }
    gold += amount;
    netWorth += amount;
    // Gold without a source goes into the purse without a message.
    if (!source) return;
    GoldGained& gained = field.Tell(&Event::mutable_goldgained);
    gained.set_object_id(GetId());
    gained.set_received_gold(amount);
    gained.set_gold_source_id(source->GetId());
}

void Hero::GainExperience(float points, const Unit* source) {
    const int highest = GameModeData::GetMaxLevel(field.mode);
    if (source && source->IsBeast()) points *= 1 + Get(TotalJunglingExpBonusMultiplier);
    experience += points;
    // The subtraction runs after each level gained, with the number needed for the level just
    // left. With 250 points and needs of 100 and then 120, the hero rises twice and keeps 30.
    for (int needed; hero->level < highest; experience -= float(needed)) {
        needed = GameModeData::GetRequiredExperience(field.mode, hero->level);
        if (experience < float(needed)) break;
        const float maxHp = GetMaxHp();
        hero->level = hero->level + 1;
        hero->skillPoint = hero->skillPoint + 1;
        LevelChanged& changed = field.Tell(&Event::mutable_lvlchanged);
        changed.set_object_id(GetId());
        changed.set_new_level(hero->level);
        changed.set_skill_point(hero->skillPoint);
        // HP grows by as much as the maximum does: 300 of 500 becomes 360 of 560. A dead hero gets
        // the level but no HP, which would bring him back.
        if (IsAlive()) SetHp(GetHp() + GetMaxHp() - maxHp);
        if (IsAlive()) passives.Notice(Passives::Moment::LevelUp);
    }
    // At the highest level nothing is saved up.
    if (hero->level == highest) experience = 0;
    // Fractions stay in experience and add up there; the clients hear only whole points, and only
    // when that number changes.
    const float told = std::trunc(experience);
    if (hero->experience == told) return;
    hero->experience = told;
    ExpGained& gained = field.Tell(&Event::mutable_expgained);
    gained.set_object_id(GetId());
    gained.set_received_exp(int(told));
}

void Hero::Buy(EquipmentId item) {
    // A copy, so every return below leaves the hero's equipment and gold untouched.
    std::vector<EquipmentId> items = hero->equipmentList.GetItems();
    const int price = ShopAssistant::CalculateRemainingPrice(items, item);
    if (!IsDeclared(item) || item == EquipmentId::NONE || price > gold) return;
    // Parts he owns are used up first, and the price already allows for them. This also frees
    // their slots, so a hero with a full bag can still complete an item from its parts.
    for (const EquipmentId part : ShopAssistant::GetEquipmentOwnedRequirement(items, item)) {
        *std::ranges::find(items, part) = EquipmentId::NONE;
    }
    const auto slot = std::ranges::find(items, EquipmentId::NONE);
    if (slot == items.end()) return;
    *slot = item;
    gold -= price;
    SetItems(std::move(items));
}

void Hero::Sell(int slot) {
    std::vector<EquipmentId> items = hero->equipmentList.GetItems();
    EquipmentId* item = Engine::AtOrNone(items, slot);
    if (!item || *item == EquipmentId::NONE) return;
    // Reckoned from the item's total price, including its parts, not from what was last paid to
    // complete it.
    gold += int(float(ShopAssistant::CalculateTotalPrice(*item)) * ShopAssistant::SellPriceCut);
    *item = EquipmentId::NONE;
    SetItems(std::move(items));
}

// Buy and Sell change the gold before they come here, as the message carries the new amount.
void Hero::SetItems(std::vector<EquipmentId> items) {
    EquipmentChanged& changed = field.Tell(&Event::mutable_equipment_changed);
    changed.set_object_id(GetId());
    for (const EquipmentId item : items) changed.add_equipment_id(int(item));
    changed.set_goldcount(gold);
    // The passives must know the items before ChooseMantra asks them for the upgrade. The list
    // itself is moved away only after its last use.
    passives.SetItems(items);
    ChooseMantra();
    hero->equipmentList.Replace(std::move(items));
    // An item that is gone can lower the maximum below the present HP.
    KeepHpInBounds();
}

void Hero::TakeArtifact(ArtifactId artifact) {
    hero->artifactId = artifact;
    ArtifactObtained& obtained = field.Tell(&Event::mutable_artifact_obtained);
    obtained.set_object_id(GetId());
    obtained.set_artifact_id(int(artifact));
}

}  // namespace Peers
