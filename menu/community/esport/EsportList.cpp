/*
 * Shows entries as rows made from a template, and turns a tap on a row into one id for whoever
 * listens to Chosen. OnCreated must have set up the rows before Fill is called. Fill drops the old
 * rows, places one for each entry in the given order, and lets the row write its own texts.
 */
#include "menu/community/esport/EsportList.h"

#include "client/session/People.h"
#include "engine/ui/Sheet.h"

namespace Menu::Community {

ENGINE_COMPONENT(EsportListItem);
ENGINE_SHEET(EsportListItem, "(nameText / detailText):3 noteText:2");
ENGINE_COMPONENT(EsportList);
ENGINE_SHEET(EsportList, "scrollRect:1");

void EsportListItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("nameText", nameText)("detailText", detailText)("noteText", noteText);
}

void EsportListItem::SetData(const EsportEntry& entry) {
    nameText->SetText(entry.name);
    // A player id of 0 means that the entry is about no player, and its own name stays.
    if (entry.playerId != 0) nameText.Fill(Client::SessionData::GetUsernameById(entry.playerId));
    detailText->SetText(entry.detail);
    noteText->SetText(entry.note);
}

void EsportList::Fields(Engine::FieldList& f) {
    f("scrollRect", scrollRect).Template("listItemTemplate", listItemTemplate);
}

void EsportList::OnCreated() { rows.SetUp(listItemTemplate, &scrollRect->GetContent()->GetObject()); }

void EsportList::Fill(const EsportEntries& entries) {
    rows.Clear();
    int count = 0;
    for (const EsportEntry& entry : entries) {
        const auto row = rows.Place(entry.id, count++);
        row->SetData(entry);
        // The id is copied into the handler, since the entry belongs to the caller and may be gone
        // at the tap. An entry 4 without a player raises 4; with player 71 it raises 71.
        row->Tapped.Add(this, [this, id = entry.playerId != 0 ? entry.playerId : entry.id] { Chosen.Raise(id); });
    }
    scrollRect->SetVerticalPosition(1);
}

}  // namespace Menu::Community
