/*
 * Counts down every frame from the time that `SetTime` gave, and redraws only when the rounded
 * second changes. Zero on its clock is ten seconds before the end: above that it shows plain text,
 * from there on pictures that grow and brighten for a second each, with a sound.
 */
#include "menu/match/drafting/DraftingTimer.h"

#include "client/ClientResourceManager.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/audio/Sound.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Round.h"
#include "engine/ui/Sheet.h"

namespace Menu::Match {

ENGINE_COMPONENT(DraftingTimer);
ENGINE_SHEET(DraftingTimer, "(#draftingTimer+stylizedTimer:130):130");

namespace {
constexpr int StylizedNumberCount = 10;
constexpr float Largest = 1.2f;
}  // namespace

void DraftingTimer::Fields(Engine::FieldList& f) {
    f("draftingTimer", draftingTimer)("stylizedTimer", stylizedTimer);
    f.Optional("stylizedNumberSprites", stylizedNumberSprites);
}

void DraftingTimer::CompletePlainly() {
    draftingTimer->GetTransform().SetLocalScale(2);  // large enough to be read while looking elsewhere
    for (int number = 0; number <= StylizedNumberCount; ++number) {
        stylizedNumberSprites.push_back(
            Client::ClientResourceManager::LoadSprite("asset/ui/drafting", "countdown." + std::to_string(number)));
    }
}

void DraftingTimer::OnCreated() { stylizedTimer->GetObject().SetActive(false); }

void DraftingTimer::SetTime(float timeLeft) {
    constexpr float Bearable = 1;  // smaller differences are ignored: the number would stutter with the network
    timeSet = true;
    // With 20.4 on the clock, 20.9 from the server changes nothing, while 22 is taken over.
    if (std::abs(currentTime - timeLeft) > Bearable) currentTime = timeLeft;
    Redraw();
}

void DraftingTimer::OnFrame(float dt) {
    // Before the first `SetTime` there is nothing to count, and 0 would already show the large 10.
    if (!timeSet) return;
    currentTime -= dt;
    Redraw();
}

void DraftingTimer::Redraw() {
    const int time = Engine::RoundHalfToEven(currentTime);
    // Without this the beat's animation and sound would start anew every frame.
    if (time == currentDisplayedTime) return;
    currentDisplayedTime = time;
    // A time of 1 gives a plain 11, 0 gives the picture of 10, and -10 the picture of 0.
    const int shown = time + StylizedNumberCount;
    const bool isPlain = time >= 1;
    draftingTimer->GetObject().SetActive(isPlain);
    stylizedTimer->GetObject().SetActive(!isPlain);
    if (isPlain) {
        draftingTimer->SetText(std::to_string(shown));
    } else {
        ShowStylized(shown);
    }
}

void DraftingTimer::ShowStylized(int number) {
    constexpr float Smallest = 0.6f, Palest = 0.3f, Beat = 1;
    // The last number's tweens must stop before scale and alpha are set by hand, or they would go
    // on changing them.
    sequence.Kill();
    // At -11 the number is -1, which has no picture.
    const Engine::SpriteRef* const sprite = Engine::AtOrNone(stylizedNumberSprites, number);
    if (!sprite) {  // the time is over, and the last number stays
        stylizedTimer->GetTransform().SetLocalScale(Largest);
        stylizedTimer->SetAlpha(1);
        return;
    }
    stylizedTimer->SetSprite(*sprite);
    stylizedTimer->GetTransform().SetLocalScale(Smallest);
    stylizedTimer->SetAlpha(Palest);
    sequence = Engine::Sequence();
    sequence.Append(Engine::TweenScale(stylizedTimer, Largest, Beat));
    sequence.Join(Engine::TweenAlpha(Engine::Ref<Engine::Graphic>(stylizedTimer), 1, Beat));
    Engine::Sound::Post("Play_Countdown_Time", GetObject());
}

}  // namespace Menu::Match
