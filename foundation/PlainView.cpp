/*
 * Gives plain templates their looks: the views turn the state that they are told into sprites,
 * colors and positions. Paleness takes another way: `SetView` only notes it, and `Shape` applies
 * it to the appearance.
 */
#include "foundation/PlainView.h"

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Text.h"

namespace Foundation {

using Engine::FindLook;
namespace Palette = Engine::Palette;

ENGINE_COMPONENT(PlainView);
ENGINE_COMPONENT(PlainSwitch);
ENGINE_COMPONENT(PlainChoice);

namespace {

// Pairs the interface of a view with the plain class for it. The instantiations below are needed,
// because a variable template that nobody uses makes no object.
template <class View, class Plain>
const Engine::Detail::PlainClass standsFor(typeid(View), Engine::GetClass<Plain>());
template const Engine::Detail::PlainClass standsFor<IButtonView, PlainView>;
template const Engine::Detail::PlainClass standsFor<ITabButtonView, PlainView>;
template const Engine::Detail::PlainClass standsFor<IToggleButtonView, PlainSwitch>;
template const Engine::Detail::PlainClass standsFor<IChoiceView, PlainChoice>;

}  // namespace

// ---- Buttons and tabs ----

void PlainView::SetView(bool active, bool pressed) {
    constexpr float PressedLight = 0.72f;
    // Noted before the image is looked for, since `Shape` needs it without one, too.
    isPale = !active;
    auto* image = Get<Engine::Image>();
    if (!image) return;
    // The image's own color is kept at the first call, and each later one starts from it. So 0.5
    // becomes 0.36 while pressed and 0.5 again afterwards, instead of getting darker with every
    // press.
    if (!color) color = image->GetColor();
    const float light = active && pressed ? PressedLight : 1;
    image->SetColor({color->r * light, color->g * light, color->b * light, color->a});
}

void PlainView::SetView(bool selected, bool active, bool pressed) {
    if (auto* image = Get<Engine::Image>()) image->SetSprite(FindLook(selected ? "tab chosen" : "tab"));
    if (auto* label = FindBelow<Engine::Text>(true)) {
        // The first state that holds decides: a chosen tab keeps its accent even when it is
        // disabled or pressed.
        label->SetColor(selected ? Palette::Accent : !active ? Palette::Off : pressed ? Palette::Text : Palette::Dim);
    }
}

bool PlainView::Shape(Engine::Appearance& appearance) const {
    constexpr float DisabledAlpha = 0.4f;
    // Multiplied, so that a fade from elsewhere still counts: 0.5 becomes 0.2.
    if (isPale) appearance.alpha *= DisabledAlpha;
    return true;
}

// ---- Switches ----

void PlainSwitch::PlaceParts() {
    constexpr Engine::Vec2 TrackSize{112, 60}, KnobSize{64, 64};
    Get<Engine::Image>()->SetSprite(nullptr);  // a finger may touch all of it
    const auto add = [](const char* name, const char* look, Engine::SceneObject& parent, const Engine::Vec2& size) {
        Engine::SceneObject& part = Engine::SceneObject::Create(name, &parent);
        part.GetRect()->SetSizeDelta(size);
        auto& image = part.Add<Engine::Image>();
        image.SetSprite(FindLook(look));
        // Leaves touches to the switch's own image, which has no sprite.
        image.SetTakesTouches(false);
        return Engine::Ref<Engine::Image>(&image);
    };
    track = add("Track", "bar", GetObject(), TrackSize);
    knob = add("Knob", "knob", track->GetObject(), KnobSize);
    SetView(false);
}

void PlainSwitch::SetView(bool value) {
    // The parts are optional and may not have been placed yet.
    if (!track || !knob) return;
    // Both anchors get the same point, as a part of the track's width: on 112 units about 31 when
    // off and 81 when on.
    const float place = value ? 0.72f : 0.28f;
    track->SetSprite(FindLook(value ? "bar" : "switch off"));
    track->SetColor(value ? Palette::Good : Engine::Color());
    knob->GetObject().GetRect()->SetAnchors({place, 0.5f}, {place, 0.5f});
}

void PlainChoice::SetView(bool value) {
    if (auto* image = Get<Engine::Image>()) image->SetSprite(FindLook(value ? "chosen" : "well"));
}

}  // namespace Foundation
