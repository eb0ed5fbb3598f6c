// `FragmentExchangeConfirmationPopup`: a hero or a skin for the fragments of it. Opened by `AskExchange` (Purchases.h).
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"

namespace Menu {

class FragmentExchangeConfirmationPopup : public Foundation::Popup<int> {
public:
    FragmentExchangeConfirmationPopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Engine::Image> itemIcon;
    Engine::Ref<Engine::Text> itemName, itemType, itemDescription;
    Engine::Ref<Foundation::Button> exchangeButton, closeButton;
};

}  // namespace Menu
