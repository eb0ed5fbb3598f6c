// The things of the inventory: what their numbers say, and what their documents tell.
//
// Trial cards and vouchers are numbered family + owner × 100 + variant. All cards of a variant share a document.
#pragma once

#include <vector>

#include "client/ids/ItemId.h"
#include "client/ids/ItemType.h"
#include "client/ids/Parameters.h"
#include "game/tables/Table.h"

namespace Client {

/// A number of things of one kind.
struct QuantitativeItem {
    ItemType itemType = ItemType::NONE;
    /// A hero, a skin, a `CurrencyType`, an `ItemId` ...
    int itemId = 0;
    int qty = 0;
};
/// Adds up the quantities of equal things. Each stays where it was first.
std::vector<QuantitativeItem> MergeItems(const std::vector<QuantitativeItem>& given);

namespace ItemData {

// ---- What a number says ----

constexpr bool IsConsumableItem(int id) { return id < 100'000; }
constexpr bool IsKsatriyaTrial(int id) { return id > 100'000 && id < 200'000; }
constexpr bool IsVahanaTrial(int id) { return id > 200'000 && id < 300'000; }
constexpr bool IsKsatriyaSkinTrial(int id) { return id > 10'000'000 && id < 20'000'000; }
constexpr bool IsVoucher(int id) { return id > 200'000'000 && id < 300'000'000; }
constexpr bool IsEventItem(int id) { return id >= 300'000'000; }

constexpr bool IsChangeName(int id) { return id == 10201; }
constexpr bool IsParinamaVrata(int id) { return id == 10301; }
constexpr bool IsRestuVrata(int id) { return id == 10401; }
constexpr bool IsDiscountKsatriyaTicket(int id) { return id >= 90201 && id <= 90203; }
constexpr bool IsDiscountKsatriyaSkinTicket(int id) { return id >= 90301 && id <= 90303; }
constexpr bool IsTopUpBonus(int id) { return id >= 90501 && id <= 90503; }
/// An item that waits for the player's next purchase, and makes it cheaper or larger.
constexpr bool IsForNextPurchase(int id) {
    return IsDiscountKsatriyaTicket(id) || IsDiscountKsatriyaSkinTicket(id) || IsTopUpBonus(id);
}
/// An item that is collected and handed in, whatever event is on.
constexpr bool IsLastingToken(int id) { return id == 10101 || id == 10201 || id == 90001 || id == 90101; }
constexpr bool IsCatalyticCurio(int id) { return id == 300'003'502; }

/// The first number of the item's family of cards; 0 for other items.
constexpr int GetFamily(int id) {
    if (IsKsatriyaTrial(id)) return 100'000;
    if (IsVahanaTrial(id)) return 200'000;
    if (IsKsatriyaSkinTrial(id)) return 10'000'000;
    return IsVoucher(id) ? 200'000'000 : 0;
}
/// The hero, skin or mount that can be tried; the shop's entry of a voucher.
constexpr int GetOwner(int id) { return (id - GetFamily(id)) / 100; }
/// The item whose documents all cards of a variant share; any other item itself.
constexpr ItemId GetTemplate(int id) { return ItemId(GetFamily(id) > 0 ? GetFamily(id) + id % 10 : id); }

// ---- What a document tells ----

template <Game::Detail::Literal bundle, Engine::NamedEnum Id, Engine::NamedEnum Key>
using ItemTable = Game::Table<bundle, Id, Key, Game::MissingKeys::Logged, Game::NewIds::Documented>;
using Items = ItemTable<"clientdata/inventoryitem", ItemId, ItemParameter>;
using Boxes = ItemTable<"clientdata/box", BoxItemId, BoxParameter>;
using Bundles = ItemTable<"clientdata/bundle", BundleItemId, BoxParameter>;

inline int GetInt(int item, ItemParameter key) { return Items::GetInt(GetTemplate(item), key); }
/// An item that is collected while an event is on.
inline bool IsEventToken(int item) {
    return GetInt(item, ItemParameter::Category) == static_cast<int>(InventoryItemCategory::Event);
}
/// How the box opens.
inline BoxAnimationType GetBoxAnimationType(BoxItemId box) {
    return Boxes::GetEnum<BoxAnimationType>(box, BoxParameter::AnimationType);
}
inline BoxAnimationType GetBoxAnimationType(BundleItemId bundle) {
    return Bundles::GetEnum<BoxAnimationType>(bundle, BoxParameter::AnimationType);
}

}  // namespace ItemData
}  // namespace Client
