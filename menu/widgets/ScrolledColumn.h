// `PutIntoColumn`: lets the widgets of a plain template scroll together, one below the other, as wide as the list.
//
//     void StoryController::CompletePlainly() { PutIntoColumn(*scrollRect, {&lore->GetObject()}); }
#pragma once

#include <initializer_list>

#include "engine/ui/ScrollRect.h"

namespace Menu {

/// Texts among them get letters of their own, as no sheet gives them any.
void PutIntoColumn(Engine::ScrollRect& list, std::initializer_list<Engine::SceneObject*> widgets);

}  // namespace Menu
