/*
 * Fills the part that player rows share. A derived row calls ShowPlayer with a GuildPlayer and
 * must call this Fields from its own, or picture, name, gender and rank stay unbound.
 */
#include "menu/guild/GuildPlayerRow.h"

#include "client/ClientResourceManager.h"

namespace Menu::Guilds {

void GuildPlayerRow::ShowPlayer(const GuildPlayer& player) {
    avatar->SetIconData(player.avatar, player.userId);
    frame->SetIconData(Client::FrameId(player.frame));
    genderIcon->SetSprite(Client::ClientResourceManager::LoadGenderSprite(Services::Gender(player.gender)));
    playerName->SetText(Engine::Text::Plain(player.name));
    playerRank->SetRank(player.rank);
}

void GuildPlayerRow::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("avatar", avatar)("frame", frame)("genderIcon", genderIcon)("playerName", playerName)("playerRank", playerRank);
}

}  // namespace Menu::Guilds
