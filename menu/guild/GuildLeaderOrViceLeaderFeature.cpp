// `GuildLeaderOrViceLeaderFeature`: hides controls from players who don't lead the guild. Only used by artists'
// templates.
#include <vector>

#include "client/session/Guild.h"
#include "foundation/PollLoop.h"
#include "foundation/TabGroup.h"

namespace Menu::Guilds {

using namespace Client::SessionData;

// While enabled, polls the player's standing in the guild and switches two lists of tabs by it. A
// template may leave out either list, and its loop then does nothing.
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

ENGINE_COMPONENT(GuildLeaderOrViceLeaderFeature);

void GuildLeaderOrViceLeaderFeature::OnEnabled() {
    constexpr double Pause = 10;  // seconds
    refreshing.Start(Pause, [this] { return RefreshGuildData(); });
}

Engine::Task<void> GuildLeaderOrViceLeaderFeature::RefreshGuildData() {
    // Unless the answer is a plain Yes, the tabs stay as they were.
    if (co_await IsInGuild() != Answer::Yes) co_return;
    // From here on, anything but Yes counts as not leading and hides tabs.
    const bool leads = co_await IsGuildLeader(false) == Answer::Yes;
    // A leader isn't asked about the second role and sees both lists.
    const bool manages = leads || co_await IsGuildViceLeader(false) == Answer::Yes;
    for (const auto& tab : leaderOnlyTabList) tab->GetObject().SetActive(leads);
    for (const auto& tab : leaderAndViceTabList) tab->GetObject().SetActive(manages);
}

}  // namespace Menu::Guilds
