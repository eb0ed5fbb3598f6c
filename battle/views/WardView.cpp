// Shows a ward.
#include "battle/views/UnitView.h"
#include "game/units/Ward.h"

namespace Game {

class WardView : public UnitView<WardModel, ComesIntoSight, FadesInBushes, ActsOut, ShowsHp> {};
ENGINE_COMPONENT(WardView);

}  // namespace Game
