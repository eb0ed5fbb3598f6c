/*
 * Picks the owned hero with the latest `last_played` and shows him in the skin stored locally for
 * him, with its worn parts if the skin's record was found. The result tells `asking` whether the
 * answer is settled.
 */
#include "menu/shell/home/HomeHero.h"

#include <algorithm>

#include "client/session/Heroes.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Shell {

ENGINE_COMPONENT(HomeHero);
ENGINE_SHEET(HomeHero, "_ / _ _");

Engine::Task<bool> HomeHero::ChooseHero() {
    const auto heroes = co_await Client::SessionData::GetOwnedKsatriya();
    if (!heroes) co_return false;
    // Owning none is a settled answer. Returning here also keeps `last` from being `end()` below.
    if (heroes->empty()) co_return true;
    const auto last = std::ranges::max_element(*heroes, {}, [](const auto& hero) { return hero.last_played(); });
    const auto skin = Client::PersistentLocalData::GetLastUsedSkin(Game::KsatriyaId(last->ksatriya_id()));
    const auto record = co_await Client::SessionData::GetKsatriyaSkinData(skin);
    if (!IsActiveAndEnabled()) co_return false;  // another menu has opened: showing him would bring him back behind it
    if (record) {
        ShowWorn(skin, {record->parts().data(), std::size_t(record->parts_size())});
    } else {
        Show(skin);
    }
    // With an unknown record the skin is already visible without its parts, but the answer stays
    // unsettled.
    co_return !record.IsUnknown();
}

}  // namespace Menu::Shell
