// `ScrollRect`: shows a part of something larger, which the player drags.
//
//     list->SetVerticalPosition(1);                       // 1 is the top, 0 the bottom; horizontally 0 is the left
//     list->ValueChanged.Add(this, [this](Vec2 position) { arrow->SetActive(position.x < 1); });
//
// Content that was dragged beyond its ends springs back, and goes on for a while when it was let go in motion.
#pragma once

#include <optional>

#include "engine/ui/Fingers.h"
#include "engine/ui/Image.h"
#include "engine/ui/Mask.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Slider.h"

namespace Engine {

class ScrollRect : public Component, public IDragged, public IPlainParts {
public:
    static constexpr bool NeedsRect = true;

    /// Raised in each frame in which the content has moved or changed its size.
    Event<Vec2> ValueChanged;

    RectTransform* GetContent() const { return content.Get(); }
    void SetContent(Ref<RectTransform> newContent) { content = std::move(newContent); }
    /// The rectangle through which the content is seen.
    RectTransform* GetViewport() const { return viewport ? viewport.Get() : GetObject().GetRect(); }

    bool IsHorizontal() const { return horizontal; }
    void SetHorizontal(bool on) { horizontal = on; }
    bool IsVertical() const { return vertical; }
    void SetVertical(bool on) { vertical = on; }
    /// Whether what it shows grows fainter towards an edge that hides more.
    void SetFades(bool on) { fades = on; }

    /// Who sets a position also stops the list.
    Vec2 GetPosition() const { return {GetHorizontalPosition(), GetVerticalPosition()}; }
    float GetHorizontalPosition() const { return GetPositionAlong(0); }
    void SetHorizontalPosition(float position) { SetPositionAlong(0, position); }
    float GetVerticalPosition() const { return GetPositionAlong(1); }
    void SetVerticalPosition(float position) { SetPositionAlong(1, position); }
    bool IsDragged() const { return dragger.has_value(); }
    /// How far the content stands beyond its ends, in its units: to the right or up when positive. A list pulled down
    /// from its top has a negative y.
    Vec2 GetPull() const;

    void OnCreated() override;
    void OnLateFrame() override;
    void OnDisabled() override;
    void OnDestroyed() override { ValueChanged.Clear(); }
    void OnPointerEntered(const PointerEvent&) override { velocity = {}; }
    void OnDragBegan(const PointerEvent& event) override;
    void OnDragged(const PointerEvent& event) override;
    void OnDragEnded(const PointerEvent& event) override;
    bool WantsDrag(const Vec2& way) const override;
    bool IsGliding() const override;
    void PlaceParts() override;
    void Fields(FieldList& f) override;

private:
    /// Where the content and the visible part of it begin and end along an axis, measured from the same point.
    struct Span {
        float contentFrom, contentTo, viewFrom, viewTo;
        float GetHidden() const { return (contentTo - contentFrom) - (viewTo - viewFrom); }
        float GetPull() const;
    };
    Span GetSpan(int axis) const;
    float GetPositionAlong(int axis) const;
    void SetPositionAlong(int axis, float position);
    void Shift(const Vec2& way);
    void Glide();
    void ShowBars();
    void ShowFade(const Span& x, const Span& y);

    Ref<RectTransform> content, viewport;
    Ref<ScrollBar> horizontalBar, verticalBar;
    bool horizontal = false, vertical = true;
    bool fades = false;

    std::optional<int> dragger;    // the finger; others don't move it meanwhile
    Vec2 dragStart, contentStart;  // in the units of the content's parent
    Vec2 velocity, lastPlace;
    std::array<float, 8> shown{};  // both spans, as `ValueChanged` told last
};

}  // namespace Engine
