// `GuildLeaderOrViceLeaderFeature`: shows the controls beside which it stands only to those who lead the guild.
#pragma once

#include <vector>

#include "foundation/PollLoop.h"
#include "foundation/TabGroup.h"

namespace Menu::Guilds {

class GuildLeaderOrViceLeaderFeature : public Engine::Component {
public:
    void OnEnabled() override;
    void OnDisabled() override { refreshing.Stop(); }
    void Fields(Engine::FieldList& f) override {
        f.Optional("leaderOnlyTabList", leaderOnlyTabList).Optional("leaderAndViceTabList", leaderAndViceTabList);
    }

private:
    Engine::Task<void> RefreshGuildData();

    std::vector<Engine::Ref<Foundation::TabButton>> leaderOnlyTabList, leaderAndViceTabList;
    Foundation::PollLoop refreshing;
};

}  // namespace Menu::Guilds
