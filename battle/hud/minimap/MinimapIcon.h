// `MinimapIcon`: the base of the minimap's icons. An icon shows an object of the battle, and follows it. Each kind of
// thing has a class that derives from it; `Minimap` makes the icons.
#pragma once

#include "engine/core/Subscriptions.h"
#include "engine/ui/Image.h"
#include "game/IObject.h"

namespace Game {

class MinimapIcon : public Engine::Component {
public:
    static constexpr bool NeedsRect = true;

    /// Follows this view from now on, in place of the one before.
    void SetTarget(IView& view);
    const Engine::Ref<IView>& GetTarget() const { return target; }
    ObjectType GetTargetType() const { return targetType; }
    /// Whether its target is gone or dead. The icon can then be used for another one.
    bool IsFree() const { return !target || target->IsDestroyed() || target->GetObjectId() != targetId; }
    /// Turns the icon's place for the side that looks at the map: its base is in the lower left corner.
    virtual void UpdateFaction(Faction playerFaction);
    /// The icon's place, measured from the middle of the map's picture.
    Engine::Vec2 GetIconPos() const { return iconPos; }

    void OnFrame(float dt) final;

protected:
    virtual void OnSetTarget(IView& view) = 0;
    /// Each frame, while its target lives.
    virtual void UpdateIcon() {}
    void Place(Engine::Vec2 position);
    /// Lets go of its target when that dies.
    void StayForLife(IView& view);
    /// Whether the target is on the player's side.
    bool IsOurs() const;
    Faction GetPlayerFaction() const { return currentPlayerFaction; }

    Engine::Subscriptions targetEvents;

private:
    /// Hides until it gets another target.
    void LetGo();

    Engine::Ref<IView> target;
    int targetId = 0;  // to notice when the target's view is reused
    ObjectType targetType{};
    Engine::Vec2 iconPos;
    Faction currentPlayerFaction = Faction::Neutral;
};

/// A picture for the player's side, and one for the enemies.
struct SidedSprite {
    Engine::SpriteRef ally, enemy;

    const Engine::SpriteRef& Get(bool isOurs) const { return isOurs ? ally : enemy; }
};

}  // namespace Game
