/*
 * Shows a turning icon while a count of workers is above zero. `Enter` shows it for the first
 * worker, and `Leave` hides it after the last, at once or through `HideLater`. Both measure from
 * `start`, which also sets the icon's angle.
 */
#include "foundation/Busy.h"

#include "engine/core/Loop.h"
#include "engine/scene/RectTransform.h"

namespace Foundation {

ENGINE_COMPONENT(Busy);

namespace {
constexpr double ShortestTime = 0.2;
constexpr float TurnsPerSecond = 1;
constexpr float IconSize = 80;
}  // namespace

void Busy::Fields(Engine::FieldList& f) { f.Beside<Engine::Image>().Optional("loadingIcon", loadingIcon); }

void Busy::CompletePlainly() {
    GetObject().GetRect()->Stretch();
    Get<Engine::Image>()->SetColor({0, 0, 0, 0});
    if (!loadingIcon) {
        loadingIcon = &Engine::SceneObject::Create("loadingIcon", &GetObject()).Add<Engine::Image>();
        loadingIcon->GetObject().GetRect()->SetSizeDelta({IconSize, IconSize});
    }
    GetObject().SetActive(false);
}

void Busy::OnCreated() {
    Get<Engine::Image>()->SetTakesTouches(false);
    if (loadingIcon) loadingIcon->SetTakesTouches(false);
    if (working == 0) GetObject().SetActive(false);  // a template that shows it
}

void Busy::OnFrame(float) {
    if (!loadingIcon) return;
    const double turns = (Engine::Clock::Real() - start) * TurnsPerSecond;
    // Runs from 0 down towards -360 and starts over: 2.25 turns give -90.
    const auto angle = static_cast<float>(360 * (std::floor(turns) - turns));
    loadingIcon->GetTransform().SetLocalRotation(Engine::AngleAxis(angle, {0, 0, 1}));
}

void Busy::Enter() {
    if (working++ > 0) return;
    // A sign still lingering from earlier work keeps its start, so the icon doesn't jump.
    if (!GetObject().IsSelfActive()) start = Engine::Clock::Real();
    GetObject().SetLastSibling();
    GetObject().SetActive(true);
}

void Busy::Leave() {
    if (--working > 0) return;
    // Shown at 10.0 and left at 10.05, it stays for another 0.15 s.
    const double rest = start + ShortestTime - Engine::Clock::Real();
    if (rest > 0) {
        Forget(HideLater(rest));
    } else {
        GetObject().SetActive(false);
    }
}

Engine::Task<void> Busy::HideLater(double seconds) {
    co_await Engine::RealTime(seconds * 1000);
    // Somebody may have begun during the wait, and then the sign has to stay.
    if (working == 0) GetObject().SetActive(false);
}

}  // namespace Foundation
