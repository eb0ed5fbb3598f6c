// `MinimapIcon`: stands on the minimap for something of the battle, and goes where that goes. Each kind of thing has a
// class that derives from it; `Minimap` makes the icons.
#pragma once

#include "engine/core/Subscriptions.h"
#include "engine/ui/Image.h"
#include "game/IObject.h"

namespace Game {

class MinimapIcon : public Engine::Component {
public:
    static constexpr bool NeedsRect = true;

    /// Follows it from now on, and nobody else any more.
    void SetTarget(IView& view);
    const Engine::Ref<IView>& GetTarget() const { return target; }
    ObjectType GetTargetType() const { return targetType; }
    /// Its target is gone or dead: the next of its kind takes the icon.
    bool IsFree() const { return !target || target->IsDestroyed() || target->GetObjectId() != targetId; }
    /// The side that looks at the map has its base in the lower left corner.
    virtual void UpdateFaction(Faction playerFaction);
    /// From the middle of the map's picture.
    Engine::Vec2 GetIconPos() const { return iconPos; }

    void OnFrame(float dt) final;

protected:
    virtual void OnSetTarget(IView& view) = 0;
    /// Each frame, while its target lives.
    virtual void UpdateIcon() {}
    void Place(Engine::Vec2 position);
    /// Lets go of its target when that dies.
    void StayForLife(IView& view);
    /// As the player sees it.
    bool IsOurs() const;
    Faction GetPlayerFaction() const { return currentPlayerFaction; }

    Engine::Subscriptions targetEvents;

private:
    /// Hides until it gets another target.
    void LetGo();

    Engine::Ref<IView> target;
    int targetId = 0;  // views are used again
    ObjectType targetType{};
    Engine::Vec2 iconPos;
    Faction currentPlayerFaction = Faction::Neutral;
};

/// A picture for what is ours, and one for what is theirs.
struct SidedSprite {
    Engine::SpriteRef ally, enemy;

    const Engine::SpriteRef& Get(bool isOurs) const { return isOurs ? ally : enemy; }
};

}  // namespace Game
