// What the things give that players buy and win: boxes, bundles, boosters and trial cards. Their texts and pictures tell
// it, and the loopback back end gives it.
#pragma once

#include <vector>

#include "client/tables/ItemData.h"

namespace Content {

/// How long a booster or a trial card lasts.
int DaysOf(int item);

struct Box {
    Client::BoxItemId id;
    const char *name, *indonesianName;
    /// How many things there are in it, each of another kind.
    int things;
    /// Or runes, up to this level.
    int highestLevel = 0;
};
const Box& FindBox(Client::BoxItemId id);

struct Bundle {
    Client::BundleItemId id;
    const char *name, *indonesianName;
    std::vector<Client::QuantitativeItem> things;
};
/// Those that are sold: a hero each, with tickets and chests.
const std::vector<Bundle>& Bundles();

}  // namespace Content
