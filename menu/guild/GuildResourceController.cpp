/*
 * Shows both treasury amounts and keeps them current. Two event handlers, added once, write each
 * new amount, while UpdateResources reads the first ones whenever the component is enabled.
 */
#include "menu/guild/GuildResourceController.h"

#include "client/session/Guild.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/trade/GoodsTexts.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Services::CurrencyType;

ENGINE_COMPONENT(GuildResourceController);
ENGINE_SHEET(GuildResourceController, "'@guild_treasury' / (coinText:150 citrineText:150)");

void GuildResourceController::OnCreated() {
    ORIGuildChanged.Add(this, [this](int amount) { coinText->SetText(WriteMoney(CurrencyType::ORI, amount)); });
    CitrineGuildChanged.Add(this,
                            [this](int amount) { citrineText->SetText(WriteMoney(CurrencyType::Citrine, amount)); });
}

/// Events tell what changes. What there is at first is read, until somebody knows it.
void GuildResourceController::OnEnabled() {
    reading.Begin([this] { return UpdateResources(); });
}

Engine::Task<void> GuildResourceController::UpdateResources() {
    // Without guild info the reading isn't ended and the texts stay. With it, the reading ends
    // before the amounts are fetched, as later changes come through the events.
    if (!co_await GetCurrentGuildInfo()) co_return;
    reading.End();
    coinText->SetText(WriteMoney(CurrencyType::ORI, co_await GetORIGuild()));
    citrineText->SetText(WriteMoney(CurrencyType::Citrine, co_await GetCitrineGuild()));
}

}  // namespace Menu::Guilds
