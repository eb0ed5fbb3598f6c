// `SpectateController`: lets a spectator leave the match.
#pragma once

#include "foundation/Button.h"

namespace Game::Spectate {

class SpectateController : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f("quitButton", quitButton); }

private:
    Engine::Ref<Foundation::Button> quitButton;
};

}  // namespace Game::Spectate
