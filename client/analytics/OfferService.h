// `OfferService`: offers that the analytics service picks for one player, and shows in a view of its own. On the
// desktop there are none; a test has a service of its own:
//
//     struct ShopOffers : OfferService { ... };
//     ShopOffers offers;
//     OfferService::current = &offers;
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/scene/Component.h"

namespace Client {

struct Offer {
    int id = 0;
    /// How often the player has closed it.
    int closedCount = 0;
    std::string expiry, title;
};

/// An offer on the screen.
class OfferDisplay : public Engine::Component {
public:
    /// Raised when the player has closed the offer, with the menu that he wants to see, or empty.
    Engine::Event<const std::string&> Closed;
};

class OfferService {
public:
    using Answer = std::function<void(int)>;

    virtual ~OfferService() = default;
    /// Answers with 1 or more when there are offers.
    virtual void Fetch(const std::string& player, Answer answer) { answer(0); }
    /// The offers that the player has closed fewer than `mostClosed` times.
    virtual std::vector<Offer> Select(const std::string& player, const std::string& language, int mostClosed) {
        return {};
    }
    /// Answers with 1 when there is an `OfferDisplay` below the host.
    virtual void Display(Engine::SceneObject& host, const std::string& player, const std::string& language,
                         int mostClosed, int offerId, Answer answer) {
        answer(0);
    }

    static OfferService& Current() {
        static OfferService none;
        return current ? *current : none;
    }
    inline static OfferService* current = nullptr;
};

}  // namespace Client
