/*
 * Draws a switch as a ground with a knob on one half and a word on the other. `PlaceParts` builds
 * these parts in code, and `Fields` takes them from a template instead, where each is optional.
 * `SetView` then moves and colours them for the new state, so the parts must be there before it
 * runs.
 */
#include "menu/shell/settings/SettingsToggleView.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Look.h"

namespace Menu::Shell {

using namespace Engine;

ENGINE_COMPONENT(SettingsToggleView);
ENGINE_COMPONENT(SettingsSwitch);
ENGINE_COMPONENT(SettingsRadioToggle);

void SettingsToggleView::Fields(FieldList& f) {
    f.Optional("background", background).Optional("switchButton", switchButton).Optional("textObject", textObject);
    f.Optional("sign", sign);
    f.Optional("onPosition", onPosition).Optional("offPosition", offPosition);
    f.Optional("onColor", onColor).Optional("offColor", offColor);
}

void SettingsToggleView::SetView(bool value) {
    const auto look = Client::ClientResourceManager::LoadSprite(
        "asset/ui/settings", value ? "setting.switch.on_bg" : "setting.switch.off_bg");
    background->SetSprite(look);
    // Knob and word trade places: when on, the knob is at x = -55 and the word at 55, and when off
    // the other way round. Both use the same two positions, so they don't cover each other.
    switchButton->SetAnchoredPosition(value ? onPosition : offPosition);
    textObject->GetObject().GetRect()->SetAnchoredPosition(value ? offPosition : onPosition);
    textObject->SetText(Client::LocalizedData::GetLocalizedValue(value ? "settings_on" : "settings_off"));
    textObject->SetColor(value ? onColor : offColor);
    // Templates may leave the sign out.
    if (sign) sign->Show(value);
}

void SettingsToggleView::PlaceParts() {
    Get<Image>()->SetSprite(nullptr);  // invisible, but all of it takes touches
    const auto add = [](const char* name, SceneObject& parent, const Vec2& size) -> SceneObject& {
        SceneObject& part = SceneObject::Create(name, &parent);
        part.GetRect()->SetSizeDelta(size);
        return part;
    };
    // The ground is 72 high while the control asks for 88, which leaves a margin that still takes
    // touches.
    SceneObject& ground = add("background", GetObject(), PlainSize);
    background = &ground.Add<Image>();
    background->SetTakesTouches(false);
    // Half the ground's width: 220 / 2 = 110, so the word fills the half that the knob leaves
    // free.
    SceneObject& words = add("textObject", ground, {PlainSize.x / 2, PlainSize.y});
    textObject = &words.Add<Text>();
    textObject->SetFontSize(30);
    textObject->SetBold(true);
    textObject->SetAlignment(Alignment::MiddleCenter);
    textObject->SetTakesTouches(false);
    SceneObject& knob = add("switchButton", ground, {PlainSize.y, PlainSize.y});
    auto& face = knob.Add<Image>();
    face.SetSprite(FindLook("knob"));
    face.SetTakesTouches(false);
    switchButton = knob.GetRect();
    sign = &KnobSign::AddTo(knob);
}

}  // namespace Menu::Shell
