/*
 * Darkens the screen except for one rectangle, and moves that rectangle to a widget. Show and
 * ShowAll only store what is wanted. OnLateFrame asks GetGoal where the light belongs, moves
 * `light` there from `start`, and lays the other images around it. Because the goal is computed
 * anew each time, the light follows a widget that moves.
 */
#include "menu/tutorial/Spotlight.h"

#include <cmath>

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"

namespace Menu::Tutorial {

using namespace Engine;

ENGINE_COMPONENT(Spotlight);

namespace {

constexpr double MoveLength = 0.5;

void Place(const Ref<Image>& image, const Rect& area) {
    RectTransform& rect = *image->GetObject().GetRect();
    rect.SetAnchors({0, 0}, {0, 0});
    rect.SetPivot({0, 0});
    // A goal can have a negative size: a widget at x = 2000 on a screen 1920 wide gives 1920 -
    // 1992 = -72. Here it becomes an empty area.
    rect.SetSizeDelta({std::max(0.0f, area.width), std::max(0.0f, area.height)});
    rect.SetAnchoredPosition({area.x, area.y});
}

}  // namespace

void Spotlight::Fields(FieldList& f) {
    constexpr int Sides = 4;
    f("shades", shades, Sides)("glass", glass)("frame", frame);
}

void Spotlight::CompletePlainly() {
    for (const auto& shade : shades) {
        shade->SetColor(Palette::Shade);
        Place(shade, {0, 0, 0, 0});
    }
    glass->SetColor({0, 0, 0, 0});
    Place(glass, {0, 0, 0, 0});
    frame->SetSprite(FindLook("chosen"));
    frame->SetTakesTouches(false);
    Place(frame, {0, 0, 0, 0});
}

void Spotlight::Show(const RectTransform* widget) {
    // Repeating the same widget must not restart the movement, or a caller that does so every
    // frame would keep the light from arriving.
    if (!isAllLit && target.Get() == widget) return;
    target = widget;
    isAllLit = false;
    start = light;
    since = Clock::Real();
}

void Spotlight::ShowAll() {
    target = nullptr;
    isAllLit = true;
    // A negative time means no movement: the next frame jumps to the goal.
    since = -1;
}

Rect Spotlight::AreaOf(const RectTransform& widget) const {
    const RectTransform& own = *GetObject().GetRect();
    const Rect area = widget.GetRect(), screen = own.GetRect();
    const Vec3 from = own.ToLocal(widget.ToWorld({area.x, area.y, 0}));
    const Vec3 to = own.ToLocal(widget.ToWorld({area.x + area.width, area.y + area.height, 0}));
    // The corners swap sides when a widget is mirrored, hence the minimum and the absolute size.
    // Subtracting the own rectangle's origin makes the result independent of the pivot.
    return {std::min(from.x, to.x) - screen.x, std::min(from.y, to.y) - screen.y, std::abs(to.x - from.x),
            std::abs(to.y - from.y)};
}

Rect Spotlight::GetGoal() const {
    constexpr float Margin = 8;
    const Vec2 screen = GetObject().GetRect()->GetSize();
    if (isAllLit) return {0, 0, screen.x, screen.y};
    if (!target) return {light.x + light.width / 2, light.y + light.height / 2, 0, 0};
    const Rect area = AreaOf(*target);
    const float left = std::max(0.0f, area.x - Margin), below = std::max(0.0f, area.y - Margin);
    return {left, below, std::min(screen.x, area.x + area.width + Margin) - left,
            std::min(screen.y, area.y + area.height + Margin) - below};
}

void Spotlight::OnLateFrame() {
    const Rect goal = GetGoal();
    const Vec2 screen = GetObject().GetRect()->GetSize();
    const auto part = static_cast<float>(since < 0 ? 1 : std::min(1.0, (Clock::Real() - since) / MoveLength));
    // Fast at first, slow at the end: after 0.25 of the 0.5 seconds, 0.5 * 1.5 = 0.75 of the way
    // is done.
    const float way = part * (2 - part);
    const auto between = [way](float from, float to) { return from + (to - from) * way; };
    // Rounded, because the dark areas would otherwise show seams.
    light = {std::round(between(start.x, goal.x)), std::round(between(start.y, goal.y)),
             std::round(between(start.width, goal.width)), std::round(between(start.height, goal.height))};
    const float right = light.x + light.width, top = light.y + light.height;
    // Left and right take the full height, below and above only the light's width, so that the
    // four meet without overlapping.
    Place(shades[0], {0, 0, light.x, screen.y});
    Place(shades[1], {right, 0, screen.x - right, screen.y});
    Place(shades[2], {light.x, 0, light.width, light.y});
    Place(shades[3], {light.x, top, light.width, screen.y - top});
    Place(glass, light);
    constexpr float Thickness = 4;
    Place(frame, {light.x - Thickness, light.y - Thickness, light.width + 2 * Thickness, light.height + 2 * Thickness});
    frame->SetEnabled(target && !isAllLit);
    constexpr double Beats = 5;
    frame->SetAlpha(0.75f + 0.25f * static_cast<float>(std::sin(Clock::Real() * Beats)));
}

}  // namespace Menu::Tutorial
