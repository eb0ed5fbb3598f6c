// Shows a fountain, where heroes come to life.
#include "battle/views/TemplateFactory.h"
#include "battle/views/buildings/TargetingDisplay.h"
#include "game/units/Building.h"

namespace Game {

class FountainView : public UnitView<FountainModel, LooksAround, ShowsHits, ShowsTarget> {
protected:
    // Aiming at the player's hero makes no sound here. When that hero leaves the trigger,
    // `TargetingDisplay::OnGone` drops the line at once, without waiting for the model to clear
    // its target.
    TargetingHabits GetTargetingHabits() const override { return {.warns = false, .forgetsWithHero = true}; }
};
ENGINE_COMPONENT(FountainView);

BATTLE_OBJECT(Fountain, FountainModel, .controller = "fountain:Base_Fountain_Controller",
              .view = "fountain:Fountain{team}_View");

}  // namespace Game
