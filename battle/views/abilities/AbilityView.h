// `AbilityView`: what the views of skills, mantras and combos have in common. They light up the ground below whatever
// the ability leaves in the world.
#pragma once

#include "battle/views/GroundLight.h"
#include "battle/views/SideColors.h"
#include "battle/views/ViewCapabilities.h"
#include "engine/render/Drawable.h"
#include "game/mvc/View.h"

namespace Game {

/// The unit as it is drawn, or none while it can't be seen.
inline const IView* FindSeen(int objectId) {
    const IView* view = Application::Current()->GetView(objectId);
    const auto* seen = Engine::As<const IVisionView>(view);
    return seen && !seen->visible ? nullptr : view;
}

template <class Model>
class AbilityView : public View<Model>, public virtual Engine::IDrawable {
protected:
    static constexpr float PlainRadius = 1.5f;

    void OnModelSet(Model&) override {}

    Engine::Color GetColor(float alpha) const {
        const Engine::Color color = GetSideColor(this->GetFaction());
        return {color.r, color.g, color.b, alpha};
    }
    template <class Entities>
    void DrawEntities(Engine::Brush& brush, const Entities& entities) const {
        if (entities.empty() || !FindSeen(this->GetModel().ownerId)) return;
        for (const auto& entity : entities) {
            GroundLight{.center = entity.position, .length = PlainRadius}.Draw(brush, GetColor(0.35f));
        }
    }
};

}  // namespace Game
