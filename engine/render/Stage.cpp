#include "engine/render/Stage.h"

#include "engine/core/App.h"
#include "engine/core/Loop.h"
#include "engine/render/Light.h"
#include "engine/render/Painter.h"
#include "engine/render/Shaders.h"
#include "engine/scene/Scene.h"

namespace Engine {

namespace {

/// Everything that shows itself, in the tree's order.
struct Stage {
    std::vector<const Camera*> cameras;
    std::vector<const Component*> bodies;
    const Light* light = nullptr;

    Stage() {
        for (const SceneObject* root : Scenes::Detail::AllRoots()) Collect(*root);
        std::ranges::stable_sort(cameras, {}, &Camera::GetOrder);
    }

private:
    void Collect(const SceneObject& object) {
        if (!object.IsActive() || !object.IsAlive()) return;
        for (Component* component : object.GetComponents()) {
            if (!component->IsEnabled()) continue;
            if (const auto* camera = As<Camera>(component)) {
                cameras.push_back(camera);
            } else if (const auto* shining = As<Light>(component)) {
                if (!light) light = shining;
            } else if (As<IDrawable>(component)) {
                bodies.push_back(component);
            }
        }
        for (const SceneObject* child : object.GetChildren()) Collect(*child);
    }
};

}  // namespace

void DrawStage(Target& target, int width, int height) {
    const AppOptions& screen = App::Current().GetOptions();
    const Frame frame{{static_cast<float>(screen.width), static_cast<float>(screen.height)},
                      {static_cast<float>(width), static_cast<float>(height)}};
    const Stage stage;
    const Color background = stage.cameras.empty() ? Color{0, 0, 0, 1} : stage.cameras.front()->GetBackground();
    const auto [r, g, b, a] = background.ToBytes();
    SDL_SetRenderDrawColor(&target.GetRenderer(), r, g, b, 255);
    SDL_RenderClear(&target.GetRenderer());

    Lighting lighting{.shadows = stage.light != nullptr,
                      .outline = Shaders::GetNumber("Trivanta_Outline"),
                      .outlineColor = Shaders::GetColor("Trivanta_OutlineColor")};
    if (stage.light) lighting.direction = stage.light->GetTransform().GetForward();

    DrawList list;
    for (const Camera* camera : stage.cameras) {
        Painter painter(target, list, frame, camera->GetView(), lighting);
        for (const Component* body : stage.bodies) {
            Loop::Call(body->GetClassInfo().name, [&] { As<const IDrawable>(body)->Draw(painter); });
        }
        list.Flush(target.GetRenderer());
    }
    target.DropUnused();
}

}  // namespace Engine
