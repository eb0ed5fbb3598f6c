#include "battle/input/MantraInput.h"

#include "battle/ClientGameManager.h"
#include "battle/input/MantraButtonManager.h"
#include "battle/input/UnitTargeting.h"
#include "battle/views/KsatriyaView.h"

namespace Game {

using Engine::Vec2;

ENGINE_COMPONENT(MantraInput);

void MantraInput::Fields(Engine::FieldList& f) {
    f("mantraButtonManager", mantraButtonManager).Link("unitTargeting", unitTargeting);
}

Vec2 MantraInput::ToMap(float x, float y) const { return playerFaction == Faction::TeamA ? Vec2{x, y} : Vec2{-x, -y}; }

void MantraInput::OnCreated() {
    ClientGameManager::Current()->PlayerKsatriyaChanged.Add(
        this, [this](KsatriyaView* view) { playerFaction = view ? view->GetFaction() : Faction::Neutral; });

    MantraButtonManager& buttons = *mantraButtonManager;
    const auto pass = [this](auto& from, auto& to) { from.Add(this, [&to](auto... values) { to.Raise(values...); }); };
    const auto passAim = [this](auto& from, auto& to) {
        from.Add(this, [this, &to](int slot, float x, float y) {
            const Vec2 aim = ToMap(x, y);
            to.Raise(slot, aim.x, aim.y);
        });
    };
    const auto passEnd = [this](auto& from, auto& to) {
        from.Add(this, [this, &to](int slot) {
            MantraTargetChanged.Raise(0);
            to.Raise(slot);
            unitTargeting->TakeTarget();
        });
    };
    pass(buttons.Pressed, Pressed);
    passAim(buttons.AutoTargetActivated, AutoTargetActivated);
    passAim(buttons.JoystickMoved, JoystickMoved);
    passAim(buttons.Directed, Directed);
    buttons.DirectedTarget.Add(this, &MantraInput::OnDirectedTarget);
    pass(buttons.ObjectSelected, Selected);
    passEnd(buttons.Released, Released);
    passEnd(buttons.Canceled, Canceled);
    pass(buttons.CancelEnter, CancelEnter);
    pass(buttons.CancelExit, CancelExit);
    pass(unitTargeting->MantraTargetChanged, MantraTargetChanged);
}

void MantraInput::OnDirectedTarget(int slot, float x, float y, bool isAutoTarget) {
    const int target = unitTargeting->TakeTarget();
    const Vec2 aim = target == 0 && isAutoTarget ? Vec2{0, 0} : ToMap(x, y);
    DirectedTarget.Raise(slot, aim.x, aim.y, target);
    MantraTargetChanged.Raise(0);
}

}  // namespace Game
