/*
 * Moves a content rectangle behind a view by drags, by its own speed and by set positions. Drag
 * events place the content directly; Glide, run from OnLateFrame, derives the speed meanwhile, and
 * after the release lets the content run on and spring back. Pulls, positions, bars and fades are
 * all computed from GetSpan. OnLateFrame compares the spans with those it told last, so bars, fade
 * and ValueChanged follow whatever moved or resized the content.
 */
#include "engine/ui/ScrollRect.h"

#include "engine/core/Clock.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Fitter.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/PlainFlow.h"

namespace Engine {

ENGINE_COMPONENT(ScrollRect);

namespace {

constexpr float SlowDown = 0.135f;   // the part of the speed that is left after a second
constexpr float SpringTime = 0.08f;  // in which two thirds of a pull go back

/// The farther something is pulled beyond its end, the less it follows. By the screen's height, not the list's: short
/// lists are pulled as far as others to load more.
float Resist(float pull) {
    const float height = Canvas::ReferenceSize.y;
    // Equals pull * height / (pull + height) for a positive pull: with a height of 1000, 250
    // becomes 200, and the result stays below the height however far the finger goes.
    return std::copysign((1 - 1 / (std::abs(pull) / height + 1)) * height, pull);
}

Vec2 OnlyAlong(const Vec2& way, bool x, bool y) { return {x ? way.x : 0, y ? way.y : 0}; }

}  // namespace

// ---- Where things are ----

ScrollRect::Span ScrollRect::GetSpan(int axis) const {
    const SceneObject* parent = content ? content->GetObject().GetParent() : nullptr;
    if (!parent || !parent->GetRect()) return {};
    const Rect view = parent->GetRect()->GetRect(), area = content->GetRect();
    const Vec3 place = content->GetLocalPosition();
    const Vec2 from = Vec2{place.x, place.y} + area.Min();
    Span span{Along(from, axis), Along(from + area.Size(), axis), Along(view.Min(), axis), Along(view.Max(), axis)};
    // Content with room to spare stands where its pivot says, and counts as large as the view.
    const float spare = std::max(0.0f, -span.GetHidden());
    // Content of 200 in a view of 500 has 300 to spare; with a pivot of 1 all of it is added
    // before the content, which then counts as 500.
    const float pivot = Along(content->GetPivot(), axis);
    span.contentFrom -= spare * pivot;
    span.contentTo += spare * (1 - pivot);
    return span;
}

float ScrollRect::Span::GetPull() const {
    // For a view from 0 to 500, content that begins at 30 gives 30, and content that ends at 480
    // gives -20.
    return contentFrom > viewFrom ? contentFrom - viewFrom : std::min(0.0f, contentTo - viewTo);
}

Vec2 ScrollRect::GetPull() const { return {GetSpan(0).GetPull(), GetSpan(1).GetPull()}; }

float ScrollRect::GetPositionAlong(int axis) const {
    constexpr float Hair = 0.01f;
    const Span span = GetSpan(axis);
    const float way = span.viewFrom - span.contentFrom;
    // A chat that grows from here on stays at its end, also when all of it is seen or the end is missed by a rounding.
    return span.GetHidden() <= Hair || std::abs(way) <= Hair ? 0 : way / span.GetHidden();
}

void ScrollRect::SetPositionAlong(int axis, float position) {
    velocity = {};
    const Span span = GetSpan(axis);
    // Content of 1000 in a view of 400 hides 600, so a position of 0.25 puts its beginning 150
    // before the view's.
    const float way = span.viewFrom - position * std::max(0.0f, span.GetHidden()) - span.contentFrom;
    Shift(axis == 0 ? Vec2{way, 0} : Vec2{0, way});
}

void ScrollRect::Shift(const Vec2& way) {
    if (content && way != Vec2{}) content->SetAnchoredPosition(content->GetAnchoredPosition() + way);
}

// ---- Drags ----

bool ScrollRect::WantsDrag(const Vec2& way) const { return std::abs(way.x) > std::abs(way.y) ? horizontal : vertical; }

bool ScrollRect::IsGliding() const {
    constexpr float Noticeable = 100;  // units a second
    return Length(velocity) > Noticeable;
}

void ScrollRect::OnDragBegan(const PointerEvent& event) {
    // The place of the press counts, not the present one, so that the way made before the drag
    // began isn't lost.
    const auto place = ScreenToRect(*GetViewport(), event.pressPosition);
    if (!content || dragger || !place) return;
    dragger = event.finger;
    dragStart = *place;
    contentStart = lastPlace = content->GetAnchoredPosition();
    velocity = {};
}

void ScrollRect::OnDragged(const PointerEvent& event) {
    const auto place = ScreenToRect(*GetViewport(), event.position);
    if (dragger != event.finger || !content || !place) return;
    const Vec2 way = OnlyAlong(*place - dragStart, horizontal, vertical);
    // The content first goes where the finger would take it undamped, counted from the start, and
    // then back by what Resist takes off. Adding to the last place instead would damp the same
    // pull again with each event.
    content->SetAnchoredPosition(contentStart + way);
    const Vec2 pull = OnlyAlong(GetPull(), horizontal, vertical);
    Shift(Vec2{Resist(pull.x), Resist(pull.y)} - pull);
}

void ScrollRect::OnDragEnded(const PointerEvent& event) {
    if (dragger == event.finger) dragger.reset();
}

// A finger that stayed noted would keep OnDragBegan from accepting another one.
void ScrollRect::OnDisabled() {
    dragger.reset();
    velocity = {};
}

// ---- Motion ----

void ScrollRect::Glide() {
    const float dt = Clock::UnscaledDelta();
    if (dt <= 0) return;
    const Vec2 place = content->GetAnchoredPosition();
    if (dragger) {
        // Goes a part of the way to the present speed, a sixth at 60 frames a second, so that one
        // uneven frame hardly shows when the content is let go.
        velocity = Lerp(velocity, (place - lastPlace) / dt, dt * 10);
    } else {
        const Vec2 pull = OnlyAlong(GetPull(), horizontal, vertical);
        // An axis that is beyond its end loses its speed at once and is left to the spring.
        velocity = OnlyAlong(velocity * std::pow(SlowDown, dt), pull.x == 0, pull.y == 0);
        if (Length(velocity) < 1) velocity = {};
        // At 60 frames a second about 19% of a pull goes back in each frame. What is below 0.1
        // goes back whole, since shares alone would only come near the end.
        const auto giveWay = [dt](float p) { return std::abs(p) < 0.1f ? p : p * (1 - std::exp(-dt / SpringTime)); };
        Shift(velocity * dt - Vec2{giveWay(pull.x), giveWay(pull.y)});
    }
    lastPlace = place;
}

void ScrollRect::OnLateFrame() {
    if (!content) return;
    Glide();
    const Span x = GetSpan(0), y = GetSpan(1);
    const std::array now{x.contentFrom, x.contentTo, x.viewFrom, x.viewTo,
                         y.contentFrom, y.contentTo, y.viewFrom, y.viewTo};
    if (now == shown) return;
    shown = now;
    ShowBars();
    if (fades) ShowFade(x, y);
    ValueChanged.Raise(GetPosition());
}

void ScrollRect::ShowBars() {
    for (int axis = 0; axis < 2; ++axis) {
        const Ref<ScrollBar>& bar = axis == 0 ? horizontalBar : verticalBar;
        if (!bar) continue;
        const Span span = GetSpan(axis);
        const float length = span.contentTo - span.contentFrom;
        bar->SetSize(length > 0 ? (span.viewTo - span.viewFrom) / length : 1);
        bar->SetValue(GetPositionAlong(axis));
    }
}

void ScrollRect::ShowFade(const Span& x, const Span& y) {
    auto* mask = Get<Mask>();
    if (!mask) return;
    const auto over = [](float hidden, const Span& span) {
        constexpr float Hair = 0.1f, Longest = 64;
        const float quarter = (span.viewTo - span.viewFrom) / 4;  // a low list's only line has to be read
        // A view of 200 fades over 30 when 30 are hidden, and over 50, its quarter, when 500 are.
        // A pull makes `hidden` negative, which gives no fade.
        return hidden < Hair ? 0 : std::min({hidden, Longest, quarter});
    };
    mask->SetFade({over(x.viewFrom - x.contentFrom, x), over(y.viewFrom - y.contentFrom, y)},
                  {over(x.contentTo - x.viewTo, x), over(y.contentTo - y.viewTo, y)});
}

void ScrollRect::OnCreated() {
    if (horizontalBar) horizontalBar->ValueChanged.Add(this, &ScrollRect::SetHorizontalPosition);
    if (verticalBar) verticalBar->ValueChanged.Add(this, &ScrollRect::SetVerticalPosition);
}

// ---- Parts ----

void ScrollRect::PlaceParts() {
    // A vertical list is stretched along the view's upper edge, a horizontal one along its left
    // edge; the fitter added below sees to the length in the direction of scrolling.
    content->SetAnchors({0, vertical ? 1.0f : 0.0f}, {vertical ? 1.0f : 0.0f, 1});
    content->SetPivot({0, 1});
    content->SetOffsets({0, 0}, {0, 0});
    if (auto* image = Get<Image>()) image->SetSprite(nullptr);  // only there to be touched
    fades = true;
    SceneObject& list = content->GetObject();
    if (!list.Get<LayoutGroup>()) list.Add<PlainFlow>().SetIsList(true);
    if (list.Get<ContentFitter>()) return;
    auto& fitter = list.Add<ContentFitter>();
    fitter.SetFitsWidth(!vertical);
    fitter.SetFitsHeight(vertical);
}

void ScrollRect::Fields(FieldList& f) {
    f.Beside<Image>().Beside<Mask>()("content", content).Optional("viewport", viewport);
    f.Optional("horizontalBar", horizontalBar).Optional("verticalBar", verticalBar);
    f.Optional("horizontal", horizontal).Optional("vertical", vertical);
    f.Optional("fades", fades);
}

}  // namespace Engine
