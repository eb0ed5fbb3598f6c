/*
 * Keeps the bar above a unit in step with its life. Each late frame decides first whether the
 * canvas shows; only then does it turn the bar with the camera and call Refresh, which subclasses
 * extend.
 */
#include "battle/hud/ObjectInfo.h"

#include "battle/views/GameCamera.h"
#include "engine/scene/Transform.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(ObjectInfo);

namespace {

/// Templates name one for each kind of unit.
[[maybe_unused]] const bool isNamed = [] {
    // Names such as "Game::TowerObjectInfo" all lead to this one class.
    for (const char* kind : {"Tower", "Ancient", "MegaAncient", "Ward", "Creep", "Minion", "Raksasa", "Yaksa"}) {
        AddClassAlias(fmt::format("Game::{}ObjectInfo", kind), GetClass<ObjectInfo>());
    }
    return true;
}();

}  // namespace

void ObjectInfo::Initialize(IView& newView) { unit = As<IHpView>(&newView); }

void ObjectInfo::OnLateFrame() {
    const auto* seen = As<IVisionView>(unit.Get());
    const auto* mortal = As<IDeathView>(unit.Get());
    // A unit that has no vision or death view counts as seen and alive.
    canvas->SetEnabled(unit && (!seen || seen->visible) && !(mortal && mortal->IsDead()));
    if (!canvas->IsEnabled()) return;
    if (const auto camera = GameCamera::Current()) {
        GetTransform().SetRotation(camera->GetTransform().GetRotation());
    }
    Refresh();
}

float ObjectInfo::GetTotal() const { return unit->GetMaxHp(); }

void ObjectInfo::Refresh() {
    hpBar->SetFillAmount(unit->GetCurrentHp() / GetTotal());
}

}  // namespace Game
