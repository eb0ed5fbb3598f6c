// `EffectObject`: an effect that hides by itself after a while. Only used by artists' templates.
#include "engine/scene/Component.h"

namespace Game {

class EffectObject : public Engine::Component {
public:
    void OnStarted() override { Engine::Destroy(&GetObject(), delay); }
    void Fields(Engine::FieldList& f) override { f("delay", delay); }

private:
    float delay = 0;  // in seconds
};

ENGINE_COMPONENT(EffectObject);

}  // namespace Game
