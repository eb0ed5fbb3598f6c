// `ProfileScanQRController`: a voucher's QR code is shown to the camera, and redeemed when it can be read.
#pragma once

#include <memory>

#include "engine/animation/Animator.h"
#include "engine/device/Cameras.h"
#include "engine/ui/Fitter.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"

namespace Menu::Profile {

class ProfileScanQRController : public Foundation::MenuController {
public:
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { Forget(Begin()); }
    void OnHidden(const std::string& path) override { Stop(); }
    void OnUnhidden(const std::string& path) override { Forget(Begin()); }
    void OnClosed(const std::string& path) override { Stop(); }

private:
    Engine::Task<void> Begin();
    Engine::Task<bool> CheckCameraPermission();
    /// The last camera that looks away from the player.
    bool PrepareCamera();
    Engine::Task<void> SetCameraTexture();
    void SetAutofocus();
    void Stop();
    void DecodeQR(const Engine::Picture& picture);
    Engine::Task<void> RedeemCode(std::string code);

    Engine::Ref<Foundation::Button> backButton, autofocusButton;
    Engine::Ref<Engine::Animator> scanner;
    Engine::Ref<Engine::RawImage> background;
    Engine::Ref<Engine::AspectFitter> fit;
    Engine::Ref<Engine::Text> errorText;

    std::unique_ptr<Engine::CameraFeed> backCam;
    bool isCanScan = false;
    double nextRefresh = 0;
    /// What was read last isn't sent again by itself.
    std::string lastCode;
};

}  // namespace Menu::Profile
