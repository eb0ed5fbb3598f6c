// `SkinShopController`: the shop's page for skins. It shares `HeroFilteredPage`, which filters skins by hero, with the
// page for renting them.
#pragma once

#include "game/ids/KsatriyaId.h"
#include "menu/shop/ShopListPage.h"

namespace Menu::Shop {

class SkinListItem : public ShopTile {
public:
    void Fields(Engine::FieldList& f) override;
    void SetData(Offer newOffer) override;

protected:
    /// Lists the fields that the tiles of both pages share.
    void ListSkin(Engine::FieldList& f, const char* typeName);

private:
    Engine::Ref<Engine::Text> skinOwner;
    Engine::Ref<Engine::Image> skinType;
};

class HeroFilteredPage : public ShopListPage {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    using ShopListPage::ShopListPage;

    void OnAwake() override;
    Task<> Refresh() override;
    Task<std::optional<Possessions>> LoadPossessions() override { return FindPossessions({Client::ItemType::Skin}); }
    bool IsRelevant(const ShopTile& tile) const override;
    void ShowDetail(Client::QuantitativeItem thing) override;

private:
    Task<> ListHeroes();

    /// The hero of each option in the dropdown; `NONE` for all heroes.
    std::vector<Game::KsatriyaId> heroes;
};

class SkinShopController : public HeroFilteredPage {
public:
    SkinShopController();
    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Ref<ShopTile> GetItemTemplate() const override { return itemTemplate; }
    Task<Offers> LoadOffers() override;

private:
    Engine::Ref<SkinListItem> itemTemplate;
};

}  // namespace Menu::Shop
