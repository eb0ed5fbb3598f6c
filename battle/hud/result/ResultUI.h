// `ResultUI`: waits for the end of the battle, and a moment later shows who has won.
#pragma once

#include "engine/core/Subscriptions.h"
#include "engine/render/Camera.h"
#include "engine/scene/Component.h"
#include "game/GameState.h"

namespace Game {

class ResultUI : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f.Link("uiCamera", uiCamera); }

private:
    Engine::Task<> ShowResult(MatchResultType matchResult);

    Engine::Ref<Engine::Camera> uiCamera;
    Engine::Subscriptions battle;
};

}  // namespace Game
