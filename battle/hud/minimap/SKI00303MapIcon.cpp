/*
 * Shows a projectile that is in flight. The icon stays hidden until
 * `UpdateSkillProjectionPosition` turns and shows it, then follows the view's projectile each
 * frame.
 */
#include "battle/hud/minimap/SKI00303MapIcon.h"

#include "battle/views/skills/SKI00303View.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(SKI00303MapIcon);

void SKI00303MapIcon::Fields(FieldList& f) {
    f("iconImage", iconImage).Optional("allySkill", skill.ally).Optional("enemySkill", skill.enemy);
}

void SKI00303MapIcon::OnSetTarget(IView& view) {
    skillView = As<SKI00303View>(&view);
    // `SetTarget` has just shown the icon, but there is no direction yet.
    RemoveSkillProjection();
}

void SKI00303MapIcon::UpdateFaction(Faction playerFaction) {
    MinimapIcon::UpdateFaction(playerFaction);
    // Comes after the target is set, as `IsOurs` is false without one.
    iconImage->SetSprite(skill.Get(IsOurs()));
}

void SKI00303MapIcon::UpdateSkillProjectionPosition(float rotation) {
    GetObject().SetActive(true);
    const float base = GetPlayerFaction() == Faction::TeamB ? 180 : 0;
    // A rotation of 30 gives -30, or 150 on the turned map of `TeamB`.
    iconImage->GetTransform().SetLocalEuler({0, 0, base - rotation});
    UpdateIcon();
}

void SKI00303MapIcon::UpdateIcon() {
    if (const SceneObject* arrow = skillView ? skillView->GetMapProjectile() : nullptr) {
        Place(ToGround(arrow->GetTransform().GetPosition()));
    } else {
        RemoveSkillProjection();
    }
}

}  // namespace Game
