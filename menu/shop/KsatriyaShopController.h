// `KsatriyaShopController`: the page of the shop that sells heroes.
#pragma once

#include "menu/shop/ShopListPage.h"
#include "menu/widgets/heroes/IKsatriyaShopTutorial.h"

namespace Menu::Shop {

class KsatriyaListItem : public ShopTile {
public:
    void Fields(Engine::FieldList& f) override;
    void SetData(Offer newOffer) override;

private:
    Engine::Ref<Engine::Text> ksatriyaRole;
};

class KsatriyaShopController : public ShopListPage, public IKsatriyaShopTutorial {
public:
    KsatriyaShopController();
    void Fields(Engine::FieldList& f) override;

    Engine::Task<void> BuyItemByShopId(int shopId) override;
    // Null if no row of the list holds this hero.
    Engine::SceneObject* GetKsatriyaListItem(Game::KsatriyaId hero) const override;
    // Pays for one piece at once in the given currency, without going through Buy. Ends early if
    // the offer isn't found or Pay returns no items.
    Engine::Task<void> BuyKsatriya(int shopId, Services::CurrencyType currency) override;
    // Asks IsLoading again after each pause, and returns at once if nothing is loading.
    Engine::Task<void> WaitLoadingData() override;

protected:
    void OnAwake() override;
    Engine::Ref<ShopTile> GetItemTemplate() const override { return itemTemplate; }
    Task<Offers> LoadOffers() override;
    Task<std::optional<Possessions>> LoadPossessions() override {
        return FindPossessions({Client::ItemType::Ksatriya});
    }
    bool IsRelevant(const ShopTile& tile) const override;
    void ShowDetail(Client::QuantitativeItem thing) override;
    Task<> Present(Sale sale) override;

private:
    Engine::Ref<KsatriyaListItem> itemTemplate;
    // True just while BuyKsatriya waits for Complete. Present reads it to choose between the
    // tutorial's way and the usual one.
    bool isInTutorial = false;
};

}  // namespace Menu::Shop
