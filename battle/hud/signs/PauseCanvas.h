// `PauseCanvas`: says that the match is paused.
#pragma once

#include "engine/scene/Component.h"

namespace Game {

class PauseCanvas : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnInitialized();
    void OnPausedChanged(bool paused);
};

}  // namespace Game
