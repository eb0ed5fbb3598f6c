// `ItemShopController`: the page of the shop that sells things to use, and boxes.
#pragma once

#include "menu/shop/ShopListPage.h"

namespace Menu::Shop {

class ItemListItem : public ShopTile {
public:
    void Fields(Engine::FieldList& f) override;
};

class ItemShopController : public ShopListPage {
public:
    ItemShopController();
    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Ref<ShopTile> GetItemTemplate() const override { return itemTemplate; }
    Task<Offers> LoadOffers() override;
    Task<> Present(Sale sale) override;

private:
    Engine::Ref<ItemListItem> itemTemplate;
};

}  // namespace Menu::Shop
