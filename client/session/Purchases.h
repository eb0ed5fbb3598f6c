// Buying, as all shops do it: once, or several times one after the other.
//
//     const Found<ShopModel::ShopBuyInfo> bought = co_await BuyOne(order);
//
// The first refusal ends it, and so does the first lost answer. That one may have been a good one: the purse tells, and
// then it counts, so that nobody pays twice. What the client knows is asked for anew then, as after a refusal: somebody
// else may have bought the last one.
#pragma once

#include <functional>
#include <vector>

#include "client/session/SessionData.h"
#include "services/clients/ShopService.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Client::SessionData {

struct Order {
    /// Sends one purchase.
    std::function<Task<Reply<ShopModel::ShopBuyInfo>>()> send;
    /// Is given the things that came in.
    std::function<void(const std::vector<ShopModel::Item>&)> refresh;
    CurrencyType currency = CurrencyType::ORI;
    int quantity = 1;

    // As the shop told last, for purchases whose answer is lost:
    int price = 0;
    std::vector<ShopModel::Item> things;
    /// Things without an amount are sold one by one.
    void Bring(int type, int id, int amount);
    /// A box that is sold by itself is opened at once: only the answer tells what was in it.
    bool isBox = false;

    Rule rule = Accepted;
};

/// The first answer, as it came.
Task<Found<ShopModel::ShopBuyInfo>> BuyOne(Order order);
/// Lists what came in, each thing once: also what was paid for before a refusal. There is no list when that was the first
/// answer.
Task<Found<std::vector<ShopModel::Item>>> BuyAll(Order order);

}  // namespace Client::SessionData
