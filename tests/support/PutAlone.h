// `PutAlone`: a widget alone on the screen, built plainly, for tests that need no menu around it.
//
//     const auto details = PutAlone<KsatriyaDetails>();
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"

template <class T>
Engine::Ref<T> PutAlone(const Engine::Ref<T>& source = Engine::BuildPlainTemplate<T>()) {
    Engine::SceneObject& canvas = Engine::SceneObject::Create("canvas");
    canvas.Add<Engine::Canvas>();
    const Engine::Ref<T> widget = Instantiate(source, &canvas);
    // A widget without a size of its own gets the room that its sheet is given: here all of the screen.
    if (widget->GetObject().GetRect()->GetSizeDelta() == Engine::Vec2{100, 100})
        widget->GetObject().GetRect()->Stretch();
    return widget;
}
