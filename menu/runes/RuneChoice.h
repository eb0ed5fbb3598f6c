// `RuneChoice`: lists the player's runes, so that he can choose one. He can change their order.
//
//     choice->RuneSelected.Add(this, [this](RuneId rune) { ... });
//     choice->Fill(co_await SessionData::GetAllColoredRunes());     // again later: his choice and his order stay
#pragma once

#include "client/session/Runes.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/KeyedRows.h"
#include "menu/runes/DetailedRuneListItem.h"

namespace Menu::Runes {

class RuneChoice : public Engine::Component {
public:
    Engine::Event<Game::RuneId> RuneSelected;

    bool IsEmpty() const { return rows.Count() == 0; }
    void Fill(const Client::SessionData::Found<Client::SessionData::OwnedRunes>& runes);
    /// Marks a rune of which no copy is free.
    void MarkEquipped(int rune);
    /// Shows the filter for the runes' colours.
    void ShowFilter() { filter->GetObject().SetActive(true); }

    void OnCreated() override;
    void OnDestroyed() override { RuneSelected.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    void Reorder();
    /// Shows the runes of the chosen colour, in the chosen order.
    void Arrange();
    void Select(int rune);

    Engine::Ref<Engine::Dropdown> sorter, filter;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<Engine::Text> emptyText;
    Engine::Ref<DetailedRuneListItem> runeTemplate;
    Foundation::KeyedRows<int, DetailedRuneListItem> rows;
};

}  // namespace Menu::Runes
