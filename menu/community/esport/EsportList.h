// `EsportList`: a list of competitions, matches, teams or players. A tap chooses one.
//
//     matches->Chosen.Add(this, [](int id) { MenuManager::Show("esportschedulepage", {id}); });
//     matches->Fill(GetMatches());
#pragma once

#include "engine/ui/ScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/LateText.h"
#include "foundation/Tappable.h"
#include "menu/community/esport/EsportSamples.h"

namespace Menu::Community {

class EsportListItem : public Foundation::Tappable {
public:
    void SetData(const EsportEntry& entry);
    void Fields(Engine::FieldList& f) override;

private:
    Foundation::LateText nameText;
    Engine::Ref<Engine::Text> detailText, noteText;
};

class EsportList : public Engine::Component {
public:
    /// The entry's id, or that of the player in it.
    Engine::Event<int> Chosen;

    void Fill(const EsportEntries& entries);
    void Clear() { rows.Clear(); }

    void OnCreated() override;
    void OnDestroyed() override { Chosen.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<EsportListItem> listItemTemplate;
    Foundation::KeyedRows<int, EsportListItem> rows;
};

}  // namespace Menu::Community
