// `FindFriendListItem`: somebody whom the player may want to follow: what he likes to play, and when.
#pragma once

#include "foundation/Button.h"
#include "menu/community/friends/PlayerRow.h"
#include "services/schemas/SocialServiceModel.fwd.h"

namespace Menu::Community {

namespace SocialModel = trivanta::services::social::model;

class FindFriendListItem : public PlayerRow {
public:
    /// With the player's id and name.
    Engine::Event<int, const std::string&> OnFollowPlayerEvent;
    Engine::Event<int> OnProfileSelected;

    void SetData(const SocialModel::SingleSocialInfo& info);
    void FollowSuccess() { followButton->Hide(); }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void ShowRoles(int role);
    void ShowPlayingTime(int time);

    std::vector<Engine::Ref<Engine::Text>> faveRole;
    Engine::Ref<Engine::Text> playingTime;
    Engine::Ref<Foundation::Button> followButton, profileButton;
};

}  // namespace Menu::Community
