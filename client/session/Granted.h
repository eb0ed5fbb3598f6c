// What the player won, opened or bought: the cells that hold such things are emptied, so that the next look shows them.
//
//     RefreshGranted(reply->items(), DataCollection::UseInventory);
//     RefreshGranted(reply->attachment(), DataCollection::ClaimMail);
//     RefreshBought(reply->shop_item(), actionSource);
//
// A list's entries have an `item_type()`, an `item_id()` and an `amount()`, or are `QuantitativeItem`s. Balances are
// asked for at once: that tells the header, and the analytics services under the action source.
#pragma once

#include <string>
#include <vector>

#include "client/tables/ItemData.h"

namespace Client::SessionData {

void RefreshGranted(ItemType type, const std::string& actionSource);

template <class List>
void RefreshGranted(const List& items, const std::string& actionSource) {
    for (const auto& item : items) {
        if constexpr (requires { item.itemType; }) {
            RefreshGranted(item.itemType, actionSource);
        } else {
            RefreshGranted(ItemType(item.item_type()), actionSource);
        }
    }
}

/// For purchases, which have a price: the balances are asked for first, and once.
void RefreshBalances(const std::string& actionSource);
template <class List>
void RefreshBought(const List& items, const std::string& actionSource) {
    RefreshBalances(actionSource);
    for (const auto& item : items) {
        const auto type = ItemType(item.item_type());
        if (type != ItemType::Currency) RefreshGranted(type, actionSource);
    }
}

/// Adds what came in with one of several answers to the list of all: each thing once, in the order of its first coming.
template <class Item, class List>
void Merge(std::vector<Item>& into, const List& items) {
    for (const auto& item : items) {
        const auto known = std::find_if(into.begin(), into.end(), [&item](const Item& each) {
            return each.item_type() == item.item_type() && each.item_id() == item.item_id();
        });
        if (known == into.end()) {
            into.push_back(item);
        } else {
            const std::int64_t sum = std::int64_t(known->amount()) + item.amount();
            known->set_amount(std::int32_t(std::clamp<std::int64_t>(sum, 0, std::numeric_limits<std::int32_t>::max())));
        }
    }
}

}  // namespace Client::SessionData
