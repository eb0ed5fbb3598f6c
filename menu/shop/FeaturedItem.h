// `FeaturedItem`: a recommended offer with a large picture, which can show its contents. `FeaturedBanner` is the
// largest one, `FeaturedListItem` each of the others.
#pragma once

#include "menu/shop/ShopTile.h"

namespace Menu::Shop {

class FeaturedItem : public ShopTile {
public:
    void SetData(Offer newOffer) override;
    void Show() { GetObject().SetActive(true); }
    void Hide() { GetObject().SetActive(false); }
    /// What is in the offer, in place of how often it can be bought.
    void ShowDetails(bool isShown);

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    /// The end of the picture's name, after the offer's number.
    virtual const char* GetPictureEnding() const = 0;

private:
    Engine::Ref<Engine::Text> title, purchaseLimitText, bundleInfoText;
    Engine::Ref<Foundation::Button> showInfoButton, hideInfoButton;
};

class FeaturedBanner : public FeaturedItem {
    const char* GetPictureEnding() const override { return ".big"; }
};
class FeaturedListItem : public FeaturedItem {
    const char* GetPictureEnding() const override { return ".small"; }
};

}  // namespace Menu::Shop
