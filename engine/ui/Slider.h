// `Slider`: a value that the player sets by dragging a handle along a bar. `ScrollBar`: shows, and sets, which part of
// a list is seen.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Pointer.h"

namespace Engine {

class Slider : public Component, public IPlainParts {
public:
    static constexpr bool NeedsRect = true;

    /// Raised only when the value has changed.
    Event<float> ValueChanged;

    /// Sets the range in which the value stays. Raises nothing: the player has chosen nothing.
    void SetRange(float newMinimum, float newMaximum);

    float GetValue() const { return value; }
    void SetValue(float newValue);
    void SetValueSilently(float newValue);
    /// The way from the minimum to the maximum, 0 to 1.
    float GetNormalizedValue() const;
    void SetNormalizedValue(float way) { SetValue(minimum + (maximum - minimum) * way); }

    void OnCreated() override { Refresh(); }
    void OnDestroyed() override { ValueChanged.Clear(); }
    void OnPointerDown(const PointerEvent& event) override { OnDragged(event); }
    void OnDragged(const PointerEvent& event) override;
    void PlaceParts() override;
    Vec2 GetPlainSize() const override { return {0, 88}; }
    void Fields(FieldList& f) override;

private:
    void Refresh();

    Ref<Image> fill, handle;
    float minimum = 0, maximum = 1, value = 0;
    bool wholeNumbers = false;
};

class ScrollBar : public Component, public IPlainParts {
public:
    static constexpr bool NeedsRect = true;

    /// Raised when the player moves it.
    Event<float> ValueChanged;

    /// Which part is seen: 0 at the left or the lower end, 1 at the other.
    float GetValue() const { return value; }
    void SetValue(float newValue);
    /// How much of the whole is seen.
    float GetSize() const { return size; }
    void SetSize(float newSize);

    void OnCreated() override { Refresh(); }
    void OnDestroyed() override { ValueChanged.Clear(); }
    void OnPointerDown(const PointerEvent& event) override { OnDragged(event); }
    void OnDragged(const PointerEvent& event) override;
    void PlaceParts() override;
    Vec2 GetPlainSize() const override { return vertical ? Vec2{24, 0} : Vec2{0, 24}; }
    void Fields(FieldList& f) override;

private:
    void Refresh();

    Ref<Image> handle;
    float value = 0, size = 1;
    bool vertical = true;
};

}  // namespace Engine
