// `FeaturedShopController`: the first page of the shop, with recommended offers.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/KeyedRows.h"
#include "menu/shop/FeaturedItem.h"
#include "menu/shop/ShopPage.h"

namespace Menu::Shop {

class FeaturedShopController : public ShopPage {
public:
    FeaturedShopController();
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnClosed(const std::string& path) override { loads.Drop(); }
    Task<> Refresh() override;
    void Reset() override;
    void OnSold(const Sale& sale) override;

private:
    Engine::Ref<FeaturedBanner> featuredBanner;
    Engine::Ref<Engine::ScrollRect> scrollView;
    Engine::Ref<FeaturedListItem> itemTemplate;

    Foundation::KeyedRows<int, FeaturedListItem> listItems;  // by the offer's number in the shop
    Engine::RequestNumber loads;
};

}  // namespace Menu::Shop
