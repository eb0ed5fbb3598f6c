// `DeadUIManager`: shown while the player's hero is dead: how long still, and a button to come back at once, which only
// so many times can be used in a match. The server decides whether that happens.
#pragma once

#include "engine/core/Subscriptions.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "game/ObjectState.h"

namespace Game {

class KsatriyaView;

class DeadUIManager : public Engine::Component {
public:
    /// With the object id of the hero who is to come back.
    Engine::Event<int> BuybackEvent;

    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnPlayerKsatriyaChanged(KsatriyaView* view);
    void OnStateChanged(ObjectState state);
    /// Until the hero comes back, in milliseconds.
    int GetWait() const;
    void UpdateDeathTimer();
    void UpdateBuyBackButton();

    Engine::Ref<Engine::Text> respawnTimeText, remainingBuyBackText, buyBackTimerText;
    Engine::Ref<Foundation::Button> buybackButton;
    // How the button looks when it can be used, and when it can't yet.
    Engine::Ref<Engine::SceneObject> canBuyBackGOBJ, cannotBuyBackGOBJ;

    Engine::Ref<KsatriyaView> ksatriyaView;
    Engine::Subscriptions hero, battle;
};

}  // namespace Game
