// What the number of an inventory item says. Trial cards and vouchers are numbered: family + owner × 100 + variant.
#pragma once

#include "client/ids/ItemId.h"

namespace Client::ItemData {

constexpr bool IsConsumableItem(int id) { return id < 100'000; }
constexpr bool IsKsatriyaTrial(int id) { return id > 100'000 && id < 200'000; }
constexpr bool IsVahanaTrial(int id) { return id > 200'000 && id < 300'000; }
constexpr bool IsKsatriyaSkinTrial(int id) { return id > 10'000'000 && id < 20'000'000; }
constexpr bool IsVoucher(int id) { return id > 200'000'000 && id < 300'000'000; }

/// Where the numbers of a family of cards begin; 0 for other items.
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

}  // namespace Client::ItemData
