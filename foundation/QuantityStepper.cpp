/*
 * Keeps one quantity in step between two buttons, a text field and the listeners of `Changed`.
 * SetUp must come before Start, which already writes to the field. Taps, holds and typing all end
 * in Set, which rewrites the field only if its text differs, and silently, so that it doesn't call
 * back into itself.
 */
#include "foundation/QuantityStepper.h"

#include "engine/core/ParseNumber.h"

namespace Foundation {

namespace {
constexpr int HeldStep = 10;
}

void QuantityStepper::SetUp(const Engine::Ref<RepeaterButton>& add, const Engine::Ref<RepeaterButton>& subtract,
                            const Engine::Ref<Engine::InputField>& text) {
    Bind(*add, 1);
    Bind(*subtract, -1);
    field = text;
    field->SetKind(Engine::TypedKind::Integer);
    field->ValueChanged.Add(this, [this](const std::string& typed) {
        const auto number = Engine::ParseNumber<std::int64_t>(typed);
        // Read as 64 bits so that a large entry is still clamped: with a limit of 99, 3000000000
        // gives 99. Text without a number leaves the quantity alone.
        if (number) Set(static_cast<int>(std::clamp<std::int64_t>(*number, 1, limit)));
    });
    field->EditEnded.Add(this, [this] { Set(quantity); });  // the player may have left the field empty
}

void QuantityStepper::Bind(RepeaterButton& button, int direction) {
    button.ButtonDown.Add(this, [this] { wasHeld = false; });
    button.ButtonHeld.Add(this, [this, direction] {
        wasHeld = true;
        Set(std::clamp(quantity + direction * HeldStep, 1, limit));
    });
    button.ButtonUp.Add(this, [this, direction] {
        if (wasHeld) return;
        const int next = quantity + direction;
        // With a limit of 5, adding at 5 gives 1 and subtracting at 1 gives 5.
        Set(next > limit ? 1 : next < 1 ? limit : next);
    });
}

void QuantityStepper::Start(int newLimit) {
    limit = std::max(newLimit, 1);
    // Set never gets 0, so the step to 1 always raises `Changed`.
    quantity = 0;
    Set(1);
}

void QuantityStepper::Set(int newQuantity) {
    const std::string text = std::to_string(newQuantity);
    if (field->GetText() != text) field->SetTextSilently(text);
    if (std::exchange(quantity, newQuantity) != newQuantity) Changed.Raise(newQuantity);
}

}  // namespace Foundation
