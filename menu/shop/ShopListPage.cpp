/*
 * Keeps a list of tiles in step with the shop's offers and the player's possessions. Refresh reads
 * both, places one tile per shop number and then has ShowRelevant mark, filter and count them; a
 * changed filter or new possessions run only that last part again. Loads and possession updates
 * are numbered separately, so an answer that a newer request has overtaken is dropped.
 */
#include "menu/shop/ShopListPage.h"

#include "client/RectTransformExtensions.h"
#include "engine/ui/LayoutGroup.h"

namespace Menu::Shop {

using namespace Engine;

void ShopListPage::Fields(FieldList& f) {
    ShopPage::Fields(f);
    f("scrollView", scrollView)("noItemText", noItemText);
}

void ShopListPage::OnAwake() {
    // The handlers ask the tile for its offer when it is pressed, so a tile that has been filled
    // again acts on its new offer.
    listItems.SetUp(GetItemTemplate(), &scrollView->GetContent()->GetObject(), [this](ShopTile& tile) {
        PutOnSale(tile);
        tile.DetailPressed.Add(this, [this, &tile] { ShowDetail(tile.GetOffer().GetThing()); });
    });
    noItemText->GetObject().SetActive(false);
    // Pages without a filter or toggle leave these references empty.
    if (dropdown) dropdown->ValueChanged.Add(this, [this] { ShowRelevant(); });
    if (obtainedToggle) obtainedToggle->ValueChanged.Add(this, [this] { ShowRelevant(); });
}

void ShopListPage::OnClosed(const std::string&) {
    loads.Drop();
    updates.Drop();
    // The guard in Refresh clears loadingData only for the latest load. Once the loads are
    // dropped, it has to be cleared here.
    loadingData = isListed = false;
    owned.reset();
    listItems.Clear();
    noItemText->GetObject().SetActive(false);
}

void ShopListPage::Reset() {
    if (obtainedToggle) obtainedToggle->SetValue(false);
}

Task<> ShopListPage::Refresh() {
    const auto load = loads.Next();
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || !isListed);
    loadingData = true;
    // The page may be destroyed during the waits, hence the checked reference. An overtaken load
    // leaves the flag to the newer one.
    const ScopeGuard done([self = Ref(this), load] {
        if (self && load.IsLatest()) self->loadingData = false;
    });
    // Requested before the offers and awaited after them, so that the two reads can overlap.
    const Task<bool> owning = UpdateOwned();
    const Offers offers = co_await LoadOffers();
    const bool isOwnedKnown = co_await owning;
    if (!load.IsLatest()) co_return;
    // After a failed read the old tiles stay. Otherwise tiles are found by shop number and put in
    // the offers' order, and Trim gets the count to cut off what is left over.
    if (offers) {
        int count = 0;
        for (const Offer& offer : *offers) listItems.Place(offer.GetShopId(), count++)->SetData(offer);
        listItems.Trim(static_cast<std::size_t>(count));
        isListed = true;
    }
    // Ends only when both parts are known; the tiles are updated even if one of them failed.
    if (offers && isOwnedKnown) reading.End();
    ShowRelevant();
}

Task<std::optional<Possessions>> ShopListPage::LoadPossessions() {
    // An empty map, not nullopt: nullopt would mean a failed read and keep Refresh from ending the
    // reading.
    return Task<std::optional<Possessions>>::Of(Possessions());
}

Task<bool> ShopListPage::UpdateOwned() {
    const auto update = updates.Next();
    auto possessions = co_await LoadPossessions();
    // On failure the possessions last read stay in use. An overtaken answer also returns false.
    if (!possessions || !update.IsLatest()) co_return false;
    owned = std::move(possessions);
    ShowRelevant();
    co_return true;
}

void ShopListPage::ShowRelevant() {
    const bool hidesOwn = obtainedToggle && obtainedToggle->GetValue();
    int shown = 0;
    for (const int key : listItems.GetKeys()) {
        ShopTile& tile = *listItems.Find(key);
        bool isHidden = !IsRelevant(tile);
        // Before the first successful read, tiles aren't marked and nothing is hidden as owned.
        // After it, a thing missing from the map is known not to be owned.
        if (owned) {
            const Client::QuantitativeItem thing = tile.GetOffer().GetThing();
            const auto own = owned->find({thing.itemType, thing.itemId});
            tile.SetObtainState(own == owned->end() ? Possession{Client::SessionData::Answer::No} : own->second);
            // Rented things are in the map too, so the toggle hides them as well.
            isHidden |= own != owned->end() && hidesOwn;
        }
        tile.GetObject().SetActive(!isHidden);
        shown += !isHidden;
    }
    // An empty list is announced only after offers were listed, not while they load or after a
    // first failure.
    noItemText->GetObject().SetActive(isListed && shown == 0);
    PlaceRow(shown);
}

void ShopListPage::PlaceRow(int count) {
    RectTransform& content = *scrollView->GetContent();
    const auto* grid = content.GetObject().Get<GridLayout>();
    if (!grid) return;
    const float width = grid->GetCellSize().x + grid->GetSpacing().x;
    // With cells of 280 and gaps of 20, a view 1000 wide has room for 3. One tile then gives a
    // right inset of 600, and three or more give 0.
    const int most = static_cast<int>(scrollView->GetObject().GetRect()->GetWidth() / width);
    Client::RectTransformExtensions::SetRight(content, width * static_cast<float>(std::max(0, most - count)));
}

}  // namespace Menu::Shop
