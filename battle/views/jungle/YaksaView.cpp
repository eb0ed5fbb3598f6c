// Shows the yaksa, a boss of the jungle.
#include "battle/views/TemplateFactory.h"
#include "battle/views/jungle/BossView.h"
#include "game/units/Boss.h"

namespace Game {

// Supplies the fixed settings (sound name, pace, haste, skill) by which the shared boss view shows
// this unit, and registers its templates.
class YaksaView : public BossView<YaksaModel> {
protected:
    const BossHabits& GetHabits() const override {
        // Static because a reference is returned; it is built at the first call and shared by all
        // instances.
        static const BossHabits habits{.name = "Yaksha", .pace = 2.25f, .haste = 1.25f, .skills = {SkillId::YAK001}};
        return habits;
    }
};
ENGINE_COMPONENT(YaksaView);

BATTLE_OBJECT(
    Yaksa, YaksaModel, .controller = "specialcreep:Base_Yaksa_Controller", .view = "specialcreep:{id}_Yaksa_View",
    .id = [](const YaksaModel& yaksa) { return WithoutTutorial(TextOf(yaksa.yaksaId)); },
    .bar = {"YaksaObjectInfo", 3, 2.5f});

}  // namespace Game
