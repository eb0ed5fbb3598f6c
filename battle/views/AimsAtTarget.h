// `AimsAtTarget`: a line shows whom a building is shooting at. A part for `UnitView`.
#pragma once

#include "battle/net/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "engine/render/LineRenderer.h"

namespace Game {

/// On `HasAttack`.
template <class Base>
class AimsAtTarget : public Base {
public:
    void OnFrame(float) override {
        // Ids of 0 and below mean that there is no target.
        const int id = this->GetModel().attackTargetId;
        const IView* target = id > 0 ? Application::Current()->GetView(id) : nullptr;
        const auto* seen = Engine::As<const IVisionView>(target);
        // This comes before the early return, so that the line goes out when the target is lost. A
        // target without `IVisionView` counts as visible.
        line->GetObject().SetActive(target && (!seen || seen->visible));
        if (!target) return;
        line->SetPoints({this->GetTransform().GetPosition() + Engine::Vec3{0, MuzzleHeight, 0},
                         target->GetTransform().GetPosition() + Engine::Vec3{0, AimHeight, 0}});
        const auto hero = ClientGameManager::Current()->GetPlayerKsatriya();
        // The line is red only when it points at this player's own hero; a shot at anybody else
        // has the calm colour.
        const bool isDanger = hero && hero->GetObjectId() == target->GetObjectId();
        constexpr Engine::Color Danger{1, 0.25f, 0.2f, 0.8f}, Calm{1, 0.9f, 0.6f, 0.35f};
        line->SetColor(isDanger ? Danger : Calm, isDanger ? Danger : Calm);
    }
    void Fields(Engine::FieldList& f) override {
        Base::Fields(f);
        // `OnFrame` uses `line` without a check, so this field must be filled before the first
        // frame.
        f("lineRendererTarget", line);
    }

private:
    static constexpr float MuzzleHeight = 4, AimHeight = 1;

    Engine::Ref<Engine::LineRenderer> line;
};

}  // namespace Game
