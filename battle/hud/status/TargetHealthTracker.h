// `TargetHealthTracker`: the unit that the player's hero has in his sights, and how much of it is left. Only for
// players who switch it on, and never for minions.
#pragma once

#include "engine/core/Subscriptions.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Game {

class IView;
class KsatriyaView;

class TargetHealthTracker : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void SetOwner(KsatriyaView* view);
    void SetHealthTrackerTarget(IView* target);
    void SetTargetDisplay(const IView& target);
    void UpdateHpBar();

    Engine::Ref<Engine::Image> targetIcon, healthBar;
    Engine::Ref<Engine::Text> healthText;

    Engine::Subscriptions hero, target;
    Engine::Ref<IView> targetView;
    float currentHp = 0, maxHp = 0;
};

}  // namespace Game
