/*
 * Sizes screen canvases to the screen and converts between pixels and places on a rectangle.
 * SizeSelf scales an outermost screen canvas to WorldHeight, and GetScreenView maps that same
 * height back to the screen's height in pixels, so the two must stay in step. ScreenToRect and
 * RectToScreen use a camera where CameraOf finds one, and this fixed view otherwise.
 */
#include "engine/ui/Canvas.h"

#include "engine/core/App.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Seen.h"

namespace Engine {

ENGINE_COMPONENT(Canvas);

namespace {

constexpr float WorldHeight = 10;
std::vector<Canvas*> shown;

Vec2 ScreenSize() { return App::Exists() ? App::Current().GetScreenSize() : Canvas::ReferenceSize; }

void FollowScreen() {
    App::Current().ScreenResized.Add([] {
        // All canvases are unsettled first, so that one Settle serves them all.
        for (Canvas* canvas : Scenes::FindAll<Canvas>(true)) canvas->GetObject().GetRect()->Unsettle();
        RectTransform::Settle();
    });
}
ENGINE_PHASE(Phase::Setup, FollowScreen);

/// The camera that sees the canvas of a rectangle; none for screen canvases.
Camera* CameraOf(const RectTransform& rect) {
    const Canvas* outermost = Canvas::FindOutermost(rect.GetObject());
    if (!outermost || !outermost->IsInWorld()) return nullptr;
    return outermost->GetCamera() ? outermost->GetCamera().Get() : Camera::GetMain();
}

}  // namespace

const std::vector<Canvas*>& Canvas::GetShown() { return shown; }

View Canvas::GetScreenView() {
    const Vec2 screen = ScreenSize();
    return {.eye = {0, 0, 0},
            .right = {1, 0, 0},
            .up = {0, 1, 0},
            .forward = {0, 0, 1},
            .scale = screen.y / WorldHeight,
            .center = screen / 2,
            .orthographic = true};
}

float Canvas::GetUnitsPerPixel() {
    const Vec2 screen = ScreenSize();
    // The larger ratio wins, so neither side gets fewer units than the reference. A screen of 1080
    // × 1920 pixels gives max(1.78, 0.56), and so about 1920 × 3413 units.
    return std::max(ReferenceSize.x / screen.x, ReferenceSize.y / screen.y);
}

void Canvas::SetInWorld(bool on) {
    inWorld = on;
    GetObject().GetRect()->Unsettle();
}

const Canvas* Canvas::FindOutermost(const SceneObject& object) {
    const Canvas* outermost = nullptr;
    for (const SceneObject* at = &object; at; at = at->GetParent()) {
        // The walk goes on to the root, so a higher canvas replaces one found lower down.
        if (const auto* canvas = at->Get<Canvas>()) outermost = canvas;
    }
    return outermost;
}

bool Canvas::IsOutermost() const {
    const SceneObject* parent = GetObject().GetParent();
    // A parent without a rectangle can't lay this canvas out, so it counts as none.
    return !parent || !parent->GetRect();
}

void Canvas::OnCreated() {
    if (IsOutermost()) RectTransform::Settle();  // its scale is right from now on, without asking
}
void Canvas::OnEnabled() { shown.push_back(this); }
void Canvas::OnDisabled() { std::erase(shown, this); }

void Canvas::SizeSelf(int axis) {
    if (inWorld || !IsOutermost()) return;
    RectTransform& rect = *GetObject().GetRect();
    const Vec2 size = ScreenSize() * GetUnitsPerPixel();
    // Starting at minus half the size centres the canvas on the origin.
    rect.PlaceAlong(axis, Along(size, axis) / -2, Along(size, axis));
    rect.SetLocalScale(WorldHeight / size.y);
}

void Canvas::Fields(FieldList& f) {
    f.Link("camera", camera).Optional("sortingOrder", sortingOrder).Optional("overridesSorting", overridesSorting);
    f.Optional("inWorld", inWorld).Optional("touchable", takesTouches);
}

std::optional<Vec2> ScreenToRect(const RectTransform& rect, const Vec2& pixel) {
    Ray ray;
    if (const Camera* camera = CameraOf(rect)) {
        ray = camera->ScreenToRay(pixel);
    } else {
        const View view = Canvas::GetScreenView();
        const Vec2 place = (pixel - view.center) / view.scale;
        // The ray starts far before the plane z = 0, so that it also meets rectangles that stand
        // somewhat in front of it.
        ray = {{place.x, place.y, -1e3f}, {0, 0, 1}};
    }
    return Placement::Of(rect).Meet(ray);
}

Vec2 RectToScreen(const RectTransform& rect, const Vec2& local) {
    const Vec3 place = rect.ToWorld({local.x, local.y, 0});
    const Camera* camera = CameraOf(rect);
    const View view = camera ? camera->GetView() : Canvas::GetScreenView();
    return view.ToScreen(view.FromWorld(place));
}

}  // namespace Engine
