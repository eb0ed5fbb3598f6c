// `FriendListItem`: a player among the friends, those whom the player follows, his followers, or those he has blocked.
// It only shows the buttons that its page needs.
#pragma once

#include "foundation/Button.h"
#include "menu/community/friends/PlayerRow.h"
#include "services/schemas/SocialServiceModel.fwd.h"

namespace Menu::Community {

namespace SocialModel = trivanta::services::social::model;

class FriendListItem : public PlayerRow {
public:
    using Pressed = Engine::Event<int, const std::string&>;
    /// With the player's id and name.
    Pressed OnGiftFriendEvent, OnDeleteFriendEvent, OnBlackListFriendEvent, OnUnblackListFriendEvent,
        OnFollowFriendEvent;
    Engine::Event<int> OnProfileSelected;

    /// `path`: that of its page.
    void SetData(const SocialModel::FriendSingleSocialInfo& info, const std::string& path);
    void SetData(const SocialModel::SingleSocialInfo& info, const std::string& path);
    /// Shows that today's gift was sent.
    void GiftSuccess() { SetGiftSent(true); }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void SetButtons(const std::string& path);
    void SetGiftSent(bool isSent);

    Engine::Ref<Engine::Text> rankText, status, winRatio;
    Engine::Ref<Engine::Image> statusIcon;
    Engine::Ref<Foundation::Button> giftButton, deleteButton, blackListButton, followButton, unblacklistButton,
        profileButton;
    /// In the gift button's place.
    Engine::Ref<Engine::SceneObject> lockGiftButton;
};

}  // namespace Menu::Community
