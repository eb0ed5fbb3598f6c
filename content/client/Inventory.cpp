// The types of the inventory's things, how boxes open, and where the maps' skins are used.
#include "client/ids/ItemId.h"
#include "client/ids/ItemType.h"
#include "client/ids/MapSkinId.h"
#include "content/Packer.h"

namespace Content {

namespace {

using namespace Client;
using Engine::Json;

void PackItems(Packer& out) {
    /// By the beginning of the id. The first row that fits counts.
    constexpr struct {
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

void PackBoxesAndMaps(Packer& out) {
    const auto opensAs = [](BoxAnimationType animation) { return Json().Set("AnimationType", TextOf(animation)); };
    for (const BoxItemId id : Engine::ValuesOf<BoxItemId>()) {
        const bool holdsRunes = id == BoxItemId::BOX0001 || static_cast<int>(id) / 100 == 3;
        out.AddJson("clientdata/box", TextOf(id),
                    opensAs(holdsRunes ? BoxAnimationType::Rune : BoxAnimationType::Common));
    }
    for (const BundleItemId id : Engine::ValuesOf<BundleItemId>()) {
        out.AddJson("clientdata/bundle", TextOf(id), opensAs(BoxAnimationType::Common));
    }
    for (const MapSkinId id : Engine::ValuesOf<MapSkinId>()) {
        out.AddJson("clientdata/mapskin", TextOf(id), Json().Set("EventType", 0));
    }
}
CONTENT(PackBoxesAndMaps);

}  // namespace
}  // namespace Content
