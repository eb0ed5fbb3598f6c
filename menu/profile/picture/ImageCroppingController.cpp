#include "menu/profile/picture/ImageCroppingController.h"

#include "client/session/Account.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "menu/profile/picture/FileLoader.h"
#include "menu/widgets/Questions.h"

namespace Menu::Profile {

FOUNDATION_MENU("imagecropping", ImageCroppingController);
ENGINE_SHEET(ImageCroppingController,
             "(backButton #'@header_imagecropping' _) / (_ (_ / zoomController:800 / _):800 "
             "(_ / '@imagecropping_hint' / _ / (_ cropButton'@imagecropping_crop'!:320)):420 _):1");

void ImageCroppingController::OnAwake() {
    cropping.Add(*this, cropButton, &ImageCroppingController::CropImage);
    backButton->ButtonUp.Add(this, [this] { Back(GetPath()); });
}

void ImageCroppingController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    if (data.Is<Engine::PictureRef>(0)) zoomController->SetImage(data.Get<Engine::PictureRef>(0));
}

void ImageCroppingController::Back(const std::string&) {
    if (!loadingIndicator->IsBusy()) Foundation::MenuManager::Pop(GetPath(), true);
}

Engine::Task<> ImageCroppingController::CropImage() {
    if (!zoomController->GetPicture()) co_return;
    {
        const auto busy = loadingIndicator->Begin();
        const int userId = co_await Client::SessionData::GetUserId();
        co_await FileLoader::SaveImage(zoomController->GetPicture(), zoomController->GetArea(), userId);
    }
    co_await ShowNotification(Client::LocalizedData::GetLocalizedValue("imagecropping_imagecropped"));
}

void ImageCroppingController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("backButton", backButton)("cropButton", cropButton)("zoomController", zoomController)("loadingIndicator",
                                                                                            loadingIndicator);
}

}  // namespace Menu::Profile
