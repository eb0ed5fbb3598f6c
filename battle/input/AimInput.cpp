/*
 * Turns stick aims into map aims by the own hero's faction and forwards them; a cast also carries
 * the target taken from `unitTargeting`.
 */
#include "battle/input/AimInput.h"

#include "battle/ClientGameManager.h"
#include "battle/input/UnitTargeting.h"
#include "battle/views/KsatriyaView.h"

namespace Game {

using Engine::Vec2;

void AimInput::OnCreated() {
    ClientGameManager::Current()->PlayerKsatriyaChanged.Add(
        this, [this](KsatriyaView* view) { playerFaction = view ? view->GetFaction() : Faction::Neutral; });
}

// Every faction but TeamA gets both axes flipped: (0.5, 1) becomes (-0.5, -1).
Vec2 AimInput::ToMap(float x, float y) const { return playerFaction == Faction::TeamA ? Vec2{x, y} : Vec2{-x, -y}; }

int AimInput::TakeTarget() { return unitTargeting->TakeTarget(); }

void AimInput::PassAim(Engine::Event<int, float, float>& from, Engine::Event<int, float, float>& to) {
    // `to` is captured by reference, so it must outlive this listener.
    from.Add(this, [this, &to](int slot, float x, float y) {
        const Vec2 aim = ToMap(x, y);
        to.Raise(slot, aim.x, aim.y);
    });
}

bool AimInput::CastAtTarget(Engine::Event<int, float, float, int>& to, int slot, float x, float y, bool isAutoTarget) {
    const int target = TakeTarget();
    // An automatic cast that found nobody sends a zero aim, not the stick's.
    const Vec2 aim = target == 0 && isAutoTarget ? Vec2{0, 0} : ToMap(x, y);
    to.Raise(slot, aim.x, aim.y, target);
    targetChanged.Raise(0);
    return target != 0;
}

}  // namespace Game
