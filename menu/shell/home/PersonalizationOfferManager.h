// `PersonalizationOfferManager`: keeps the special offers for this player, as they were last read.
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

    /// Returns 1 or more when the offers could be read; otherwise the old ones stay.
    Engine::Task<int> GetOffer();
    /// Returns 1 when the offer is shown.
    Engine::Task<int> ShowOffer(int offerId);
    int GetTotalOffer() const { return static_cast<int>(currentOffer.size()); }
    /// Whether there is an offer that the player has never closed.
    bool HasUnreadOffer() const;
    const std::map<std::string, Client::Offer>& GetAllCurrentOffer() const { return currentOffer; }
    /// Sets the object below which offers are shown.
    void SetTPOfferController(Engine::SceneObject& host) { tpPersonalizedOfferController = &host; }

    void OnCreated() override { Instance = this; }

private:
    Engine::Ref<Engine::SceneObject> tpPersonalizedOfferController;
    std::map<std::string, Client::Offer> currentOffer;
    std::string playerUuid;
};

}  // namespace Menu::Shell
