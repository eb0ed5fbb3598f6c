// `MantraInfo`: a mantra of the hero that is watched, with the face of its button.
#pragma once

#include "battle/input/buttons/MantraButtonUI.h"
#include "engine/scene/PlainTemplate.h"

namespace Game::Spectate {

class MantraInfo : public MantraButtonUI, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
};

}  // namespace Game::Spectate
