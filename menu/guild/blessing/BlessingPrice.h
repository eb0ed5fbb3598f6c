// What the next level of a guild's blessing costs.
#pragma once

#include "services/clients/ids/CurrencyType.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

/// 0 for a currency that the back end doesn't name.
inline int GetNextPrice(const trivanta::services::guild::model::GuildBlessingResult& blessing,
                        Services::CurrencyType currency) {
    for (const auto& price : blessing.next_level_price()) {
        if (price.key() == int(currency)) return price.value();
    }
    return 0;
}

}  // namespace Menu::Guilds
