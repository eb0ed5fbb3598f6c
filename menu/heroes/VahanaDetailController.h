// `VahanaDetailController`: the mounts, one of them on display with a hero on its back.
//
//     MenuManager::Show("vahanadetail", {true, VahanaSkinId::VHN001});   // what the player rides
//     MenuManager::Show("vahanadetail", {false, VahanaSkinId::VHN002});  // what he would like to look at
#pragma once

#include "menu/heroes/CatalogueController.h"
#include "menu/heroes/VahanaInfo.h"
#include "menu/widgets/heroes/VahanaDisplay.h"

namespace Menu::Heroes {

class VahanaListItem : public CatalogueCard {};

class VahanaDetailController : public CatalogueController {
public:
    VahanaDetailController();
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHiding(const std::string&) override { mountDisplay->GetObject().SetActive(false); }
    void OnUnhidden(const std::string& path) override;
    void OnClosing(const std::string& path) override;
    void OnClosed(const std::string& path) override;

    Engine::Ref<CatalogueCard> GetCardTemplate() const override { return mountItemPrefab; }
    CatalogueItem Describe(int id) const override;
    Task<Catalogue> LoadCatalogue() override;
    Task<bool> IsSold(int id) override;
    void Store(int id) override;
    void ShowSelected(const CatalogueItem& item, int trialSeconds) override;
    void OnBought(int id) override;

private:
    void UpdateKsatriyaPreview(Game::KsatriyaId hero);

    Engine::Ref<VahanaDisplay> mountDisplay;
    Engine::Ref<VahanaInfo> vahanaInfo;
    Engine::Ref<VahanaListItem> mountItemPrefab;
    Game::KsatriyaId currentKsatriya = Game::KsatriyaId::NONE;
    std::optional<int> shownMount;
};

}  // namespace Menu::Heroes
