/*
 * Turns an item, hero or skin into the picture and texts that describe it for sale, and writes
 * amounts of money for texts. `Describe` chooses a way by item type: heroes, skins, vahanas and
 * bundles are filled in without waiting, while items and boxes wait for their strings from the
 * session. The purchase popup awaits `Describe` for its goods and calls `WriteMoney` whenever it
 * rewrites a price.
 */
#include "menu/widgets/trade/GoodsTexts.h"

#include "client/ClientResourceManager.h"
#include "client/session/Items.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "game/tables/KsatriyaData.h"

namespace Menu {

using namespace Client;
using Client::LocalizedData::GetLocalizedValue;
using enum Client::LocalizedParameter;

std::string WriteMoney(Services::CurrencyType currency, std::int64_t amount) {
    // The sprite number is the currency's number less one, so a currency numbered 1 gets sprite 0.
    // The sprites must therefore stay in the order of the enum.
    return fmt::format("<sprite index={}> {}", int(currency) - 1, amount);
}

// `description` is the key of a localized text, not the text itself. `DescribeSkin` takes its
// description the same way.
Goods DescribeHero(Game::KsatriyaId hero, std::string_view description) {
    return {ClientResourceManager::LoadKsatriyaSprite(hero),
            LocalizedData::GetKsatriyaString(hero, Name) + ", " + LocalizedData::GetKsatriyaString(hero, Title),
            GetLocalizedValue("common_itemtypeksatriya") + ", " +
                Translate(Game::KsatriyaData::GetString(hero, Game::Flavor::Role)),
            GetLocalizedValue(description)};
}

Goods DescribeSkin(Game::KsatriyaSkinId skin, std::string_view description) {
    return {ClientResourceManager::LoadKsatriyaSprite(skin), LocalizedData::GetKsatriyaSkinString(skin, Name),
            GetLocalizedValue("common_itemtypeskin"), GetLocalizedValue(description)};
}

namespace {

Goods DescribeBundle(int id) {
    const auto bundle = BundleItemId(id);
    return {ClientResourceManager::LoadSprite("common/bundleicon", NameOf(bundle)),
            LocalizedData::GetBundleItemString(bundle, Name), GetLocalizedValue("inventory_bundle"),
            LocalizedData::GetBundleItemString(bundle, Description)};
}

}  // namespace

Engine::Task<Goods> Describe(QuantitativeItem item) {
    const int id = item.itemId;
    // Refers to the coroutine's own copy of `item`, so it stays valid across the waits below.
    const auto picture = [&item] { return ClientResourceManager::LoadItemSprite(item.itemId, item.itemType); };
    switch (item.itemType) {
        case ItemType::Ksatriya:
            co_return DescribeHero(Game::KsatriyaId(id), "generalshop_purchaseconfirmationksatriya");
        case ItemType::Skin:
            co_return DescribeSkin(Game::KsatriyaSkinId(id), "generalshop_purchaseconfirmationskin");
        case ItemType::Item: {
            Goods goods{picture(), co_await SessionData::GetItemString(ItemId(id), Name)};
            goods.kind = GetLocalizedValue("inventory_consumable");
            goods.description = co_await SessionData::GetItemString(ItemId(id), Description);
            co_return goods;
        }
        case ItemType::Box: {
            // The first kind of box is sold several at a time as a box with an id of its own.
            constexpr int FirstBox = 1;
            // For example, id 1 with a quantity of 11 takes the strings of `BOX0001_11`, while id
            // 1 with a quantity of 1 and id 2 with any quantity keep their own. The picture still
            // goes by the original id.
            const BoxItemId box = id == FirstBox && item.qty > 1 ? BoxItemId::BOX0001_11 : BoxItemId(id);
            Goods goods{picture(), co_await SessionData::GetBoxString(box, Name)};
            goods.kind = GetLocalizedValue("common_itemtypebox");
            goods.description = co_await SessionData::GetBoxString(box, Description);
            co_return goods;
        }
        case ItemType::Vahana:
            co_return Goods{picture(), LocalizedData::GetVahanaSkinString(Game::VahanaSkinId(id), Name),
                            GetLocalizedValue("preparation_customtypemount"),
                            LocalizedData::GetVahanaSkinString(Game::VahanaSkinId(id), Description)};
        default: {
            constexpr int Bundle = 13;
            const int type = static_cast<int>(item.itemType);
            // Numbers of zero or less, 13, and those above `Vahana` count as bundles. A type in
            // between that has no case above gives empty goods, for which `ShowGoods` keeps the
            // picture and the kind but leaves the name and the description blank.
            if (type <= 0 || type == Bundle || type > static_cast<int>(ItemType::Vahana)) co_return DescribeBundle(id);
            co_return {};
        }
    }
}

}  // namespace Menu
