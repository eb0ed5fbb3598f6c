// `JoinTeamListItem`: a team of the guild war: its guild's emblem, its name, how full it is, and the way in.
#pragma once

#include "client/session/GuildWar.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "menu/widgets/players/GuildEmblem.h"

namespace Menu::Guilds {

class JoinTeamListItem : public Engine::Component {
public:
    /// The team's id.
    Engine::Event<int> JoinClicked;

    void SetData(const Client::SessionData::TeamInfoDummy& team, const EmblemLayers& emblem);

    void OnCreated() override;
    void OnDestroyed() override { JoinClicked.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<GuildEmblem> guildEmblem;
    Engine::Ref<Engine::Text> teamName, slotCount;
    Engine::Ref<Foundation::Button> joinButton;
    int teamId = 0;
};

}  // namespace Menu::Guilds
