/*
 * Ties an icon to one view at a time and moves it as the view's position changes. Subscriptions to
 * the target live in `targetEvents`, so clearing that cuts all ties at once. An icon whose target
 * is gone hides and waits for the next `SetTarget`.
 */
#include "battle/hud/minimap/MinimapIcon.h"

#include "battle/views/UnitLook.h"

namespace Game {

using Engine::Vec2;

void MinimapIcon::SetTarget(IView& view) {
    // Without this, the former target would go on moving the icon.
    targetEvents.Clear();
    target = &view;
    targetId = view.GetObjectId();
    targetType = view.GetObjectType();
    GetObject().SetActive(true);
    if (auto* unit = Engine::As<IPositionView>(&view)) {
        unit->GetPosition().Changed.Add(&targetEvents, [this](Vec2 position) { Place(position); });
        Place(unit->GetPosition());
    }
    OnSetTarget(view);
}

void MinimapIcon::StayForLife(IView& view) {
    auto* mortal = Engine::As<IDeathView>(&view);
    if (!mortal) return;
    mortal->Death.Add(&targetEvents, [this](int) { LetGo(); });
    // A target that is dead already has had its event, so it is let go at once.
    if (mortal->IsDead()) LetGo();
}

void MinimapIcon::LetGo() {
    targetEvents.Clear();
    target = nullptr;
    GetObject().SetActive(false);
}

void MinimapIcon::UpdateFaction(Faction playerFaction) {
    currentPlayerFaction = playerFaction;
    if (auto* unit = Engine::As<IPositionView>(target.Get())) Place(unit->GetPosition());
}

bool MinimapIcon::IsOurs() const { return target && GetSide(target->GetFaction()) == Client::Side::Ally; }

void MinimapIcon::Place(Vec2 position) {
    constexpr float scaleFactor = 106;  // so many units of the world are 800 of the map
    // A unit at (53, 0) lands at (400, 0), or at (-400, 0) when `TeamB` looks.
    iconPos = position * ((currentPlayerFaction == Faction::TeamB ? -800 : 800) / scaleFactor);
    GetObject().GetRect()->SetAnchoredPosition(iconPos);
}

void MinimapIcon::OnFrame(float) { IsFree() ? LetGo() : UpdateIcon(); }

}  // namespace Game
