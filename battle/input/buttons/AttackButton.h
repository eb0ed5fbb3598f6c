// `AttackButton`: attacks, and prefers one kind of target. There are three of them; `AttackInput` listens to them.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "game/ObjectFilterFlag.h"

namespace Game {

class AttackButton : public Engine::Component {
public:
    static constexpr bool NeedsRect = true;

    Engine::Event<AttackButtonType> ButtonDown, ButtonUp, ButtonExit;

    bool IsPressed() const { return pressed; }

    void OnPointerDown(const Engine::PointerEvent& event) final;
    void OnPointerExited(const Engine::PointerEvent& event) final;
    void OnPointerUp(const Engine::PointerEvent& event) final;
    void Fields(Engine::FieldList& f) override;

protected:
    virtual void OnButtonDown() {}
    virtual void OnButtonUp() {}
    virtual void OnButtonExit() {}

private:
    AttackButtonType attackButtonType = AttackButtonType::Ksatriya;
    bool pressed = false;
};

}  // namespace Game
