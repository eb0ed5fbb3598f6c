// Shows the mega ancient, whose end is the end of the battle.
#include "battle/views/TemplateFactory.h"
#include "battle/views/UnitView.h"
#include "game/units/Building.h"

namespace Game {

class MegaAncientView : public UnitView<MegaAncientModel, ActsOut, Sinks, ShowsHp, ShowsBuffs, ShowsHits> {
public:
    float GetOverheadBuffHeight() const override { return 6; }

protected:
    bool TellsDeath() const override { return false; }  // the battle's end tells it
};
ENGINE_COMPONENT(MegaAncientView);

BATTLE_OBJECT(
    MegaAncient, MegaAncientModel, .controller = "megaancient:Base_MegaAncient_Controller",
    .view = "megaancient:{id}{team}_View",
    .id = [](const MegaAncientModel& ancient) { return WithoutTutorial(TextOf(ancient.megaAncientId.GetValue())); },
    .bar = {"MegaAncientObjectInfo", 3.5f});

}  // namespace Game
