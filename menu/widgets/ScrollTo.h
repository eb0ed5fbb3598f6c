// Moves a list no farther than it has to until one of its rows is seen.
//
//     ScrollTo(*scrollRect, row->GetObject());
#pragma once

#include "engine/ui/ScrollRect.h"

namespace Menu {

void ScrollTo(Engine::ScrollRect& list, const Engine::SceneObject& row);

}  // namespace Menu
