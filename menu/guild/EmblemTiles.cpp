/*
 * Fills emblem tiles from a number: a shape tile loads the sprite of its id, while a colour tile
 * tints one shared look.
 */
#include "menu/guild/EmblemTiles.h"

#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"

namespace Menu::Guilds {

ENGINE_COMPONENT(EmblemListItem);
ENGINE_SHEET(EmblemListItem, "150x150 iconImage:1");
ENGINE_COMPONENT(EmblemColorListItem);
ENGINE_SHEET(EmblemColorListItem, "90x90 colorImage:1");

void EmblemListItem::SetData(int id) {
    // Without a sprite for the id, the tile keeps the picture it had.
    if (const auto shape = GuildEmblem::LoadShape(Client::GuildEmblemId(id))) iconImage->SetSprite(shape);
}

void EmblemColorListItem::SetData(int id) {
    colorImage->SetSprite(Engine::FindLook("round"));
    colorImage->SetColor(GuildEmblem::GetColor(id));
}

}  // namespace Menu::Guilds
