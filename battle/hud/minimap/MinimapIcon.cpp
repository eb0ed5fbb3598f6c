#include "battle/hud/minimap/MinimapIcon.h"

#include "battle/views/ViewCapabilities.h"

namespace Game {

using Engine::Vec2;

void MinimapIcon::SetTarget(IView& view) {
    targetEvents.Clear();
    target = &view;
    targetType = view.GetObjectType();
    if (auto* unit = Engine::As<IPositionView>(&view)) {
        unit->GetPosition().Changed.Add(&targetEvents, [this](Vec2 position) { Place(position); });
        Place(unit->GetPosition());
    }
    OnSetTarget(view);
}

void MinimapIcon::UpdateFaction(Faction playerFaction) {
    currentPlayerFaction = playerFaction;
    if (auto* unit = Engine::As<IPositionView>(target.Get())) Place(unit->GetPosition());
}

bool MinimapIcon::IsOurs() const {
    const Faction ours = currentPlayerFaction == Faction::Neutral ? Faction::TeamA : currentPlayerFaction;
    return target && target->GetFaction() == ours;
}

void MinimapIcon::Place(Vec2 position) {
    constexpr float scaleFactor = 106;  // so many units of the world are 800 of the map
    iconPos = position * ((currentPlayerFaction == Faction::TeamB ? -800 : 800) / scaleFactor);
    GetObject().GetRect()->SetAnchoredPosition(iconPos);
}

void MinimapIcon::OnFrame(float) {
    if (target && !target->IsDestroyed()) {
        UpdateIcon();
    } else if (targetType == ObjectType::Minion) {
        GetObject().SetActive(false);  // the next one takes it
    } else {
        Engine::Destroy(this);
    }
}

}  // namespace Game
