/*
 * Reads the player's runes into tiles and shows the chosen one in the detail beside them. Load
 * reuses the tiles by rune, then applies the current colour and restores the selection. Changing
 * the colour only hides or shows tiles that are there, without reading again, and clears the
 * selection. Filter and Select work from currentColor and selected, which outlast each reading.
 */
#include "menu/runes/RuneInventoryController.h"

#include "client/session/Runes.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "game/tables/YantraData.h"
#include "menu/runes/RuneTexts.h"

namespace Menu::Runes {

FOUNDATION_PAGE("yantra/runeinventory", RuneInventoryController);
ENGINE_SHEET(RuneInventoryController, "((tabbing _) / emptyText'@yantra_norunes' / scrollRect:1):1 [detail:1]:560");

namespace {
constexpr const char* All = "all";
}  // namespace

void RuneInventoryController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("tabbing", tabbing)("emptyText", emptyText)("scrollRect", scrollRect)("detail", detail);
    f("loadingIndicator", loadingIndicator).Template("runeSlotTemplate", runeSlotTemplate);
}

void RuneInventoryController::CompletePlainly() {
    tabbing->AddPlainTabs({All, "red", "blue", "green", "yellow"}, "yantra_");
}

void RuneInventoryController::OnAwake() {
    runeList.SetUp(runeSlotTemplate, &scrollRect->GetContent()->GetObject());
    tabbing->TabSelected.Add(this, &RuneInventoryController::ShowColor);
    scrollRect->Reload.Add(this, &RuneInventoryController::Refresh);
}

void RuneInventoryController::OnShow(const std::string&, const Foundation::ScreenData&) {
    tabbing->SetTab(All);
    Read();
}

Engine::Task<void> RuneInventoryController::Load() {
    // The object lives until the coroutine returns, so the early exits below end it as well.
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || !isLoaded);
    const auto request = requests.Next();
    const auto runes = co_await Client::SessionData::GetAllColoredRunes();
    // Another Load may have begun during the wait. An older answer must not overwrite the newer
    // one.
    if (!request.IsLatest()) co_return;
    scrollRect->SetFailed(!runes);
    // On failure the earlier tiles stay, and the reading isn't ended.
    if (!runes) co_return;
    reading.End();
    int count = 0;
    for (const auto& [rune, items] : *runes) {
        const bool isNew = !runeList.Find(rune);
        const auto tile = runeList.Place(rune, count++);
        tile->SetData(Game::RuneId(rune), int(items.size()));
        // Only a new tile gets a listener, since a reused one still has its own.
        if (isNew) tile->Tapped.Add(this, [this, rune = rune] { Select(rune); });
    }
    // The runes just read hold the places from 0 to size - 1, so any tile behind them is no longer
    // owned.
    runeList.Trim(runes->size());
    isLoaded = true;
    // Needed after each reading, because new tiles know nothing of the chosen colour.
    Filter();
    // Keeps the choice if that rune is still there, and shows its detail afresh. Otherwise 0
    // brings back the hint.
    Select(runeList.Find(selected) ? selected : 0);
}

void RuneInventoryController::ShowColor(const std::string& color) {
    currentColor = color;
    Filter();
    scrollRect->SetVerticalPosition(1);
    Select(0);
}

void RuneInventoryController::Filter() {
    bool isEmpty = true;
    for (const int rune : runeList.GetKeys()) {
        const bool isShown = currentColor == All || ColorWord(Game::YantraData::GetRuneColor(rune)) == currentColor;
        runeList.Find(rune)->GetObject().SetActive(isShown);
        isEmpty = isEmpty && !isShown;
    }
    // Until the first successful reading an empty list means nothing, so the text stays hidden.
    emptyText->GetObject().SetActive(isEmpty && isLoaded);
}

void RuneInventoryController::Select(int rune) {
    selected = rune;
    runeList.Select(rune);
    if (rune != 0) return detail->Show(Game::RuneId(rune));
    detail->ShowHint(Client::LocalizedData::GetLocalizedValue("yantra_selectrune"));
}

}  // namespace Menu::Runes
