// `ImageCroppingController`: here the player chooses the part of a picture that stands for him.
//
//     MenuManager::Show("imagecropping", {picture});            // a PictureRef
#pragma once

#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/profile/picture/ZoomController.h"

namespace Menu::Profile {

class ImageCroppingController : public Foundation::MenuController, public Foundation::IBackOverride {
public:
    void Back(const std::string& path) override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    Engine::Task<> CropImage();

    Engine::Ref<Foundation::Button> backButton, cropButton;
    Engine::Ref<ZoomController> zoomController;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Foundation::ActionSlot cropping;
};

}  // namespace Menu::Profile
