/*
 * Lets a figure stand, walk left or walk right, with a new random choice whenever a timer runs
 * out. Each frame settles the state first, then Walk moves place and advances the pose, and
 * StandInRoom turns place into a position on the background as drawn. Since place, the borders and
 * the speed are in units of the room's full width, they hold at any screen size.
 */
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
    constexpr float PlainSpeed = 160;
    character->SetDesign({.body = "hero", .number = 1, .bearing = Client::Bearing::Fighter});
    character->GetObject().GetRect()->SetSizeDelta({0, 0});  // a place of its own, before the room
    speed = PlainSpeed;
}

void MyRoomCharaMovementController::OnStarted() {
    // With a full timer and the state Idle, the figure stands still before its first choice.
    currentTimer = moveTimer;
    character->GetTransform().SetLocalEuler({0, Ahead - Aside, 0});
    background->SetSprite(Client::ClientResourceManager::LoadSprite("asset/ui/room", "room"));
}

void MyRoomCharaMovementController::OnFrame(float dt) {
    if (currentTimer <= 0) {
        // The cast relies on the order of State, and the same state may come up twice running.
        currentState = State(Random::Whole(0, 2));
        currentTimer = moveTimer;
    } else {
        currentTimer -= dt;
    }
    if (currentState == State::Idle) {
        character->Hold(Client::Movement::Stand, 0);  // looking where he went
    } else {
        Walk(currentState == State::WalkLeft ? -1 : 1, dt);
    }
    StandInRoom();
}

void MyRoomCharaMovementController::Walk(int way, float dt) {
    const bool isLeft = way < 0;
    // At a border only the state changes, and the figure moves again in the next frame. It can
    // overstep by one frame's way: from 699 at speed 160, a frame of 0.05 s leads to 707.
    if (isLeft ? place <= leftBorder : place >= rightBorder) {
        currentState = isLeft ? State::WalkRight : State::WalkLeft;
        return;
    }
    place += float(way) * speed * dt;
    constexpr float Stride = 190;  // in a round of the walk
    // Keeps only the fraction of a round: 0.9 plus 0.2 gives 0.1.
    step = std::fmod(step + speed * dt / Stride, 1.0f);
    character->Hold(Client::Movement::Walk, step);
    character->GetTransform().SetLocalEuler({0, Ahead + float(way) * Aside, 0});
}

/// The room is as large as the screen leaves it.
void MyRoomCharaMovementController::StandInRoom() {
    constexpr float Width = 1856, Size = 1.5f, Floor = 0.16f;
    const Rect room = background->GetDrawnArea();
    // Drawn 928 wide, the room has a scale of 0.5, so place 700 lands at 350 and the figure's
    // scale is 0.75.
    const float scale = room.width / Width;
    RectTransform& rect = *character->GetObject().GetRect();
    rect.SetLocalScale(Size * scale);
    rect.SetAnchoredPosition({place * scale, room.y + Floor * room.height});
}

}  // namespace Menu::Community
