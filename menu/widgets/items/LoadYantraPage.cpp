/*
 * Joins a stored page with the player's runes: RuneOf turns each slot's value into a rune id with
 * the help of the owned runes, so both must load or the result is none.
 */
#include "menu/widgets/items/LoadYantraPage.h"

#include "client/session/RunePages.h"
#include "client/session/Runes.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu {

Engine::Task<std::optional<OwnedYantraPage>> LoadYantraPage(int index) {
    constexpr int WhiteSlot = 0;
    const auto page = co_await Client::SessionData::GetYantraPage(index);
    const auto owned = co_await Client::SessionData::GetAllRunes();
    if (!page || !owned) co_return std::nullopt;
    auto white = Game::WhiteRuneId::NONE;
    std::vector<Game::RuneId> runes;
    std::map<int, Game::RuneId> slots;
    for (const auto& slot : page->slot()) {
        const int rune = Client::SessionData::RuneOf(*owned, slot.value());
        // Slot 0 holds the white rune, whose ids are of another type, so it goes into neither
        // collection.
        if (slot.key() == WhiteSlot) {
            white = Game::WhiteRuneId(rune);
            continue;
        }
        slots[slot.key()] = Game::RuneId(rune);
        // Empty slots stay in the map, but are left out of the page's list of runes.
        if (rune != 0) runes.push_back(Game::RuneId(rune));
    }
    co_return OwnedYantraPage{{page->yantra_name(), white, std::move(runes)}, std::move(slots)};
}

}  // namespace Menu
