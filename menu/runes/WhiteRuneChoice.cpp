/*
 * Reads white runes into tiles and reports which one is chosen. Show and a reload both go through
 * Restart first, which scrolls back and clears the choice, so listeners hear of that before the
 * new runes arrive. Load then updates the tiles in place.
 */
#include "menu/runes/WhiteRuneChoice.h"

#include "client/session/Runes.h"
#include "engine/ui/Sheet.h"

namespace Menu::Runes {

using Game::WhiteRuneId;

ENGINE_COMPONENT(WhiteRuneChoice);
ENGINE_SHEET(WhiteRuneChoice, "emptyText'@yantra_nowhiterunes' / scrollRect:1");

void WhiteRuneChoice::Fields(Engine::FieldList& f) {
    f("emptyText", emptyText)("scrollRect", scrollRect)("loading", loading);
    f.Template("runeSlotTemplate", runeSlotTemplate);
}

void WhiteRuneChoice::OnCreated() {
    tiles.SetUp(runeSlotTemplate, &scrollRect->GetContent()->GetObject());
    scrollRect->Reload.Add(this, [this] {
        Restart();
        Forget(reading.Again());
    });
    emptyText->GetObject().SetActive(false);
}

void WhiteRuneChoice::Show(const Engine::CancelToken& showing, int colorCode) {
    Restart();
    // The colour is copied into the lambda, because it can run after Show has returned.
    reading.Begin(showing, [=, this] { return Load(colorCode); });
}

Engine::Task<void> WhiteRuneChoice::Load(int colorCode) {
    const auto busy = loading->Begin(reading.IsAsked() || tiles.Count() == 0);
    const auto runes = co_await Client::SessionData::GetAllRunesOfSameColor(colorCode);
    scrollRect->SetFailed(!runes);
    // A failed reading leaves the earlier tiles and isn't ended.
    if (!runes) co_return;
    reading.End();
    int count = 0;
    for (const auto& [rune, items] : *runes) {
        const bool isNew = !tiles.Find(rune);
        const auto tile = tiles.Place(rune, count++);
        tile->SetData(WhiteRuneId(rune));
        // Reused tiles keep their listener and their selection.
        if (!isNew) continue;
        tile->SetSelected(false);
        tile->Tapped.Add(this, [this, rune = rune] { Select(rune); });
    }
    // Tiles behind the runes just placed belong to runes that weren't in this answer.
    tiles.Trim(runes->size());
    emptyText->GetObject().SetActive(runes->empty());
}

void WhiteRuneChoice::Restart() {
    scrollRect->SetVerticalPosition(1);
    Select(0);
}

void WhiteRuneChoice::Select(int rune) {
    tiles.Select(rune);
    RuneSelected.Raise(WhiteRuneId(rune));
}

}  // namespace Menu::Runes
