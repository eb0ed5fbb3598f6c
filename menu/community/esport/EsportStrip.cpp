/*
 * Turns a list of entries into cards and passes a tap on one on as the id of its entry. OnCreated
 * prepares the card rows from the template, so it has to run before Fill, which replaces the
 * earlier cards.
 */
#include "menu/community/esport/EsportStrip.h"

#include "engine/ui/Sheet.h"
#include "menu/community/watch/PreviewPicture.h"

namespace Menu::Community {

ENGINE_COMPONENT(EsportCard);
ENGINE_SHEET(EsportCard, "(preview:240 (_ / nameText / detailText / noteText / _):1):1 / _:20");
ENGINE_COMPONENT(EsportStrip);
ENGINE_SHEET(EsportStrip, "scrollRectSnap:1");

void EsportCard::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("preview", preview)("nameText", nameText)("detailText", detailText)("noteText", noteText);
}

void EsportCard::SetData(const EsportEntry& entry) {
    preview->SetSprite(PickPreview(entry.name));
    nameText->SetText(entry.name);
    detailText->SetText(entry.detail);
    noteText->SetText(entry.note);
}

void EsportStrip::Fields(Engine::FieldList& f) {
    f("scrollRectSnap", scrollRectSnap).Template("cardTemplate", cardTemplate);
}

void EsportStrip::OnCreated() {
    cards.SetUp(cardTemplate, &scrollRectSnap->Get<Engine::ScrollRect>()->GetContent()->GetObject());
}

void EsportStrip::Fill(const EsportEntries& entries) {
    cards.Clear();
    int place = 0;
    for (const EsportEntry& entry : entries) {
        // Cards are keyed by entry id, so ids must differ within a list; place sets the order.
        const auto card = cards.Place(entry.id, place++);
        card->SetData(entry);
        // The id is copied, as the list may be a temporary that is gone by the time of the tap.
        card->Tapped.Add(this, [this, id = entry.id] { Chosen.Raise(id); });
    }
    // Comes last, so that the new cards are there to be counted.
    scrollRectSnap->ReCountChild();
}

}  // namespace Menu::Community
