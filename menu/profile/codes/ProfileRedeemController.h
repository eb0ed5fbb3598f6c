// `ProfileRedeemController`: the two ways to redeem a voucher: typing its code, and showing it to the camera.
#pragma once

#include "foundation/Button.h"
#include "foundation/MenuController.h"

namespace Menu::Profile {

class ProfileRedeemController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;

private:
    Engine::Ref<Foundation::Button> redeemButton, scanButton;
    Engine::Ref<Engine::Image> voucherImage;
};

}  // namespace Menu::Profile
