// The types of the inventory's things, and where the maps' skins are used.
#include "client/ids/ItemId.h"
#include "client/ids/ItemType.h"
#include "client/ids/MapSkinId.h"
#include "content/Packer.h"

namespace Content {

namespace {

using namespace Client;
using Engine::Json;

// Packs a small JSON document for each item and each map skin. PackItems takes type, category and
// price from the first row of Kinds whose beginning the item's id has; PackMaps gives the same
// content to each map skin. Both go through the whole enumeration, so a new id gets its document
// without a change here.
void PackItems(Packer& out) {
    /// By the beginning of the id. The first row that fits counts.
    constexpr struct {
        // A longer beginning has to stand above a shorter one that it starts with: with CONS above
        // CONS9, an id such as CONS901 would cost 100 instead of 500. The empty one fits
        // everything and stays last, so the search always finds a row.
        std::string_view beginning;
        InventoryItemType type;
        InventoryItemCategory category;
        int price;
    } Kinds[] = {
        {"CONS9", InventoryItemType::Consumable, InventoryItemCategory::Items, 500},
        {"CONS", InventoryItemType::Consumable, InventoryItemCategory::Items, 100},
        {"TRKS", InventoryItemType::TrialCardKsatriyaSkin, InventoryItemCategory::Trial, 50},
        {"TRK", InventoryItemType::TrialCardKsatriya, InventoryItemCategory::Trial, 50},
        {"TRVHN", InventoryItemType::TrialCardMapSkin, InventoryItemCategory::Trial, 50},
        {"EVT", InventoryItemType::Event, InventoryItemCategory::Event, 0},
        {"", InventoryItemType::Consumable, InventoryItemCategory::Package, 0},
    };
    for (const ItemId id : Engine::ValuesOf<ItemId>()) {
        const std::string name = TextOf(id);
        const auto& kind =
            *std::ranges::find_if(Kinds, [&name](const auto& each) { return name.starts_with(each.beginning); });
        out.AddJson("clientdata/inventoryitem", name,
                    Json()
                        .Set("Id", static_cast<int>(id))
                        .Set("Type", static_cast<int>(kind.type))
                        .Set("Category", static_cast<int>(kind.category))
                        .Set("Price", kind.price));
    }
}
CONTENT(PackItems);

void PackMaps(Packer& out) {
    for (const MapSkinId id : Engine::ValuesOf<MapSkinId>()) {
        out.AddJson("clientdata/mapskin", TextOf(id), Json().Set("EventType", 0));
    }
}
CONTENT(PackMaps);

}  // namespace
}  // namespace Content
