// `ShopPage`: the base of all pages of the shop. It runs the purchases: asks how to pay, pays, and shows what the
// player got.
//
//     PutOnSale(tile);                                          // in OnAwake, or for each new tile
#pragma once

#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/MenuController.h"
#include "menu/shop/ShopTile.h"
#include "menu/widgets/Reading.h"

namespace Menu::Shop {

/// The attribution service's tokens for purchases. They are settings of the build; events with an empty token aren't
/// sent.
struct ShopTokens {
    std::string itemPressed, itemBought, featuredPressed, featuredBought, heroPressed, heroBought, skinPressed,
        skinBought, lotusPressed;
};
inline ShopTokens shopTokens;

/// The settings for purchases on a page.
struct Counter {
    /// The name of the page for the analytics services.
    const char* source;
    std::string ShopTokens::*pressed = nullptr;
    std::string ShopTokens::*bought = nullptr;
    /// May the player buy several at once?
    bool sellsMany = false;
    SaleRule sales = SaleRule::First;
};

class ShopPage : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    template <class T = void>
    using Task = Engine::Task<T>;
    using Items = std::vector<Client::QuantitativeItem>;
    struct Sale {
        Offer offer;
        Payment payment;
        /// What the player has got.
        Items items;
    };

    explicit ShopPage(const Counter& counter) : counter(counter) {}

    void OnShow(const std::string&, const Foundation::ScreenData&) override { Read(); }
    void OnUnhidden(const std::string&) override { Read(); }
    /// Reads the offers again and shows them, as the player has set the page. Ends `reading` when it has succeeded.
    virtual Task<> Refresh() = 0;
    /// Called each time that the page comes up.
    virtual void Reset() {}

    /// Lets the player buy what the tile shows. While one thing is being bought, all tiles look disabled.
    void PutOnSale(ShopTile& tile);
    /// Does nothing while another purchase is in progress.
    void Buy(const Offer& offer);

    // ---- The steps of a purchase ----
    /// For the price that holds now: a sale may have ended since the tile was filled.
    virtual Task<Payment> Ask(Offer offer);
    /// Returns what was bought, as far as it is known. Nothing when the purchase failed; the player has read why then.
    virtual Task<Items> Pay(Offer offer, Payment payment);
    virtual void OnSold(const Sale& sale) {}
    virtual Task<> Present(Sale sale);
    /// Shows what was bought, after it has been paid.
    Task<> Complete(Sale sale);

    static void Track(std::string ShopTokens::*token);

    const Counter counter;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Reading reading;

private:
    void Read() {
        Reset();
        reading.Begin(GetShowing(), [this] { return Refresh(); });
    }
    Task<> Sell(Offer offer);

    Foundation::ActionSlot buying;
};

/// Opens a box that was bought and shows its contents, and celebrates new heroes and skins.
Engine::Task<void> PresentGoods(Offer offer, std::vector<Client::QuantitativeItem> items, int quantity,
                                std::string source);

}  // namespace Menu::Shop
