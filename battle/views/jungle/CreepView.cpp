// Shows a creep of the jungle.
#include "battle/views/TemplateFactory.h"
#include "battle/views/UnitView.h"
#include "battle/views/jungle/GuardsCamp.h"
#include "engine/audio/Sound.h"
#include "game/units/Creep.h"

namespace Game {

class CreepView : public UnitView<CreepModel, ComesIntoSight, FadesInBushes, ActsOut, Follows, Sinks, ShowsHp,
                                  ShowsBuffs, FliesUp, ShowsHits, GuardsCamp> {
public:
    // 2 unless the view's data sets another height.
    float GetOverheadBuffHeight() const override { return overheadBuffHeight; }
    void Fields(Engine::FieldList& f) override {
        UnitView::Fields(f);
        f.Optional("normalAttackSwingFX", normalAttackSwingFX).Optional("overheadBuffHeight", overheadBuffHeight);
    }

protected:
    const UnitMotion& GetMotion() const override { return CreepMotion; }

    void OnNewState(ObjectState state) override {
        UnitView::OnNewState(state);
        // Stands before the test of visibility, so the swing is asked for even when the creep is
        // unseen. The sounds of its attack and death are not.
        if (state == ObjectState::Attack) ShowSwing(normalAttackSwingFX, GetModel());
        if (!visible) return;
        if (state == ObjectState::Attack) Post("Attack", GetObject());
        if (state == ObjectState::Dead) Post("Death", GetObject());
    }
    // The stroke's number is ignored: all hits of one kind of creep share a sound.
    void PlayOnNormalHitSFX(Engine::SceneObject& target, int) override { Post("Attack_OnHit", target); }

private:
    /// Posts a creep's sound. Creeps of the tutorials sound like all others.
    void Post(const char* what, Engine::SceneObject& at) const {
        // Taken from the model at each sound, so nothing has to be kept in step with it.
        const std::string id = WithoutTutorial(TextOf(GetModel().creepId));
        Engine::Sound::Post(fmt::format("Play_{}_{}", id, what), at);
    }

    Engine::Ref<Engine::SceneObject> normalAttackSwingFX;
    float overheadBuffHeight = 2;
};
ENGINE_COMPONENT(CreepView);

// The view is looked up by the full id, so a tutorial creep can have a look of its own although it
// shares its sounds.
BATTLE_OBJECT(
    Creep, CreepModel, .controller = "creep:Base_Creep_Controller", .view = "creep:{id}_Creep_View",
    .id = [](const CreepModel& creep) { return TextOf(creep.creepId); }, .bar = {"CreepObjectInfo", 1.5f},
    .showsBuffs = true);

}  // namespace Game
