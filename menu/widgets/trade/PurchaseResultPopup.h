// `PurchaseResultPopup`: what a purchase brought. Opened by `ShowPurchaseResult` (Rewards.h).
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/widgets/items/GenericItemBox.h"

namespace Menu {

// `CompletePlainly` comes from `IPlainTemplate`, the rest from the popup base, whose result here
// is a plain `int`.
class PurchaseResultPopup : public Foundation::Popup<int>, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Foundation::Button> closeButton, acceptButton;
    Engine::Ref<Engine::SceneObject> content;
    // The pattern for the tiles rather than a tile that shows an item; the tiles themselves are
    // not kept in a field.
    Engine::Ref<GenericItemBox> itemTemplate;
};

}  // namespace Menu
