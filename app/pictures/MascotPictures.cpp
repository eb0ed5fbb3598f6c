// Pictures of the mascot beside the home screen: how it greets, what it points at, and how it likes the player's karma.
#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "menu/tutorial/mascot/MascotController.h"
#include "peers/stage/Stage.h"

namespace {

void ShowMascot() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    stage.Run(0.5);
    stage.TakePicture("mascot");
    stage.Run(6);
    stage.Tap("mascotButton");
    stage.Run(1);
    stage.TakePicture("mascot, a question");
    stage.Tap("cancelButton01");
    stage.Run(6);
    auto* mascot = Engine::Scenes::FindFirst<Menu::Tutorial::MascotController>();
    if (!mascot) return;
    mascot->OnPopupClosed("battlereward");
    stage.Run(1.5);
    stage.TakePicture("mascot, good karma");
    stage.Run(6);
    mascot->OnPaused(true);
    Engine::Clock::SetUtcTicks(Engine::Clock::UtcTicks() + 600 * Engine::Clock::TicksPerSecond);
    mascot->OnPaused(false);
    stage.Run(1);
    stage.TakePicture("mascot asleep");
}
ENGINE_PICTURES(21, ShowMascot);

}  // namespace
