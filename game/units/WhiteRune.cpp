/*
 * Joins the rune's model to two shared abilities, being placed and showing its state.
 */
#include "game/units/WhiteRune.h"

#include "game/units/UnitController.h"

namespace Game {

class WhiteRuneController : public Unit<WhiteRuneModel, IsPlaced, ShowsState> {};
ENGINE_COMPONENT(WhiteRuneController);

}  // namespace Game
