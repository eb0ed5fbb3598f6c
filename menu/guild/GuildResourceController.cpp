#include "menu/guild/GuildResourceController.h"

#include "client/session/Guild.h"
#include "engine/ui/Sheet.h"

namespace Menu::Guilds {

using namespace Client::SessionData;

ENGINE_COMPONENT(GuildResourceController);
ENGINE_SHEET(GuildResourceController, "'@guild_treasury' / (coinText:140 citrineText:120)");

namespace {

void ShowAmount(Engine::Text& text, int sprite, int amount) {
    text.SetText(fmt::format("<sprite index={}> {}", sprite, amount));
}

}  // namespace

void GuildResourceController::OnCreated() {
    ORIGuildChanged.Add(this, [this](int amount) { ShowAmount(*coinText, 0, amount); });
    CitrineGuildChanged.Add(this, [this](int amount) { ShowAmount(*citrineText, 1, amount); });
    Forget(UpdateResources());
}

Engine::Task<void> GuildResourceController::UpdateResources() {
    ShowAmount(*coinText, 0, co_await GetORIGuild());
    ShowAmount(*citrineText, 1, co_await GetCitrineGuild());
}

}  // namespace Menu::Guilds
