// `RentalSkinShopController`: the page of the shop that lends skins for some days.
#pragma once

#include "foundation/Countdown.h"
#include "menu/shop/SkinShopController.h"

namespace Menu::Shop {

class RentalSkinListItem : public SkinListItem {
public:
    void Fields(Engine::FieldList& f) override;
    /// A rented skin says for how long it stays, and can be rented again.
    void SetObtainState(const Possession& own) override;

private:
    Engine::Ref<Engine::Text> rentalTimerText;
    Engine::Ref<Engine::SceneObject> rentObject;
    Foundation::Countdown timer;
};

class RentalSkinShopController : public HeroFilteredPage {
public:
    RentalSkinShopController();
    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Ref<ShopTile> GetItemTemplate() const override { return itemTemplate; }
    Task<Offers> LoadOffers() override;
    /// The quantity is that of days.
    Task<Payment> Ask(Offer offer) override;
    Task<Items> Pay(Offer offer, Payment payment) override;
    Task<> Present(Sale sale) override;

private:
    Engine::Ref<RentalSkinListItem> itemTemplate;
    Client::SessionData::Found<ShopModel::SkinRentResult> shopItems;
};

}  // namespace Menu::Shop
