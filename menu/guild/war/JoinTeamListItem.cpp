/*
 * Fills one row with a team and raises JoinClicked with the id from the latest SetData; the
 * joining itself is left to whoever listens.
 */
#include "menu/guild/war/JoinTeamListItem.h"

#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"

namespace Menu::Guilds {

ENGINE_COMPONENT(JoinTeamListItem);
ENGINE_SHEET(JoinTeamListItem, "guildEmblem:88 teamName:2 slotCount:1 joinButton'@guild_join':240");

void JoinTeamListItem::OnCreated() {
    joinButton->ButtonUp.Add(this, [this] { JoinClicked.Raise(teamId); });
}

void JoinTeamListItem::SetData(const Client::SessionData::TeamInfoDummy& team, const EmblemLayers& emblem) {
    teamId = team.teamId;
    guildEmblem->SetEmblem(emblem);
    teamName->SetText(Engine::Text::Plain(team.teamName));
    // With 4 of 5 places filled the count is yellow and the button works; with 5 of 5 it is red
    // and the button stays visible without taking presses.
    const bool hasRoom = team.filledSlot < team.maxSlot;
    slotCount->SetText(
        Engine::Format("<color={0}>{1}/{2}</color>", hasRoom ? "#FFD675" : "#F45F5F", team.filledSlot, team.maxSlot));
    joinButton->SetTakesInput(hasRoom);
}

void JoinTeamListItem::Fields(Engine::FieldList& f) {
    f("guildEmblem", guildEmblem)("teamName", teamName)("slotCount", slotCount)("joinButton", joinButton);
}

}  // namespace Menu::Guilds
