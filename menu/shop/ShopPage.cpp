/*
 * Runs a purchase from the tap to the display of the goods. Sell asks for the payment, pays, and
 * passes the result to Complete, which reports the sale, starts a new read of the page and
 * presents the goods. Asking, paying and presenting can be replaced by pages, but an empty payment
 * must still mean cancelled and an empty item list failed. PresentGoods stands apart from the
 * pages and chooses the display by the type of the offer.
 */
#include "menu/shop/ShopPage.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Currencies.h"
#include "client/session/Shop.h"
#include "engine/audio/Sound.h"
#include "engine/core/Log.h"
#include "engine/device/Analytics.h"
#include "engine/device/Device.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Shop {

using namespace Client;
using Engine::Task;

void ShopPage::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("loadingIndicator", loadingIndicator);
}

void ShopPage::Track(std::string ShopTokens::*token) {
    // Pages without a token pass a null member pointer, which has to be tested before it is used.
    if (token && !(shopTokens.*token).empty()) Engine::Device::Current().analytics.Track(shopTokens.*token);
}

void ShopPage::PutOnSale(ShopTile& tile) {
    tile.BuyPressed.Add(this, [this, &tile] { Buy(tile.GetOffer()); });
    buying.Join(Engine::Ref<ShopTile>(&tile));
}

void ShopPage::Buy(const Offer& offer) {
    // Sell takes the offer by value, so the purchase keeps its own copy even if the tile is filled
    // again while it waits.
    buying.Run([&] { return Sell(offer); });
}

Task<> ShopPage::Sell(Offer offer) {
    // Counted at the tap, so cancelled purchases are included.
    Track(counter.pressed);
    Payment payment = co_await Ask(offer);
    if (!payment) {
        Engine::Log::Info("Canceled");
        co_return;
    }
    // Whatever Ask returned, pages that sell single things pay for exactly one.
    if (!counter.sellsMany) payment.quantity = 1;
    Sale sale{offer, payment, {}};
    {
        // The block ends the loading sign before the goods are presented.
        const auto busy = loadingIndicator->Begin();
        sale.items = co_await Pay(offer, payment);
    }
    // The offer may have changed, so the page is read again, and the purchase ends only after
    // that.
    if (sale.items.empty()) co_return co_await reading.Again();
    co_await Complete(sale);
}

Task<> ShopPage::Complete(Sale sale) {
    Engine::Sound::Post("Play_Buy_Item", GetObject());
    Track(counter.bought);
    OnSold(sale);
    // Started before the presentation and awaited after it. The purchase thus lasts until both are
    // done, and the tiles stay disabled until then.
    const auto known = reading.Again();  // while he looks at what he has got
    co_await Present(sale);
    co_await known;
}

// Looks the offer up again by its shop number, so that the question shows the current price and
// sale rather than those on the tile.
Task<Payment> ShopPage::Ask(Offer offer) {
    const auto isSame = [id = offer.GetShopId()](const auto& item) { return item.shop_id() == id; };
    const auto showing = GetShowing();
    Offers now;
    {
        const auto busy = loadingIndicator->Begin();
        const auto balances = SessionData::GetCurrencyData(false, "");  // the question needs them: all come together
        now = co_await FindOffers(isSame, counter.sales);
        // FindOffers returns offers even when the sales couldn't be read. Here that would ask for
        // the full price during a sale, so the purchase is given up instead.
        if (!co_await SessionData::GetSaleData()) now.reset();
    }
    // No question comes up on a page that the player has left during the reads.
    if (!now || showing.IsCanceled()) co_return {};
    // If the offer is gone, or a sale has begun or ended, the list is out of date and is read
    // again in the background. Only a missing offer stops the purchase; a changed sale goes on
    // with the new price.
    if (now->empty() || bool(now->front().sale) != bool(offer.sale)) Forget(reading.Again());
    if (now->empty()) co_return {};
    const auto& [item, sale] = now->front();
    const HowMany howMany = counter.sellsMany ? HowMany::AsHeLikes : HowMany::One;
    co_return co_await (sale ? AskPurchase(*item, *sale, howMany) : AskPurchase(*item, howMany));
}

Task<ShopPage::Items> ShopPage::Pay(Offer offer, Payment payment) {
    const int shopId = offer.GetShopId();
    // A quantity of 1 takes the single request, even on pages that sell many. Both ways return an
    // empty list on failure.
    if (payment.quantity > 1) {
        const auto bought =
            co_await SessionData::BuyMultipleItem(shopId, payment.GetCurrency(), payment.quantity, counter.source);
        co_return bought ? ToItems(*bought) : Items();
    }
    const auto bought = co_await SessionData::BuyItem(shopId, payment.GetCurrency(), counter.source);
    co_return bought ? ToItems(bought->shop_item()) : Items();
}

Task<> ShopPage::Present(Sale sale) {
    // All arguments are taken by value, so the display doesn't depend on this sale after the call
    // has returned.
    return PresentGoods(sale.offer, sale.items, sale.payment.quantity, counter.source);
}

// For heroes and skins, items must not be empty, because the first one is shown. Sell ensures this
// by stopping when nothing was got.
Task<> PresentGoods(Offer offer, std::vector<QuantitativeItem> items, int quantity, std::string source) {
    constexpr auto Bundle = ItemType(-1);
    const auto [type, id, amount] = offer.GetThing();
    if (type == ItemType::Ksatriya) {
        // Heroes and skins have their own display, which isn't waited for, and skip the general
        // result at the end.
        Engine::Forget(ShowNewKsatriya(Game::KsatriyaId(items.front().itemId), source));
        co_return;
    }
    if (type == ItemType::Skin) {
        Engine::Forget(ShowNewSkin(Game::KsatriyaSkinId(items.front().itemId), source));
        co_return;
    }
    if (type == ItemType::Box || type == Bundle) {
        // Bundles have the offer's number in the shop as their id.
        const auto bundle = BundleItemId(offer.GetShopId());
        const auto box = BoxItemId(id);
        // The opening is awaited, so the contents appear after it.
        co_await ShowBoxOpening(type == Bundle ? ItemData::GetBoxAnimationType(bundle)
                                               : ItemData::GetBoxAnimationType(box));
        // A bundle is counted under its shop number, a box under its item id: a bundle sold as
        // number 40 is reported as 40.
        const int number = type == Bundle ? int(bundle) : int(box);
        DataCollection::GetRandomBox(number, quantity, source);
        DataCollection::OpenRandomBox(number, quantity, source);
    }
    co_await ShowPurchaseResult(items, source);
}

}  // namespace Menu::Shop
