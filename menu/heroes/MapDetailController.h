// `MapDetailController`: the skins of a game mode's map, with views of each.
//
//     MenuManager::Show("mapdetail", {GameModeId::MOD001, MapSkinId::NONE});      // NONE: what the player uses
#pragma once

#include "client/ids/MapSkinId.h"
#include "game/ids/GameModeId.h"
#include "menu/heroes/CatalogueController.h"
#include "menu/heroes/MapDisplay.h"

namespace Menu::Heroes {

class MapListItem : public CatalogueCard {};

class MapDetailController : public CatalogueController {
public:
    MapDetailController();
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

    Engine::Ref<CatalogueCard> GetCardTemplate() const override { return mapItemPrefab; }
    CatalogueItem Describe(int id) const override;
    Task<Catalogue> LoadCatalogue() override;
    void Store(int id) override;
    void ShowSelected(const CatalogueItem& item, int trialSeconds) override {
        mapDisplay->UpdateMapInfo(item, trialSeconds);
    }

private:
    Engine::Ref<MapDisplay> mapDisplay;
    Engine::Ref<MapListItem> mapItemPrefab;
    Game::GameModeId currentGameMode{};
};

}  // namespace Menu::Heroes
