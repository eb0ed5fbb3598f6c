/*
 * Runs the page of recommended offers. Refresh takes the featured numbers, looks each up among the
 * shop's offers and puts the first into the banner and the others into rows of the list. Tiles are
 * put on sale when they are set up and get their offers later through SetData.
 */
#include "menu/shop/FeaturedShopController.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Shop.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Shop {

using namespace Engine;

FOUNDATION_PAGE("generalshop/featured", FeaturedShopController);
ENGINE_SHEET(FeaturedShopController, "featuredBanner:1 scrollView:620");

FeaturedShopController::FeaturedShopController()
    : ShopPage({Client::DataCollection::FeaturedShop, &ShopTokens::featuredPressed, &ShopTokens::featuredBought, true,
                SaleRule::Latest}) {}

void FeaturedShopController::Fields(FieldList& f) {
    ShopPage::Fields(f);
    f("featuredBanner", featuredBanner)("scrollView", scrollView).Template("itemTemplate", itemTemplate);
}

void FeaturedShopController::OnAwake() {
    PutOnSale(*featuredBanner);
    // There is nothing to show until Refresh has found the offer for it.
    featuredBanner->Hide();
    listItems.SetUp(itemTemplate, &scrollView->GetContent()->GetObject(),
                    [this](FeaturedItem& tile) { PutOnSale(tile); });
}

void FeaturedShopController::Reset() {
    scrollView->SetVerticalPosition(1);
    featuredBanner->ShowDetails(false);
    for (const int id : listItems.GetKeys()) listItems.Find(id)->ShowDetails(false);
}

Task<> FeaturedShopController::Refresh() {
    const auto load = loads.Next();
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || listItems.Count() == 0);
    const auto featured = co_await Client::SessionData::GetFeaturedData();
    const Offers offers = co_await FindOffers([](const auto&) { return true; }, counter.sales);
    // Another Refresh may have started during the two waits, or the page may have closed, as
    // OnClosed drops the number. An outdated or failed load leaves the tiles as they were.
    if (!load.IsLatest() || !featured || !offers) co_return;
    reading.End();
    int count = 0;
    // With featured numbers 5, 9, 7 and no offer for 9, the banner gets 5 and 7 goes to row 0,
    // since count grows just for placed rows.
    for (const int id : *featured) {
        const auto offer = std::ranges::find(*offers, id, &Offer::GetShopId);
        if (offer == offers->end()) continue;
        if (id == featured->Get(0)) {
            featuredBanner->SetData(*offer);
            featuredBanner->Show();
        } else {
            listItems.Place(id, count++)->SetData(*offer);
        }
    }
    listItems.Trim(static_cast<std::size_t>(count));
}

void FeaturedShopController::OnSold(const Sale& sale) {
    const auto [type, id, amount] = sale.offer.GetThing();
    Client::DataCollection::TopSellingFeaturedBundle(int(type), id, sale.offer.GetShopId(), sale.payment.quantity);
    Client::SessionData::InvalidateFeaturedData();
}

}  // namespace Menu::Shop
