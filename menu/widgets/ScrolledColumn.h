// `PutIntoColumn`: puts the widgets of a plain template into a list, one below the other, so that they scroll together.
//
//     void StoryController::CompletePlainly() { PutIntoColumn(*scrollRect, {&lore->GetObject()}); }
#pragma once

#include <initializer_list>

#include "engine/ui/ScrollRect.h"

namespace Menu {

/// Gives a usual size of letters to the texts among them, because no sheet does.
void PutIntoColumn(Engine::ScrollRect& list, std::initializer_list<Engine::SceneObject*> widgets);

}  // namespace Menu
