/*
 * Asks the player about purchases, carries them out and writes prices. A single item takes two
 * steps: `AskDeal` returns the shop id and the chosen currency, and `Purchase` spends them. Parts
 * are confirmed once for all by `AskForParts`, then bought one by one in `PurchaseParts`.
 */
#include "menu/heroes/HeroPurchases.h"

#include "client/session/Currencies.h"
#include "client/session/Heroes.h"
#include "client/session/Shop.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/trade/GoodsTexts.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Heroes {

using namespace Engine;
using namespace Client::SessionData;
using Client::ItemType;
using Foundation::MenuManager;

Task<std::optional<Deal>> AskDeal(ItemType type, int id, std::function<bool()> isLookedAt) {
    const std::string place = MenuManager::GetCurrentPath();
    const auto selling = GetSaleData();  // comes with the goods, and so do the balances that the question needs
    const auto balances = GetCurrencyData(false, "");
    const auto goods = co_await GetShopItemData(id, type);
    if (!goods) co_return std::nullopt;
    const auto sale = co_await GetSaleItemData(goods->shop_id());
    // The player may have left the page or the item during the waits, and then no question should
    // appear. An unknown sale also ends it, since the price would be uncertain; a known absence of
    // a sale leads to the ordinary question.
    if (sale.IsUnknown() || MenuManager::GetCurrentPath() != place || !isLookedAt()) co_return std::nullopt;
    const Payment payment =
        co_await (sale ? AskPurchase(*goods, *sale, HowMany::One) : AskPurchase(*goods, HowMany::One));
    if (!payment) co_return std::nullopt;
    co_return Deal{goods->shop_id(), payment.GetCurrency()};
}

Task<std::optional<std::vector<Client::QuantitativeItem>>> Purchase(Deal deal, std::string actionSource) {
    const auto bought = co_await BuyItem(deal.shopId, deal.currency, actionSource);
    if (!bought) co_return std::nullopt;
    co_return ToItems(bought->shop_item());
}

Task<bool> AskForParts() {
    co_return co_await AskConfirmation(Client::LocalizedData::GetLocalizedValue("ksatriya_askparts")) == 1;
}

Task<std::vector<int>> PurchaseParts(KsatriyaSkinId skin, SkinParts parts, const char* actionSource) {
    std::vector<int> bought;
    for (const int part : parts) {
        if (part == 0) continue;
        const auto goods = co_await GetShopItemData(part, ItemType::SkinPart);
        // Stops at the first failure and returns what was bought until then, so callers must
        // compare the counts. For {a, 0, b}, a failure at b gives {a}.
        if (!goods || !co_await BuyItem(goods->shop_id(), CurrencyType::Citrine, actionSource)) break;
        bought.push_back(part);
        // Each part is put on right after its purchase, so a later failure doesn't undo it.
        co_await SetSkinPart(skin, part);
    }
    co_return bought;
}

std::string WritePrice(const ShopModel::ShopItemSingle& goods) {
    std::string text;
    if (goods.coin() > 0) text = WriteMoney(CurrencyType::ORI, PriceOf(goods, CurrencyType::ORI));
    if (goods.citrine() > 0) {
        // The separator appears only if both currencies have a price.
        if (!text.empty()) text += " / ";
        text += WriteCitrine(PriceOf(goods, CurrencyType::Citrine));
    }
    return text;
}

std::string WriteCitrine(int price) { return Format("<sprite index=1><color=#ffd482> {0}</color>", price); }

}  // namespace Menu::Heroes
