// Asks the player before he buys or trades something. The screen makes the purchase itself.
//
//     const Payment payment = co_await AskPurchase(goods, discount, HowMany::One);
//     if (!payment) co_return;
//     co_await SessionData::BuyItem(goods.shop_id(), payment.currency, ...);
#pragma once

#include <optional>

#include "engine/core/Task.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "services/clients/ids/CurrencyType.h"
#include "services/schemas/ShopServiceModel.fwd.h"

namespace Menu {

namespace ShopModel = trivanta::services::shop::model;

/// How the player wants to pay, and for how many.
struct Payment {
    int currency = -1;
    int quantity = 1;

    Services::CurrencyType GetCurrency() const { return Services::CurrencyType(currency); }
    /// False when the player wants nothing.
    explicit operator bool() const { return currency > 0; }
};

/// Whether the player may buy several at once. `One` asks for a single one.
enum class HowMany : std::uint8_t { One, AsHeLikes };

Engine::Task<Payment> AskPurchase(const ShopModel::ShopItemSingle& goods, HowMany howMany);
Engine::Task<Payment> AskPurchase(const ShopModel::ShopItemSingle& goods, const ShopModel::ShopSaleItem& discount,
                                  HowMany howMany);
Engine::Task<Payment> AskPurchase(const ShopModel::ShopLotusSingle& goods);

/// Asks whether to trade fragments for a hero or a skin. 1 for yes, else -1.
Engine::Task<int> AskExchange(Game::KsatriyaId hero);
Engine::Task<int> AskExchange(Game::KsatriyaSkinId skin);

}  // namespace Menu
