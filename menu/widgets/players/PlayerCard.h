// `PlayerCard`: shows the player's picture, name, country and id, for pictures that he shares.
//
//     co_await playerInfo->ShowPlayer();                        // ends when everything is loaded
#pragma once

#include "engine/ui/Text.h"
#include "menu/widgets/players/AvatarFrame.h"
#include "menu/widgets/players/AvatarIcon.h"

namespace Menu {

class PlayerCard : public Engine::Component {
public:
    Engine::Task<void> ShowPlayer();

    void Fields(Engine::FieldList& f) override {
        f("avatarIcon", avatarIcon)("avatarFrame", avatarFrame);
        f("playerName", playerName)("region", region)("userId", userId);
    }

private:
    Engine::Ref<AvatarIcon> avatarIcon;
    Engine::Ref<AvatarFrame> avatarFrame;
    Engine::Ref<Engine::Text> playerName, region, userId;
};

}  // namespace Menu
