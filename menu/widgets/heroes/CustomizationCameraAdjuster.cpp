#include "menu/widgets/heroes/CustomizationCameraAdjuster.h"

namespace Menu {

using namespace Engine;

ENGINE_COMPONENT(CustomizationCameraAdjuster);

void CustomizationCameraAdjuster::OnStarted() {
    const float covered = rightPanelRect->GetSizeDelta().x / parentRect->GetSizeDelta().x;
    displayCamera->SetLensShift({covered * 0.5f, displayCamera->GetLensShift().y});
    const Camera* const main = Camera::GetMain();
    const float aspect = main ? main->GetAspect() : displayCamera->GetAspect(),
                height = displayCamera->GetSensorSize().y;
    displayCamera->SetSensorSize({height * aspect, height});
}

}  // namespace Menu
