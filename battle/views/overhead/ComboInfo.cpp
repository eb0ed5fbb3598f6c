/*
 * Draws a hero's combo from three model values. Changes of the window and the cooldown start two
 * drains, which OnFrame advances and turns into fill amounts. A change of the combo count clears
 * the cooldown, and with it the grey state. Initialize must run before the first frame, since
 * OnFrame reads the view.
 */
#include "battle/views/overhead/ComboInfo.h"

#include "battle/views/UnitLook.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(ComboInfo);

void ComboInfo::Fields(FieldList& f) { f("comboBar", comboBar)("comboWindowBar", comboWindowBar)("slices", slices); }

void ComboInfo::Initialize(KsatriyaView& newView) {
    view = &newView;
    color = comboBar->GetColor();
    PlaceSlices();
    KsatriyaModel& hero = view->GetModel();
    hero.currentComboCount.Changed.Add(this, [this](int) { cooldown = {}; });  // the next one has begun
    hero.comboWindowTime.Changed.Add(this, &ComboInfo::OnWindow);
    hero.comboCooldown.Changed.Add(this, &ComboInfo::OnCooldown);
    // Called once by hand, so that values set before the subscription count, too.
    OnWindow(hero.comboWindowTime);
    OnCooldown(hero.comboCooldown);
}

void ComboInfo::PlaceSlices() {
    const int count = view->GetComboCount() - 1;
    const float width = comboBar->GetObject().GetRect()->GetWidth();
    slices.front()->GetObject().SetActive(count > 0);
    for (int i = 0; i < count; ++i) {
        if (i > 0) slices.push_back(Instantiate(slices.front(), slices.front()->GetObject().GetParent()));
        RectTransform& rect = *slices.back()->GetObject().GetRect();
        // Marks stand between the steps: with 4 steps there are 3, at 1/4, 2/4 and 3/4 of the
        // width, thus at -0.25, 0 and 0.25 widths from the middle.
        const float part = static_cast<float>(i + 1) / static_cast<float>(count + 1);
        rect.SetAnchoredPosition({width * (part - 0.5f), rect.GetAnchoredPosition().y});
    }
}

void ComboInfo::Drain::Start(float seconds) {
    left = seconds > 0 ? 1 : 0;
    speed = seconds > 0 ? 1 / seconds : 0;
}

void ComboInfo::OnWindow(float end) {
    constexpr float MillisecondsPerSecond = 1000;
    const auto now = static_cast<float>(GameApplication::Current()->GetCurrentTimeStamp());
    // The model gives the end as a time stamp in milliseconds, not a duration. An end that has
    // passed gives an empty drain.
    if (end != 0) window.Start((end - now) / MillisecondsPerSecond);
}

void ComboInfo::OnCooldown(float seconds) {
    if (seconds > 0) cooldown.Start(seconds);
}

void ComboInfo::OnFrame(float dt) {
    constexpr Color Grey{0.5f, 0.5f, 0.5f, 1};
    window.Advance(dt);
    cooldown.Advance(dt);
    const bool isOurs = !Client::IsTheirs(GetSide(*view));
    const bool isResting = cooldown.speed > 0;  // until the next combo begins, even if that takes longer than the bar
    comboBar->GetObject().GetParent()->SetActive(isOurs);
    const auto count = static_cast<float>(view->GetModel().currentComboCount);
    const auto steps = static_cast<float>(view->GetComboCount());
    comboBar->SetColor(isResting ? Grey : color);
    comboBar->SetFillAmount(isResting ? cooldown.left : (count - 1) / steps);
    // At count 3 of 4 the main bar stands at 2/4, and this one shrinks from 3/4 to 2/4 as the
    // window runs out.
    comboWindowBar->SetFillAmount(isResting || count <= 0 ? 0 : (count - 1 + window.left) / steps);
}

}  // namespace Game
