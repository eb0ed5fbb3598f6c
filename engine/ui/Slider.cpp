/*
 * Turns the place of a finger into a value, and a value into the anchors of pictures. PlaceOn
 * gives the finger's place as a fraction of the rectangle; Slider maps it onto its range,
 * ScrollBar onto the way that its handle can go. Refresh then moves the parts by anchors, which
 * are fractions too, so they stay right when the rectangle changes its size.
 */
#include "engine/ui/Slider.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"

namespace Engine {

ENGINE_COMPONENT(Slider);
ENGINE_COMPONENT(ScrollBar);

namespace {

/// Where a finger is on a rectangle: 0 at its lower left corner, 1 at its upper right one.
std::optional<Vec2> PlaceOn(const SceneObject& object, const PointerEvent& event) {
    const Rect area = object.GetRect()->GetRect();
    const std::optional<Vec2> place = ScreenToRect(*object.GetRect(), event.position);
    // An area without size would divide by zero. The result isn't limited: a finger beyond the
    // edge gives less than 0 or more than 1, and the callers clamp it.
    if (!place || area.width <= 0 || area.height <= 0) return {};
    return Vec2{(place->x - area.x) / area.width, (place->y - area.y) / area.height};
}

}  // namespace

// ---- Slider ----

void Slider::SetRange(float newMinimum, float newMaximum) {
    minimum = newMinimum;
    maximum = newMaximum;
    SetValueSilently(value);
}

void Slider::SetValue(float newValue) {
    const float before = value;
    SetValueSilently(newValue);
    // Compared after rounding and limiting, so a drag beyond the end of the bar raises nothing
    // more.
    if (value != before) ValueChanged.Raise(value);
}

void Slider::SetValueSilently(float newValue) {
    if (!std::isfinite(newValue)) newValue = minimum;
    if (wholeNumbers) newValue = std::round(newValue);
    // Limited after rounding, so the ends of the range win: with whole numbers and a maximum of
    // 2.5, 2.6 becomes 3 and then 2.5. Unlike std::clamp this is also defined for a minimum above
    // the maximum, and gives the minimum.
    value = std::max(minimum, std::min(newValue, maximum));
    Refresh();
}

float Slider::GetNormalizedValue() const {
    return maximum > minimum ? std::clamp((value - minimum) / (maximum - minimum), 0.0f, 1.0f) : 0;
}

void Slider::OnDragged(const PointerEvent& event) {
    if (const auto place = PlaceOn(GetObject(), event)) SetNormalizedValue(std::clamp(place->x, 0.0f, 1.0f));
}

void Slider::Refresh() {
    const float way = GetNormalizedValue();
    const auto place = [](const Ref<Image>& part, float from, float to) {
        if (!part) return;
        RectTransform& rect = *part->GetObject().GetRect();
        rect.SetAnchors({from, rect.GetAnchorMin().y}, {to, rect.GetAnchorMax().y});
    };
    place(fill, 0, way);
    place(handle, way, way);
}

void Slider::PlaceParts() {
    constexpr float BarHeight = 14, KnobSide = 56;
    Get<Image>()->SetSprite(nullptr);  // a finger may touch all of it
    SceneObject& track = SceneObject::Create("Track", &GetObject());
    track.SetFirstSibling();
    const auto dress = [](Image& part, std::string_view look, const Color& color, const Vec2& size) {
        part.SetSprite(FindLook(look));
        part.SetColor(color);
        part.SetTakesTouches(false);
        part.GetObject().GetRect()->SetAnchors({0, 0.5f}, {1, 0.5f});
        part.GetObject().GetRect()->SetSizeDelta(size);
    };
    dress(track.Add<Image>(), "bar", Palette::Well, {0, BarHeight});
    dress(*fill, "bar", Palette::Accent, {0, BarHeight});
    dress(*handle, "knob", {}, {KnobSide, KnobSide});
    // Has to come last: `dress` has spread the fill and the handle over the whole width, and this
    // sets their anchors by the value again.
    Refresh();
}

void Slider::Fields(FieldList& f) {
    f.Beside<Image>()("fill", fill)("handle", handle);
    f.Optional("minimum", minimum).Optional("maximum", maximum).Optional("value", value);
    f.Optional("wholeNumbers", wholeNumbers);
}

// ---- Scroll bar ----

void ScrollBar::SetValue(float newValue) {
    if (std::exchange(value, std::clamp(newValue, 0.0f, 1.0f)) != value) Refresh();
}

void ScrollBar::SetSize(float newSize) {
    if (std::exchange(size, std::clamp(newSize, 0.0f, 1.0f)) != size) Refresh();
}

void ScrollBar::OnDragged(const PointerEvent& event) {
    const auto place = PlaceOn(GetObject(), event);
    if (!place || size >= 1) return;
    // The finger holds the middle of the handle: with a size of 0.2, a finger at 0.5 gives (0.5 -
    // 0.1) / 0.8 = 0.5. A size of 1 has returned above, as it would divide by zero.
    SetValue((Along(*place, vertical) - size / 2) / (1 - size));
    ValueChanged.Raise(value);
}

void ScrollBar::PlaceParts() {
    Get<Image>()->SetSprite(FindLook("bar"));
    Get<Image>()->SetColor(Palette::Well);
    handle->SetSprite(FindLook("bar"));
    handle->SetColor(Palette::Off);
    Refresh();
}

void ScrollBar::Refresh() {
    if (!handle) return;
    // A handle of size 0.25 goes from 0.75 to 1 when the value is 1.
    const float from = value * (1 - size);
    RectTransform& rect = *handle->GetObject().GetRect();
    rect.SetAnchors(vertical ? Vec2{0, from} : Vec2{from, 0}, vertical ? Vec2{1, from + size} : Vec2{from + size, 1});
    rect.SetOffsets({0, 0}, {0, 0});
}

void ScrollBar::Fields(FieldList& f) {
    f.Beside<Image>()("handle", handle).Optional("value", value).Optional("size", size).Optional("vertical", vertical);
}

}  // namespace Engine
