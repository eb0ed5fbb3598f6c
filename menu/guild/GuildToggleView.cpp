/*
 * Draws a switch by swapping a knob and a label between two places. The parts are either wired by
 * the layout, found by OnCreated among the children, or built by PlaceParts. SetView needs both
 * knob and label and does nothing while one is missing.
 */
#include "menu/guild/GuildToggleView.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"

namespace Menu::Guilds {

using Engine::Color, Engine::SceneObject, Engine::Vec2;

ENGINE_COMPONENT(GuildToggleView);
ENGINE_COMPONENT(GuildToggle);

namespace {
// The knob's places for true and for false. The label takes whichever the knob leaves free.
constexpr Vec2 OnPosition{-117, 0}, OffPosition{-205, 0};
}

void GuildToggleView::SetView(bool value) {
    if (!switchButton || !textObject) return;
    switchButton->SetAnchoredPosition(value ? OnPosition : OffPosition);
    textObject->GetObject().GetRect()->SetAnchoredPosition(value ? OffPosition : OnPosition);
    textObject->SetText(Client::LocalizedData::GetLocalizedValue(value ? "settings_off" : "settings_on"));
    textObject->SetColor(value ? Color::FromBytes(255, 148, 148) : Color::FromBytes(126, 255, 178));
    // The sign follows the text, not the value: it is shown when the switch reads as on.
    if (sign) sign->Show(!value);
}

/// The label stands first, the knob second.
void GuildToggleView::OnCreated() {
    if (!background) background = Get<Engine::Image>();
    if (switchButton && textObject) return;
    // A single child is taken as the track that holds the parts; otherwise they lie directly in
    // this object.
    const auto* track = GetObject().GetChildCount() == 1 ? GetObject().GetChild(0) : &GetObject();
    if (track->GetChildCount() < 2) return;
    textObject = track->GetChild(0)->Get<Engine::Text>();
    switchButton = track->GetChild(1)->GetRect();
}

void GuildToggleView::PlaceParts() {
    constexpr Vec2 TrackSize{188, 64}, LabelSize{80, 40}, KnobSize{64, 64};
    // The two places average -161, so the anchor must lie that far right of the track's centre:
    // 0.5 + 161 / 188, or about 1.36. That is 255 from the left edge, which puts the parts at 138
    // and 50, each 44 from the centre at 94.
    constexpr float Middle = 0.5f - (OnPosition.x + OffPosition.x) / 2 / TrackSize.x;
    Get<Engine::Image>()->SetSprite(nullptr);  // a finger may touch all of it
    SceneObject& track = SceneObject::Create("Track", &GetObject());
    track.GetRect()->SetSizeDelta(TrackSize);
    background = &track.Add<Engine::Image>();
    background->SetSprite(Engine::FindLook("bar"));
    background->SetColor(Engine::Palette::Well);
    // Track, label and knob take no touches, which leaves them to the larger image of the whole
    // switch.
    background->SetTakesTouches(false);
    const auto add = [&track](const char* name, const Vec2& size) -> SceneObject& {
        SceneObject& part = SceneObject::Create(name, &track);
        part.GetRect()->SetAnchors({Middle, 0.5f}, {Middle, 0.5f});
        part.GetRect()->SetSizeDelta(size);
        return part;
    };
    textObject = &add("Label", LabelSize).Add<Engine::Text>();
    textObject->SetFontSize(28);
    textObject->SetBold(true);
    textObject->SetAlignment(Engine::Alignment::MiddleCenter);
    textObject->SetTakesTouches(false);
    SceneObject& knob = add("Knob", KnobSize);
    auto& face = knob.Add<Engine::Image>();
    face.SetSprite(Engine::FindLook("knob"));
    face.SetTakesTouches(false);
    switchButton = knob.GetRect();
    sign = &KnobSign::AddTo(knob);
}

void GuildToggleView::Fields(Engine::FieldList& f) {
    f.Optional("background", background).Optional("switchButton", switchButton).Optional("textObject", textObject);
    f.Optional("sign", sign);
}

}  // namespace Menu::Guilds
