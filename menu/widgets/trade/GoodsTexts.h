// Describes something that is for sale: its name, its type, what the player gets, and the price.
#pragma once

#include <string>

#include "client/tables/ItemData.h"
#include "engine/assets/Picture.h"
#include "engine/core/Task.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "services/clients/ids/CurrencyType.h"

namespace Menu {

struct Goods {
    /// None keeps the picture that is shown.
    Engine::SpriteRef picture;
    std::string name, kind, description;
};

/// May take a while for items and boxes that the content doesn't know: the back end sends their names.
Engine::Task<Goods> Describe(Client::QuantitativeItem item);
Goods DescribeHero(Game::KsatriyaId hero, std::string_view description);
Goods DescribeSkin(Game::KsatriyaSkinId skin, std::string_view description);

/// The amount with the sign of the currency, for texts.
std::string WriteMoney(Services::CurrencyType currency, std::int64_t amount);

}  // namespace Menu
