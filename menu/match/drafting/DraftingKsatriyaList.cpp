/*
 * Holds the hero items that the kinds of drafts have in common. Subclasses work out a hero's state
 * with StateOf and create his item with Add; a tap on an item is passed on through the list's own
 * event. One frame and one loading sign are shared by all items and moved to the item concerned.
 */
#include "menu/match/drafting/DraftingKsatriyaList.h"

#include <algorithm>

#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Match {

using Game::KsatriyaId;

void DraftingKsatriyaList::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Canvas>();
    f("scrollRect", scrollRect).Link("parent", parent)("selectedIndicator", selectedIndicator)("loading", loading);
    f.Template("ksatriyaPrefab", ksatriyaPrefab);
}

void DraftingKsatriyaList::CompletePlainly() { parent = &scrollRect->GetContent()->GetObject(); }

void DraftingKsatriyaList::OnCreated() { canvas = Get<Engine::Canvas>(); }

void DraftingKsatriyaList::UpdateLockState(bool state) {
    for (const auto& [hero, item] : ksatriyaList) item->SetActive(state);
}

// The order decides. A hero owned for good is Owned in any match. One with only a trial entry is
// NotOwned in a serious match; in a match for fun he is Free if he is among the free ones,
// otherwise Trial.
KsatriyaState DraftingKsatriyaList::StateOf(int hero, bool isForFun, const OwnedKsatriya& owned,
                                            const Client::SessionData::ListOf<int>& free) {
    const auto has = [&](bool onTrial) {
        return std::ranges::any_of(
            owned, [=](const auto& entry) { return entry.ksatriya_id() == hero && (entry.trial() > 0) == onTrial; });
    };
    if (KsatriyaId(hero) == KsatriyaId::NONE || has(false)) return KsatriyaState::Owned;
    if (isForFun && std::ranges::count(free, hero) > 0) return KsatriyaState::Free;
    return isForFun && has(true) ? KsatriyaState::Trial : KsatriyaState::NotOwned;
}

void DraftingKsatriyaList::Add(KsatriyaId hero, KsatriyaState state) {
    // The lookup creates an empty entry for a new hero. For one already listed, Add changes
    // nothing, not even his state.
    Engine::Ref<Item>& item = ksatriyaList[hero];
    if (item) return;
    item = Engine::Instantiate(ksatriyaPrefab, parent.Get());
    item->GetObject().SetActive(true);
    item->SetData(hero);
    item->SetOwnedState(state);
    item->KsatriyaSelected.Add(this, [this](KsatriyaId chosen) { KsatriyaSelected.Raise(chosen); });
}

DraftingKsatriyaList::Item* DraftingKsatriyaList::Find(KsatriyaId hero) const {
    const auto found = ksatriyaList.find(hero);
    return found == ksatriyaList.end() ? nullptr : found->second.Get();
}

void DraftingKsatriyaList::Mark(Item* item) {
    selectedIndicator->SetActive(item != nullptr);
    // The frame already sits in this item, so it needn't be moved.
    if (!item || selectedIndicator->GetParent() == &item->GetObject()) return;
    selectedIndicator->SetParent(&item->GetObject(), false);
    // Done after the move, so that the frame fills its new parent.
    selectedIndicator->GetRect()->Stretch();
    selectedIndicator->SetFirstSibling();
}

void DraftingKsatriyaList::ScrollToTop() { scrollRect->SetVerticalPosition(1); }

}  // namespace Menu::Match
