// Shows an ancient. It ends the battle when it falls, and breaks when the mega ancient arises from it.
#include "battle/views/TemplateFactory.h"
#include "battle/views/buildings/BuildingView.h"
#include "game/units/Building.h"

namespace Game {

using namespace Engine;

// Two states break the building. Dead does so with sound, effect and the Death event; Channeling
// does so quietly, and after a rest OnFrame lets the ruin sink into the ground.
class AncientView : public BuildingView<AncientModel> {
public:
    void OnFrame(float dt) override;
    void Fields(FieldList& f) override {
        BuildingView::Fields(f);
        f.Template("ancientDestroyedEffect", ancientDestroyedEffect);
    }

protected:
    TargetingHabits GetTargetingHabits() const override { return {.warnsAgain = false}; }
    void OnInitialize() override {
        BuildingView::OnInitialize();
        GetModel().state.Changed.Add(this, &AncientView::OnStateChanged);
        // The state may have changed before the handler above was added, so it is checked once by
        // hand. Only the look is brought up to date: no sound, no effect and no Death.
        if (!IsDead() && ShowsBar()) return;
        targeting.End();  // the ancient had fallen before the player joined
        Break();
    }
    /// Hidden after the mega ancient has taken its place.
    bool ShowsBar() const override { return GetModel().state != ObjectState::Channeling; }

private:
    void OnStateChanged(ObjectState state);

    Ref<SceneObject> ancientDestroyedEffect;
    // Server time in milliseconds from which the ruin may sink. While it is still 0, as when the
    // player joins during Channeling, that moment has long passed and the ruin sinks without a
    // rest.
    int timeToFallDown = 0;
};
ENGINE_COMPONENT(AncientView);

void AncientView::OnStateChanged(ObjectState state) {
    constexpr int Rest = 3000;
    if (state == ObjectState::Channeling) {
        targeting.End();
        Break();
        // A change at 60000 lets the ruin stand until 63000.
        timeToFallDown = GameApplication::Current()->GetCurrentTimeStamp() + Rest;
    } else if (state == ObjectState::Dead) {
        constexpr float Duration = 5;  // longer than any explosion
        targeting.End();
        Sound::Post("Play_Ancient_Base_Destroyed", GetObject());
        ShowEffect(ancientDestroyedEffect, GetPlace(), Quat::Identity(), GetFaction(), Duration);
        Break();
        DimPlate(fmt::format("Ancient Plate_{}", NameOf(GetFaction())));
        // Channeling doesn't raise this, since the battle goes on with the mega ancient. It comes
        // last, when the building is already broken.
        Death.Raise(GetObjectId());
    }
}

void AncientView::OnFrame(float dt) {
    constexpr float Speed = 4, Grave = -5;
    BuildingView::OnFrame(dt);
    // Ends the sinking: once the height is -5 or less, the ruin is left where it is.
    if (GetModel().state != ObjectState::Channeling || GetPlace().y <= Grave) return;
    if (GameApplication::Current()->GetTimeUntil(timeToFallDown) < 0) {
        // Scaling by the frame time keeps the speed at 4 a second at any frame rate: from height 0
        // the ruin needs about 1.25 seconds.
        GetTransform().SetPosition(GetPlace(-Speed * dt));
    }
}

BATTLE_OBJECT(
    Ancient, AncientModel, .controller = "ancient:Base_Ancient_Controller", .view = "ancient:{id}{team}_View",
    .id = [](const AncientModel& ancient) { return WithoutTutorial(TextOf(ancient.ancientId.GetValue())); },
    .bar = {"AncientObjectInfo", 3.5f});

}  // namespace Game
