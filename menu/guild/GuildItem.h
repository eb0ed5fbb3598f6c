// `GuildItem`: a guild in the results of a search, with a button to join it, to apply, or to cancel the application.
#pragma once

#include "client/session/Found.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Tappable.h"
#include "menu/widgets/players/GuildEmblem.h"
#include "services/schemas/GuildServiceModel.fwd.h"

namespace Menu::Guilds {

namespace GuildModel = trivanta::services::guild::model;

class GuildItem : public Foundation::Tappable {
public:
    using Info = Client::SessionData::Found<GuildModel::GuildListItem>;
    Engine::Event<> ApplyPressed, JoinPressed, CancelPressed;

    /// While nobody knows the player's rank, only guilds without a requirement are open to him.
    void SetData(Info newGuild, std::optional<int> ownRank);
    const Info& GetGuild() const { return guild; }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<GuildEmblem> guildEmblem;
    Engine::Ref<Engine::Text> guildNameText, guildLevelText, guildMemberCount, guildRequirementText;
    Engine::Ref<Engine::Image> guildRequirementIcon, appliedIcon;
    Engine::Ref<Foundation::Button> applyButton, joinButton, cancelButton;
    Info guild;
};

}  // namespace Menu::Guilds
