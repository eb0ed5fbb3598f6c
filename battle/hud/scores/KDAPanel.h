// `KDAPanel`: how many the player has killed, how often he has died, and how often he has helped.
#pragma once

#include "engine/core/Subscriptions.h"
#include "engine/ui/Text.h"

namespace Game {

class KsatriyaView;

class KDAPanel : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnPlayerKsatriyaChanged(KsatriyaView* view);

    Engine::Ref<Engine::Text> killCount, deathCount, assistCount;
    Engine::Subscriptions player;
};

}  // namespace Game
