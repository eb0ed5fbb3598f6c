// Shows players what they have got.
//
//     co_await ShowBoxOpening(ItemData::GetBoxAnimationType(box));
//     co_await ShowRewards(ToItems(reply->items()), DataCollection::UseInventory);
//     co_await ShowNewKsatriya(hero, DataCollection::KsatriyaShop);
#pragma once

#include <array>
#include <string>
#include <vector>

#include "client/ids/KsatriyaViewState.h"
#include "client/tables/ItemData.h"
#include "engine/core/Task.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"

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

/// Things of one kind and id become one, where the first of them stands.
std::vector<Client::QuantitativeItem> MergeItems(const std::vector<Client::QuantitativeItem>& given);

/// The source tells the analytics services where it all came from. 1 when the player has seen it, -1 when the popup was
/// closed otherwise. Without texts it congratulates.
Engine::Task<int> ShowRewards(std::vector<Client::QuantitativeItem> items, std::string actionSource);
Engine::Task<int> ShowRewards(std::vector<Client::QuantitativeItem> items, std::string actionSource,
                              std::string description, std::string notice);

/// Whether `ShowRewards` tells the analytics services of such an item.
bool IsReportedWithRewards(int item);

/// What came in with a purchase, once the player has paid. 0 when he has seen it.
Engine::Task<int> ShowPurchaseResult(std::vector<Client::QuantitativeItem> items, std::string actionSource);

// A screen of its own for what players dream of. Ends when the player closes it.
Engine::Task<void> ShowNewKsatriya(Game::KsatriyaId hero, std::string actionSource,
                                   Client::KsatriyaViewState state = Client::KsatriyaViewState::NewKsatriya);
Engine::Task<void> ShowNewSkin(Game::KsatriyaSkinId skin, std::string actionSource,
                               Client::KsatriyaViewState state = Client::KsatriyaViewState::NewSkin);
/// As ids of parts; 0 where the player got none.
Engine::Task<void> ShowNewSkinParts(Game::KsatriyaSkinId skin, std::array<int, 3> parts,
                                    Client::KsatriyaViewState state = Client::KsatriyaViewState::NewSkinPart);

/// What rewards sound like, each kind once.
void PlayRewardSounds(const std::vector<Client::QuantitativeItem>& items, Engine::SceneObject& at);

/// Ends when the box is open, or when the player doesn't want to wait.
Engine::Task<int> ShowBoxOpening(Client::BoxAnimationType type);

}  // namespace Menu
