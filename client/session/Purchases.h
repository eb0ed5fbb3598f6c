// `BuyAll`: buys the same thing several times, one after the other, and lists what came in, each thing once. The first
// refusal ends it: there is no list then.
#pragma once

#include "client/session/SessionData.h"
#include "services/clients/ShopService.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Client::SessionData {

template <class Buy>
Task<Found<std::vector<ShopModel::Item>>> BuyAll(int quantity, Buy buy) {
    std::vector<ShopModel::Item> bought;
    for (; quantity > 0; --quantity) {
        const auto reply = co_await buy();
        if (!co_await Succeeded(reply, {.codes = {1}})) co_return {};
        Merge(bought, reply.message.shop_item());
    }
    co_return bought;
}

}  // namespace Client::SessionData
