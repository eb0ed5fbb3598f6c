// `VahanaShopController`: the page of the shop that sells mounts.
#pragma once

#include "menu/shop/ShopListPage.h"

namespace Menu::Shop {

// Adds no data to ShopTile, only the template's names for its parts.
class VahanaListItem : public ShopTile {
public:
    void Fields(Engine::FieldList& f) override;
};

class VahanaShopController : public ShopListPage {
public:
    VahanaShopController();
    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Ref<ShopTile> GetItemTemplate() const override { return itemTemplate; }
    Task<Offers> LoadOffers() override;
    // Asks for mounts only, the same type by which LoadOffers() picks the offers, so that what the
    // player owns can be matched with the tiles.
    Task<std::optional<Possessions>> LoadPossessions() override { return FindPossessions({Client::ItemType::Vahana}); }
    void ShowDetail(Client::QuantitativeItem thing) override;
    void OnSold(const Sale& sale) override;

private:
    Engine::Ref<VahanaListItem> itemTemplate;
};

}  // namespace Menu::Shop
