// `GuildWarTeamSlot`: a member of the player's team in the guild war, with what its leader may do about him; or a free
// place.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "menu/widgets/players/AvatarFrame.h"
#include "menu/widgets/players/AvatarIcon.h"
#include "menu/widgets/players/PlayerRank.h"

namespace Menu::Guilds {

class GuildWarTeamSlot : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// The id of the member whom the leader removes.
    Engine::Event<int> KickEvent;
    Engine::Event<> ChangeLeaderEvent;

    /// `userId`: 0 for a free place. Members can't be removed after the war has begun.
    void SetPlayer(int userId, int leaderId, bool isGuildWarTime);
    void SetReady(bool isReady);

    void OnCreated() override;
    void OnDestroyed() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<void> LoadPlayer();

    Engine::Ref<AvatarIcon> avatarIcon;
    Engine::Ref<AvatarFrame> frame;
    Engine::Ref<Engine::Text> username;
    Engine::Ref<Engine::Image> roomMasterIcon, selectedIcon, readyIcon;
    Engine::SpriteRef readyInactive, readyActive;
    Engine::Ref<Engine::SceneObject> emptySlot;
    Engine::Ref<Foundation::Button> kickButton, changeLeaderButton;
    Engine::Ref<PlayerRank> rank;

    int lastUserId = 0;
    Engine::RequestNumber loads;
};

}  // namespace Menu::Guilds
