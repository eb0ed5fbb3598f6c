// Marks on units that the player attacks or aims at. They are as large as the unit.
#pragma once

#include "engine/render/Drawable.h"
#include "game/IObject.h"

namespace Game {

/// The view of a unit that can be marked now: seen, and not dead. Or none.
const IView* FindMarkable(int objectId);

/// Whom the hero attacks.
void DrawAttackMark(Engine::Brush& brush, const IView& unit);
/// Whom the skill would hit that is aimed.
void DrawAimMark(Engine::Brush& brush, const IView& unit);

}  // namespace Game
