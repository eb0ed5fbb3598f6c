// Shows an ancient.
#include "battle/views/AimsAtTarget.h"
#include "battle/views/TemplateFactory.h"
#include "game/units/Building.h"

namespace Game {

// The parts do all the work. `ShowsBuffs` isn't among them, so there is no overhead height to
// give.
class AncientView : public UnitView<AncientModel, ActsOut, Sinks, ShowsHp, ShowsHits, AimsAtTarget> {};
ENGINE_COMPONENT(AncientView);

// `WithoutTutorial` is applied to the id's text before it is used for the view's name.
BATTLE_OBJECT(
    Ancient, AncientModel, .controller = "ancient:Base_Ancient_Controller", .view = "ancient:{id}{team}_View",
    .id = [](const AncientModel& ancient) { return WithoutTutorial(TextOf(ancient.ancientId.GetValue())); },
    .bar = {"AncientObjectInfo", 3.5f});

}  // namespace Game
