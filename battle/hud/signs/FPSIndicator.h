// `FPSIndicator`: tells testers how long a frame takes.
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Text.h"

namespace Game {

class FPSIndicator : public Engine::Component {
public:
    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> fpsText;
    float deltaTime = 0;  // smoothed, in seconds
    int updateCount = 0;
};

}  // namespace Game
