// `ProfileScanQRController`: a voucher's QR code is shown to the camera, and redeemed when it can be read.
#include <memory>

#include "client/texts/LocalizedData.h"
#include "engine/animation/Animator.h"
#include "engine/assets/QrCode.h"
#include "engine/core/Clock.h"
#include "engine/core/ScopeGuard.h"
#include "engine/core/Wait.h"
#include "engine/device/Cameras.h"
#include "engine/device/Device.h"
#include "engine/device/Permissions.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Fitter.h"
#include "engine/ui/Image.h"
#include "engine/ui/Look.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/profile/codes/VoucherCodes.h"
#include "menu/widgets/ErrorPopup.h"

namespace Menu::Profile {

using namespace Engine;
using Client::LocalizedData::GetLocalizedValue;

// Each showing runs `Begin`, which waits for the permission, opens the camera and sets
// `isCanScan`. From then on `OnFrame` draws the camera's picture and about once a second passes it
// to `DecodeQR`, which hands a well-formed code to `RedeemCode`. Hiding the screen only stops the
// camera, and closing it also lets the camera go.
class ProfileScanQRController : public Foundation::MenuController, public IPlainScreen, public IPlainTemplate {
public:
    void OnFrame(float dt) override;
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { Forget(Begin()); }
    void OnHidden(const std::string& path) override { Stop(); }
    void OnUnhidden(const std::string& path) override { Forget(Begin()); }
    void OnClosed(const std::string& path) override {
        Stop();
        // `Stop` comes first, as it still needs the camera. The next showing opens a new one,
        // whereas unhiding starts the old one again.
        backCam = nullptr;
    }

private:
    Task<void> Begin();
    Task<void> AwaitPermission(CancelToken showing);
    /// Opens the last camera on the back of the phone.
    bool PrepareCamera();
    Task<void> SetCameraTexture();
    void SetAutofocus();
    void Stop();
    void DecodeQR(const Picture& picture);
    // Takes the code by value, because the task can outlive the caller's string.
    Task<void> RedeemCode(std::string code);

    Ref<Foundation::Button> backButton, autofocusButton;
    Ref<Animator> scanner;
    Ref<RawImage> background;
    Ref<AspectFitter> fit;
    Ref<Text> errorText;

    std::unique_ptr<CameraFeed> backCam;
    // While this is true `backCam` must exist, since `OnFrame` uses it unchecked. It is false
    // until the camera has started, after `Stop`, and while a code is being redeemed.
    bool isCanScan = false;
    // The time on the real clock, in seconds, before which no picture is searched for a code.
    double nextRefresh = 0;
    /// The last code. It isn't sent again automatically.
    std::string lastCode;
};

FOUNDATION_MENU("scanqr", ProfileScanQRController);
ENGINE_SHEET(ProfileScanQRController,
             "background+((backButton _) / _ / (_ scanner:420 _) / (_ ['@profile_scanhint' / errorText] _) / _ / "
             "(_ autofocusButton'@profile_focus' _))");

namespace {
constexpr const char* Permission = "android.permission.CAMERA";
constexpr Color Black{0, 0, 0, 1};
}  // namespace

void ProfileScanQRController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("background", background)("fit", fit)("scanner", scanner)("errorText", errorText);
    f("backButton", backButton)("autofocusButton", autofocusButton);
}

void ProfileScanQRController::CompletePlainly() {
    scanner->GetObject().Add<Image>().SetSprite(FindLook("chosen"));  // the frame into which the player holds the code
    fit = &background->GetObject().Add<AspectFitter>();
}

void ProfileScanQRController::OnAwake() {
    background->GetObject().SetFirstSibling();  // the hints stand on a panel before it
    backButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
    autofocusButton->ButtonUp.Add(this, &ProfileScanQRController::SetAutofocus);
}

// ---- The camera ----

Task<void> ProfileScanQRController::Begin() {
    // Taken before the first wait, so that it stands for this showing and not for a later one.
    const auto showing = GetShowing();
    lastCode.clear();
    errorText->SetText("");
    // Stays until `OnFrame` has the first picture to put there.
    background->SetColor(Black);
    co_await AwaitPermission(showing);
    scanner->Play("ScannerAnim");
    co_await SetCameraTexture();
}

/// The phone asks the player, who may take his time.
Task<void> ProfileScanQRController::AwaitPermission(CancelToken showing) {
    auto& permissions = Device::Current().permissions;
    if (permissions.HasPermission(Permission)) co_return;
    permissions.RequestPermission(Permission);
    // The request gives no answer here, so the permission is checked again after a second. A
    // player who agrees quickly never sees the popup below.
    co_await RealTime(1000, showing);
    if (permissions.HasPermission(Permission)) co_return;
    const std::string words = GetLocalizedValue("playerprofile_qrcodecamerapermission");
    // Not awaited, so that the check below goes on while the popup is open. Once the permission is
    // there, the popup is withdrawn by the same words, which is why they are kept.
    Forget(ShowErrorPopup(words));
    while (!permissions.HasPermission(Permission)) co_await RealTime(500, showing);
    ErrorPopup::Withdraw(words);
}

bool ProfileScanQRController::PrepareCamera() {
    constexpr int Width = 1920, Height = 1080;
    // After the screen was hidden the camera is still held, and is used again.
    if (backCam) return true;
    auto& cameras = Device::Current().cameras;
    for (const CameraInfo& camera : cameras.GetCameras()) {
        // The loop doesn't stop at a match: with a front camera and two back ones, the second back
        // camera replaces the first.
        if (!camera.isFront) backCam = cameras.OpenCamera(camera.name, Width, Height);
    }
    // Null if the phone has no camera or only front ones.
    return backCam != nullptr;
}

Task<void> ProfileScanQRController::SetCameraTexture() {
    // Gives the camera a second before the first search for a code.
    nextRefresh = Clock::Real() + 1;
    if (!PrepareCamera()) {
        co_await ShowErrorPopup(GetLocalizedValue("playerprofile_qrcodecameranotfound") + " \n" +
                                GetLocalizedValue("playerprofile_qrcodecamerapermission"));
        co_return;
    }
    backCam->Start();
    // Set last, since `OnFrame` may use the camera from here on. The failed path above leaves it
    // false.
    isCanScan = true;
}

/// Focuses anew, and lets a code that was refused be tried again.
void ProfileScanQRController::SetAutofocus() {
    lastCode.clear();
    errorText->SetText("");
    // Without a camera the whole start is repeated, including the question for permission. With
    // one, the focus is left alone while a code is being redeemed.
    if (!backCam) {
        Forget(Begin());
    } else if (isCanScan) {
        backCam->SetFocus({0, 0});
    }
}

void ProfileScanQRController::Stop() {
    isCanScan = false;
    if (backCam) backCam->Stop();
}

// ---- What it sees ----

void ProfileScanQRController::OnFrame(float) {
    if (!isCanScan) return;
    const PictureRef picture = backCam->GetPicture();
    // The camera may not have delivered anything yet, and the background then stays as it is.
    if (!picture) return;
    background->SetPicture(picture);
    background->SetColor({});
    // Cast before dividing, or 1920 by 1080 would give 1 instead of about 1.78.
    fit->SetRatio(static_cast<float>(picture->width) / static_cast<float>(picture->height));
    background->GetTransform().SetLocalScale({1, backCam->IsUpsideDown() ? -1.0f : 1.0f, 1});
    // Turns the picture against the camera's rotation: 90 degrees becomes -90.
    background->GetTransform().SetLocalEuler({0, 0, -static_cast<float>(backCam->GetRotation())});
    // The picture is drawn on each frame, but the search for a code is much slower and runs at
    // most once a second.
    if (Clock::Real() < nextRefresh) return;
    nextRefresh = Clock::Real() + 1;
    DecodeQR(*picture);
}

void ProfileScanQRController::DecodeQR(const Picture& picture) {
    const std::string code = ReadQrCode(picture);
    // A voucher held before the camera is read again every second. Without the second test it
    // would be handled each time.
    if (code.empty() || code == lastCode) return;
    // An empty text means that no mistake was found. It also clears the message left by an earlier
    // code.
    errorText->SetText(FindCodeMistake(code));
    if (errorText->GetText().empty()) {
        Forget(RedeemCode(code));
    } else {
        // Remembered so that the same bad code isn't checked again. A different one still is.
        lastCode = code;
    }
}

Task<void> ProfileScanQRController::RedeemCode(std::string code) {
    const auto showing = GetShowing();
    // Holds back `OnFrame`, so no second code is sent while this one is on its way. The picture
    // stands still meanwhile.
    isCanScan = false;
    // Scanning resumes however the task ends, even by an exception. The `Ref` covers a controller
    // destroyed during the wait, and the token keeps a finished showing from switching scanning on
    // again after `Stop`.
    const ScopeGuard goOn([self = Ref<ProfileScanQRController>(this), showing] {
        if (self && !showing.IsCanceled()) self->isCanScan = true;
    });
    lastCode = code;  // accepted or not, it isn't sent again
    co_await RedeemVoucher(code);
}

}  // namespace Menu::Profile
