// `IKsatriyaShopTutorial`: lets the tutorial guide a new player through his first purchase of a hero. The shop's page
// for heroes implements it.
#pragma once

#include "engine/core/Task.h"
#include "game/ids/KsatriyaId.h"
#include "services/clients/ids/CurrencyType.h"

namespace Engine {
class SceneObject;
}

namespace Menu {

class IKsatriyaShopTutorial {
public:
    virtual ~IKsatriyaShopTutorial() = default;
    /// Ends when the player is asked how to pay.
    virtual Engine::Task<void> BuyItemByShopId(int shopId) = 0;
    /// The hero's tile, or none.
    virtual Engine::SceneObject* GetKsatriyaListItem(Game::KsatriyaId hero) const = 0;
    /// Answers in the player's place, and buys it.
    virtual Engine::Task<void> BuyKsatriya(int shopId, Services::CurrencyType currency) = 0;
    virtual Engine::Task<void> WaitLoadingData() = 0;
};

}  // namespace Menu
