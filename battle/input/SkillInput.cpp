#include "battle/input/SkillInput.h"

#include "battle/ClientGameManager.h"
#include "battle/input/SkillButtonManager.h"
#include "battle/input/UnitTargeting.h"
#include "battle/views/KsatriyaView.h"

namespace Game {

using Engine::Vec2;

ENGINE_COMPONENT(SkillInput);

void SkillInput::Fields(Engine::FieldList& f) {
    f("skillButtonManager", skillButtonManager)("unitTargeting", unitTargeting);
}

Vec2 SkillInput::ToMap(float x, float y) const { return playerFaction == Faction::TeamA ? Vec2{x, y} : Vec2{-x, -y}; }

void SkillInput::OnCreated() {
    ClientGameManager::Current()->PlayerKsatriyaChanged.Add(
        this, [this](KsatriyaView* view) { playerFaction = view ? view->GetFaction() : Faction::Neutral; });

    SkillButtonManager& buttons = *skillButtonManager;
    const auto pass = [this](auto& from, auto& to) { from.Add(this, [&to](auto... values) { to.Raise(values...); }); };
    const auto passAim = [this](auto& from, auto& to) {
        from.Add(this, [this, &to](int slot, float x, float y) {
            const Vec2 aim = ToMap(x, y);
            to.Raise(slot, aim.x, aim.y);
        });
    };
    const auto passEnd = [this](auto& from, auto& to) {
        from.Add(this, [this, &to](auto... values) {
            SkillTargetChanged.Raise(0);
            to.Raise(values...);
            unitTargeting->TakeTarget();
        });
    };
    pass(buttons.Pressed, SkillInputPressed);
    passAim(buttons.AutoTargetActivated, SkillAutoTargetActivated);
    passAim(buttons.JoystickMoved, SkillInputJoystickMoved);
    passAim(buttons.Directed, SkillInputDirected);
    buttons.DirectedTarget.Add(this, &SkillInput::OnDirectedTarget);
    pass(buttons.ObjectSelected, SkillInputSelected);
    passEnd(buttons.Released, SkillInputReleased);
    passEnd(buttons.ReleasedWithAbnormalities, SkillInputReleasedWithAbnormalities);
    passEnd(buttons.Canceled, SkillInputCanceled);
    pass(buttons.CancelEnter, SkillInputCancelEnter);
    pass(buttons.CancelExit, SkillInputCancelExit);
    pass(buttons.LevelUpReleased, SkillLevelUp);
    pass(unitTargeting->SkillTargetChanged, SkillTargetChanged);
}

void SkillInput::OnDirectedTarget(int slot, float x, float y, bool isAutoTarget) {
    const int target = unitTargeting->TakeTarget();
    if (target == 0) skillButtonManager->EnableCastingSkillButton(slot);  // nobody will be hit
    const Vec2 aim = target == 0 && isAutoTarget ? Vec2{0, 0} : ToMap(x, y);
    SkillInputDirectedTarget.Raise(slot, aim.x, aim.y, target);
    SkillTargetChanged.Raise(0);
}

}  // namespace Game
