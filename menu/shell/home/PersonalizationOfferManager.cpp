/*
 * Fetches the player's offers from OfferService and keeps those with one of three known titles,
 * one for each title. GetOffer must come first: it sets the player id that ShowOffer also sends,
 * and fills the map that the red dot, the button and the list read. Both calls turn the service's
 * callback into a task, and go on one frame after the answer.
 */
#include "menu/shell/home/PersonalizationOfferManager.h"

#include <algorithm>
#include <memory>

#include "engine/core/Log.h"
#include "engine/core/Wait.h"
#include "engine/ui/Sheet.h"
#include "services/clients/Credential.h"

namespace Menu::Shell {

using Client::Offer, Client::OfferService;
using Engine::Task;

ENGINE_COMPONENT(PersonalizationOfferManager);
ENGINE_SHEET(PersonalizationOfferManager, "@none");

namespace {

constexpr const char* Language = "en";
constexpr std::string_view Of01 = "Offer 01", Of02 = "Offer 02", Of03 = "Offer 03";

}  // namespace

Task<int> PersonalizationOfferManager::GetOffer() {
    constexpr int MostClosed = 10'000;
    // Worked out at the first fetch and then kept for the life of this component.
    if (playerUuid.empty()) playerUuid = std::to_string(Services::Credential::Current().UserId());
    // Shared with the callback, so it lives until both sides are done with it. TrySet lets a
    // repeated answer pass without effect.
    const auto fetched = std::make_shared<Engine::TaskSource<int>>();
    OfferService::Current().Fetch(playerUuid, [fetched](int answer) { fetched->TrySet(answer); });
    const int answer = co_await fetched->GetTask();
    co_await Engine::NextFrame();
    if (answer < 1) co_return answer;
    // Cleared only once the new answer is known to be good, and refilled without an await in
    // between, so no reader meets a half-filled map.
    currentOffer.clear();
    for (const Offer& offer : OfferService::Current().Select(playerUuid, Language, MostClosed)) {
        if (offer.title != Of01 && offer.title != Of02 && offer.title != Of03) continue;
        // The first offer with a title wins and later ones are skipped, so the map holds three
        // entries at most.
        if (!currentOffer.emplace(offer.title, offer).second) continue;
        Engine::Log::Info("-> in dict {} | {} | closedCount {} | expire in {} \n", offer.id, offer.title,
                          offer.closedCount, offer.expiry);
    }
    co_return answer;
}

Task<int> PersonalizationOfferManager::ShowOffer(int offerId) {
    constexpr int MostClosed = 1000;
    // The host comes from SetTPOfferController; without it the answer is 0, which callers take as
    // not shown.
    if (!tpPersonalizedOfferController) co_return 0;
    const auto shown = std::make_shared<Engine::TaskSource<int>>();
    OfferService::Current().Display(*tpPersonalizedOfferController, playerUuid, Language, MostClosed, offerId,
                                    [shown](int answer) { shown->TrySet(answer); });
    const int answer = co_await shown->GetTask();
    co_await Engine::NextFrame();
    co_return answer;
}

bool PersonalizationOfferManager::HasUnreadOffer() const {
    // False for an empty map, so there is no dot before the first fetch.
    return std::ranges::any_of(currentOffer, [](const auto& offer) { return offer.second.closedCount == 0; });
}

}  // namespace Menu::Shell
