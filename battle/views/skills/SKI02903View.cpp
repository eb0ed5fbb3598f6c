// Shows the player where his own hero will come back.
#include "battle/ClientGameManager.h"
#include "battle/views/abilities/SkillView.h"

namespace Game {

class SKI02903View : public SkillView {
protected:
    void BuffRemoved(const Buff& buff) override {
        const bool isOwn = ClientGameManager::IsPlayersHero(GetModel().ownerId);
        const auto place = GetOwnerPlace();
        if (buff.buffId != BuffId::SKI02903_Banish || !isOwn || !place) return;
        effects.Show(EffectRow::Cue::ByView, place->position, Engine::Quat::Identity());
    }
};
OWN_ABILITY_VIEW(SKI02903View, Casting("cast"), ByView("return"));

}  // namespace Game
