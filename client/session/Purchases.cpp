#include "client/session/Purchases.h"

#include "client/device/ErrorHandler.h"
#include "client/session/Currencies.h"
#include "client/session/Heroes.h"
#include "client/session/MapsAndMounts.h"
#include "client/texts/LocalizedData.h"
#include "services/clients/AccountService.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Client::SessionData {

using ShopModel::ShopBuyInfo;

void Order::Bring(int type, int id, int amount) {
    ShopModel::Item& thing = things.emplace_back();
    thing.set_item_type(type);
    thing.set_item_id(id);
    thing.set_amount(std::max(amount, 1));
}

namespace {

/// What the player had of a currency before he paid. It is unknown when the purse hasn't been read.
struct Balance {
    std::optional<int> amount;
    int changes = CountBalanceChanges();
};

std::optional<int> BalanceOf(const Found<AccountModel::CurrencyInfo>& purse, CurrencyType currency) {
    return purse ? std::optional(AmountOf(currency, *purse)) : std::nullopt;
}

/// Whether the purse shows that he has paid. It doesn't when something else has changed it, too. Asks without a word: the
/// player reads of a lost connection once.
Task<Answer> HasPaid(CurrencyType currency, Balance before) {
    const auto purse = co_await Ask(AccountService::Instance().GetCurrencyInfo(), {.isPolled = true});
    const auto now = BalanceOf(purse, currency);
    if (!now) co_return Answer::Unknown;
    if (before.changes != CountBalanceChanges()) co_return Answer::No;
    co_return before.amount > now ? Answer::Yes : Answer::No;
}

/// Whether the player has a thing for good that nobody has twice. No question for other things.
std::optional<Task<Answer>> IsOwned(const std::vector<ShopModel::Item>& things) {
    if (things.size() != 1) return std::nullopt;
    switch (const int id = things.front().item_id(); ItemType(things.front().item_type())) {
        case ItemType::Ksatriya:
            return IsKsatriyaOwned(KsatriyaId(id));
        case ItemType::Skin:
            return IsKsatriyaSkinOwned(KsatriyaSkinId(id));
        case ItemType::SkinPart:
            return IsSkinPartOwned(id);
        case ItemType::Vahana:
            return IsVahanaOwned(id);
        default:
            return std::nullopt;
    }
}

/// Whether an order was carried out though nobody said so.
Task<Answer> WasBought(Order order, Balance balance) {
    if (const auto asking = IsOwned(order.things)) co_return co_await *asking;
    co_return co_await HasPaid(order.currency, balance);
}

/// Whether it was bought. If not, the player reads why. He also does when he gets less than he has ordered.
Task<bool> Settle(Reply<ShopBuyInfo> reply, Order order, Balance balance, bool isLast) {
    if (Judge(Hear(reply), order.rule) == Verdict::Good) co_return true;
    CellBase::DoubtAll();
    currencyInfo.Invalidate();
    for (const auto& thing : order.things) RefreshGranted(ItemType(thing.item_type()), "");
    const bool isLost = reply.status != 200;
    if (isLost && isLast && co_await HasPaid(order.currency, balance) == Answer::Yes) co_return true;
    co_await Succeeded(reply, order.rule);
    if (!isLost) co_return false;
    if (co_await UntilKnown([=] { return WasBought(order, balance); }) != Answer::Yes) co_return false;
    // What he has read in vain meanwhile may have left an error, and that would lie over what he has got.
    ErrorHandler::Withdraw(LocalizedData::GetLocalizedValue("error_networkunstable"));
    co_return true;
}

/// What a purchase must have brought, as far as anybody can know.
ShopBuyInfo Guess(const Order& order) {
    ShopBuyInfo bought;
    if (!order.isBox) bought.mutable_shop_item()->Assign(order.things.begin(), order.things.end());
    return bought;
}

/// What came in for the price, in the same currency.
int GetChange(const ShopBuyInfo& bought, CurrencyType currency) {
    int change = 0;
    for (const auto& thing : bought.shop_item()) {
        const bool isMoney = ItemType(thing.item_type()) == ItemType::Currency;
        if (isMoney && CurrencyType(thing.item_id()) == currency) change += thing.amount();
    }
    return change;
}

/// All things, each once.
std::vector<ShopModel::Item> Sum(const std::vector<ShopBuyInfo>& bought) {
    std::vector<ShopModel::Item> items;
    for (const ShopBuyInfo& each : bought) Merge(items, each.shop_item());
    return items;
}

/// The answers to all that was bought.
Task<std::vector<ShopBuyInfo>> Place(Order order) {
    std::vector<ShopBuyInfo> bought;
    const auto buyer = UserId();
    Balance balance{BalanceOf(currencyInfo.Known(), order.currency)};
    bool isGuessed = false;
    while (!isGuessed && int(bought.size()) < order.quantity) {
        auto reply = co_await order.send();
        if (UserId() != buyer) co_return {};
        const bool isLast = int(bought.size()) + 1 == order.quantity;
        const bool isBought = co_await Settle(reply, order, balance, isLast);
        if (UserId() != buyer) co_return {};
        if (!isBought) break;
        isGuessed = reply.status != 200;
        bought.push_back(isGuessed ? Guess(order) : std::move(reply.message));
        if (balance.amount) *balance.amount += GetChange(bought.back(), order.currency) - order.price;
    }
    if (bought.empty() && order.quantity > 0) co_return bought;
    order.refresh(Sum(bought));
    if (isGuessed && order.isBox) {
        co_await Engine::Ended(ErrorHandler::Handle(LocalizedData::GetLocalizedValue("generalshop_openedunheard")));
    }
    co_return bought;
}

}  // namespace

Task<Found<ShopBuyInfo>> BuyOne(Order order) {
    const auto bought = co_await Place(std::move(order));
    if (bought.empty()) co_return {};
    co_return bought.front();
}

Task<Found<std::vector<ShopModel::Item>>> BuyAll(Order order) {
    const int quantity = order.quantity;
    const auto bought = co_await Place(std::move(order));
    if (bought.empty() && quantity > 0) co_return {};
    co_return Sum(bought);
}

}  // namespace Client::SessionData
