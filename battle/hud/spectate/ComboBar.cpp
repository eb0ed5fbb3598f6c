/*
 * Draws the combo of the watched hero as two bars with dividers between the strokes. SetKsatriya
 * drops the subscriptions to the last hero, follows the new one's model and takes over its present
 * count and window. The handlers only store the count and two waits; OnFrame turns these into
 * fills, colour and divider places. A cooldown takes precedence over the window until the count
 * changes again.
 */
#include "battle/hud/spectate/ComboBar.h"

#include "battle/hud/spectate/StateLayers.h"
#include "battle/views/KsatriyaView.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Game::Spectate {

using namespace Engine;

ENGINE_COMPONENT(ComboBar);
ENGINE_SHEET(ComboBar, "comboWindowBar+comboBar");

// ShowDividers copies the first of the slices, so without one no divider appears.
void ComboBar::Fields(FieldList& f) { f("comboWindowBar", comboWindowBar)("comboBar", comboBar)("slices", slices, 1); }

void ComboBar::CompletePlainly() {
    DressBar(*comboWindowBar, Palette::Accent, Palette::Well);
    // No track here, so that the window bar beneath stays visible past the end of this one.
    DressBar(*comboBar, Palette::Text);
    for (const auto& slice : slices) DressDivider(*slice);
}

// An empty wait gives 0, as does one that has run out. From 1000 to 5000, at 4000, 1000 of 4000
// are left: 0.25.
float ComboBar::Wait::GetLeft() const {
    const int whole = TimeBetween(from, until), left = GameApplication::Current()->GetTimeUntil(until);
    return whole > 0 && left > 0 ? std::min(float(left) / float(whole), 1.0f) : 0;
}

void ComboBar::SetKsatriya(KsatriyaView* view) {
    // Must come before the new subscriptions, or the last hero would go on changing the bar.
    hero.Clear();
    window = cooldown = {};
    currComboCount = 0;
    maxComboCount = view ? view->GetComboCount() : 0;
    GetObject().SetActive(maxComboCount > 0);
    if (maxComboCount <= 0) return;
    const KsatriyaModel& model = view->GetModel();
    view->GetModel().currentComboCount.Changed.Add(&hero, [this](int count) { OnComboCountChanged(count); });
    view->GetModel().comboWindowTime.Changed.Add(&hero, [this](float end) { OnComboWindowTimeChanged(end); });
    view->GetModel().comboCooldown.Changed.Add(&hero, [this](float length) { OnComboCooldownChanged(length); });
    // Changed tells only of later changes, so the present values are passed by hand. The cooldown
    // isn't: its handler counts a length from now, and an old value would start a full wait anew.
    OnComboCountChanged(model.currentComboCount);
    OnComboWindowTimeChanged(model.comboWindowTime);
}

void ComboBar::OnComboCountChanged(int count) {
    currComboCount = std::clamp(count, 0, maxComboCount);
    // A new count means that the next combo has begun, which is what ends the grey state in
    // OnFrame.
    cooldown = {};
}

void ComboBar::OnComboWindowTimeChanged(float end) {
    // The end is a point in time, the start is the moment of this call. A window joined halfway
    // thus starts full.
    if (end > 0) window = {GameApplication::Current()->GetCurrentTimeStamp(), Truncate(end)};
}

void ComboBar::OnComboCooldownChanged(float seconds) {
    const int now = GameApplication::Current()->GetCurrentTimeStamp();
    // Added as doubles, because a float can't hold every millisecond above 16,777,216. From 20000,
    // 2.5 seconds give 22500.
    if (seconds > 0) cooldown = {now, Truncate(double(now) + double(seconds) * 1000)};
}

void ComboBar::OnFrame(float) {
    if (maxComboCount <= 0) return;
    constexpr Color Grey{0.5f, 0.5f, 0.5f, 1};
    // The first stroke only opens the combo, so it fills nothing. With 4 strokes and a count of 3,
    // step is 0.25 and done is 2: comboBar is at 0.5, and with half the window left comboWindowBar
    // is at 0.625.
    const float step = 1 / float(maxComboCount), done = float(std::max(currComboCount - 1, 0));
    const bool isResting = cooldown.until != cooldown.from;  // until the next combo begins, also when that takes longer
    comboBar->SetColor(isResting ? Grey : Color{});
    comboBar->SetFillAmount(isResting ? cooldown.GetLeft() : done * step);
    comboWindowBar->SetFillAmount(isResting || currComboCount <= 0 ? 0 : (done + window.GetLeft()) * step);
    ShowDividers(slices, maxComboCount - 1, comboBar->GetObject().GetRect()->GetWidth() * step);
}

}  // namespace Game::Spectate
