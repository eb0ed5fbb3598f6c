// Units that die with the hero's corruption on them burst.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// Listens to the global death event and shows an effect where the dead unit stood, if it carried
// the corruption buff. The buff's source must be this skill's owner, since marks from another
// source are not this view's to show.
class SKI01104View : public SkillView {
protected:
    void OnInitialize() override {
        SkillView::OnInitialize();
        GameApplication::Current()->GetGlobalEventSystem().DeathEvent.Add(this, &SKI01104View::OnDeath);
    }

private:
    void OnDeath(IDeath& unit, IObject*, int) {
        const auto* marked = Engine::As<const IBuffable>(&unit);
        const auto mark = marked ? marked->GetBuff(BuffId::SKI01104_Corruption) : nullptr;
        const auto place = ObjectFilter::PositionOf(&unit);
        if (!place || !mark || mark->sourceId != GetModel().ownerId) return;
        effects.Show(EffectRow::Cue::ByView, Engine::FromGround(*place), Engine::Quat::Identity());
    }
};
OWN_ABILITY_VIEW(SKI01104View, Damage("hit"), ByView("death"));

}  // namespace Game
