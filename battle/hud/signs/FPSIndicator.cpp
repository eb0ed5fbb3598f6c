// `FPSIndicator`: tells testers how long a frame takes.
#include "client/session/Login.h"
#include "engine/core/Clock.h"
#include "engine/scene/Component.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"

namespace Game {

using namespace Engine;

// Takes the time of one frame in four and smooths it, so that the number stays readable.
class FPSIndicator : public Component {
public:
    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(FieldList& f) override;

private:
    Ref<Text> fpsText;
    float deltaTime = 0;  // smoothed, in seconds
    int updateCount = 0;
};

ENGINE_COMPONENT(FPSIndicator);
ENGINE_SHEET(FPSIndicator, "@measures fpsText");

// `OnFrame` uses `fpsText` without a check and relies on the object being off when there is no
// text.
void FPSIndicator::OnCreated() { GetObject().SetActive(fpsText && Client::SessionData::TesterAccount); }

void FPSIndicator::OnFrame(float) {
    constexpr int Every = 4;
    constexpr float Weight = 0.1f;
    if (++updateCount < Every) return;
    updateCount = 0;
    // Moves a tenth of the way to the new value. At a steady 20 ms the first results are 2 and 3.8
    // ms, so the display starts too low and climbs.
    deltaTime += (Clock::UnscaledDelta() - deltaTime) * Weight;
    // The rate is 0 as long as no time was measured, which avoids a division by zero.
    fpsText->SetText(fmt::format("{:.1f} ms ({:.0f} fps)", deltaTime * 1000, deltaTime > 0 ? 1 / deltaTime : 0));
}

void FPSIndicator::Fields(FieldList& f) { f.Beside<Canvas>()("fpsText", fpsText); }

}  // namespace Game
