// The views of buildings: towers, ancients, the mega ancient and the fountains. A line shows whom one is shooting at.
#include "battle/net/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "engine/render/LineRenderer.h"
#include "game/units/Building.h"

namespace Game {

using namespace Engine;

/// On `HasAttack`.
template <class Base>
class AimsAtTarget : public Base {
public:
    void OnFrame(float) override {
        // An id that isn't positive stands for no target, and `GetView` isn't asked.
        const int id = this->GetModel().attackTargetId;
        const IView* target = id > 0 ? Application::Current()->GetView(id) : nullptr;
        const auto* seen = As<const IVisionView>(target);
        // Switching comes before the return, so a line without a target is hidden instead of
        // staying at its last place.
        line->GetObject().SetActive(target && (!seen || seen->visible));
        if (!target) return;
        // Both ends are set anew in each frame, from 4 above the building to 1 above the target,
        // so the line follows a moving target.
        line->SetPoints({this->GetTransform().GetPosition() + Vec3{0, MuzzleHeight, 0},
                         target->GetTransform().GetPosition() + Vec3{0, AimHeight, 0}});
        const auto hero = ClientGameManager::Current()->GetPlayerKsatriya();
        // `hero` may be empty; the line then keeps the calm colour.
        const bool isDanger = hero && hero->GetObjectId() == target->GetObjectId();
        constexpr Color Danger{1, 0.25f, 0.2f, 0.8f}, Calm{1, 0.9f, 0.6f, 0.35f};
        line->SetColor(isDanger ? Danger : Calm, isDanger ? Danger : Calm);
    }
    void Fields(FieldList& f) override {
        Base::Fields(f);
        // The line comes from this field and must be there before `OnFrame` runs.
        f("lineRendererTarget", line);
    }

private:
    static constexpr float MuzzleHeight = 4, AimHeight = 1;

    Ref<LineRenderer> line;
};

class TowerView : public UnitView<TowerModel, ActsOut, Sinks, ShowsHp, ShowsBuffs, ShowsHits, AimsAtTarget> {
public:
    // `BuffView` puts overhead effects at this height above the ground; other effects ignore it.
    float GetOverheadBuffHeight() const override { return 4.2f; }
};
ENGINE_COMPONENT(TowerView);

class AncientView : public UnitView<AncientModel, ActsOut, Sinks, ShowsHp, ShowsHits, AimsAtTarget> {};
ENGINE_COMPONENT(AncientView);

// Shows buffs but has no `AimsAtTarget`, so no line is drawn for it.
class MegaAncientView : public UnitView<MegaAncientModel, ActsOut, Sinks, ShowsHp, ShowsBuffs, ShowsHits> {
public:
    float GetOverheadBuffHeight() const override { return 6; }
};
ENGINE_COMPONENT(MegaAncientView);

// Has neither `ShowsHp` nor `ShowsBuffs`: a fountain shows only hits and its target.
class FountainView : public UnitView<FountainModel, ShowsHits, AimsAtTarget> {};
ENGINE_COMPONENT(FountainView);

}  // namespace Game
