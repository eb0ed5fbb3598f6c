// `EventCollaboration1LeaderboardListItem`: one of the event's best players, with his rank and prize.
#pragma once

#include "client/ids/EventIds.h"
#include "engine/core/RequestNumber.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "menu/widgets/players/AvatarFrame.h"
#include "menu/widgets/players/AvatarIcon.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Menu::Events {

class EventCollaboration1LeaderboardListItem : public Foundation::Tappable, public Engine::IPlainTemplate {
public:
    using Place = trivanta::services::event::model::EventLeaderboardItem;

    void SetData(const Place& place, Client::LeaderboardType type);
    /// Shows the local player, when he isn't on the list.
    void ShowMyself() { Forget(ShowOwnProfile()); }

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void ShowPlayer(int user, const std::string& name, int avatar, int frameId, int country, int gender);
    Engine::Task<> ShowOwnProfile();

    Engine::Ref<AvatarIcon> avatarIcon;
    Engine::Ref<AvatarFrame> frame;
    Engine::Ref<Engine::Text> username, country, point, rank;
    Engine::Ref<Engine::Image> rewardIcon;
    Engine::RequestNumber fills;
};

}  // namespace Menu::Events
