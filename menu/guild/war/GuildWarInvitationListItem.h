// `GuildWarInvitationListItem`: a member of the guild whom the player could take into his team for the guild war.
#pragma once

#include "foundation/Button.h"
#include "menu/widgets/players/AvatarFrame.h"
#include "menu/widgets/players/AvatarIcon.h"
#include "menu/widgets/players/PlayerRank.h"
#include "services/schemas/GuildServiceModel.fwd.h"

namespace Menu::Guilds {

class GuildWarInvitationListItem : public Engine::Component {
public:
    Engine::Event<int, const std::string&> InviteEvent;  // id, name

    void SetData(const trivanta::services::guild::model::GuildPanelItem& member);

    void OnCreated() override;
    void OnDestroyed() override { InviteEvent.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<AvatarIcon> avatar;
    Engine::Ref<AvatarFrame> frame;
    Engine::Ref<Engine::Text> memberName, status;
    Engine::Ref<PlayerRank> playerRank;
    Engine::Ref<Engine::Image> statusIcon;
    Engine::Ref<Foundation::Button> inviteButton;
    int userId = 0;
    std::string username;
};

}  // namespace Menu::Guilds
