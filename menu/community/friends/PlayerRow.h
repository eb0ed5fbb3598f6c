// `PlayerRow`: the base of all rows and tiles for players, with picture, frame, name and rank.
//
//     class FriendListItem : public PlayerRow {
//         void SetData(const FriendSingleSocialInfo& info) { ShowPlayer(info); ... }
#pragma once

#include <string>

#include "engine/ui/Text.h"
#include "menu/widgets/players/AvatarFrame.h"
#include "menu/widgets/players/AvatarIcon.h"

namespace Menu::Community {

class PlayerRow : public Engine::Component {
public:
    int GetUserId() const { return userId; }
    /// The name as the player wrote it.
    const std::string& GetUserName() const { return userName; }

protected:
    /// Fills the row from any message that says who somebody is.
    template <class Info>
    void ShowPlayer(const Info& info) {
        if constexpr (requires { info.user_name(); }) {
            ShowPlayer(info.user_id(), info.user_name(), info.avatar_icon(), info.frame(), info.rank());
        } else {
            ShowPlayer(info.user_id(), info.username(), info.avatar_icon(), info.frame(), info.rank());
        }
        if constexpr (requires { info.country(); }) {
            if (region) ShowOrigin(info.gender(), info.country());
        }
    }
    void ShowPlayer(int newUserId, const std::string& name, int avatarIcon, int frameId, int rank);
    void ShowOrigin(int gender, int country);

    // A derived row lists the parts that it has, with its own names for them.
    Engine::Ref<AvatarIcon> avatar;
    Engine::Ref<AvatarFrame> frame;
    Engine::Ref<Engine::Text> playerName, region;
    Engine::Ref<Engine::Image> rankIcon, genderIcon;

private:
    int userId = 0;
    std::string userName;
};

}  // namespace Menu::Community
