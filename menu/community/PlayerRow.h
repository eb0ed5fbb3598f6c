// `PlayerRow`: who somebody is, as all rows and tiles of players begin: picture, frame, name, rank.
//
//     class FriendListItem : public PlayerRow {
//         void SetData(const FriendSingleSocialInfo& info) { ShowPlayer(info); ... }
#pragma once

#include <string>

#include "engine/ui/Text.h"
#include "menu/widgets/AvatarFrame.h"
#include "menu/widgets/AvatarIcon.h"

namespace Menu::Community {

class PlayerRow : public Engine::Component {
public:
    int GetUserId() const { return userId; }
    /// As the player wrote it.
    const std::string& GetUserName() const { return userName; }

protected:
    /// All but the name's text, which templates call by several names.
    void ListPlayer(Engine::FieldList& f, const char* nameField) {
        f("avatar", avatar)("frame", frame)("rankIcon", rankIcon)(nameField, playerName);
    }
    void ListOrigin(Engine::FieldList& f) { f("genderIcon", genderIcon)("region", region); }

    /// Of any message that says who somebody is.
    template <class Info>
    void ShowPlayer(const Info& info) {
        if constexpr (requires { info.user_name(); }) {
            ShowPlayer(info.user_id(), info.user_name(), info.avatar_icon(), info.frame(), info.rank());
        } else {
            ShowPlayer(info.user_id(), info.username(), info.avatar_icon(), info.frame(), info.rank());
        }
        if constexpr (requires { info.country(); }) ShowOrigin(info.gender(), info.country());
    }
    void ShowPlayer(int newUserId, const std::string& name, int avatarIcon, int frameId, int rank);

    Engine::Ref<Engine::Image> rankIcon;

private:
    void ShowOrigin(int gender, int country);

    Engine::Ref<AvatarIcon> avatar;
    Engine::Ref<AvatarFrame> frame;
    Engine::Ref<Engine::Text> playerName, region;
    Engine::Ref<Engine::Image> genderIcon;
    int userId = 0;
    std::string userName;
};

}  // namespace Menu::Community
