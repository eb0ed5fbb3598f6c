// `KsatriyaButton`: a hero's portrait that can be chosen.
//
//     button->KsatriyaSelected.Add(this, &HeroList::Select);
#pragma once

#include "engine/ui/Pointer.h"
#include "menu/widgets/heroes/KsatriyaIcon.h"

namespace Menu {

// Adds presses to the portrait. The pointer methods check IsActive() and then call the OnButton
// methods, which keep isPressed; a direct call to those skips the check.
class KsatriyaButton : public KsatriyaIcon {
public:
    // Carries the id that SetData stored last.
    Engine::Event<Game::KsatriyaId> KsatriyaSelected;

    // Can be asked before there is an input area, whereas EnableInput and DisableInput need one.
    bool IsActive() const { return inputArea && inputArea->TakesTouches(); }
    virtual void EnableInput() { inputArea->SetTakesTouches(true); }
    virtual void DisableInput() { inputArea->SetTakesTouches(false); }

    void OnButtonDown() { isPressed = true; }
    void OnButtonExit() { isPressed = false; }
    void OnButtonUp();

    void OnCreated() override;
    void OnDestroyed() override { KsatriyaSelected.Clear(); }
    void OnPointerDown(const Engine::PointerEvent& event) override;
    void OnPointerUp(const Engine::PointerEvent& event) override;
    void OnPointerExited(const Engine::PointerEvent& event) override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> inputArea;
    // True from a press until the release or exit that ends it.
    bool isPressed = false;
};

}  // namespace Menu
