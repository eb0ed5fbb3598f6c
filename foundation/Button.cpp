/*
 * Turns pointer events into a press and its three events, and passes the state on to a view that
 * picks the sprite. Each change of state ends in `Refresh`, so the view keeps no state of the
 * press itself. The repeating variant only reads the press, frame by frame. The view's rest
 * position has to be taken before its first shift, which `OnCreated` sees to.
 */
#include "foundation/Button.h"

#include "engine/core/Wait.h"
#include "engine/scene/RectTransform.h"

namespace Foundation {

ENGINE_COMPONENT(Button);
ENGINE_COMPONENT(ButtonView);
ENGINE_COMPONENT(RepeaterButton);

// ---- Button ----

void Button::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Image>().Beside<IButtonView>().Optional("inputArea", inputArea);
}

void Button::OnCreated() {
    buttonView = Get<IButtonView>();
    if (auto* view = Get<ButtonView>()) view->Prepare();
    if (!active) Refresh();  // it was disabled before it was first shown
}

void Button::OnDestroyed() {
    ButtonDown.Clear();
    ButtonUp.Clear();
    ButtonExit.Clear();
}

Engine::Image* Button::GetInputArea() {
    if (!inputArea) inputArea = Get<Engine::Image>();
    return inputArea.Get();
}

void Button::SetInput(bool on) {
    active = on;
    if (auto* area = GetInputArea()) area->SetTakesTouches(on);
    if (!on) Leave();
    Refresh();
}

void Button::Leave() {
    // Clearing the flag while testing it lets a press be left once: `SetInput(false)` followed by
    // `OnDisabled` raises `ButtonExit` a single time.
    if (!std::exchange(pressed, false)) return;
    ButtonExit.Raise();
    Refresh();
}

void Button::Refresh() {
    if (buttonView) buttonView->SetView(active && !isUnderWay, pressed);
}

Engine::Task<void> Button::LookDisabled(Engine::Task<void> action) {
    constexpr int Bearable = 150;  // milliseconds: what is over sooner needs no sign
    co_await Engine::RealTime(Bearable);
    // An action done after 100 ms leaves here without a flicker; one that takes 400 ms looks
    // disabled for about the last 250.
    if (action.IsDone()) co_return;
    isUnderWay = true;
    Refresh();
    co_await Ended(action);
    isUnderWay = false;
    Refresh();
}

void Button::OnPointerDown(const Engine::PointerEvent&) {
    if (!active) return;
    pressed = true;
    ButtonDown.Raise();
    Refresh();
}

void Button::OnPointerUp(const Engine::PointerEvent& event) {
    if (!active || !pressed || event.dragging) return;
    // Cleared before the event, so that a handler which disables or hides the button doesn't raise
    // `ButtonExit` as well.
    pressed = false;
    clicked = this;
    ButtonUp.Raise();
    clicked = nullptr;
    Refresh();
}

void Button::OnPointerExited(const Engine::PointerEvent&) {
    if (!active) return;
    pressed = false;
    ButtonExit.Raise();
    Refresh();
}

// ---- View ----

void ButtonView::Fields(Engine::FieldList& f) {
    f.Link("image", image).Optional("normalSprite", normalSprite).Optional("pressedSprite", pressedSprite);
    f.Optional("disabledSprite", disabledSprite).Optional("downFeedback", downFeedback);
}

void ButtonView::Prepare() {
    if (prepared || !image) return;
    prepared = true;
    originPosition = image->GetObject().GetRect()->GetAnchoredPosition();
}

void ButtonView::SetView(bool active, bool pressed) {
    if (!image) return;
    Prepare();
    const Engine::SpriteRef& resting = active || !disabledSprite ? normalSprite : disabledSprite;
    image->SetSprite(active && pressed ? pressedSprite : resting);
    if (active && downFeedback) {
        // Counted from the rest position and not from the present one, so repeated calls don't add
        // up.
        image->GetObject().GetRect()->SetAnchoredPosition(originPosition + Engine::Vec2{0, pressed ? -3.0f : 0.0f});
    }
}

void ButtonView::SetPosition(const Engine::Vec2& position) {
    prepared = true;
    originPosition = position;
    if (image) image->GetObject().GetRect()->SetAnchoredPosition(position);
}

// ---- Repeater ----

void RepeaterButton::OnFrame(float dt) {
    if (!IsPressed()) {
        holdTimer = intervalTimer = 0;
    } else if (holdTimer < MaxHold) {
        holdTimer += dt;
    } else if (intervalTimer < Interval) {
        intervalTimer += dt;
    } else {
        // One timer moves per frame. At 0.25 s a frame, two frames fill `holdTimer`, two fill
        // `intervalTimer` and the fifth raises the event; after that it comes every third frame,
        // until release sets both to zero.
        ButtonHeld.Raise();
        intervalTimer = 0;
    }
}

}  // namespace Foundation
