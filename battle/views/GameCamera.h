// `GameCamera`: looks down on the battle and follows the player's own hero. The own base always lies at the bottom of
// the screen: for team B the view is turned round.
//
//     if (const auto camera = GameCamera::Current()) bar.SetRotation(camera->GetTransform().GetRotation());
#pragma once

#include "client/SettingsAppliers.h"
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"
#include "game/Capabilities.h"

namespace Game {

class KsatriyaView;

class GameCamera : public Engine::Component, public Client::IGameCamera {
public:
    /// The live one, or none.
    static Engine::Ref<GameCamera> Current() { return current; }

    /// Follows the running battle from now on, and shows where the player's hero will start.
    void Initialize(int playerIndex);
    /// None leaves the camera where it is.
    void SetTarget(IView* view);
    /// From the point that it looks at, as team A has it.
    void SetOffset(const Engine::Vec3& offset) override;
    /// Looks there at once.
    void ForcePosition(const Engine::Vec3& point);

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
    void OnPlayerKsatriyaChanged(KsatriyaView* view);
    void OnDeath(IDeath& unit, IObject* source, int timeStamp);
    /// Of team B, or of none.
    void LookFrom(bool isTeamB);
    Engine::Vec3 Clamp(const Engine::Vec3& point) const;

    inline static Engine::Ref<GameCamera> current;

    // Scene values
    Engine::Vec3 offset{0, 14, -14};
    Engine::Vec2 lowest{-50, -50}, highest{50, 50};

    Engine::Ref<IView> target;
    Engine::Vec3 targetPosition{0, 0, 0};
    bool isTurned = false;
    /// An ancient has fallen: nothing else matters any more.
    bool battleFinish = false;
    // Where zooming leads to, and how far it has come.
    Engine::Vec3 zoomOffset{0, 0, 0}, forwardOffset{0, 0, 0};
    Engine::Vec3 zoom{0, 0, 0}, forward{0, 0, 0};
    double shakesUntil = 0;
};

}  // namespace Game
