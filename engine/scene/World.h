// The engine's own view of scenes and objects: who is active, who gets frames, who goes. Screens never need this
// header.
#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Scene.h"

namespace Engine {

class World {
public:
    static World& Get();

    /// Brings an object and all below it in line with the switches above it; runs the created, enabled and disabled
    /// hooks.
    static void UpdateActive(SceneObject& object);
    static void SetRunning(Component& component);
    void Attach(Component& component, SceneObject& object, const ClassInfo& info);

    void QueueDestroy(SceneObject& object);
    void QueueDestroy(Component& component);

    void RunStarted();
    void RunFrames(Hook hook);
    void RunDestroyed();
    void RunSwitches();
    void RunPaused(bool paused);
    void DropUnusedTemplates();
    void Teardown();

    // ---- Scenes ----
    Scene& Open(const std::string& path);
    void Fill(Scene& scene, const SceneAsset& asset);
    void End(Scene& scene);

    struct Request {
        std::shared_ptr<const SceneAsset> asset;
        TaskSource<Ref<Scene>> done;
    };
    std::vector<Scene*> scenes;
    Scene* active = nullptr;
    Scene* kept = nullptr;  // holds the objects that stay across scene switches
    std::vector<Request> beside;
    std::unique_ptr<Request> only;
    std::vector<std::pair<Ref<Scene>, TaskSource<>>> closing;
    std::vector<SceneObject*> templates;
    bool dropsTemplates = false;  // at the end of this frame

private:
    std::vector<Component*>& ListOf(Hook hook);
    void LeaveLists();
    static void End(Component& component);

    std::vector<Component*> starting, frame, lateFrame, step;
    std::vector<Owner*> dying;  // every object, and every single component, that goes at the end of the frame
    bool listsChanged = false;
};

}  // namespace Engine
