// `ModeButton`: a button that starts one of the game modes. The mode wheel shows one at a time.
#pragma once

#include "engine/core/Enum.h"
#include "foundation/Button.h"
#include "foundation/Tappable.h"

namespace Menu::Shell {

ENGINE_ENUM(LobbyModeId, std::int32_t, None = 0, Classic = 1, Custom = 2, Ranked = 3);

class ModeButton : public Foundation::Tappable {
public:
    Engine::Event<LobbyModeId> ButtonUp;

    LobbyModeId GetMode() const { return mode; }
    void SetMode(LobbyModeId newMode) { mode = newMode; }
    void EnableInput() { Get<Engine::Image>()->SetTakesTouches(true); }
    void DisableInput() { Get<Engine::Image>()->SetTakesTouches(false); }
    /// Looks disabled as long as that runs.
    void ShowUnderWay(Engine::Task<void> action) { Forget(LookDisabled(std::move(action))); }

    void OnCreated() override;
    void OnDestroyed() override { ButtonUp.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    void Refresh(bool isHeld);
    Engine::Task<void> LookDisabled(Engine::Task<void> action);

    LobbyModeId mode{};
    bool isUnderWay = false;
};

}  // namespace Menu::Shell
