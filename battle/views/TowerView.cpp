// Shows a tower.
#include "battle/views/AimsAtTarget.h"
#include "battle/views/TemplateFactory.h"
#include "game/units/Building.h"

namespace Game {

class TowerView : public UnitView<TowerModel, ActsOut, Sinks, ShowsHp, ShowsBuffs, ShowsHits, AimsAtTarget> {
public:
    // Higher than the bar, which the row below puts at 3.5.
    float GetOverheadBuffHeight() const override { return 4.2f; }
};
ENGINE_COMPONENT(TowerView);

// A tower of team A loads "tower:Tower_TeamA_View"; for a neutral one {team} is empty, which gives
// "tower:Tower_View".
BATTLE_OBJECT(Tower, TowerModel, .controller = "tower:Base_Tower_Controller", .view = "tower:Tower{team}_View",
              .bar = {"TowerObjectInfo", 3.5f}, .showsBuffs = true);

}  // namespace Game
