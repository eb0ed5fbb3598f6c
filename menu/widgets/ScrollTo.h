// Scrolls a list just as far as needed to show one of its rows.
//
//     ScrollTo(*scrollRect, row->GetObject());
#pragma once

#include "engine/ui/ScrollRect.h"

namespace Menu {

void ScrollTo(Engine::ScrollRect& list, const Engine::SceneObject& row);

}  // namespace Menu
