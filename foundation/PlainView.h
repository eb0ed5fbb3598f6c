// How buttons, tabs and switches of plain templates show their state.
#pragma once

#include "engine/ui/Appearance.h"
#include "engine/ui/Image.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/Button.h"
#include "foundation/TabGroup.h"
#include "foundation/ToggleButton.h"

namespace Foundation {

/// A pressed button is darker, a disabled one paler. Tabs have a look for the chosen one.
class PlainView : public Engine::Component, public IButtonView, public ITabButtonView, public Engine::IAppearance {
public:
    void SetView(bool active, bool pressed) override;
    void SetView(bool selected, bool active, bool pressed) override;
    bool Shape(Engine::Appearance& appearance) const override;

private:
    std::optional<Engine::Color> color;  // the image's own
    bool isPale = false;
};

/// A knob on a bar, at the right when it is on.
class PlainSwitch : public Engine::Component, public IToggleButtonView, public Engine::IPlainParts {
public:
    void SetView(bool value) override;
    void PlaceParts() override;
    Engine::Vec2 GetPlainSize() const override { return {120, 88}; }
    void Fields(Engine::FieldList& f) override { f.Optional("track", track).Optional("knob", knob); }

private:
    Engine::Ref<Engine::Image> track, knob;
};

/// The look of one of several choices.
class PlainChoice : public Engine::Component, public IChoiceView {
public:
    void SetView(bool value) override;
};

}  // namespace Foundation
