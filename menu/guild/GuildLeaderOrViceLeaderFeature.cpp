#include "menu/guild/GuildLeaderOrViceLeaderFeature.h"

#include "client/session/Guild.h"

namespace Menu::Guilds {

using namespace Client::SessionData;

ENGINE_COMPONENT(GuildLeaderOrViceLeaderFeature);

void GuildLeaderOrViceLeaderFeature::OnEnabled() {
    constexpr double Pause = 10;  // seconds
    refreshing.Start(Pause, [this] { return RefreshGuildData(); });
}

Engine::Task<void> GuildLeaderOrViceLeaderFeature::RefreshGuildData() {
    if (!co_await IsInGuild()) co_return;
    const bool leads = co_await IsGuildLeader(false);
    const bool manages = leads || co_await IsGuildViceLeader(false);
    for (const auto& tab : leaderOnlyTabList) tab->GetObject().SetActive(leads);
    for (const auto& tab : leaderAndViceTabList) tab->GetObject().SetActive(manages);
}

}  // namespace Menu::Guilds
