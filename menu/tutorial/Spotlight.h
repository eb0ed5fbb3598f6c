// `Spotlight`: darkens the screen around a widget, wherever that stands, and keeps all touches to itself.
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
    /// Where the light is going to be, in its own units from its lower left corner.
    Engine::Rect GetGoal() const;

    /// The area of a widget on any canvas of the screen.
    Engine::Rect AreaOf(const Engine::RectTransform& widget) const;

    void OnLateFrame() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<const Engine::RectTransform> target;
    bool isAllLit = true;
    /// What is lit now, and where it began to move.
    Engine::Rect light, start;
    double since = -1;

    /// Left, right, below and above the light; on it, to catch touches; around it.
    std::vector<Engine::Ref<Engine::Image>> shades;
    Engine::Ref<Engine::Image> glass, frame;
};

}  // namespace Menu::Tutorial
