// `EsportStrip`: news or matches as cards, one at a time. The player leafs through them, and a tap chooses one.
//
//     newsStrip->Chosen.Add(this, [](int id) { MenuManager::Show("esporteventpage", {id}); });
//     newsStrip->Fill(GetEsportNews());
#pragma once

#include "engine/ui/Text.h"
#include "foundation/KeyedRows.h"
#include "foundation/ScrollRectSnap.h"
#include "foundation/Tappable.h"
#include "menu/community/esport/EsportSamples.h"

namespace Menu::Community {

class EsportCard : public Foundation::Tappable {
public:
    void SetData(const EsportEntry& entry);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> preview;
    Engine::Ref<Engine::Text> nameText, detailText, noteText;
};

class EsportStrip : public Engine::Component {
public:
    /// The entry's id.
    Engine::Event<int> Chosen;

    void Fill(const EsportEntries& entries);

    void OnCreated() override;
    void OnDestroyed() override { Chosen.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Foundation::ScrollRectSnap> scrollRectSnap;
    Engine::Ref<EsportCard> cardTemplate;
    Foundation::KeyedRows<int, EsportCard> cards;
};

}  // namespace Menu::Community
