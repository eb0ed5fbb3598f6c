// Shows the raksasa, a boss of the jungle.
#include "battle/views/TemplateFactory.h"
#include "battle/views/jungle/BossView.h"
#include "game/units/Boss.h"

namespace Game {

class RaksasaView : public BossView<RaksasaModel> {
protected:
    const BossHabits& GetHabits() const override {
        // Static, so that the reference stays valid after the return. RAK002 is second and thus
        // sounds as Play_Raksasha_Skill02_OnHit.
        static const BossHabits habits{
            .name = "Raksasha", .pace = 2.5f, .haste = 1.5f, .skills = {SkillId::RAK001, SkillId::RAK002}};
        return habits;
    }
};
ENGINE_COMPONENT(RaksasaView);

// The id loses its tutorial part here, so a tutorial's raksasa shares the view of the usual one.
BATTLE_OBJECT(
    Raksasa, RaksasaModel, .controller = "specialcreep:Base_Raksasa_Controller",
    .view = "specialcreep:{id}_Raksasa_View",
    .id = [](const RaksasaModel& raksasa) { return WithoutTutorial(TextOf(raksasa.raksasaId)); },
    .bar = {"RaksasaObjectInfo", 4, 3});

}  // namespace Game
