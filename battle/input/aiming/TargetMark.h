// Draws marks on the units that the player attacks or aims at, as large as the unit.
#pragma once

#include "engine/render/Drawable.h"
#include "game/IObject.h"

namespace Game {

/// The view of a unit that can be marked now, as it is seen and alive; or none.
const IView* FindMarkable(int objectId);

/// Marks the unit that the hero attacks.
void DrawAttackMark(Engine::Brush& brush, const IView& unit);
/// Marks the unit that the aimed skill would hit.
void DrawAimMark(Engine::Brush& brush, const IView& unit);

}  // namespace Game
