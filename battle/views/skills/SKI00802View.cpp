// A bond between the hero and one friend. It breaks when they are too far apart.
#include "battle/views/ShowEffect.h"
#include "battle/views/abilities/SkillView.h"
#include "engine/audio/Sound.h"
#include "engine/render/LineRenderer.h"

namespace Game {

using namespace Engine;

// Draws a line from the owner to the bound unit, plays a loop meanwhile and shows an effect when
// the bond breaks. A new target id is only stored; the next Update binds it, then checks the
// distance and places the ends of the line. EndTether breaks the bond when the target becomes 0,
// the owner dies or the two are too far apart, while LetGo merely hides and silences it.
class SKI00802View : public SkillView {
public:
    void Update(int timeStamp, float timeStep) override {
        SkillView::Update(timeStamp, timeStep);
        // The stored id is emptied as it is read, so each change is bound once; 0 means that
        // nothing waits.
        if (const int target = std::exchange(newTargetId, 0)) Bind(target);
        if (!targetView || !GetOwner()) return LetGo();
        constexpr int CheckInterval = 5000;
        // The distance is not measured in each frame: after a check at 20000 the next comes with
        // the first update later than 25000.
        if (distanceCheckTimestamp < timeStamp) {
            distanceCheckTimestamp = timeStamp + CheckInterval;
            if (IsOverstretched()) return EndTether();
        }
        const auto* seen = As<const IVisionView>(GetOwner());
        tetherRenderer->SetEnabled(seen && seen->visible);
        if (!tetherRenderer->IsEnabled()) return;
        constexpr float Height = 1;
        tetherRenderer->SetPoint(0, FromGround(GetOwnerPlace(), Height));
        tetherRenderer->SetPoint(1, FromGround(ToGround(targetView->GetTransform().GetPosition()), Height));
    }
    void OnDestroyed() override {
        Sound::Stop(loopingSFXUid);
        SkillView::OnDestroyed();
    }
    void Fields(FieldList& f) override {
        SkillView::Fields(f);
        f("tetherRenderer", tetherRenderer).Template("breakTetherEffect", breakTetherEffect);
    }

protected:
    void OnInitialize() override {
        SkillView::OnInitialize();
        tetherRenderer->SetEnabled(false);
        if (auto* mortal = As<IDeathView>(GetOwner())) mortal->Death.Add(this, &SKI00802View::EndTether);
        auto& target = GetModel().targetUnitId;
        target.Changed.Add(this, &SKI00802View::OnTargetChanged);
        // A target set before the listener was added raises no further event, so it is passed on
        // here.
        if (target != 0) OnTargetChanged(target);
    }

private:
    Vec2 GetOwnerPlace() const { return ToGround(GetOwner()->GetTransform().GetPosition()); }

    bool IsOverstretched() const {
        constexpr float Metre = 100, Slack = 1.2f;
        const float longest = GetFloat(SkillParameter::MaxDistance) / Metre;
        const Vec2 target = ToGround(targetView->GetTransform().GetPosition());
        // Slack widens the square: with a MaxDistance of 1000, longest is 10 and the bond breaks
        // above 120, a distance of about 10.95.
        return DistanceSquared(GetOwnerPlace(), target) > longest * longest * Slack;
    }
    void OnTargetChanged(int targetId) {
        newTargetId = targetId;
        if (targetId == 0) EndTether();
    }
    void Bind(int targetId) {
        const Ref<IView> friendsView = Application::Current()->GetView(targetId);
        // Binding the same friend again must not restart the running loop.
        if (friendsView && friendsView == targetView) return;
        targetView = friendsView;
        Sound::Stop(std::exchange(loopingSFXUid, 0));
        if (!GetOwner()) return;
        loopingSFXUid = Sound::Post("Play_KSA008_Skill_02_Loop", GetOwner()->GetTransform().GetObject());
    }
    /// Ends all that is seen and heard of the bond.
    void LetGo() {
        Sound::Stop(std::exchange(loopingSFXUid, 0));
        tetherRenderer->SetEnabled(false);
    }
    void EndTether() {
        LetGo();
        // Taking the target away makes the effect show once: if the owner dies after the target
        // has become 0, the second call returns here.
        if (!std::exchange(targetView, nullptr) || !GetOwner()) return;
        const Pose place = GetOwner()->GetTransform().GetPose();
        ShowEffect(breakTetherEffect, place.position, place.rotation, GetFaction(), EffectLifeSpan);
    }

    Ref<LineRenderer> tetherRenderer;
    Ref<SceneObject> breakTetherEffect;
    /// Bound with the next update: in a snapshot the friend may come after the skill.
    int newTargetId = 0;
    Ref<IView> targetView;
    PlayingId loopingSFXUid = 0;
    int distanceCheckTimestamp = 0;
};
OWN_ABILITY_VIEW(SKI00802View);

}  // namespace Game
