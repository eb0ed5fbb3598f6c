// What is told of something that is for sale: a name, what kind of thing it is, what the player gets, and the price.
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
    /// None to leave what stands there.
    Engine::SpriteRef picture;
    std::string name, kind, description;
};

/// Items and boxes may come later: the back end names what the content doesn't know.
Engine::Task<Goods> Describe(Client::QuantitativeItem item);
Goods DescribeHero(Game::KsatriyaId hero, std::string_view description);
Goods DescribeSkin(Game::KsatriyaSkinId skin, std::string_view description);

/// For texts, which show it behind the picture of the currency.
std::string WriteMoney(Services::CurrencyType currency, std::int64_t amount);

}  // namespace Menu
