// `PanelFriendListItem`: a friend or guild mate in the panel beside the menus: his status, and the button that fits it:
// to invite him, or to watch his match.
#pragma once

#include "foundation/Button.h"
#include "menu/community/friends/PlayerRow.h"
#include "services/schemas/GuildServiceModel.fwd.h"
#include "services/schemas/SocialServiceModel.fwd.h"

namespace Menu::Community {

namespace GuildModel = trivanta::services::guild::model;
namespace SocialModel = trivanta::services::social::model;

class PanelFriendListItem : public PlayerRow {
public:
    /// With the player's id and name.
    Engine::Event<int, const std::string&> InviteEvent;
    Engine::Event<int> SpectateEvent;

    /// `mayInvite`: whether the player has a party or a room with a free place.
    void SetFriendData(const SocialModel::FriendPanelItem& data, bool mayInvite) { SetData(data, mayInvite); }
    void SetGuildData(const GuildModel::GuildPanelItem& data, bool mayInvite) { SetData(data, mayInvite); }
    /// Shows a player whose status isn't known.
    void SetNearbyData(const SocialModel::SingleSocialInfo& data);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    template <class Data>
    void SetData(const Data& data, bool mayInvite);
    void ShowStatus(int newStatus, int secondsInMatch, bool mayInvite);

    Engine::Ref<Engine::Text> status;
    Engine::Ref<Engine::Image> statusIcon;
    Engine::Ref<Foundation::Button> inviteButton, spectateButton;
};

}  // namespace Menu::Community
