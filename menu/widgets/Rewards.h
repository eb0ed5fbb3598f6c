// Shows players what they have got.
//
//     co_await ShowBoxOpening(ItemData::GetBoxAnimationType(box));
//     co_await ShowRewards(ToItems(reply->items()), DataCollection::UseInventory);
#pragma once

#include <string>
#include <vector>

#include "client/ItemData.h"
#include "engine/core/Task.h"

namespace Engine {
class SceneObject;
}

namespace Menu {

/// A list of the back end's, whose entries have an `item_type()`, an `item_id()` and an `amount()`.
template <class List>
std::vector<Client::QuantitativeItem> ToItems(const List& list) {
    std::vector<Client::QuantitativeItem> items;
    for (const auto& each : list) items.push_back({Client::ItemType(each.item_type()), each.item_id(), each.amount()});
    return items;
}

/// The source tells the analytics services where it all came from. 1 when the player has seen it, -1 when the popup was
/// closed otherwise. Without texts it congratulates.
Engine::Task<int> ShowRewards(std::vector<Client::QuantitativeItem> items, std::string actionSource);
Engine::Task<int> ShowRewards(std::vector<Client::QuantitativeItem> items, std::string actionSource,
                              std::string description, std::string notice);

/// What rewards sound like, each kind once.
void PlayRewardSounds(const std::vector<Client::QuantitativeItem>& items, Engine::SceneObject& at);

/// Ends when the box is open, or when the player doesn't want to wait.
Engine::Task<int> ShowBoxOpening(Client::BoxAnimationType type);

}  // namespace Menu
