// Buying, as the shops do it. `refresh` is given the things that came in. After a refusal whatever the client knows is
// asked for anew: somebody else may have bought the last one, and a lost answer may have been a good one.
#pragma once

#include "client/session/Currencies.h"
#include "client/session/SessionData.h"
#include "services/clients/ShopService.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Client::SessionData {

template <class Refresh>
Task<Found<ShopModel::ShopBuyInfo>> BuyOne(Task<Reply<ShopModel::ShopBuyInfo>> buying, Refresh refresh) {
    const auto bought = co_await Ask(std::move(buying), Accepted);
    if (bought) {
        refresh(bought->shop_item());
    } else {
        CellBase::DoubtAll();
        currencyInfo.Invalidate();
    }
    co_return bought;
}

/// Buys the same thing several times, one after the other, and lists what came in, each thing once. The first refusal
/// ends it: what was paid for until then is listed all the same, and there is no list when it was the first one.
template <class Buy, class Refresh>
Task<Found<std::vector<ShopModel::Item>>> BuyAll(int quantity, Buy buy, Refresh refresh) {
    std::vector<ShopModel::Item> items;
    for (int i = 0; i < quantity; ++i) {
        const auto bought = co_await BuyOne(buy(), [&items](const auto& more) { Merge(items, more); });
        if (!bought && i == 0) co_return {};
        if (!bought) break;
    }
    refresh(items);
    co_return items;
}

}  // namespace Client::SessionData
