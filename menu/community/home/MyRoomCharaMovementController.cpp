#include "menu/community/home/MyRoomCharaMovementController.h"

#include "client/ClientResourceManager.h"
#include "engine/ui/Sheet.h"

namespace Menu::Community {

using namespace Engine;
using Client::ClientResourceManager::LoadSprite;

ENGINE_COMPONENT(MyRoomCharaMovementController);
ENGINE_SHEET(MyRoomCharaMovementController, "background:1");

void MyRoomCharaMovementController::Fields(FieldList& f) {
    f("background", background)("character", character);
    f.Optional("leftBorder", leftBorder).Optional("rightBorder", rightBorder).Optional("speed", speed);
    f.Optional("moveTimer", moveTimer);
}

void MyRoomCharaMovementController::CompletePlainly() {
    constexpr float Height = 360, AboveFloor = 40, PlainSpeed = 160;
    RectTransform& rect = *character->GetObject().GetRect();
    rect.SetAnchors({0.5f, 0}, {0.5f, 0});
    rect.SetPivot({0.5f, 0});
    rect.SetSizeDelta({Height * 0.8f, Height});
    rect.SetAnchoredPosition({0, AboveFloor});
    speed = PlainSpeed;
}

void MyRoomCharaMovementController::OnStarted() {
    currentTimer = moveTimer;
    background->SetSprite(LoadSprite("asset/ui/room", "room"));
    if (!character->GetSprite()) character->SetSprite(LoadSprite("common/ksatriyaiconmvp", "KSA001"));
}

void MyRoomCharaMovementController::OnFrame(float dt) {
    if (currentTimer <= 0) {
        currentState = State(Random::Whole(0, 2));
        currentTimer = moveTimer;
    } else {
        currentTimer -= dt;
    }
    if (currentState != State::Idle) Walk(currentState == State::WalkLeft ? -1 : 1, dt);
}

void MyRoomCharaMovementController::Walk(int way, float dt) {
    RectTransform& rect = *character->GetObject().GetRect();
    const bool isLeft = way < 0;
    if (facingLeft != isLeft) {
        const Vec3 scale = rect.GetLocalScale();
        rect.SetLocalScale({-scale.x, scale.y, scale.z});
        facingLeft = isLeft;
    }
    const Vec2 place = rect.GetAnchoredPosition();
    if (isLeft ? place.x <= leftBorder : place.x >= rightBorder) {
        currentState = isLeft ? State::WalkRight : State::WalkLeft;
    } else {
        rect.SetAnchoredPosition({place.x + float(way) * speed * dt, place.y});
    }
}

}  // namespace Menu::Community
