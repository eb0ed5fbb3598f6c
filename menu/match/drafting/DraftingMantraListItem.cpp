/*
 * Shows one mantra as a tile that can be tapped. A tap only reports the mantra set by SetData; it
 * doesn't mark the tile. The owner decides what is selected and calls SetSelected on the tiles
 * concerned, the old one included.
 */
#include "menu/match/drafting/DraftingMantraListItem.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "menu/match/drafting/DraftingPictures.h"

namespace Menu::Match {

ENGINE_COMPONENT(DraftingMantraListItem);
ENGINE_SHEET(DraftingMantraListItem, "200x170 mantraIcon / mantraName");

void DraftingMantraListItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("mantraName", mantraName)("mantraIcon", mantraIcon).Link("border", border).Optional("textBG", textBG);
    f.Optional("activeSprite", activeSprite).Optional("normalSprite", normalSprite);
    f.Optional("activeTextSprite", activeTextSprite).Optional("normalTextSprite", normalTextSprite);
}

void DraftingMantraListItem::CompletePlainly() {
    // The plain tile has no separate border, so its own image serves as one and changes its look
    // with the selection.
    border = Get<Engine::Image>();
    activeSprite = Engine::FindLook("chosen");
    normalSprite = Engine::FindLook("tile");
}

void DraftingMantraListItem::OnCreated() {
    Tapped.Add(this, [this] { MantraSelected.Raise(mantraId); });
}

void DraftingMantraListItem::SetData(Game::MantraId id) {
    mantraId = id;
    mantraIcon->SetSprite(LoadMantraSprite(id));
    mantraName->SetText(Client::LocalizedData::GetMantraString(id, Client::LocalizedParameter::Name));
}

void DraftingMantraListItem::SetSelected(bool isSelected) {
    border->SetSprite(isSelected ? activeSprite : normalSprite);
    // The text background is optional, so a tile without one shows its selection by the border
    // alone.
    if (textBG) textBG->SetSprite(isSelected ? activeTextSprite : normalTextSprite);
}

}  // namespace Menu::Match
