#include "battle/hud/signs/FPSIndicator.h"

#include "client/session/Login.h"
#include "engine/core/Clock.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(FPSIndicator);
ENGINE_SHEET(FPSIndicator, "@measures fpsText");

void FPSIndicator::OnCreated() { GetObject().SetActive(fpsText && Client::SessionData::TesterAccount); }

void FPSIndicator::OnFrame(float) {
    constexpr int Every = 4;
    constexpr float Weight = 0.1f;
    if (++updateCount < Every) return;
    updateCount = 0;
    deltaTime += (Clock::UnscaledDelta() - deltaTime) * Weight;
    fpsText->SetText(fmt::format("{:.1f} ms ({:.0f} fps)", deltaTime * 1000, deltaTime > 0 ? 1 / deltaTime : 0));
}

void FPSIndicator::Fields(FieldList& f) { f.Beside<Canvas>()("fpsText", fpsText); }

}  // namespace Game
