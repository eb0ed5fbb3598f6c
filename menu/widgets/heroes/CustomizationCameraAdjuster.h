// `CustomizationCameraAdjuster`: keeps a model in the middle of what a panel on the right leaves free of the screen.
#pragma once

#include "engine/render/Camera.h"
#include "engine/scene/RectTransform.h"

namespace Menu {

class CustomizationCameraAdjuster : public Engine::Component {
public:
    void OnStarted() override;
    void Fields(Engine::FieldList& f) override {
        f("parentRect", parentRect)("rightPanelRect", rightPanelRect)("displayCamera", displayCamera);
    }

private:
    Engine::Ref<Engine::RectTransform> parentRect, rightPanelRect;
    Engine::Ref<Engine::Camera> displayCamera;
};

}  // namespace Menu
