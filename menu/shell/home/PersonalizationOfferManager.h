// `PersonalizationOfferManager`: the offers made to this player, as they were fetched last.
#pragma once

#include <map>
#include <string>

#include "client/analytics/OfferService.h"
#include "engine/core/Task.h"

namespace Menu::Shell {

class PersonalizationOfferManager : public Engine::Component {
public:
    /// The menu scene's, or none.
    inline static Engine::Ref<PersonalizationOfferManager> Instance;

    /// 1 or more when they could be fetched; else the earlier ones stay.
    Engine::Task<int> GetOffer();
    /// 1 when it is on the screen.
    Engine::Task<int> ShowOffer(int offerId);
    int GetTotalOffer() const { return static_cast<int>(currentOffer.size()); }
    /// Is there one that the player has never closed?
    bool HasUnreadOffer() const;
    const std::map<std::string, Client::Offer>& GetAllCurrentOffer() const { return currentOffer; }
    /// Below it offers are shown.
    void SetTPOfferController(Engine::SceneObject& host) { tpPersonalizedOfferController = &host; }

    void OnCreated() override { Instance = this; }

private:
    Engine::Ref<Engine::SceneObject> tpPersonalizedOfferController;
    std::map<std::string, Client::Offer> currentOffer;
    std::string playerUuid;
};

}  // namespace Menu::Shell
