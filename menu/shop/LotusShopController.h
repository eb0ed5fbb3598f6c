// `LotusShopController`: the shop's page for offers that cost Lotus. Some are limited in number or time.
#pragma once

#include "menu/shop/ShopListPage.h"

namespace Menu::Shop {

// Fills the shop's list with tiles for goods paid in Lotus, and handles their sale from the
// question to the display of what was got. The base page places the tiles, made from itemTemplate,
// and runs the purchase; the page replaces its steps for reading, asking, paying and presenting.
// Its tiles write a purchase limit as what remains, without the total that the plain tile shows
// beside it.
class LotusListItem : public ShopTile {
public:
    void Fields(Engine::FieldList& f) override;
    void SetData(Offer newOffer) override;

protected:
    std::string WriteLimit(int remaining, int most) const override { return WriteRemaining(remaining); }

private:
    Engine::Ref<Engine::Text> type;
    Engine::Ref<Engine::Image> ksatriyaSkinTypeIcon;
};

class LotusShopController : public ShopListPage {
public:
    LotusShopController();
    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Ref<ShopTile> GetItemTemplate() const override { return itemTemplate; }
    Task<Offers> LoadOffers() override;
    Task<std::optional<Possessions>> LoadPossessions() override;
    void ShowDetail(Client::QuantitativeItem thing) override;
    Task<Payment> Ask(Offer offer) override;
    Task<Items> Pay(Offer offer, Payment payment) override;
    void OnSold(const Sale& sale) override;
    Task<> Present(Sale sale) override;

private:
    Engine::Ref<LotusListItem> itemTemplate;
    Engine::Ref<Engine::Text> limitResetText;
};

}  // namespace Menu::Shop
