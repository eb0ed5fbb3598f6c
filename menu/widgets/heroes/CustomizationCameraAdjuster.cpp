// Keep a model in the middle of the area that a panel on the right leaves free. Only used by artists' templates.
#include "engine/render/Camera.h"
#include "engine/scene/RectTransform.h"

namespace Menu {

using namespace Engine;

class CustomizationCameraAdjuster : public Component {
public:
    void OnStarted() override;
    void Fields(FieldList& f) override {
        f("parentRect", parentRect)("rightPanelRect", rightPanelRect)(GetCameraField(), displayCamera);
    }

protected:
    virtual const char* GetCameraField() const { return "displayCamera"; }

private:
    Ref<RectTransform> parentRect, rightPanelRect;
    Ref<Camera> displayCamera;
};
ENGINE_COMPONENT(CustomizationCameraAdjuster);

/// The same for heroes.
class KsatriyaCameraAdjuster : public CustomizationCameraAdjuster {
protected:
    const char* GetCameraField() const override { return "ksatriyaCamera"; }
};
ENGINE_COMPONENT(KsatriyaCameraAdjuster);

void CustomizationCameraAdjuster::OnStarted() {
    const float covered = rightPanelRect->GetWidth() / parentRect->GetWidth();
    displayCamera->SetLensShift({covered * 0.5f, displayCamera->GetLensShift().y});
    const Camera* const main = Camera::GetMain();
    const float aspect = main ? main->GetAspect() : displayCamera->GetAspect(),
                height = displayCamera->GetSensorSize().y;
    displayCamera->SetSensorSize({height * aspect, height});
}

}  // namespace Menu
