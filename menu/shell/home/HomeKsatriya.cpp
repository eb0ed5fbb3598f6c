/*
 * Shows the most recently played hero whenever the menu path becomes home, and hides the display
 * on other paths. Each menu change drops the pending visit, so an answer that comes late can't
 * bring the hero back over another menu.
 */
#include "menu/shell/home/HomeKsatriya.h"

#include "client/PersistentLocalData.h"
#include "client/session/Heroes.h"
#include "engine/ui/Sheet.h"
#include "foundation/CanvasOrder.h"
#include "menu/shell/home/MenuBar.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Shell {

using Game::KsatriyaId, Game::KsatriyaSkinId;

ENGINE_COMPONENT(HomeKsatriya);
ENGINE_SHEET(HomeKsatriya, "@stage ksatriyaDisplay");

void HomeKsatriya::OnCreated() {
    Get<Engine::Canvas>()->SetSortingOrder(Foundation::CanvasOrder::Background + 1);
    ksatriyaDisplay->GetObject().SetActive(false);
}

void HomeKsatriya::OnMenuChanged(const std::string& path) {
    visits.Drop();
    if (IsHome(path)) {
        Forget(ShowLastPlayed());
    } else {
        ksatriyaDisplay->GetObject().SetActive(false);
    }
}

Engine::Task<void> HomeKsatriya::ShowLastPlayed() {
    const auto visit = visits.Next();
    const auto owned = co_await Client::SessionData::GetOwnedKsatriya();
    // The visit is checked after the await, as the menu may have changed meanwhile. An empty list
    // must stop here too, because `last` is dereferenced below.
    if (!owned || owned->empty() || !visit.IsLatest()) co_return;
    const auto last = std::ranges::max_element(*owned, {}, [](const auto& hero) { return hero.last_played(); });
    const auto hero = KsatriyaId(last->ksatriya_id());
    const KsatriyaSkinId skin = Client::PersistentLocalData::GetLastUsedSkin(hero);
    ksatriyaDisplay->Unhide();
    // `NONE` means that no skin is stored for this hero, so the base skin stands in.
    ksatriyaDisplay->Show(skin == KsatriyaSkinId::NONE ? Client::GetBaseSkin(hero) : skin);
}

}  // namespace Menu::Shell
