// `ShopListPage`: the base of pages that show what they sell as a list of tiles, from which the player may leave out
// what he has, or what isn't for a certain hero or role.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/ToggleButton.h"
#include "menu/shop/ShopPage.h"
#include "menu/shop/ShopTile.h"

namespace Menu::Shop {

class ShopListPage : public ShopPage {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    using ShopPage::ShopPage;

    // ---- What differs ----
    virtual Engine::Ref<ShopTile> GetItemTemplate() const = 0;
    virtual Task<Offers> LoadOffers() = 0;
    /// Pages that don't mind what the player has know of nothing.
    virtual Task<std::optional<Possessions>> LoadPossessions();
    /// As the player chose.
    virtual bool IsRelevant(const ShopTile& tile) const { return true; }
    virtual void ShowDetail(Client::QuantitativeItem thing) {}

    void OnAwake() override;
    void OnClosed(const std::string& path) override;
    Task<> Refresh() override;
    Task<> RefreshAfterSale() override { return RefreshData(); }
    /// What is offered and what of it is the player's are shown in one step.
    Task<> RefreshData();
    void OnSold(const Sale& sale) override { Forget(UpdateOwned()); }
    bool IsLoading() const { return loadingData; }

    /// For pages that list them.
    Engine::Ref<Engine::Dropdown> dropdown;
    Engine::Ref<Foundation::ToggleButton> obtainedToggle;
    Foundation::KeyedRows<int, ShopTile> listItems;  // by the shop's number

private:
    Task<> UpdateOwned();
    /// Marks what the player has, and hides what he doesn't want to see.
    void ShowRelevant();
    /// A grid that an artist made stays as wide as its tiles need.
    void PlaceRow(int count);

    Engine::Ref<Engine::ScrollRect> scrollView;
    Engine::Ref<Engine::Text> noItemText;

    /// As it was read last.
    std::optional<Possessions> owned;
    Engine::RequestNumber loads, updates;
    bool loadingData = false, isListed = false;
};

}  // namespace Menu::Shop
