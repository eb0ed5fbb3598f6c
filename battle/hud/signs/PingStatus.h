// `PingStatus`: how long a message to the battle server and back takes.
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Text.h"

namespace Game {

class PingStatus : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnPingUpdated(float ping);

    Engine::Ref<Engine::Text> pingText;
};

}  // namespace Game
