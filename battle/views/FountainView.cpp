// Shows a fountain, where heroes come to life.
#include "battle/views/AimsAtTarget.h"
#include "battle/views/TemplateFactory.h"
#include "game/units/Building.h"

namespace Game {

class FountainView : public UnitView<FountainModel, ShowsHits, AimsAtTarget> {};
ENGINE_COMPONENT(FountainView);

BATTLE_OBJECT(Fountain, FountainModel, .controller = "fountain:Base_Fountain_Controller",
              .view = "fountain:Fountain{team}_View");

}  // namespace Game
