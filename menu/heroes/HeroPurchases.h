// Buying heroes, skins, their parts, mounts and maps from the general shop. The screens themselves show what was
// bought.
//
//     const auto deal = co_await AskDeal(ItemType::Skin, int(skin), [self = Ref(this), skin] {
//         return self && self->skin == skin;                         // he hasn't chosen another one meanwhile
//     });
//     if (!deal) co_return;                                          // he doesn't want it
//     if (!co_await Purchase(*deal, actionSource)) co_return co_await reading.Ended();
//     co_await ShowNewSkin(skin, actionSource);
#pragma once

#include <array>
#include <functional>
#include <optional>
#include <vector>

#include "client/session/Fragments.h"
#include "game/ids/KsatriyaSkinId.h"
#include "menu/widgets/trade/Purchases.h"
#include "menu/widgets/trade/Rewards.h"

namespace Menu::Heroes {

using Client::SessionData::FragmentsForExchange;

/// What the player wants to buy, and how he pays.
struct Deal {
    int shopId;
    Services::CurrencyType currency;
};
/// Nothing when he refuses, when he has left the screen or doesn't look at the thing any more, or when the shop can't be
/// read.
Engine::Task<std::optional<Deal>> AskDeal(Client::ItemType type, int id, std::function<bool()> isLookedAt);
/// Returns what was bought. Nothing when it failed: he has read why then.
Engine::Task<std::optional<std::vector<Client::QuantitativeItem>>> Purchase(Deal deal, std::string actionSource);

/// What is in the three slots of a skin; 0 for none.
using SkinParts = std::array<int, 3>;

/// Asks for all parts at once.
Engine::Task<bool> AskForParts();
/// Buys one after the other for Citrine, and puts each on. Yields those that were bought: fewer than wanted when one
/// failed.
Engine::Task<std::vector<int>> PurchaseParts(Game::KsatriyaSkinId skin, SkinParts parts, const char* actionSource);

/// "A / B": the price in each currency, with the currencies' signs. Empty for free offers.
std::string WritePrice(const ShopModel::ShopItemSingle& goods);
std::string WriteCitrine(int price);

}  // namespace Menu::Heroes
