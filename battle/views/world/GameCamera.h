// `GameCamera`: looks down on the battle and follows the player's own hero. The own base always lies at the bottom of
// the screen: for team B the view is turned round. The player may look around, by dragging or on the minimap; walking
// and attacking lead back to the hero. When an ancient falls, the camera goes there and stays.
//
//     if (const auto camera = GameCamera::Current()) bar.SetRotation(camera->GetTransform().GetRotation());
#pragma once

#include "client/settings/SettingsAppliers.h"
#include "engine/core/Maths.h"
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"
#include "game/Capabilities.h"

namespace Game {

class KsatriyaView;

class GameCamera : public Engine::Component, public Client::IGameCamera {
public:
    /// The battle's camera, or none.
    static Engine::Ref<GameCamera> Current() { return current; }

    /// Listens to the battle's controls from now on, and shows where the player's hero will start.
    void Initialize(int playerIndex);
    /// Follows that unit a second later. With none the camera stays where it is.
    void SetTarget(IView* view);
    /// The way from the point that the camera looks at to the camera, for team A.
    void SetOffset(const Engine::Vec3& offset) override;
    /// Looks at that point at once, without a movement.
    void ForcePosition(const Engine::Vec3& point);

    /// Where a point is seen: to the right of the screen's middle, and above it. The last number is the size of things
    /// there, which is 1 at the usual distance.
    Engine::Vec3 See(const Engine::Vec3& point) const;

    // For aiming: backs away, and looks ahead of the hero.
    void ZoomOut(float distance);
    void ZoomBack() { zoomOffset = {0, 0, 0}; }
    void ZoomFront(Engine::Vec2 ahead) { forwardOffset = Engine::FromGround(ahead); }

    /// The player's hero was hit hard.
    void StartShaking();

    void OnCreated() override;
    void OnLateFrame() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnDeath(IDeath& unit, IObject* source, int timeStamp);
    void OnRespawned();
    Engine::Task<> BeginToFollow();

    // The player looks around.
    void OnCameraDragged(Engine::Vec2 way);
    void OnCameraDragEnded();
    void OnMinimapDragged(Engine::Vec2 place);
    void ReturnToHero();

    /// Turns the camera to the side of team B, or to the other one.
    void LookFrom(bool isTeamB);
    Engine::Vec3 GetOffset() const;
    Engine::Vec3 Clamp(const Engine::Vec3& point) const;

    inline static Engine::Ref<GameCamera> current;

    // Scene values
    Engine::Vec3 offset{0, 14, -14};
    Engine::Vec2 lowest{-50, -50}, highest{50, 50};
    /// How far it goes when a finger is dragged over the whole height of the screen.
    float sensitivity = 5;
    Engine::Ref<Engine::Transform> listener;

    Engine::Ref<IView> target;
    Engine::Subscriptions hero;
    Engine::Vec3 targetPosition{0, 0, 0};
    bool isTurned = false;
    bool startingCamera = true;
    /// Until then the camera jumps to a hero that has come back to life, wherever that is.
    double jumpsUntil = 0;

    Engine::Vec2 controlOffset;     // by dragging
    bool positionOverride = false;  // it stays where it is, whatever the hero does
    bool minimapControl = false;    // a finger is on the minimap
    /// An ancient has fallen: the camera ignores everything else.
    bool battleFinish = false;

    // The goal of the zoom, and its present state.
    Engine::Vec3 zoomOffset{0, 0, 0}, forwardOffset{0, 0, 0};
    Engine::Vec3 zoom{0, 0, 0}, forward{0, 0, 0};
    double shakesUntil = 0;
};

}  // namespace Game
