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

/// Converts a list of the back end's, whose entries have `item_type()`, `item_id()` and `amount()`.
template <class List>
std::vector<Client::QuantitativeItem> ToItems(const List& list) {
    std::vector<Client::QuantitativeItem> items;
    for (const auto& each : list) items.push_back({Client::ItemType(each.item_type()), each.item_id(), each.amount()});
    return items;
}

/// `actionSource` tells the analytics services where the items came from. Returns 1 when the player has seen them, and
/// -1 when the popup was closed in another way. Without texts it shows the usual ones.
Engine::Task<int> ShowRewards(std::vector<Client::QuantitativeItem> items, std::string actionSource);
Engine::Task<int> ShowRewards(std::vector<Client::QuantitativeItem> items, std::string actionSource,
                              std::string description, std::string notice);

/// Whether `ShowRewards` tells the analytics services of such an item.
bool IsReportedWithRewards(int item);

/// Shows what the player has bought, after he has paid. Returns 0 when he has seen it.
Engine::Task<int> ShowPurchaseResult(std::vector<Client::QuantitativeItem> items, std::string actionSource);

// Celebrates a new hero, a new skin or new parts on a screen of its own. Ends when the player closes that.
Engine::Task<void> ShowNewKsatriya(Game::KsatriyaId hero, std::string actionSource,
                                   Client::KsatriyaViewState state = Client::KsatriyaViewState::NewKsatriya);
Engine::Task<void> ShowNewSkin(Game::KsatriyaSkinId skin, std::string actionSource,
                               Client::KsatriyaViewState state = Client::KsatriyaViewState::NewSkin);
/// `parts` has the ids of the new parts; 0 for none.
Engine::Task<void> ShowNewSkinParts(Game::KsatriyaSkinId skin, std::array<int, 3> parts,
                                    Client::KsatriyaViewState state = Client::KsatriyaViewState::NewSkinPart);

/// Plays the sounds of the rewards, each kind once.
void PlayRewardSounds(const std::vector<Client::QuantitativeItem>& items, Engine::SceneObject& at);

/// Plays how a box opens. Ends then, or when the player skips it.
Engine::Task<int> ShowBoxOpening(Client::BoxAnimationType type);

}  // namespace Menu
