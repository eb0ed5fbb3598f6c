// `ShopPage`: the base of the shop's pages, and the one way in which all of them sell: the player says how to pay,
// pays, and sees what he got.
//
//     tile.BuyPressed.Add(this, [this, &tile] { Buy(tile.GetOffer()); });
#pragma once

#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/MenuController.h"
#include "menu/shop/Offer.h"

namespace Menu::Shop {

/// What the attribution service calls purchases, in tokens of the game's makers. Settings of the build; empty ones
/// aren't sent.
struct ShopTokens {
    std::string itemPressed, itemBought, featuredPressed, featuredBought, heroPressed, heroBought, skinPressed,
        skinBought, lotusPressed;
};
inline ShopTokens shopTokens;

/// How a page sells.
struct Counter {
    /// Tells the analytics services where the player bought it.
    const char* source;
    std::string ShopTokens::*pressed = nullptr;
    std::string ShopTokens::*bought = nullptr;
    /// May the player buy several at once?
    bool sellsMany = false;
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
        /// What the player got for it.
        Items items;
    };

    explicit ShopPage(const Counter& counter) : counter(counter) {}

    void OnShow(const std::string&, const Foundation::ScreenData&) override { Forget(Refresh()); }
    void OnUnhidden(const std::string&) override { Forget(Refresh()); }
    /// Shows what there is to buy now.
    virtual Task<> Refresh() = 0;
    /// Refreshes the page after a sale, as the player has set it.
    virtual Task<> RefreshAfterSale() { return Refresh(); }

    /// Nothing happens while the player is still busy with another purchase.
    void Buy(const Offer& offer);

    // ---- The steps of a purchase ----
    virtual Task<Payment> Ask(Offer offer);
    /// Yields what was bought: nothing when it failed, and the player has read why.
    virtual Task<Items> Pay(Offer offer, Payment payment);
    virtual void OnSold(const Sale& sale) {}
    virtual Task<> Present(Sale sale);
    /// Paid for already.
    Task<> Complete(Sale sale);

    static void Track(std::string ShopTokens::*token);

    const Counter counter;
    Engine::Ref<Foundation::Busy> loadingIndicator;

private:
    Task<> Sell(Offer offer);

    Foundation::ActionSlot buying;
};

/// Opens the box that was bought, then shows what was in it; celebrates heroes and skins.
Engine::Task<void> PresentGoods(Offer offer, std::vector<Client::QuantitativeItem> items, int quantity,
                                std::string source);

}  // namespace Menu::Shop
