// `SkinPartPopupItem`: a look for a part of a skin, with its price.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "services/schemas/ShopServiceModel.fwd.h"

namespace Menu::Heroes {

namespace ShopModel = trivanta::services::shop::model;

class SkinPartPopupItem : public Engine::Component {
public:
    void SetData(const ShopModel::ShopItemSingle& goods);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> skinNameText, nameText, priceText;
    Engine::Ref<Engine::Image> skinIcon, skinPartIcon;
};

}  // namespace Menu::Heroes
