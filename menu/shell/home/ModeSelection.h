// `ModeSelection`: the way from the home screen into a match: a wheel that shows one way to play at a time. Pressing it
// makes a party, or opens the list of custom rooms. Who has a party or a room already sees `MinimizedLobbyMode`
// instead.
#pragma once

#include "engine/animation/ParticleEffect.h"
#include "engine/animation/Tween.h"
#include "engine/core/RequestNumber.h"
#include "engine/scene/PlainTemplate.h"
#include "foundation/ActionSlot.h"
#include "menu/shell/home/ModeButton.h"
#include "menu/widgets/HomeWidget.h"

namespace Menu::Shell {

class ModeSelection : public HomeWidget, public Engine::IPlainTemplate {
public:
    void OnMenuChanged(const std::string& path) override;
    void OnCreated() override;
    void OnDestroyed() override { tweener.Kill(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// Unless the player has a party or a room.
    Engine::Task<> ShowIfFree();
    void SetSeen(bool seen);

    void NextMode() { Forget(Turn(1)); }
    void PrevMode() { Forget(Turn(-1)); }
    Engine::Task<> Turn(int direction);
    void ShowMode();
    Engine::Task<> CheckHappyHour();

    void OnModeSelected(LobbyModeId mode);
    Engine::Task<> SelectMode(LobbyModeId mode);

    std::vector<Engine::Ref<ModeButton>> modeButtons;
    Engine::Ref<Foundation::Button> prevMode, nextMode;
    /// Stands around the effects in artists' templates.
    Engine::Ref<Engine::SceneObject> vfxParent;
    Engine::Ref<Engine::ParticleEffect> fireFX, explosionFX;
    Engine::Ref<Engine::SceneObject> wheel;
    /// In the middle of the wheel, upright.
    Engine::Ref<Engine::Image> modeIcon;
    Engine::Ref<Foundation::Button> happyHourIndicator, happyHourPassiveIndicator;
    /// In the weeks of an event they look different.
    Engine::Ref<Engine::SceneObject> eventHappyHourIndicator, eventHappyHourPassiveIndicator;
    /// Of both effects, for each place of the wheel.
    std::vector<Engine::Color> fireColor;

    int currentIndex = 0;
    float rotationTarget = 0;
    Engine::Tween tweener;
    Engine::RequestNumber visibilityChecks, happyHourChecks;
    Foundation::ActionSlot selectModeTask;
};

}  // namespace Menu::Shell
