/*
 * Runs on/off switches and groups in which one choice is on. A ToggleButton changes its own value,
 * while a RadioToggleButton only reports its index when let go; the RadioButton then sets the
 * state of its choices and raises ValueChanged. The choices get their indices in
 * RadioButton::OnCreated, so they must exist by then.
 */
#include "foundation/ToggleButton.h"

#include "engine/core/Log.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/PlainView.h"

namespace Foundation {

ENGINE_COMPONENT(ToggleButton);
ENGINE_COMPONENT(ToggleButtonView);
ENGINE_COMPONENT(RadioToggleButton);
ENGINE_COMPONENT(RadioToggleButtonView);
ENGINE_COMPONENT(RadioButton);

void ToggleButton::OnCreated() {
    buttonView = Get<IToggleButtonView>();
    // Paints the starting value without raising ValueChanged.
    if (buttonView) buttonView->SetView(value);
}

void ToggleButton::SetValue(bool newValue) {
    value = newValue;
    // The value is stored first, so listeners read the new one. The view is painted after them
    // from `value`, so if a listener calls SetValue again, the view still ends on the latest
    // value.
    ValueChanged.Raise(value);
    if (buttonView) buttonView->SetView(value);
}

void RadioToggleButton::OnCreated() {
    buttonView = Get<IToggleButtonView>();
    SetState(value);
}

void RadioToggleButton::SetState(bool on) {
    value = on;
    if (buttonView) buttonView->SetView(on);
}

void RadioToggleButton::OnPointerUp(const Engine::PointerEvent& event) {
    // The exchange ends the press even when the release closes a drag, so it can't count for a
    // later release.
    if (std::exchange(pressed, false) && !event.dragging) RadioPressed.Raise(index);
}

namespace {

/// How a choice of a plain template stands: as wide as its words.
class ChoiceTile : public Engine::Component {};
ENGINE_COMPONENT(ChoiceTile);
ENGINE_SHEET(ChoiceTile, "0x80 label");

}  // namespace

void RadioButton::AddPlainChoices(const std::vector<std::string>& words) {
    if (FindBelow<RadioToggleButton>(true)) return;
    for (const std::string& key : words) {
        Engine::SceneObject& choice = Engine::SceneObject::Create(key, &GetObject());
        choice.Add<Engine::Image>();
        choice.Add<PlainChoice>();
        choice.Add<RadioToggleButton>();
        choice.Add<ChoiceTile>();
        auto& label = Engine::SceneObject::Create("label", &choice).Add<Engine::Text>();
        label.SetText(key);
        if (Engine::giveWords) Engine::giveWords(label, key);
    }
}

void RadioButton::OnCreated() {
    for (RadioToggleButton* button : FindAllBelow<RadioToggleButton>()) {
        // The size before the button is added is its index: 0, 1, 2 and so on.
        button->SetIndex(static_cast<int>(buttons.size()));
        button->RadioPressed.Add(this, &RadioButton::OnRadioPressed);
        buttons.emplace_back(button);
    }
    // Until here SetValue can't check the upper bound and just keeps the number; the call below
    // checks it and paints the choices.
    gathered = true;
    SetValue(value);
}

void RadioButton::OnDestroyed() {
    ValueChanged.Clear();
    for (const auto& button : buttons) {
        if (button) button->RadioPressed.Remove(this, &RadioButton::OnRadioPressed);
    }
}

void RadioButton::SetValue(int newValue) {
    const int count = static_cast<int>(buttons.size());
    // With three choices, 0 to 2 select one, 3 turns all off, and 4 is logged and leaves the old
    // selection.
    if (newValue < 0) {
        Engine::Log::Error("value out of range {} < 0", newValue);
    } else if (gathered && newValue > count) {
        Engine::Log::Error("value out of range {} > {}", newValue, count);
    } else {
        value = newValue;
        for (const auto& button : buttons) {
            if (button) button->SetState(button->GetIndex() == value);
        }
    }
}

void RadioButton::Lock(int index) {
    constexpr float Faint = 0.4f;
    // Reaches only choices already gathered, so a call before OnCreated locks nothing.
    for (const auto& button : buttons) {
        if (!button || button->GetIndex() != index) continue;
        auto& group = button->GetObject().Add<Engine::CanvasGroup>();
        group.SetAlpha(Faint);
        group.SetInteractable(false);
    }
}

void RadioButton::OnRadioPressed(int index) {
    // Selecting comes first, so a listener that calls GetValue gets the choice just pressed.
    SetValue(index);
    ValueChanged.Raise(index);
}

}  // namespace Foundation
