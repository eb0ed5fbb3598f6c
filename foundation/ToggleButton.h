// Switches: `ToggleButton` (on or off) and `RadioButton` (one of several).
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"

namespace Foundation {

class IToggleButtonView {
public:
    virtual ~IToggleButtonView() = default;
    virtual void SetView(bool value) = 0;
};

/// The look of one of several choices.
class IChoiceView : public IToggleButtonView {};

class ToggleButton : public Engine::Component {
public:
    Engine::Event<bool> ValueChanged;

    bool GetValue() const { return value; }
    /// Raises the event even when nothing changes: screens rely on it.
    void SetValue(bool newValue);

    void OnCreated() override;
    void OnDestroyed() override { ValueChanged.Clear(); }
    void OnPointerDown(const Engine::PointerEvent&) override { SetValue(!value); }
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Image>().Beside<IToggleButtonView>(); }

private:
    Engine::Ref<IToggleButtonView> buttonView;
    bool value = false;
};

/// One of a `RadioButton`'s choices.
class RadioToggleButton : public Engine::Component {
public:
    Engine::Event<int> RadioPressed;

    int GetIndex() const { return index; }
    void SetIndex(int newIndex) { index = newIndex; }
    bool GetValue() const { return value; }
    void SetState(bool on);

    void OnCreated() override;
    void OnDestroyed() override { RadioPressed.Clear(); }
    void OnDisabled() override { pressed = false; }
    void OnPointerDown(const Engine::PointerEvent&) override { pressed = true; }
    void OnPointerExited(const Engine::PointerEvent&) override { pressed = false; }
    void OnPointerUp(const Engine::PointerEvent& event) override;
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Image>().Beside<IChoiceView>(); }

private:
    Engine::Ref<IToggleButtonView> buttonView;
    int index = 0;
    bool value = false;
    bool pressed = false;
};

class RadioButton : public Engine::Component {
public:
    /// Raised with the choice that was pressed, also when it was the selected one.
    Engine::Event<int> ValueChanged;

    int GetValue() const { return value; }
    /// Selects a choice without raising the event. The number of choices selects none of them.
    void SetValue(int newValue);
    /// Locks a choice: it can't be taken, and looks so.
    void Lock(int index);
    /// A choice for each of these words, which are keys, unless the template has choices.
    void AddPlainChoices(const std::vector<std::string>& words);

    void OnCreated() override;
    void OnDestroyed() override;

private:
    void OnRadioPressed(int index);

    std::vector<Engine::Ref<RadioToggleButton>> buttons;
    bool gathered = false;
    int value = 0;
};

/// Two sprites, for both kinds of switch.
class ToggleButtonView : public Engine::Component, public IToggleButtonView {
public:
    void SetView(bool value) override {
        if (image) image->SetSprite(value ? trueSprite : falseSprite);
    }
    void Fields(Engine::FieldList& f) override {
        f.Link("image", image).Optional("trueSprite", trueSprite).Optional("falseSprite", falseSprite);
    }

private:
    Engine::Ref<Engine::Image> image;
    Engine::SpriteRef trueSprite, falseSprite;
};
class RadioToggleButtonView : public ToggleButtonView {};

}  // namespace Foundation
