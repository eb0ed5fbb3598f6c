// `Rod`: the rod of the blessing's cannon. It swings, shoots its hook in its direction, and pulls in what the hook has
// caught.
#pragma once

#include "engine/audio/Sound.h"
#include "menu/guild/blessing/Hook.h"

namespace Menu::Guilds::Blessing {

enum class RodState : std::uint8_t { NONE, Rotating, Hooking, Retracting };

class Rod : public Engine::Component {
public:
    /// A thing has been pulled in.
    Engine::Event<IHookable&> ObjectObtained;

    void Initialize();
    void Activate() { ChangeState(RodState::Rotating); }
    void Deactivate();
    /// Shoots the hook. Does nothing unless the rod swings.
    void StartHooking();
    /// With each physics step of the game.
    void OnUpdate();
    void Silence() { Engine::Sound::Stop(std::exchange(sfx, 0)); }
    RodState CurrentState() const { return currentState; }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void ChangeState(RodState state);
    void OnColliderHit(IHookable* hit);
    void GetObtained();
    void ResetData();
    void ShowAt(float hookPosY);

    Engine::Ref<Engine::RectTransform> parentTransform, rodTransform, cannonMouthTransform;
    /// Between the mouth and the hook, which an artist's rod does without.
    Engine::Ref<Engine::RectTransform> rope;
    Engine::Ref<Hook> hook;
    std::vector<Engine::Ref<Engine::SceneObject>> cannonVFX;

    RodState currentState = RodState::NONE;
    bool rotatingLeft = false;
    float currentHookPosY = 0, rotation = 0, retractingSpeed = 0;
    Engine::Ref<IHookable> currentItem;
    Engine::PlayingId sfx = 0;
};

}  // namespace Menu::Guilds::Blessing
