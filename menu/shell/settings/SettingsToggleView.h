// `SettingsToggleView`: how the switches of the settings look: a knob with a tick or a cross on one side, and on the
// other "On" in green or "Off" in red.
#pragma once

#include "engine/ui/PlainLayout.h"
#include "engine/ui/Text.h"
#include "foundation/ToggleButton.h"
#include "menu/widgets/KnobSign.h"

namespace Menu::Shell {

class SettingsToggleView : public Engine::Component, public Foundation::IToggleButtonView, public Engine::IPlainParts {
public:
    void SetView(bool value) override;
    void PlaceParts() override;
    Engine::Vec2 GetPlainSize() const override { return {PlainSize.x, 88}; }
    void Fields(Engine::FieldList& f) override;

private:
    static constexpr Engine::Vec2 PlainSize{220, 72};

    Engine::Ref<Engine::Image> background;
    Engine::Ref<Engine::RectTransform> switchButton;
    Engine::Ref<Engine::Text> textObject;
    Engine::Ref<KnobSign> sign;
    Engine::Vec2 onPosition{-55, 0}, offPosition{55, 0};
    Engine::Color onColor = Engine::Color::FromBytes(126, 255, 178), offColor = Engine::Color::FromBytes(255, 148, 148);
};

/// A switch with this look in plain templates, too.
class SettingsSwitch : public Foundation::ToggleButton {
public:
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Image>().Beside<SettingsToggleView>(); }
};

/// One of several choices, with a picture for each state.
class SettingsRadioToggle : public Engine::Component, public Foundation::IChoiceView {
public:
    void SetView(bool value) override { icon->SetSprite(value ? trueSprite : falseSprite); }
    void Fields(Engine::FieldList& f) override {
        f("icon", icon)("falseSprite", falseSprite)("trueSprite", trueSprite);
    }

private:
    Engine::Ref<Engine::Image> icon;
    Engine::SpriteRef falseSprite, trueSprite;
};

}  // namespace Menu::Shell
