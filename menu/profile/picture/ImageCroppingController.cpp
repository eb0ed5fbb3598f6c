// `ImageCroppingController`: here the player chooses the part of a picture that stands for him.
//
//     MenuManager::Show("imagecropping", {picture});            // a PictureRef
#include "client/ClientResourceManager.h"
#include "client/session/Login.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Loop.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/profile/picture/FileLoader.h"
#include "menu/profile/picture/ZoomController.h"
#include "menu/widgets/ErrorPopup.h"
#include "menu/widgets/Questions.h"
#include "services/clients/Credential.h"

namespace Menu::Profile {

using Client::ClientResourceManager::LoadAvatarIconSprite;
using Client::LocalizedData::GetLocalizedValue;

// Lets the player move and zoom a picture in a square frame and saves the part that is seen.
// OnShow hands the picture to zoomController, which holds both the picture and the chosen area.
// The cropButton runs CropImage through the cropping slot; it reads both back, saves the cut under
// the current user's id and tells the player how it went. Tester accounts also see the cut part,
// until the next OnShow hides it.
class ImageCroppingController : public Foundation::MenuController, public Engine::IPlainScreen {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    Engine::Task<> CropImage();
    void HideCropImage();

    Engine::Ref<Foundation::Button> backButton, cropButton;
    Engine::Ref<ZoomController> zoomController;
    /// Shows testers the part that was cut out.
    Engine::Ref<Engine::Image> cropResultImage;
    Engine::Ref<Engine::Text> cropPreviewText;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Foundation::ActionSlot cropping;
};

FOUNDATION_MENU("imagecropping", ImageCroppingController);
FOUNDATION_EXAMPLE(ImageCroppingController, LoadAvatarIconSprite(Client::AvatarId::AVA005)->picture);
ENGINE_SHEET(ImageCroppingController,
             "(backButton #'@header_imagecropping' _) / (_ (_ / zoomController:800 / _):800 "
             "(cropPreviewText'@imagecropping_preview' / cropResultImage:360 / _ / '@imagecropping_hint' / _ / "
             "(_ cropButton'@imagecropping_crop'!:320)):420 _):1");

void ImageCroppingController::OnAwake() {
    cropping.Add(*this, cropButton, &ImageCroppingController::CropImage);
    // Leaves without a cut. CropImage looks at whether the screen is still showing only after its
    // save has ended.
    backButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
}

void ImageCroppingController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    // Without a picture as the first value, zoomController keeps the one it had; if it has none,
    // CropImage returns at once.
    if (data.Is<Engine::PictureRef>(0)) zoomController->SetImage(data.Get<Engine::PictureRef>(0));
    HideCropImage();
}

// Takes away what CropImage showed a tester, so an earlier cut doesn't stand beside a new picture.
void ImageCroppingController::HideCropImage() {
    cropResultImage->GetObject().SetActive(false);
    cropPreviewText->GetObject().SetActive(false);
}

Engine::Task<> ImageCroppingController::CropImage() {
    if (!zoomController->GetPicture()) co_return;
    const auto showing = GetShowing();
    // Picture and area are taken before the wait, so that moving, zooming or another picture can't
    // change what is being saved.
    const Engine::PictureRef picture = zoomController->GetPicture();
    const Engine::Rect area = zoomController->GetArea();
    // C++ allows no co_await inside a catch block, so the result is kept here and the popup is
    // shown after it.
    bool isSaved = false;
    try {
        // Ends with the try block, and so before a message is shown.
        const auto busy = loadingIndicator->Begin();
        // Comes before the save, so testers see the cut even if saving fails.
        if (Client::SessionData::TesterAccount) {
            cropResultImage->SetSprite(FileLoader::MakeSprite(picture, area));
            cropResultImage->GetObject().SetActive(true);
            cropPreviewText->GetObject().SetActive(true);
        }
        co_await FileLoader::SaveImage(picture, area, Services::Credential::Current().UserId());
        isSaved = true;
    } catch (...) {
        Engine::Loop::LogError("a picture that was cut");
    }
    // Once the screen is gone, neither success nor failure is announced.
    if (showing.IsCanceled()) co_return;
    if (isSaved) {
        ShowNotification(GetLocalizedValue("imagecropping_imagecropped"));
    } else {
        co_await ShowErrorPopup(GetLocalizedValue("imagecropping_failed"));
    }
}

void ImageCroppingController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("backButton", backButton)("cropButton", cropButton)("zoomController", zoomController);
    f("cropResultImage", cropResultImage)("cropPreviewText", cropPreviewText)("loadingIndicator", loadingIndicator);
}

}  // namespace Menu::Profile
