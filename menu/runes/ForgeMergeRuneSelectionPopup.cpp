// `ForgeMergeRuneSelectionPopup`: the runes that can be forged or merged. Opened by `ChooseRuneItem` (ChooseRune.h).
#include "engine/ui/Sheet.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/runes/ChooseRune.h"
#include "menu/runes/RuneCard.h"
#include "menu/runes/RuneChoice.h"
#include "menu/widgets/Reading.h"

namespace Menu::Runes {

using namespace Client::SessionData;

// Lists the runes of a given source and answers with one copy of the chosen rune. Load fills the
// list and remembers which copies are on pages; Select uses both to prepare the answer, which the
// confirm button then sends.
class ForgeMergeRuneSelectionPopup : public Foundation::Popup<RuneItem> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    /// False while nobody knows.
    Engine::Task<bool> Load(RuneSource runes);
    void Select(Game::RuneId rune);

    Engine::Ref<RuneChoice> runeList;
    Engine::Ref<RuneCard> currentRuneSlot;
    Engine::Ref<Foundation::Button> confirmButton, exitButton;
    Engine::Ref<Foundation::Busy> loading;

    Found<OwnedRunes> inventory;
    // Item ids of the copies on pages. It stays empty until these are known, and until then every
    // copy counts as free.
    std::vector<int> usedRuneItemIds;
    Reading reading;
};

FOUNDATION_POPUP("forgemergeruneselection", ForgeMergeRuneSelectionPopup);
FOUNDATION_EXAMPLE(ForgeMergeRuneSelectionPopup, RuneSource(&GetAllColoredRunes));
ENGINE_SHEET(ForgeMergeRuneSelectionPopup,
             "1720x940 (#'@yantra_chooserune' _ exitButton) / (runeList:1 ([#'@yantra_chosen' / currentRuneSlot] / "
             "confirmButton'@yantra_equip'!):600):1");

void ForgeMergeRuneSelectionPopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("runeList", runeList)("currentRuneSlot", currentRuneSlot)("confirmButton", confirmButton);
    f("exitButton", exitButton)("loading", loading);
}

void ForgeMergeRuneSelectionPopup::OnShow(const Foundation::ScreenData& data) {
    runeList->ShowFilter();
    runeList->RuneSelected.Add(this, &ForgeMergeRuneSelectionPopup::Select);
    currentRuneSlot->SetData(Game::RuneId::NONE);
    // There is nothing to confirm before Select has set an answer.
    confirmButton->DisableInput();
    confirmButton->ButtonUp.Add(this, [this] { Finish(); });
    // The exit discards a prepared answer: the empty pair tells the caller that nothing was
    // chosen.
    exitButton->ButtonUp.Add(this, [this] { Finish({}); });
    if (!data.Is<RuneSource>(0)) return;
    // The lambda holds its own copy of the source, because the reading goes on after OnShow has
    // returned.
    reading.Begin([this, runes = data.Get<RuneSource>(0)] { return Load(runes); });
}

Engine::Task<bool> ForgeMergeRuneSelectionPopup::Load(RuneSource runes) {
    const auto busy = loading->Begin(runeList->IsEmpty());
    inventory = co_await runes();
    const auto equipped = co_await GetAllEquippedRuneId();
    const auto used = co_await GetAllEquippedRuneItemId();
    // Filled before the check, so the runes can be chosen even if it isn't known which of them are
    // on pages.
    runeList->Fill(inventory);
    if (!inventory || !equipped || !used) co_return false;  // without marks; the player is asked before the work
    usedRuneItemIds = *used;
    for (const auto& [rune, items] : *inventory) {
        const auto count = equipped->find(rune);
        // Marked only when no copy is left: with 3 copies, 2 on pages give no mark and 3 do.
        if (count != equipped->end() && count->second >= int(items.size())) runeList->MarkEquipped(rune);
    }
    co_return true;
}

// A rune that isn't in the inventory, or has no copies, leaves the former choice in place.
void ForgeMergeRuneSelectionPopup::Select(Game::RuneId rune) {
    const auto entry = std::ranges::find(*inventory, int(rune), &OwnedRunes::value_type::first);
    if (entry == inventory->end() || entry->second.empty()) return;
    const auto& items = entry->second;
    const auto isFree = [this](int item) { return std::ranges::count(usedRuneItemIds, item) == 0; };
    const auto free = std::ranges::find_if(items, isFree);
    // Of the copies 11, 12 and 13 with 11 and 12 on pages, this takes 13. If all are on pages it
    // takes 11, and the forge page asks before using it up.
    answer = {rune, free == items.end() ? items.front() : *free};
    currentRuneSlot->SetData(rune);
    confirmButton->EnableInput();
}

// The source is handed over uncalled; the popup calls it once it is open and can show that it is
// loading.
Engine::Task<RuneItem> ChooseRuneItem(RuneSource runes) {
    return Foundation::MenuManager::ShowPopup<RuneItem>("forgemergeruneselection", {std::move(runes)});
}

}  // namespace Menu::Runes
