// `PlayerInvitationListItem`: a guild's invitation, with the time that is left and buttons to accept or refuse it.
#pragma once

#include "client/session/Found.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "menu/widgets/players/GuildEmblem.h"
#include "services/schemas/GuildServiceModel.fwd.h"

namespace Menu::Guilds {

namespace GuildModel = trivanta::services::guild::model;

class PlayerInvitationListItem : public Engine::Component {
public:
    using Info = Client::SessionData::Found<GuildModel::UserInviteItem>;
    // Raised without arguments; a listener takes the invitation from GetInvitation.
    Engine::Event<> AcceptPressed, DeclinePressed, PreviewPressed;

    void SetData(Info newInvitation);
    // A reference to the row's own member: copy it before a wait, as the next SetData replaces it.
    const Info& GetInvitation() const { return invitation; }
    // Accept comes first, then decline; the preview button isn't an answer and is left out.
    std::array<Engine::Ref<Foundation::Button>, 2> GetAnswerButtons() const { return {acceptButton, declineButton}; }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<GuildEmblem> guildEmblem;
    Engine::Ref<Engine::Text> guildName, level, member, expiredTime, rankText;
    Engine::Ref<Engine::Image> rankIcon;
    Engine::Ref<Foundation::Button> acceptButton, declineButton, previewButton;
    // Holds nothing from the back end until the first SetData.
    Info invitation;
};

}  // namespace Menu::Guilds
