#include "menu/shell/home/HomeHero.h"

#include <algorithm>

#include "client/session/Heroes.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Shell {

ENGINE_COMPONENT(HomeHero);
ENGINE_SHEET(HomeHero, "_ / _ _");

Engine::Task<> HomeHero::ChooseHero() {
    const auto heroes = co_await Client::SessionData::GetOwnedKsatriya();
    if (!heroes || heroes->empty()) co_return;
    const auto last = std::ranges::max_element(*heroes, {}, [](const auto& hero) { return hero.last_played(); });
    Show(Client::PersistentLocalData::GetLastUsedSkin(Game::KsatriyaId(last->ksatriya_id())));
}

}  // namespace Menu::Shell
