// `Spotlight`: darkens the screen around a widget, and blocks all touches.
//
//     spotlight->Show(tile->GetRect());      // closes in on it
//     spotlight->Show(nullptr);              // everything is dark
//     spotlight->ShowAll();                  // nothing is
#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Image.h"

namespace Menu::Tutorial {

class Spotlight : public Engine::Component, public Engine::IPlainTemplate {
public:
    void Show(const Engine::RectTransform* widget);
    void ShowAll();
    /// The area that will be lit when the movement ends, in the spotlight's units from its lower left corner.
    Engine::Rect GetGoal() const;

    /// The area of a widget on any canvas of the screen.
    Engine::Rect AreaOf(const Engine::RectTransform& widget) const;

    void OnLateFrame() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<const Engine::RectTransform> target;
    bool isAllLit = true;
    /// The area that is lit now, and the one where the movement started.
    Engine::Rect light, start;
    double since = -1;

    /// The dark areas on the four sides of the light, the one on it that catches touches, and the frame around it.
    std::vector<Engine::Ref<Engine::Image>> shades;
    Engine::Ref<Engine::Image> glass, frame;
};

}  // namespace Menu::Tutorial
