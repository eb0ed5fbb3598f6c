// `EffectObject`: something that is seen for a while, and then goes by itself. For templates.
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
