/*
 * Builds the hero list for a game mode once the account data has arrived, filters it by role, and
 * marks who has taken which hero. `Initialize` adds the entries; after that, tabs only show or
 * hide them, and `UpdateUsedKsatriya` only changes their marks. The last hero of each place is
 * remembered, so that it can be released when the place changes its choice.
 */
#include "menu/match/drafting/KsatriyaListController.h"

#include "client/session/Cell.h"
#include "client/session/Heroes.h"
#include "client/session/Login.h"
#include "client/session/Rooms.h"
#include "engine/core/AtOrNone.h"
#include "engine/ui/Sheet.h"
#include "game/ids/GameModeId.h"
#include "game/tables/KsatriyaData.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Match {

using namespace Client::SessionData;
using Game::KsatriyaId;

ENGINE_COMPONENT(KsatriyaListController);
ENGINE_SHEET(KsatriyaListController, "tabbing / scrollRect:1");

void KsatriyaListController::Fields(Engine::FieldList& f) {
    f("tabbing", tabbing);
    DraftingKsatriyaList::Fields(f);
}

void KsatriyaListController::OnCreated() {
    DraftingKsatriyaList::OnCreated();
    tabbing->TabSelected.Add(this, &KsatriyaListController::LoadKsatriya);
}

Task<void> KsatriyaListController::Initialize(int gameMode) {
    // The requests are made before the first `co_await`, not one after another's answer.
    const auto askOwned = UntilFound(&GetOwnedKsatriya);
    const auto askFree = UntilFound(&GetFreeRotationKsatriya);
    const auto askReleased = UntilFound(&GetReleasedKsatriya);
    const auto askTesting = GetTestingKsatriya();
    // Modes numbered from `TUTORIAL` upwards all count as tutorials, with a single hero on offer.
    const bool isTutorial = gameMode >= int(Game::ServerGameMode::TUTORIAL);
    std::vector<KsatriyaId> availableKsatriya;
    if (isTutorial) {
        availableKsatriya = {KsatriyaId::KSA003};
    } else {
        // The list begins with an entry for no hero, which the filter shows only under the tab for
        // all.
        availableKsatriya = {KsatriyaId::NONE};
        const auto released = co_await askReleased;
        for (const auto& hero : *released) availableKsatriya.push_back(KsatriyaId(hero.ksatriya_id()));
        const bool mayTest = TestServer && co_await GetTesterStatus();
        // Heroes in testing are added only on a test server and for a tester; others get an empty
        // result.
        const auto testing = mayTest ? co_await askTesting : FoundList<int>();
        if (testing)
            for (const int hero : *testing) availableKsatriya.push_back(KsatriyaId(hero));
    }
    const auto owned = co_await askOwned;
    const auto free = co_await askFree;
    const bool isForFun = gameMode == int(Game::ServerGameMode::CLASSIC_CUSTOM);
    for (const KsatriyaId hero : availableKsatriya) Add(hero, StateOf(int(hero), isForFun, *owned, *free));
    // A tab may have been chosen during the waits, before there were entries to filter.
    LoadKsatriya(currentRole);
    // With one hero on offer, he is chosen without a tap.
    if (isTutorial) KsatriyaSelected.Raise(KsatriyaId::KSA003);
}

void KsatriyaListController::Show() {
    ScrollToTop();
    DraftingKsatriyaList::Show();
    tabbing->SetTab(RoleTabs::All);
}

void KsatriyaListController::LoadKsatriya(const std::string& role) {
    currentRole = role;
    for (const auto& [hero, item] : ksatriyaList) {
        const bool fits = role == RoleTabs::All ||
                          (hero != KsatriyaId::NONE && Game::KsatriyaData::GetString(hero, Game::Flavor::Role) == role);
        item->GetObject().SetActive(fits);
    }
}

void KsatriyaListController::UpdateUsedKsatriya(int slotIndex, int userId, KsatriyaId ksatriya) {
    KsatriyaId* const used = Engine::AtOrNone(usedKsatriya, slotIndex);
    if (!used) return;
    // The old hero is released before the new one is marked; in the other order, a repeated report
    // of the same hero would end with him free.
    if (Item* last = Find(std::exchange(*used, ksatriya))) last->SetSelection(KsatriyaTaker::Nobody);
    Item* const item = Find(ksatriya);
    const bool isMine = userId == int(UserId());
    if (item) {
        item->SetSelection(isMine                         ? KsatriyaTaker::Player
                           : ksatriya != KsatriyaId::NONE ? KsatriyaTaker::Other
                                                          : KsatriyaTaker::Nobody);
    }
    // Reports about teammates leave the player's own mark alone. `item` is null if the hero isn't
    // in the list.
    if (isMine) Mark(item);
}

}  // namespace Menu::Match
