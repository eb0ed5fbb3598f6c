// Looks of tabs and switches in artists' templates, and the turning sign of something that loads.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/TabGroup.h"
#include "foundation/ToggleButton.h"

namespace Menu::Shell {

// CustomMenuTabButtonView inherits SetView unchanged and changes only the colour, through
// GetColor. A change to SetView therefore reaches both classes.
class MenuTabButtonView : public Engine::Component, public Foundation::ITabButtonView {
public:
    void SetView(bool selected, bool active, bool pressed) override;
    void Fields(Engine::FieldList& f) override;

protected:
    // The one hook for the colour of a state. It is const, so choosing a colour can't alter the
    // view.
    virtual Engine::Color GetColor(bool selected, bool active, bool pressed) const;

private:
    Engine::Ref<Engine::Image> image;
    Engine::SpriteRef normalSprite, pressedSprite, selectedSprite, disabledSprite;
    Engine::Ref<Engine::Text> text;
};

/// With colours of its own.
class CustomMenuTabButtonView : public MenuTabButtonView {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Color GetColor(bool selected, bool active, bool pressed) const override;

private:
    // One colour for each state that the base class has a sprite for. Fields and GetColor must
    // both cover a state that is added here.
    Engine::Color normalColor, pressedColor, selectedColor, disabledColor;
};

// Holds a reference to its ToggleButton instead of implementing a view interface as the tab view
// does.
class ToggleButtonView : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Foundation::ToggleButton> toggleButton;
    Engine::Ref<Engine::Image> checkbox;
    Engine::SpriteRef passiveSprite, activeSprite;
};

/// Turns while the game rests, too.
class LoadingIndicator : public Engine::Component {
public:
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f("icon", icon); }

private:
    Engine::Ref<Engine::Image> icon;
};

}  // namespace Menu::Shell
