// `MyRoomCharaMovementController`: moves a figure that walks to and fro in a room, with pauses.
#pragma once

#include "client/figures/Figure.h"
#include "engine/core/Random.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"

namespace Menu::Community {

class MyRoomCharaMovementController : public Engine::Component, public Engine::IPlainTemplate {
public:
    void OnStarted() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

private:
    enum class State : std::uint8_t { Idle, WalkLeft, WalkRight };
    /// -1 to the left, 1 to the right. At the border it turns.
    void Walk(int way, float dt);
    void StandInRoom();

    Engine::Ref<Engine::Image> background;
    Engine::Ref<Client::Figure> character;
    /// Where it turns, and how far it goes in a second.
    float leftBorder = -700, rightBorder = 700, speed = 3;
    /// The seconds until the figure does something else.
    float moveTimer = 1;

    State currentState = State::Idle;
    float currentTimer = 0;
    float place = 0;
    float step = 0;  // of a round of the walk
};

}  // namespace Menu::Community
