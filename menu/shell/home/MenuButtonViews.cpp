// Looks of tabs and switches in artists' templates, and the turning sign of something that loads.
#include <cmath>

#include "engine/core/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/TabGroup.h"
#include "foundation/ToggleButton.h"

namespace Menu::Shell {

using Engine::Color;

// Chooses a tab's sprite and text colour from its three states. Subclasses change the colours
// alone, by overriding `GetColor`, while `SetView` keeps choosing the sprites.
class MenuTabButtonView : public Engine::Component, public Foundation::ITabButtonView {
public:
    void SetView(bool selected, bool active, bool pressed) override;
    void Fields(Engine::FieldList& f) override;

protected:
    virtual Engine::Color GetColor(bool selected, bool active, bool pressed) const;

private:
    Engine::Ref<Engine::Image> image;
    Engine::SpriteRef normalSprite, pressedSprite, selectedSprite, disabledSprite;
    Engine::Ref<Engine::Text> text;
};

/// A tab with colours of its own.
class CustomMenuTabButtonView : public MenuTabButtonView {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Color GetColor(bool selected, bool active, bool pressed) const override;

private:
    Engine::Color normalColor, pressedColor, selectedColor, disabledColor;
};

class ToggleButtonView : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Foundation::ToggleButton> toggleButton;
    Engine::Ref<Engine::Image> checkbox;
    Engine::SpriteRef passiveSprite, activeSprite;
};

/// A sign that turns while the game rests, too.
class LoadingIndicator : public Engine::Component {
public:
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f("icon", icon); }

private:
    Engine::Ref<Engine::Image> icon;
};

ENGINE_COMPONENT(MenuTabButtonView);
ENGINE_COMPONENT(CustomMenuTabButtonView);
ENGINE_COMPONENT(ToggleButtonView);
ENGINE_COMPONENT(LoadingIndicator);

void MenuTabButtonView::Fields(Engine::FieldList& f) {
    f("image", image)("text", text).Optional("normalSprite", normalSprite).Optional("pressedSprite", pressedSprite);
    f.Optional("selectedSprite", selectedSprite).Optional("disabledSprite", disabledSprite);
}

void MenuTabButtonView::SetView(bool selected, bool active, bool pressed) {
    // The order of the tests decides when states overlap: selected wins over disabled, and
    // disabled over pressed. A tab that is both selected and inactive thus gets `selectedSprite`.
    image->SetSprite(selected ? selectedSprite : !active ? disabledSprite : pressed ? pressedSprite : normalSprite);
    text->SetColor(GetColor(selected, active, pressed));
}

// The third state has no name because the standard colours don't depend on it: a pressed tab
// changes its sprite but keeps its text colour.
Color MenuTabButtonView::GetColor(bool selected, bool active, bool) const {
    if (selected) return Color::FromBytes(233, 166, 86);
    return active ? Color::FromBytes(180, 183, 197) : Color::FromBytes(61, 63, 77);
}

void CustomMenuTabButtonView::Fields(Engine::FieldList& f) {
    // The base fields are needed as well, since the inherited `SetView` uses the image, text and
    // sprites.
    MenuTabButtonView::Fields(f);
    f.Optional("normalColor", normalColor).Optional("pressedColor", pressedColor);
    f.Optional("selectedColor", selectedColor).Optional("disabledColor", disabledColor);
}

Color CustomMenuTabButtonView::GetColor(bool selected, bool active, bool pressed) const {
    // Same order of precedence as for the sprites, so that text and picture show the same state.
    // Here pressing has a colour too.
    return selected ? selectedColor : !active ? disabledColor : pressed ? pressedColor : normalColor;
}

void ToggleButtonView::Fields(Engine::FieldList& f) {
    f.Beside<Foundation::ToggleButton>()("checkbox", checkbox).Optional("passiveSprite", passiveSprite);
    f.Optional("activeSprite", activeSprite);
}

void ToggleButtonView::OnCreated() {
    // The toggle sits on the same object, as `Beside` declares in `Fields`, so it needs no field
    // of its own in the template.
    toggleButton = Get<Foundation::ToggleButton>();
    toggleButton->ValueChanged.Add(this, [this](bool on) { checkbox->SetSprite(on ? activeSprite : passiveSprite); });
}

// The frame time is ignored: the angle comes straight from the real clock, so no state is kept and
// uneven frames can't make the sign drift.
void LoadingIndicator::OnFrame(float) {
    constexpr double StepsPerSecond = 6, Step = 45, Steps = 8;
    // Whole steps make the sign jump instead of glide. At 1.5 seconds, 1.5 * 6 = 9 steps, and 9
    // modulo 8 is 1, which turns it by -45 degrees. Eight steps of 45 make a full circle, so the
    // wrap isn't seen; `Step` and `Steps` must keep multiplying to 360. The wrap is done in
    // `double`, before the cast, so a large clock value doesn't cost precision.
    const double step = std::fmod(std::floor(Engine::Clock::Real() * StepsPerSecond), Steps);
    icon->GetTransform().SetLocalEuler({0, 0, static_cast<float>(-step * Step)});
}

}  // namespace Menu::Shell
