// Shows a unit that a skill has summoned.
#include "battle/views/TemplateFactory.h"
#include "battle/views/UnitView.h"
#include "engine/audio/Sound.h"
#include "game/units/SummonedUnit.h"

namespace Game {

// The order matters: `Sinks::Update` calls that of `Follows` first, which leaves a dead unit where
// it is, and then lowers the body.
class SummonedUnitView
    : public UnitView<SummonedUnitModel, ComesIntoSight, FadesInBushes, LooksAround, ActsOut, Follows, Sinks> {
protected:
    const UnitMotion& GetMotion() const override { return MinionMotion; }
};
ENGINE_COMPONENT(SummonedUnitView);

/// A spirit of hero 029: it sounds while it lives, and has an icon on the minimap.
class SpiritView : public SummonedUnitView, public IMapIcon {
public:
    void OnDestroyed() override { Hush(); }

protected:
    void OnInitialize() override {
        SummonedUnitView::OnInitialize();
        // The base has handled the present state by now. For a unit that is dead already, no later
        // death would come to stop the loop, so it must not start.
        if (!IsDead()) loopSFXuid = Engine::Sound::Post("Play_KSA029_Skill_02_Projectile", GetObject());
    }
    void OnNewState(ObjectState state) override {
        SummonedUnitView::OnNewState(state);
        if (state == ObjectState::Dead) Hush();
    }

private:
    // Clears the id as it stops the sound, so a second call, as when the view is destroyed after a
    // death, doesn't use the old id again.
    void Hush() { Engine::Sound::Stop(std::exchange(loopSFXuid, 0)); }

    std::uint32_t loopSFXuid = 0;
};

class SU_SKI02902View : public SpiritView {};
ENGINE_COMPONENT(SU_SKI02902View);
class SU_SKI02912View : public SpiritView {};
ENGINE_COMPONENT(SU_SKI02912View);

BATTLE_OBJECT(
    SummonedUnit, SummonedUnitModel, .controller = "summonedunit:Base_SummonedUnit_Controller",
    .view = "summonedunit:{id}_View", .id = [](const SummonedUnitModel& unit) { return TextOf(unit.summonedUnitId); });

}  // namespace Game
