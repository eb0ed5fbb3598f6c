// `Offers`: what an outside service offers to one player, in pages of its own.
#pragma once

#include <string>
#include <vector>

#include "engine/core/Task.h"

namespace Engine {

struct Offer {
    int id = 0;
    std::string title, expiry;
    /// How often the player has closed it.
    int closedCount = 0;
};

class Offers {
public:
    /// Asks for the player's offers; below 1 for a failure.
    virtual Task<int> FetchOffers(std::string player) { return Task<int>::Of(0); }
    /// The fetched offers that the player has closed at most `mostClosed` times.
    virtual std::vector<Offer> SelectOffers(const std::string& player, const std::string& language, int mostClosed) {
        return {};
    }
    /// 1 when it is on the screen.
    virtual Task<int> ShowOffer(int id, std::string player, std::string language, int mostClosed) {
        return Task<int>::Of(0);
    }

protected:
    ~Offers() = default;
};

}  // namespace Engine
