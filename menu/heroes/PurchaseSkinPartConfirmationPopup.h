// `PurchaseSkinPartConfirmationPopup`: shows parts of skins with their prices, and asks whether to buy them all.
// It is given a list of the shop's entries, and answers 1 or -1.
#pragma once

#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/heroes/SkinPartPopupItem.h"

namespace Menu::Heroes {

class PurchaseSkinPartConfirmationPopup : public Foundation::Popup<int> {
public:
    PurchaseSkinPartConfirmationPopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Foundation::Button> closeButton, buyButton;
    Engine::Ref<Engine::Text> price;
    Engine::Ref<SkinPartPopupItem> skinPartPrefab;
    Engine::Ref<Engine::SceneObject> skinPartParent;
};

}  // namespace Menu::Heroes
