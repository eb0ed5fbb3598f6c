/*
 * Keeps one row for each kind of rune and updates the rows in place, so that a later Fill leaves
 * the player's choice and order alone. Fill removes, adds and refreshes rows, then Arrange sorts
 * them and hides those of other colours. Changes in the dropdowns go through Reorder, which also
 * scrolls back. A tap goes through Select, which marks the row and tells the listeners.
 */
#include "menu/runes/RuneChoice.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "game/tables/YantraData.h"
#include "menu/runes/RuneOrder.h"

namespace Menu::Runes {

ENGINE_COMPONENT(RuneChoice);
ENGINE_SHEET(RuneChoice, "(sorter:400 filter:300 _) / emptyText'@yantra_norunes' / scrollRect:1");

void RuneChoice::Fields(Engine::FieldList& f) {
    f("sorter", sorter)("filter", filter)("emptyText", emptyText)("scrollRect", scrollRect)
        .Template("runeTemplate", runeTemplate);
}

void RuneChoice::OnCreated() {
    sorter->ClearOptions();
    sorter->AddOptions(GetRuneOrders());
    sorter->ValueChanged.Add(this, [this] { Reorder(); });
    filter->ClearOptions();
    // The order matters: Arrange takes an option's index minus 1 as the colour code, so red must
    // come second for code 0 and yellow last for code 3.
    for (const char* key : {"yantra_all", "yantra_red", "yantra_blue", "yantra_green", "yantra_yellow"}) {
        filter->AddOptions({Client::LocalizedData::GetLocalizedValue(key)});
    }
    filter->ValueChanged.Add(this, [this] { Reorder(); });
    filter->GetObject().SetActive(false);
    rows.SetUp(runeTemplate, &scrollRect->GetContent()->GetObject());
    emptyText->GetObject().SetActive(false);
}

void RuneChoice::Fill(const Client::SessionData::Found<Client::SessionData::OwnedRunes>& runes) {
    if (runes) {
        // Loops over a copy of the keys, because Remove changes the rows meanwhile.
        for (const int rune : std::vector(rows.GetKeys())) {
            if (std::ranges::count(*runes, rune, &Client::SessionData::OwnedRunes::value_type::first) == 0)
                rows.Remove(rune);
        }
        for (const auto& [rune, items] : *runes) {
            const bool isNew = !rows.Find(rune);
            const auto row = isNew ? rows.Place(rune, int(rows.Count())) : rows.Find(rune);
            row->SetData(Game::RuneId(rune), int(items.size()));
            // Rows that stay already have their listener. Adding another would raise RuneSelected
            // twice for one tap.
            if (!isNew) continue;
            row->SetSelected(false);
            row->Tapped.Add(this, [this, rune = rune] { Select(rune); });
        }
        Arrange();
    }
    // After a failed read the old rows stay, and this text appears only if there are none.
    emptyText->SetText(Client::LocalizedData::GetLocalizedValue(runes ? "yantra_norunes" : "yantra_unknownrunes"));
    emptyText->GetObject().SetActive(IsEmpty());
}

void RuneChoice::MarkEquipped(int rune) {
    if (const auto row = rows.Find(rune)) row->SetEquippedIndicatorActive(true);
}

void RuneChoice::Reorder() {
    Arrange();
    scrollRect->SetVerticalPosition(1);
}

void RuneChoice::Arrange() {
    std::vector<int> runes = rows.GetKeys();
    SortRunes(runes, sorter->GetValue());
    const int color = filter->GetValue() - 1;  // the first option is all of them
    for (std::size_t i = 0; i < runes.size(); ++i) {
        const bool isShown = color < 0 || Game::YantraData::GetRuneColor(runes[i]) == color;
        // Hidden rows take a place too, so the index runs over all runes and not just the visible
        // ones.
        rows.Place(runes[i], int(i))->GetObject().SetActive(isShown);
    }
}

void RuneChoice::Select(int rune) {
    rows.Select(rune);
    RuneSelected.Raise(Game::RuneId(rune));
}

}  // namespace Menu::Runes
