// `MapDetailController`: the skins of a game mode's map, with views of each.
//
//     MenuManager::Show("mapdetail", {GameModeId::MOD001, MapSkinId::NONE});      // NONE: the one in use
#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/ids/MapSkinId.h"
#include "client/session/Items.h"
#include "client/session/Login.h"
#include "client/session/MapsAndMounts.h"
#include "client/settings/PersistentLocalData.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "game/ids/GameModeId.h"
#include "menu/heroes/CatalogueController.h"
#include "menu/heroes/MapDisplay.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Heroes {

using namespace Engine;
using namespace Client::SessionData;
using Client::LocalizedData::GetMapSkinString, Client::LocalizedParameter, Client::MapSkinId;
using Game::GameModeId;

class MapListItem : public CatalogueCard {};

// `CatalogueController` is given the hooks below: `LoadCatalogue` supplies the items, `Describe`
// their words and pictures, `MayUse` and `Store` serve the choice, and `ShowSelected` passes an
// item to `mapDisplay`.
class MapDetailController : public CatalogueController {
public:
    MapDetailController();
    void Fields(FieldList& f) override;

protected:
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

    Ref<CatalogueCard> GetCardTemplate() const override { return mapItemPrefab; }
    CatalogueItem Describe(int id) const override;
    Task<Catalogue> LoadCatalogue() override;
    Task<Answer> MayUse(int id) override { return IsMapOwned(id); }
    void Store(int id) override;
    void ShowSelected(const CatalogueItem& item, int trialSeconds) override {
        mapDisplay->UpdateMapInfo(item, trialSeconds);
    }

private:
    Ref<MapDisplay> mapDisplay;
    Ref<MapListItem> mapItemPrefab;
    // Set by `OnShow` before it calls `Open`, since `LoadCatalogue` keeps only the skins of this
    // mode.
    Game::GameModeId currentGameMode{};
};

ENGINE_COMPONENT(MapListItem);
ENGINE_SHEET(MapListItem,
             "itemIcon:104 (itemName / itemDesc):1 (currentEquip'@preparation_currentuse' / "
             "haveTrialCard'@preparation_trialcard' / trialEventLeftIcon'@preparation_fornow' / "
             "unobtainedLayer'@preparation_unobtained'):150");
FOUNDATION_MENU("mapdetail", MapDetailController);
FOUNDATION_EXAMPLE(MapDetailController, GameModeId::MOD001, MapSkinId::NONE);
ENGINE_SHEET(MapDetailController,
             "scrollRect:600 [mapDisplay:1 / (info infoWithButton _ goToInventoryButton'@preparation_toinventory' "
             "purchaseButton'@common_buy'! equipButton'@preparation_usemap'!)]:1");

namespace {

/// Until when a skin can be won in an event.
DateTime GetEventEnd(int skin) { return skin == 1 ? DateTime(2022, 10, 1) : DateTime(2020, 8, 31); }

}  // namespace

MapDetailController::MapDetailController()
    : CatalogueController(Client::ItemType::MapSkin, Client::DataCollection::ItemShop) {}

void MapDetailController::Fields(FieldList& f) {
    CatalogueController::Fields(f);
    f("mapDisplay", mapDisplay).Template("mapItemPrefab", mapItemPrefab);
}

void MapDetailController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    currentGameMode = data.Get<GameModeId>(0);
    const bool isTutorial = currentGameMode == GameModeId::TUTORIAL || currentGameMode == GameModeId::TUTORIAL002;
    // The tutorials have no list of their own here: they show the skins of `MOD001`.
    if (isTutorial) currentGameMode = GameModeId::MOD001;
    const int mode = static_cast<int>(currentGameMode);
    const MapSkinId wanted = data.GetOr<MapSkinId>(1, MapSkinId::NONE);
    if (wanted != MapSkinId::NONE) {
        // A skin that the caller names goes before the one in use.
        Open(static_cast<int>(wanted), {});
    } else {
        const int used = static_cast<int>(Client::PersistentLocalData::GetUsedMapSkin(mode));
        // Skin ids are the mode's number times 100 plus a number within the mode, so `mode * 100`
        // is the lowest id of the mode, for example 200 for mode 2.
        Open(used, {}, mode * 100);
    }
}

// The display is closed too, which stops its countdown and makes it load the pictures afresh next
// time.
void MapDetailController::OnClosed(const std::string& path) {
    CatalogueController::OnClosed(path);
    mapDisplay->Close();
}

CatalogueItem MapDetailController::Describe(int id) const {
    const auto skin = MapSkinId(id);
    return {.id = id,
            .name = GetMapSkinString(skin, LocalizedParameter::Name),
            .description = GetMapSkinString(skin, LocalizedParameter::Description),
            .picture = Client::ClientResourceManager::LoadMapSkinSprite(skin)};
}

// Gathers the released skins and, for testers, those under test, then keeps the ones of the
// current mode and adds to each what is known of its possession. Failed readings don't end it: it
// returns what it has and marks the catalogue as not whole.
Task<CatalogueController::Catalogue> MapDetailController::LoadCatalogue() {
    Task<Found<std::vector<int>>> testing = GetTestingMap();
    const auto owned = co_await GetOwnedMap();
    const auto released = co_await GetReleasedMap();

    std::vector<int> skins;
    if (released) {
        for (const auto& each : *released) skins.push_back(each.map_skin_id());
    }
    // The skins under test come after the released ones and are awaited only for testers. If their
    // reading fails, `isWhole` doesn't tell.
    if (co_await GetTesterStatus()) {
        if (const auto tested = co_await testing) std::ranges::copy(*tested, std::back_inserter(skins));
    }

    // If the inventory can't be read, no card claims a trial card, and `HaveTrialCardMap` isn't
    // asked in the loop.
    const bool areCardsKnown = bool(co_await GetInventoryItemData(false));
    Catalogue catalogue{.items = {}, .isWhole = released && owned};
    for (const int skin : skins) {
        // Whole-number division yields the mode: 203 / 100 is 2, so skin 203 is left out unless
        // mode 2 is shown.
        if (skin / 100 != static_cast<int>(currentGameMode)) continue;
        // A skin can be both released and under test. It gets one card, at its first place.
        if (std::ranges::count(catalogue.items, skin, &CatalogueItem::id) > 0) continue;
        // The reference stays valid across the waits below, because nothing is added to `items`
        // before the next round.
        CatalogueItem& item = catalogue.items.emplace_back(Describe(skin));
        item.SetPossession(owned, &AccountModel::MapSkinInventoryItem::map_skin_id);
        item.hasTrialCard = areCardsKnown && co_await HaveTrialCardMap(skin) == Answer::Yes;
        // Any answer but `Yes` counts as no event, and so does an end that has passed.
        item.isInEvent = co_await IsMapEvent(skin) == Answer::Yes && GetEventEnd(skin) > DateTime::UtcNow();
    }
    co_return catalogue;
}

// The choice is kept in the local data, from where `OnShow` reads it through `GetUsedMapSkin`.
void MapDetailController::Store(int id) { Client::PersistentLocalData::SetUsedMap(MapSkinId(id)); }

}  // namespace Menu::Heroes
