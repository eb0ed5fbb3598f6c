// `Button`: the client's push button. `ButtonUp` is its click: a press that neither left it nor became a drag.
//
//     buyButton->ButtonUp.Add(this, &ItemShop::OnBuy);
//     buyButton->DisableInput();
//
// Disabled or hidden under the finger it is left, as if the finger had slid off.
#pragma once

#include "engine/core/Task.h"
#include "engine/scene/Component.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"

namespace Foundation {

/// How a button looks: a component on the same object.
class IButtonView {
public:
    virtual ~IButtonView() = default;
    virtual void SetView(bool active, bool pressed) = 0;
};

class Button : public Engine::Component {
public:
    Engine::Event<> ButtonDown, ButtonUp, ButtonExit;

    bool IsPressed() const { return pressed; }
    /// The one whose click is being answered; none outside of `ButtonUp`.
    static Button* GetClicked() { return clicked.Get(); }
    /// The image that catches the touches: the one set for it, else the object's own.
    Engine::Image* GetInputArea();

    virtual void EnableInput() { SetInput(true); }
    virtual void DisableInput() { SetInput(false); }
    void SetTakesInput(bool takes) { takes ? EnableInput() : DisableInput(); }
    /// Looks disabled as long as that runs. An `ActionSlot` calls it: the player sees that something is under way.
    void ShowUnderWay(Engine::Task<void> action) { Forget(LookDisabled(std::move(action))); }
    virtual void Show() { GetObject().SetActive(true); }
    virtual void Hide() { GetObject().SetActive(false); }

    void OnCreated() override;
    void OnDisabled() override { Leave(); }
    void OnDestroyed() override;
    void OnPointerDown(const Engine::PointerEvent& event) override;
    void OnPointerUp(const Engine::PointerEvent& event) override;
    void OnPointerExited(const Engine::PointerEvent& event) override;
    void Fields(Engine::FieldList& f) override;

private:
    void SetInput(bool on);
    void Leave();
    void Refresh();
    Engine::Task<void> LookDisabled(Engine::Task<void> action);

    Engine::Ref<Engine::Image> inputArea;
    Engine::Ref<IButtonView> buttonView;
    bool active = true;
    bool pressed = false;
    bool isUnderWay = false;
    inline static Engine::Ref<Button> clicked;
};

/// Shows one of three sprites, and stands three units lower while the button is pressed.
class ButtonView : public Engine::Component, public IButtonView {
public:
    void SetView(bool active, bool pressed) override;
    /// Moves the image and its rest position.
    void SetPosition(const Engine::Vec2& position);
    /// Takes the image's place as its rest position. The button does this; more than once is harmless.
    void Prepare();

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> image;
    Engine::SpriteRef normalSprite, pressedSprite, disabledSprite;
    bool downFeedback = true;
    Engine::Vec2 originPosition;
    bool prepared = false;
};

/// A button that also raises `ButtonHeld` again and again while it is held.
class RepeaterButton : public Button {
public:
    static constexpr float Interval = 0.5f;
    static constexpr float MaxHold = 0.5f;

    Engine::Event<> ButtonHeld;

    void OnFrame(float dt) override;

private:
    float holdTimer = 0;
    float intervalTimer = 0;
};

}  // namespace Foundation
