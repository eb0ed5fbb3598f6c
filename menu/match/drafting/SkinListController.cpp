/*
 * Lists the skins of one hero that the player may wear, and marks the one in use. Update asks
 * FindSkins for them, again and again until there is an answer, and then places one row for each
 * skin. FindSkins joins the released skins with those under test and removes what the player
 * doesn't own. The flags `offersTested` and `offersTrials` are read during the search, so they
 * must be set before an update.
 */
#include "menu/match/drafting/SkinListController.h"

#include "client/session/Heroes.h"
#include "client/session/Login.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Match {

using namespace Client::SessionData;

ENGINE_COMPONENT(SkinListController);
ENGINE_SHEET(SkinListController, "scrollRect:1");

void SkinListController::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Canvas>();
    f("scrollRect", scrollRect).Link("skinParent", skinParent).Template("skinPrefab", skinPrefab);
}

void SkinListController::CompletePlainly() { skinParent = &scrollRect->GetContent()->GetObject(); }

void SkinListController::OnCreated() {
    skins.SetUp(skinPrefab, skinParent, [this](DraftingSkinListItem& item) {
        item.SkinSelected.Add(this, [this](KsatriyaSkinId skin) { SkinSelected.Raise(skin); });
    });
}

Task<void> SkinListController::Update(KsatriyaSkinId currentUsedSkin) {
    constexpr int Pause = 3000;
    const auto request = requests.Next();
    const auto hero = KsatriyaId(int(currentUsedSkin) / 100);
    // For the same hero the old rows stay until the new answer is there; those of another hero
    // must go at once.
    if (std::exchange(shownHero, hero) != hero) skins.Clear();
    auto available = co_await FindSkins(hero);
    // Tries again every 3 seconds. The loop ends without a result only when a newer update has
    // begun, so the check after it also protects `*available`.
    while (!available && request.IsLatest()) {
        co_await Engine::RealTime(Pause);
        available = co_await FindSkins(hero);
    }
    if (!request.IsLatest()) co_return;
    int count = 0;
    for (const KsatriyaSkinId skin : *available) {
        const auto item = skins.Place(skin, count++);
        item->SetData(skin);
        item->SetEquipped(skin == currentUsedSkin);
    }
    skins.Trim(available->size());
}

Task<std::optional<std::vector<KsatriyaSkinId>>> SkinListController::FindSkins(KsatriyaId hero) {
    const auto askOwned = GetOwnedKsatriyaSkin();
    std::vector<KsatriyaSkinId> found = co_await GetReleasedKsatriyaSkin(hero);
    if (offersTested && co_await GetTesterStatus()) {
        for (const KsatriyaSkinId skin : co_await GetTestingKsatriyaSkins(hero)) {
            // The rows are keyed by skin, so a skin that is both released and under test may
            // appear only once.
            if (std::ranges::count(found, skin) == 0) found.push_back(skin);
        }
    }
    const auto owned = co_await askOwned;
    if (!owned || (found.empty() && hero != KsatriyaId::NONE)) co_return std::nullopt;  // each hero has a skin
    std::erase_if(found, [&](KsatriyaSkinId skin) {
        // Skin 1200 passes as 1200 % 100 is 0, while 1203 needs an entry among the owned ones, and
        // one on trial counts only with `offersTrials`.
        const bool isFirst = int(skin) % 100 == 0;  // goes with its hero, also with one who is only lent
        return !isFirst && std::ranges::none_of(*owned, [&](const auto& entry) {
            const bool isTrial = GetOwnage(entry) == SkinOwnage::Trial;
            return entry.skin_id() == int(skin) && (offersTrials || !isTrial);
        });
    });
    co_return found;
}

}  // namespace Menu::Match
