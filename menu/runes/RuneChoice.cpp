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
    sorter->ValueChanged.Add(this, [this](int) { Sort(); });
    filter->ClearOptions();
    for (const char* key : {"yantra_all", "yantra_red", "yantra_blue", "yantra_green", "yantra_yellow"}) {
        filter->AddOptions({Client::LocalizedData::GetLocalizedValue(key)});
    }
    filter->ValueChanged.Add(this, [this](int) { Filter(); });
    filter->GetObject().SetActive(false);
    rows.SetUp(runeTemplate, &scrollRect->GetContent()->GetObject());
    emptyText->GetObject().SetActive(false);
}

void RuneChoice::Fill(const Client::SessionData::Found<Client::SessionData::OwnedRunes>& runes) {
    emptyText->GetObject().SetActive(!runes || runes->empty());
    if (!runes) return emptyText->SetText(Client::LocalizedData::GetLocalizedValue("yantra_unknownrunes"));
    rows.Clear();
    int count = 0;
    for (const auto& [rune, items] : *runes) {
        const auto row = rows.Place(rune, count++);
        row->SetData(Game::RuneId(rune), int(items.size()));
        row->SetSelected(false);
        row->Tapped.Add(this, [this, rune = rune] { Select(rune); });
    }
    sorter->SetValueSilently(0);
    filter->SetValueSilently(0);
    Sort();
}

void RuneChoice::MarkEquipped(int rune) {
    if (const auto row = rows.Find(rune)) row->SetEquippedIndicatorActive(true);
}

void RuneChoice::Filter() {
    const int color = filter->GetValue() - 1;  // the first option is all of them
    for (const int rune : rows.GetKeys()) {
        rows.Find(rune)->GetObject().SetActive(color < 0 || Game::YantraData::GetRuneColor(rune) == color);
    }
    scrollRect->SetVerticalPosition(1);
}

void RuneChoice::Sort() {
    std::vector<int> runes = rows.GetKeys();
    SortRunes(runes, sorter->GetValue());
    for (std::size_t i = 0; i < runes.size(); ++i) rows.Place(runes[i], int(i));
    scrollRect->SetVerticalPosition(1);
}

void RuneChoice::Select(int rune) {
    rows.Select(rune);
    RuneSelected.Raise(Game::RuneId(rune));
}

}  // namespace Menu::Runes
