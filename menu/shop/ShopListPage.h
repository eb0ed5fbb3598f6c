// `ShopListPage`: the base of the shop's pages with a list of tiles. The player can hide what he has, or filter by hero
// or role.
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

    // ---- What the pages have to define ----
    virtual Engine::Ref<ShopTile> GetItemTemplate() const = 0;
    virtual Task<Offers> LoadOffers() = 0;
    /// Pages that sell the same thing again and again return an empty list.
    virtual Task<std::optional<Possessions>> LoadPossessions();
    /// Whether the tile passes the player's filter.
    virtual bool IsRelevant(const ShopTile& tile) const { return true; }
    virtual void ShowDetail(Client::QuantitativeItem thing) {}

    void OnAwake() override;
    void OnClosed(const std::string& path) override;
    /// Reads the offers and the player's possessions, and then shows both at once.
    Task<> Refresh() override;
    void Reset() override;
    void OnSold(const Sale& sale) override { Forget(UpdateOwned()); }
    bool IsLoading() const { return loadingData; }

    /// The filter, on pages that have one.
    Engine::Ref<Engine::Dropdown> dropdown;
    Engine::Ref<Foundation::ToggleButton> obtainedToggle;
    Foundation::KeyedRows<int, ShopTile> listItems;  // by the offer's number in the shop

private:
    /// False when it couldn't be read.
    Task<bool> UpdateOwned();
    /// Marks what the player has, and hides what he doesn't want to see.
    void ShowRelevant();
    /// Makes the grid of an artist's template as wide as its tiles need.
    void PlaceRow(int count);

    Engine::Ref<Engine::ScrollRect> scrollView;
    Engine::Ref<Engine::Text> noItemText;

    /// The player's possessions, as they were last read.
    std::optional<Possessions> owned;
    Engine::RequestNumber loads, updates;
    bool loadingData = false, isListed = false;
};

}  // namespace Menu::Shop
