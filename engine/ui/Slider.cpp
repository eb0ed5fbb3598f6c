#include "engine/ui/Slider.h"

#include "engine/ui/Canvas.h"

namespace Engine {

ENGINE_COMPONENT(Slider);
ENGINE_COMPONENT(ScrollBar);

namespace {

/// Where a finger is on a rectangle: 0 at its lower left corner, 1 at its upper right one.
std::optional<Vec2> PlaceOn(const SceneObject& object, const PointerEvent& event) {
    const Rect area = object.GetRect()->GetRect();
    const std::optional<Vec2> place = ScreenToRect(*object.GetRect(), event.position);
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
    if (value != before) ValueChanged.Raise(value);
}

void Slider::SetValueSilently(float newValue) {
    if (!std::isfinite(newValue)) newValue = minimum;
    if (wholeNumbers) newValue = std::round(newValue);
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
    if (fill) fill->GetObject().GetRect()->SetAnchors({0, 0}, {way, 1});
    if (handle) handle->GetObject().GetRect()->SetAnchors({way, 0}, {way, 1});
}

void Slider::PlaceParts() {
    fill->GetObject().GetRect()->Stretch();
    handle->GetObject().GetRect()->SetOffsets({-12, 0}, {12, 0});
    for (const Ref<Image>& part : {fill, handle}) part->SetTakesTouches(false);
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
    SetValue((Along(*place, vertical) - size / 2) / (1 - size));
    ValueChanged.Raise(value);
}

void ScrollBar::Refresh() {
    if (!handle) return;
    const float from = value * (1 - size);
    RectTransform& rect = *handle->GetObject().GetRect();
    rect.SetAnchors(vertical ? Vec2{0, from} : Vec2{from, 0}, vertical ? Vec2{1, from + size} : Vec2{from + size, 1});
    rect.SetOffsets({0, 0}, {0, 0});
}

void ScrollBar::Fields(FieldList& f) {
    f.Beside<Image>()("handle", handle).Optional("value", value).Optional("size", size).Optional("vertical", vertical);
}

}  // namespace Engine
