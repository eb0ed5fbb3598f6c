// `QuantityStepper`: how many of something, from 1 to a limit: by two buttons and a text field of its screen.
//
//     quantity.SetUp(addButton, substractButton, quantityText);              // a field of the popup
//     quantity.Changed.Add(this, &TradePopup::UpdateTotalPrice);
//     quantity.Start(item.max_buy() - item.bought());                        // begins with 1
//
// A tap goes one on, and round from one end to the other; a held button goes by tens and stays at the end.
#pragma once

#include "engine/ui/InputField.h"
#include "foundation/Button.h"

namespace Foundation {

class QuantityStepper final : public Engine::Owner {
public:
    /// Raised with each new quantity, also when the stepper starts.
    Engine::Event<int> Changed;

    void SetUp(const Engine::Ref<RepeaterButton>& add, const Engine::Ref<RepeaterButton>& subtract,
               const Engine::Ref<Engine::InputField>& text);
    void Start(int newLimit);
    int GetQuantity() const { return quantity; }

private:
    void Bind(RepeaterButton& button, int direction);
    void Set(int newQuantity);

    Engine::Ref<Engine::InputField> field;
    int quantity = 1, limit = 1;
    bool wasHeld = false;  // letting go of a held button is no tap
};

}  // namespace Foundation
