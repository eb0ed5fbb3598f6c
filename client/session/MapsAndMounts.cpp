/*
 * Tells which map looks and mounts the player has, which are released or in testing, and whether
 * he holds a trial card for one. Lists are kept in cells, and most questions run a small predicate
 * over one of those lists through `Any`. The map lists are built here from fixed ids, while the
 * mount lists come from `AccountService`. Trial cards go another way: the inventory is searched by
 * the text of its item ids.
 */
#include "client/session/MapsAndMounts.h"

#include "client/ids/ItemId.h"
#include "client/ids/MapSkinId.h"
#include "client/session/Items.h"
#include "client/session/SessionData.h"
#include "game/ids/VahanaSkinId.h"
#include "services/clients/AccountService.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Client::SessionData {

using AccountModel::MapSkinInventoryItem, AccountModel::ReleasedMapSkinItem, AccountModel::ReleasedVahanaSkinItem,
    AccountModel::VahanaSkinInventoryItem, AccountModel::VahanaSkinTestItem;

namespace {

Cell<Found<std::vector<MapSkinInventoryItem>>> ownedMap(30);
Cell<Found<std::vector<ReleasedMapSkinItem>>> releasedMap(30);
Cell<Found<std::vector<int>>> testingMap(30);
Cell<FoundList<VahanaSkinInventoryItem>> ownedVahana(30, {.holds = ItemType::Vahana});
Cell<FoundList<ReleasedVahanaSkinItem>> releasedVahana(30);
Cell<FoundList<VahanaSkinTestItem>> testingVahana(30);

// Sets nothing but the id, so the duration keeps its protobuf default of 0. That is why `IsOwned`
// accepts the maps made here and `IsOnTrial` rejects them.
template <class Item>
Task<Found<std::vector<Item>>> Maps(std::initializer_list<MapSkinId> ids) {
    std::vector<Item> maps;
    for (const MapSkinId id : ids) maps.emplace_back().set_map_skin_id(int(id));
    return Task<Found<std::vector<Item>>>::Of(std::move(maps));
}

/// Owned for good: what is on trial has a time left.
template <class Id>
auto IsOwned(Id read, int id) {
    // Works with maps and mounts alike, as the getter of the id is passed in. For id 7, a duration
    // of 0 means owned and one of 3600 means on trial, so an item never passes both tests. The
    // captures are copies because the list may arrive after the caller has returned.
    return [=](const auto& each) { return (each.*read)() == id && each.duration() <= 0; };
}
template <class Id>
auto IsOnTrial(Id read, int id) {
    return [=](const auto& each) { return (each.*read)() == id && each.duration() > 0; };
}

/// Cards are told by their names: "TRVHN001_02" is one for the mount "VHN001".
Task<Answer> HaveTrialCard(std::string family, std::string name) {
    return Any(GetInventoryItemData(false), [=](const AccountModel::ItemSingle& item) {
        const std::string card = TextOf(ItemId(item.item_id()));
        // Both parts must occur somewhere in the card's text: "TRVHN001_02" contains "VHN" and
        // "VHN001", whereas the mount's own "VHN002" isn't found in it.
        return card.find(family) != std::string::npos && card.find(name) != std::string::npos;
    });
}

}  // namespace

// ---- Maps ----

Task<Found<std::vector<MapSkinInventoryItem>>> GetOwnedMap() {
    // The player's id is the key although the list is the same for everybody.
    return ownedMap.Get(UserId(), [] {
        return Maps<MapSkinInventoryItem>({MapSkinId::MAP001_00, MapSkinId::MAP001_01});
    });
}
Task<Found<std::vector<ReleasedMapSkinItem>>> GetReleasedMap() {
    return releasedMap.Get([] {
        // One map more than in `GetOwnedMap`: for MAP002_00 `IsMapReleased` finds a match, but
        // `IsMapOwned` doesn't.
        return Maps<ReleasedMapSkinItem>({MapSkinId::MAP001_00, MapSkinId::MAP001_01, MapSkinId::MAP002_00});
    });
}
Task<Found<std::vector<int>>> GetTestingMap() {
    // An empty list is still an answer, so `IsMapTested` finds no match for any id.
    return testingMap.Get([] { return Task<Found<std::vector<int>>>::Of(std::vector<int>()); });
}

Task<Answer> IsMapOwned(int mapId) { return Any(GetOwnedMap(), IsOwned(&MapSkinInventoryItem::map_skin_id, mapId)); }
Task<Answer> IsMapTrial(int mapId) { return Any(GetOwnedMap(), IsOnTrial(&MapSkinInventoryItem::map_skin_id, mapId)); }
Task<Answer> IsMapEvent(int mapId) { return Any(GetOwnedMap(), With(&MapSkinInventoryItem::map_skin_id, mapId)); }
Task<Answer> IsMapReleased(int mapId) { return Any(GetReleasedMap(), With(&ReleasedMapSkinItem::map_skin_id, mapId)); }
Task<Answer> IsMapTested(int mapId) { return Any(GetTestingMap(), Is(mapId)); }
Task<Answer> HaveTrialCardMap(int mapId) { return HaveTrialCard("MAP", TextOf(MapSkinId(mapId))); }

// ---- Mounts ----

Task<FoundList<VahanaSkinInventoryItem>> GetOwnedVahana() {
    return ownedVahana.Get(UserId(), &AccountService::VahanaSkinInventory,
                           &AccountModel::VahanaSkinInventoryResult::vahana_skins);
}
Task<FoundList<ReleasedVahanaSkinItem>> GetReleasedVahana() {
    return releasedVahana.Get(&AccountService::ReleasedVahanaSkin,
                              &AccountModel::ReleasedVahanaSkinResult::released_vahana_skins);
}
Task<FoundList<VahanaSkinTestItem>> GetTestingVahana() {
    return testingVahana.Get(&AccountService::VahanaSkinTesting, &AccountModel::VahanaSkinTestResult::vahana_skin_test);
}

Task<Answer> IsVahanaOwned(int vahanaId) {
    return Any(GetOwnedVahana(), IsOwned(&VahanaSkinInventoryItem::vahana_skin_id, vahanaId));
}
Task<Answer> IsVahanaTrial(int vahanaId) {
    return Any(GetOwnedVahana(), IsOnTrial(&VahanaSkinInventoryItem::vahana_skin_id, vahanaId));
}
Task<Answer> CanRide(int vahanaId) {
    // Compares the id alone and leaves the duration aside, so it covers what `IsVahanaOwned` and
    // `IsVahanaTrial` tell apart.
    return Any(GetOwnedVahana(), With(&VahanaSkinInventoryItem::vahana_skin_id, vahanaId));
}
Task<Answer> IsVahanaReleased(int vahanaId) {
    return Any(GetReleasedVahana(), With(&ReleasedVahanaSkinItem::vahana_skin_id, vahanaId));
}
Task<Answer> IsVahanaTested(int vahanaId) {
    return Any(GetTestingVahana(), With(&VahanaSkinTestItem::vahana_skin_id, vahanaId));
}
Task<Answer> HaveTrialCardVahana(int vahanaId) { return HaveTrialCard("VHN", TextOf(Game::VahanaSkinId(vahanaId))); }

}  // namespace Client::SessionData
