// `GuildToggleView`: the switches of guild screens. They switch something off, so their text is the opposite of their
// value: "Off" when the value is true, and "On" when it is false.
#pragma once

#include "engine/scene/RectTransform.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Text.h"
#include "foundation/ToggleButton.h"
#include "menu/widgets/KnobSign.h"

namespace Menu::Guilds {

class GuildToggleView : public Engine::Component, public Foundation::IToggleButtonView, public Engine::IPlainParts {
public:
    void SetView(bool value) override;

    void OnCreated() override;
    void PlaceParts() override;
    Engine::Vec2 GetPlainSize() const override { return {200, 88}; }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> background;
    Engine::Ref<Engine::RectTransform> switchButton;
    Engine::Ref<Engine::Text> textObject;
    Engine::Ref<KnobSign> sign;
};

/// A switch that looks so.
class GuildToggle : public Foundation::ToggleButton {
public:
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Image>().Beside<GuildToggleView>(); }
};

}  // namespace Menu::Guilds
