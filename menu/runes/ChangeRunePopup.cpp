// `ChangeRunePopup`: lists the runes that fit a slot, and compares each with the present one.
#include "engine/ui/Sheet.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/runes/ChooseRune.h"
#include "menu/runes/RuneCard.h"
#include "menu/runes/RuneChoice.h"
#include "menu/widgets/Reading.h"

namespace Menu::Runes {

using Game::RuneId;

// A choice in the list is stored in `answer` at once but leaves the popup open. The change button
// returns it, and the close button returns `NONE` instead.
class ChangeRunePopup : public Foundation::Popup<Game::RuneId> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    /// False while nobody knows.
    Engine::Task<bool> UpdateData(int color, int page);

    Engine::Ref<RuneChoice> runeList;
    Engine::Ref<RuneCard> currentRuneSlot, selectedRuneSlot;
    Engine::Ref<Foundation::Button> changeRuneButton, closeButton;
    Engine::Ref<Foundation::Busy> loading;
    // Kept because the comparison is made later, whenever a rune is chosen in the list.
    Game::RuneId currentRuneId = Game::RuneId::NONE;
    Reading reading;
};

FOUNDATION_POPUP("changerune", ChangeRunePopup);
FOUNDATION_EXAMPLE(ChangeRunePopup, RuneId::RUN0102, 0, 0);
ENGINE_SHEET(
    ChangeRunePopup,
    "1720x1016 (#'@yantra_chooserune' _ closeButton) / (runeList:1 ([#'@yantra_inslot' / currentRuneSlot]:332 / "
    "[#'@yantra_chosen' / selectedRuneSlot]:332 / changeRuneButton'@yantra_equip'!):600):1");

void ChangeRunePopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("runeList", runeList)("currentRuneSlot", currentRuneSlot)("selectedRuneSlot", selectedRuneSlot);
    f("changeRuneButton", changeRuneButton)("closeButton", closeButton)("loading", loading);
}

void ChangeRunePopup::OnShow(const Foundation::ScreenData& data) {
    currentRuneId = data.GetOr(0, RuneId::NONE);
    currentRuneSlot->SetData(currentRuneId);
    selectedRuneSlot->SetData(RuneId::NONE);
    // Nothing is chosen yet. The button is enabled by the first choice, so its `Finish()` has an
    // answer to return.
    changeRuneButton->DisableInput();
    changeRuneButton->ButtonUp.Add(this, [this] { Finish(); });
    // `NONE` is passed explicitly, since `answer` may already hold a rune that was chosen but not
    // confirmed.
    closeButton->ButtonUp.Add(this, [this] { Finish(RuneId::NONE); });
    runeList->RuneSelected.Add(this, [this](RuneId rune) {
        answer = rune;
        selectedRuneSlot->Compare(rune, currentRuneId);
        changeRuneButton->EnableInput();
    });
    // Without colour and page there is nothing to ask for; the list stays unfilled, but the
    // buttons are connected by now.
    if (!data.Is<int>(1) || !data.Is<int>(2)) return;
    // Colour and page are captured by value, so the reading doesn't depend on `data`, which
    // belongs to the caller.
    reading.Begin([this, color = data.Get<int>(1), page = data.Get<int>(2)] { return UpdateData(color, page); });
}

Engine::Task<bool> ChangeRunePopup::UpdateData(int color, int page) {
    // Has to be a named local: it lives until the coroutine ends and so covers the wait below.
    const auto busy = loading->Begin(runeList->IsEmpty());
    // Page comes first here but colour first in `UpdateData`. Both are ints, so the compiler
    // wouldn't notice a swap.
    const auto runes = co_await Client::SessionData::GetUnusedRunePerPage(page, color);
    runeList->Fill(runes);
    co_return bool(runes);
}

// The order is the one that `OnShow` reads: rune at 0, colour at 1, page at 2.
Engine::Task<RuneId> ChooseRune(RuneId current, int colorCode, int page) {
    return Foundation::MenuManager::ShowPopup<RuneId>("changerune", {current, colorCode, page});
}

}  // namespace Menu::Runes
