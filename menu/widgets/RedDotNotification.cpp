/*
 * Refreshes a badge in two ways: an action starts a read through `Reading`, which repeats it until
 * nothing is missing, while `OnFrame` keeps one automatic refresh running at a time. A change that
 * comes during a read starts no second one but makes the first go round again. `OnStarted` makes
 * sure that there is a dot, which `SetShown` and `SetCount` need.
 */
#include "menu/widgets/RedDotNotification.h"

#include "client/session/Doubted.h"
#include "engine/core/Clock.h"
#include "engine/core/Wait.h"
#include "engine/ui/Image.h"
#include "engine/ui/Look.h"

namespace Menu {

Engine::SceneObject& AddRedDot(Engine::SceneObject& button) {
    constexpr Engine::Vec2 Size{30, 30}, Corner{1, 1}, Place{-12, -12};
    Engine::SceneObject& object = Engine::SceneObject::Create("notificationObject", &button);
    auto& dot = object.Add<Engine::Image>();
    dot.SetSprite(Engine::FindLook("dot"));
    dot.SetTakesTouches(false);
    Engine::RectTransform& rect = *object.GetRect();
    rect.SetAnchors(Corner, Corner);
    rect.SetSizeDelta(Size);
    rect.SetAnchoredPosition(Place);
    return object;
}

void RedDotNotification::OnEnabled() {
    if (hasStarted) OnActionTriggered();
}

void RedDotNotification::OnStarted() {
    hasStarted = true;
    if (!notificationObject) notificationObject = &AddRedDot(GetObject());
    SetShown(false);
    Client::SessionData::Doubted.Add(this, &RedDotNotification::OnActionTriggered);
    OnStart();
}

void RedDotNotification::SetCount(int count) {
    // A number from the template keeps its look. Otherwise one is made once, and the dot is
    // resized to 48 by 44 to hold it.
    if (!countText) {
        constexpr Engine::Vec2 Size{48, 44};
        constexpr float LetterSize = 26;
        notificationObject->GetRect()->SetSizeDelta(Size);
        countText = &Engine::SceneObject::Create("countText", notificationObject.Get()).Add<Engine::Text>();
        countText->GetObject().GetRect()->Stretch();
        countText->SetAlignment(Engine::Alignment::MiddleCenter);
        countText->SetFontSize(LetterSize);
        countText->SetBold(true);
        countText->SetTakesTouches(false);
    }
    countText->SetText(std::to_string(count));
    SetShown(count > 0);
}

void RedDotNotification::OnFrame(float) {
    if (!refreshingTask.IsRunning()) refreshingTask = RefreshDataAuto();
}

void RedDotNotification::OnDisabled() {
    reading.Stop();
    // With 0 here, the next enabling begins a new read; any other value would only mark the old
    // one as outdated.
    readingSince = 0;
}

void RedDotNotification::OnActionTriggered() {
    if (!IsActiveAndEnabled()) return;
    if (readingSince == 0) return reading.Begin([this] { return Refresh(); });
    // A read begun at 12.0 is outdated by a change at 12.4, but not by one told at 12.0 itself.
    isOutdated |= Engine::Clock::Real() > readingSince;
}

Engine::Task<> RedDotNotification::Refresh() {
    do {
        // Cleared before the read, so that a change told while it waits still causes another turn.
        isOutdated = false;
        readingSince = Engine::Clock::Real();
        co_await RefreshDataByAction();
    } while (isOutdated);
    readingSince = 0;
    reading.End();
}

void RedDotNotification::AskAgain() {
    // Marks the present round as missed: `End` then doesn't stop the reading, and the next round
    // follows after its pause.
    if (const auto& refresh = Engine::Errand::Current()) refresh->OnMissed();
}

Engine::Task<> RedDotNotification::RefreshDataAuto() {
    constexpr int Pause = 30'000;
    co_await Engine::RealTime(Pause);
}

}  // namespace Menu
