/*
 * Turns the scene into one frame. `Stage` walks the tree anew for each call and gathers cameras,
 * bodies and a light; `DrawStage` then goes through the cameras in order, painting the screen's
 * widgets between them by sorting order. All of it goes into the target's draw list first, and
 * only the list's `Draw` at the end reaches the renderer.
 */
#include "engine/render/Stage.h"

#include "engine/core/App.h"
#include "engine/core/Loop.h"
#include "engine/render/CanvasPainter.h"
#include "engine/render/Light.h"
#include "engine/render/Shaders.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"

namespace Engine {

namespace {

/// Everything that shows itself, in the tree's order.
struct Stage {
    std::vector<const Camera*> cameras;
    std::vector<const Component*> bodies;
    const Light* light = nullptr;

    Stage() {
        for (const SceneObject* root : Scenes::Detail::AllRoots()) Collect(*root);
        // Stable, so cameras of equal order stay in the tree's order.
        std::ranges::stable_sort(cameras, {}, &Camera::GetOrder);
    }

private:
    void Collect(const SceneObject& object) {
        // Leaves out the whole branch below the object, too.
        if (!object.IsActive() || !object.IsAlive()) return;
        for (Component* component : object.GetComponents()) {
            if (!component->IsEnabled()) continue;
            if (const auto* camera = As<Camera>(component)) {
                cameras.push_back(camera);
            } else if (const auto* shining = As<Light>(component)) {
                // The first light in the tree's order counts; later ones are passed over.
                if (!light) light = shining;
            } else if (!object.GetRect() && As<IDrawable>(component)) {
                bodies.push_back(component);
            }
        }
        for (const SceneObject* child : object.GetChildren()) Collect(*child);
    }
};

}  // namespace

bool DrawStage(Target& target, int width, int height, bool insists) {
    const Frame frame{App::Current().GetScreenSize(), {static_cast<float>(width), static_cast<float>(height)}};
    const Stage stage;
    const Color background = stage.cameras.empty() ? Color{0, 0, 0, 1} : stage.cameras.front()->GetBackground();
    Lighting lighting{.shadows = stage.light != nullptr,
                      .outline = Shaders::GetNumber("Trivanta_Outline"),
                      .outlineColor = Shaders::GetColor("Trivanta_OutlineColor")};
    // A light that doesn't shine downwards would throw endless shadows.
    const Vec3 direction = stage.light ? stage.light->GetTransform().GetForward() : Vec3{};
    // Otherwise the default direction of `Lighting` stays, though `shadows` remains on.
    if (direction.y < -0.2f) lighting.direction = direction;

    DrawList& list = target.GetList();
    std::vector<SeenWidget> inWorld, onScreen;
    CollectWidgets(true, inWorld);
    CollectWidgets(false, onScreen);
    CanvasPainter screenPainter(target, frame, Canvas::GetScreenView());
    auto next = onScreen.begin();
    // `next` moves on through all calls, so each widget is painted once; this relies on `onScreen`
    // being sorted by `sortingOrder`. With cameras at 0 and 10, a widget at -1 comes before the
    // first, one at 5 between them, and one at 10 after both, since equal isn't below.
    const auto paintBelow = [&](std::int64_t order) {
        for (; next != onScreen.end() && next->sortingOrder < order; ++next) screenPainter.Paint(*next);
        list.Close();
    };
    for (const Camera* camera : stage.cameras) {
        // Such a camera draws nothing here, but may still give the background when it is the
        // first.
        if (camera->IsOrthographic()) continue;
        paintBelow(camera->GetOrder());
        const View view = camera->GetView();
        Painter painter(target, frame, view, lighting);
        for (const Component* body : stage.bodies) {
            Loop::Call(body->GetClassInfo().name, [&] { As<const IDrawable>(body)->Draw(painter); });
        }
        CanvasPainter canvasPainter(target, frame, view);
        for (const SeenWidget& widget : inWorld) canvasPainter.Paint(widget);
        list.Close();
    }
    // Paints the widgets that no camera came after, or all of them when there is no camera.
    paintBelow(std::numeric_limits<std::int64_t>::max());
    const bool isNew = list.Draw(target.GetRenderer(), background, target.GetVersion(), insists);
    target.DropUnused();
    return isNew;
}

}  // namespace Engine
