// `AFKNotificationController`: warns the player whom the server takes for absent.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"
#include "engine/ui/Text.h"

namespace Game {

class KsatriyaView;

class AFKNotificationController : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnPlayerKsatriyaChanged(KsatriyaView* view);
    void OnAfkChanged(bool afk);

    Engine::Ref<Engine::Text> warningText;
    Engine::Subscriptions player;
    Engine::Tween tweener;
    bool isShown = false;
};

}  // namespace Game
