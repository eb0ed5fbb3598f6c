// `BuyAll`: buys the same thing several times, one after the other, and lists what came in, each thing once. The first
// refusal ends it: what was paid for until then is listed all the same, and there is no list when it was the first one.
#pragma once

#include "client/session/SessionData.h"
#include "services/clients/ShopService.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Client::SessionData {

template <class Buy>
Task<Found<std::vector<ShopModel::Item>>> BuyAll(int quantity, Buy buy) {
    std::vector<ShopModel::Item> bought;
    for (int i = 0; i < quantity; ++i) {
        const auto reply = co_await buy();
        if (!co_await Succeeded(reply, Accepted)) {
            ForgetPossessions();
            if (i == 0) co_return {};
            break;
        }
        Merge(bought, reply.message.shop_item());
    }
    co_return bought;
}

}  // namespace Client::SessionData
