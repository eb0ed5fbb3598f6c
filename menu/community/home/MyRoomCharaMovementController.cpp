#include "menu/community/home/MyRoomCharaMovementController.h"

#include "client/ClientResourceManager.h"
#include "engine/ui/Sheet.h"

namespace Menu::Community {

using namespace Engine;

ENGINE_COMPONENT(MyRoomCharaMovementController);
ENGINE_SHEET(MyRoomCharaMovementController, "background:1");

namespace {

/// How somebody stands who looks at us, and how far he turns to walk.
constexpr float Ahead = 180, Aside = 75;

}  // namespace

void MyRoomCharaMovementController::Fields(FieldList& f) {
    f("background", background)("character", character);
    f.Optional("leftBorder", leftBorder).Optional("rightBorder", rightBorder).Optional("speed", speed);
    f.Optional("moveTimer", moveTimer);
}

void MyRoomCharaMovementController::CompletePlainly() {
    constexpr float Size = 1.6f, AboveFloor = 56, PlainSpeed = 160;
    character->SetDesign({.body = "hero", .number = 1, .bearing = Client::Bearing::Fighter});
    RectTransform& rect = *character->GetObject().GetRect();
    rect.SetAnchors({0.5f, 0}, {0.5f, 0});
    rect.SetAnchoredPosition({0, AboveFloor});
    rect.SetLocalScale(Size);
    rect.SetLocalEuler({0, Ahead, 0});
    speed = PlainSpeed;
}

void MyRoomCharaMovementController::OnStarted() {
    currentTimer = moveTimer;
    background->SetSprite(Client::ClientResourceManager::LoadSprite("asset/ui/room", "room"));
}

void MyRoomCharaMovementController::OnFrame(float dt) {
    if (currentTimer <= 0) {
        currentState = State(Random::Whole(0, 2));
        currentTimer = moveTimer;
    } else {
        currentTimer -= dt;
    }
    if (currentState == State::Idle) {
        character->Hold(Client::Movement::Stand, 0);
        character->GetTransform().SetLocalEuler({0, Ahead, 0});
    } else {
        Walk(currentState == State::WalkLeft ? -1 : 1, dt);
    }
}

void MyRoomCharaMovementController::Walk(int way, float dt) {
    RectTransform& rect = *character->GetObject().GetRect();
    const bool isLeft = way < 0;
    const Vec2 place = rect.GetAnchoredPosition();
    if (isLeft ? place.x <= leftBorder : place.x >= rightBorder) {
        currentState = isLeft ? State::WalkRight : State::WalkLeft;
        return;
    }
    rect.SetAnchoredPosition({place.x + float(way) * speed * dt, place.y});
    rect.SetLocalEuler({0, Ahead + float(way) * Aside, 0});
    constexpr float Stride = 190;  // in a round of the walk
    step = std::fmod(step + speed * dt / Stride, 1.0f);
    character->Hold(Client::Movement::Walk, step);
}

}  // namespace Menu::Community
