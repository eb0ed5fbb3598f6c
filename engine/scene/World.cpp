/*
 * Drives the life of components, objects and scenes from the phases of the loop. `UpdateActive`
 * and `SetRunning` turn switches into hooks and put running components on lists, which
 * `RunStarted` and `RunFrames` go through. Destroying only marks and queues; `RunDestroyed` later
 * runs the last hooks, cleans the lists and frees memory, in that order. Scene changes are queued
 * in the same way until `RunSwitches`. Hooks may change nearly all of this state while it is being
 * walked, hence the copied lists, the loops by index and the flags that are set before a hook is
 * called.
 */
#include "engine/scene/World.h"

#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Loop.h"
#include "engine/scene/Copier.h"

namespace Engine {

World& World::Get() {
    static World world;
    return world;
}

// ---- Activation ----

namespace {

void Collect(SceneObject& object, std::vector<Component*>& components) {
    components.insert(components.end(), object.GetComponents().begin(), object.GetComponents().end());
    for (SceneObject* child : object.GetChildren()) Collect(*child, components);
}

}  // namespace

// Brings the active flags and hooks of a tree into line with its switches. A template's root has
// neither parent nor scene, so `above` is false and its hooks don't run.
void World::UpdateActive(SceneObject& object) {
    // An object that is being destroyed isn't activated again, nor is anything made below it or in its scene: no hook
    // would end it.
    const bool above = object.parent ? object.parent->active : object.scene && object.scene->IsAlive();
    const bool active = above && object.selfActive && object.IsAlive();
    if (active == object.active) return;
    // First the flags of the whole tree, then the hooks: they may look around, and change the tree.
    const auto setFlags = [](auto& self, SceneObject& at, bool on) -> void {
        at.active = on;
        for (SceneObject* child : at.children) self(self, *child, on && child->selfActive && child->IsAlive());
    };
    setFlags(setFlags, object, active);
    // The list is a copy, parents before children, so hooks may add or move objects during the
    // loop. `SetRunning` reads the flags afresh at each component's turn.
    std::vector<Component*> components;
    Collect(object, components);
    for (Component* component : components) SetRunning(*component);
}

// Compares what a component should be with what it is, and calls the hooks for the difference;
// calling it again without a change does nothing.
void World::SetRunning(Component& component) {
    SceneObject& object = component.GetObject();
    if (object.active && !component.created) {
        // Set before the hook, so that a nested call doesn't create it twice. A disabled component
        // is created too, once its object is active.
        component.created = true;
        Loop::Call(component.info->name, [&] { component.OnCreated(); });
    }
    // Worked out after `OnCreated`, which may have switched off the component or its object.
    const bool run = object.active && component.enabled && !component.ended;
    if (run == component.running) return;
    component.running = run;
    if (run) {
        World& world = Get();
        // Switching off and on again before the start puts it here twice; `RunStarted` skips the
        // second entry, as `started` is set by then.
        if (!component.started) world.starting.push_back(&component);
        // A component that was switched off stays in the lists until `LeaveLists`; `listed` keeps
        // it from being added again when it comes back before that.
        if (!component.listed) {
            component.listed = true;
            for (const Hook hook : {Hook::Frame, Hook::LateFrame, Hook::Step}) {
                if (component.info->Has(hook)) world.ListOf(hook).push_back(&component);
            }
        }
        Loop::Call(component.info->name, [&] { component.OnEnabled(); });
    } else {
        // Only noted here: a list may be in the middle of `RunFrames`, and removing an entry would
        // shift the others.
        Get().listsChanged = true;
        Loop::Call(component.info->name, [&] { component.OnDisabled(); });
    }
}

void World::Attach(Component& component, SceneObject& object, const ClassInfo& info) {
    component.object = &object;
    component.info = &info;
}

void Component::SetEnabled(bool enable) {
    if (enabled == enable) return;
    enabled = enable;
    // Before `Attach` there is no object, so just the flag is kept, and `SetRunning` reads it
    // later.
    if (!object) return;
    object->Unsettle();
    World::SetRunning(*this);
}

// ---- Frames ----

std::vector<Component*>& World::ListOf(Hook hook) {
    switch (hook) {
        case Hook::Frame:
            return frame;
        case Hook::LateFrame:
            return lateFrame;
        default:
            return step;
    }
}

void World::RunStarted() {
    std::vector<Component*> now;
    // Components that the start hooks enable go to the emptied list and start at the next call.
    now.swap(starting);
    for (Component* component : now) {
        // One that was switched off before its start is dropped here; enabling it again queues it
        // anew, since `started` is still false.
        if (!component->running || component->started || !component->IsAlive()) continue;
        component->started = true;
        if (component->info->Has(Hook::Started)) {
            Loop::Call(component->info->name, [&] { component->OnStarted(); });
        }
    }
}

void World::RunFrames(Hook hook) {
    const std::vector<Component*>& list = ListOf(hook);
    const float dt = Clock::Delta();
    const std::size_t count = list.size();  // components that join now have their turn in the next frame
    // By index, as a hook may enable components, and the growing list may move in memory.
    for (std::size_t i = 0; i < count; ++i) {
        Component& component = *list[i];
        // Entries that were switched off wait here for `LeaveLists`, and those just enabled wait
        // for `RunStarted`.
        if (!component.running || !component.started) continue;
        Loop::Call(component.info->name, [&] {
            switch (hook) {
                case Hook::Frame:
                    component.OnFrame(dt);
                    break;
                case Hook::LateFrame:
                    component.OnLateFrame();
                    break;
                default:
                    component.OnStep();
                    break;
            }
        });
    }
}

void World::RunPaused(bool paused) {
    for (const SceneObject* root : Scenes::Detail::AllRoots()) {
        // The components are gathered before their hooks run, so `running` is tested again at each
        // one's turn.
        for (Component* component : root->FindAllBelow<Component>()) {
            if (component->running && component->info->Has(Hook::Paused)) {
                Loop::Call(component->info->name, [&] { component->OnPaused(paused); });
            }
        }
    }
}

// ---- Destruction ----

void World::QueueDestroy(SceneObject& object) {
    // Destroying twice is harmless: each owner enters `dying` once and so is deleted once.
    if (!object.IsAlive()) return;
    const auto mark = [this](auto& self, SceneObject& at) -> void {
        at.SetDying();
        dying.push_back(&at);
        // Components are marked but not queued, since they end and go with their object.
        for (Component* component : at.components) component->SetDying();
        for (SceneObject* child : at.children) {
            if (child->IsAlive()) self(self, *child);
        }
    };
    mark(mark, object);
    object.Unsettle();  // the widgets beside it close the gap at once
}

void World::QueueDestroy(Component& component) {
    // Here the component itself is queued, because its object lives on.
    if (!component.IsAlive()) return;
    component.SetDying();
    component.object->Unsettle();
    dying.push_back(&component);
}

void World::End(Component& component) {
    if (component.ended) return;
    // Set first, so that `SetRunning` finds that it must stop: `OnDisabled` comes before
    // `OnDestroyed`. A component that was never created gets no `OnDestroyed`.
    component.ended = true;
    SetRunning(component);
    if (component.created) Loop::Call(component.info->name, [&] { component.OnDestroyed(); });
}

// Works in rounds, as hooks may lengthen `dying`. If 3 are queued and their hooks destroy 2 more,
// the first loop goes on to 5; if ending the tasks then queues another, the next round begins at
// 5. Only after a round that adds nothing is memory freed.
void World::RunDestroyed() {
    // By index: hooks may add components.
    const auto forEachComponent = [](Owner& owner, auto visit) {
        if (auto* component = As<Component>(&owner)) {
            visit(*component);
        } else {
            const auto& components = static_cast<SceneObject&>(owner).components;
            for (std::size_t i = 0; i < components.size(); ++i) visit(*components[i]);
        }
    };
    // Hooks, and the guards of coroutines, may touch all that goes and add to it: memory goes when none is left to run.
    for (std::size_t begin = 0, end = 0; begin < dying.size(); begin = end) {
        for (; end < dying.size(); ++end) {
            // Switches off the object's whole tree first, so its `OnDisabled` hooks run before the
            // first `OnDestroyed`.
            if (!As<Component>(dying[end])) UpdateActive(static_cast<SceneObject&>(*dying[end]));
            forEachComponent(*dying[end], [](Component& component) { End(component); });
        }
        for (std::size_t i = begin; i < end; ++i) {
            forEachComponent(*dying[i], [](Component& component) { component.EndTasks(); });
        }
        // From 0 and not from `begin`: a hook of this round may have added children to an object
        // of an earlier one. `QueueDestroy` skips those already queued.
        for (std::size_t i = 0; i < end; ++i) {  // objects that were added below them since they were destroyed
            if (As<Component>(dying[i])) continue;
            for (SceneObject* child : static_cast<SceneObject&>(*dying[i]).children) QueueDestroy(*child);
        }
    }
    // Must come before the deletes, as the lists hold plain pointers to components that are about
    // to go.
    if (listsChanged) LeaveLists();
    std::vector<Owner*> now = std::exchange(dying, {});
    // For a panel destroyed with its children, only the panel stays in `now`. All of this is
    // tested before the first delete, while every owner above can still be read.
    std::erase_if(now, [](Owner* owner) {  // components go with the object that they belong to
        const auto* component = As<Component>(owner);
        const SceneObject* above = component ? component->object : static_cast<SceneObject*>(owner)->parent;
        return above && !above->IsAlive();
    });
    for (Owner* owner : now) {
        if (auto* component = As<Component>(owner)) {
            // The object lives on and would otherwise keep a pointer to freed memory.
            std::erase(component->object->components, component);
        } else {
            static_cast<SceneObject*>(owner)->Leave();
        }
        delete owner;
    }
}

void World::LeaveLists() {
    for (std::vector<Component*>* list : {&frame, &lateFrame, &step, &starting}) {
        // The flags are brought up to date before the erasing, while the pointers are still at
        // hand; a component switched on later can then join again.
        for (Component* component : *list) component->listed = component->running;
        std::erase_if(*list, [](const Component* c) { return !c->running; });
    }
    listsChanged = false;
}

// ---- Scenes ----

Scene& World::Open(const std::string& path) {
    auto* scene = new Scene(path);
    scenes.push_back(scene);
    // A further scene doesn't take over from the one that is active.
    if (!active) Scenes::SetActive(*scene);
    return *scene;
}

void World::Fill(Scene& scene, const SceneAsset& asset) {
    // All objects stand before the first hook runs: hooks look for their neighbours.
    std::vector<SceneObject*> roots;
    for (const Ref<SceneObject>& root : asset.roots) {
        if (root) roots.push_back(&Copier::Copy(*root, nullptr, &scene));
    }
    // If a hook of one root destroys a later one, that one still stands in memory, and
    // `UpdateActive` leaves it inactive.
    for (SceneObject* root : roots) UpdateActive(*root);
}

void World::End(Scene& scene) {
    // Marked first, so that objects which the hooks still make in this scene don't become active.
    scene.SetDying();
    while (!scene.roots.empty()) {  // destroy hooks may make new ones
        for (SceneObject* root : scene.roots) QueueDestroy(*root);
        RunDestroyed();
    }
    std::erase(scenes, &scene);
    if (active == &scene) {
        // Emptied before the next scene is chosen, so listeners of `ActiveChanged` get none as the
        // previous scene and not the one that is ending.
        active = nullptr;
        if (!scenes.empty()) Scenes::SetActive(*scenes.front());
    }
    delete &scene;
}

// Closes, then replaces, then opens beside. Each queue is taken out before it is worked through,
// so a `Close` asked for by a hook during the closing waits for the next call, while an opening
// asked for then is still served in this one.
void World::RunSwitches() {
    dropsTemplates |= only || !closing.empty();
    auto ending = std::move(closing);
    closing.clear();
    for (auto& [scene, done] : ending) {
        // The reference is none when the scene has ended since, for example when it was closed
        // twice; the task is completed all the same.
        if (scene) End(*scene);
        done.TrySet();
    }
    if (only) {
        // The `kept` scene doesn't stand in `scenes`, so its objects outlive the change.
        const std::unique_ptr<Request> request = std::move(only);
        while (!scenes.empty()) End(*scenes.back());
        Scene& scene = Open(request->asset->path);
        Fill(scene, *request->asset);
        request->done.TrySet(Ref<Scene>(&scene));
    }
    auto opening = std::move(beside);
    beside.clear();
    for (Request& request : opening) {
        Scene& scene = Open(request.asset->path);
        Fill(scene, *request.asset);
        request.done.TrySet(Ref<Scene>(&scene));
    }
    // Last, when the new scenes are filled: templates that their components refer to count as
    // used.
    if (std::exchange(dropsTemplates, false)) DropUnusedTemplates();
}

void World::Teardown() {
    // Ending the scenes below changes the active one, and no listener should hear of it any more.
    Scenes::ActiveChanged.Clear();
    closing.clear();
    beside.clear();
    only.reset();
    // The kept scene goes after the others. It is a loop because destroy hooks may open scenes or
    // keep objects again.
    while (kept || !scenes.empty()) {
        if (scenes.empty()) active = scenes.emplace_back(std::exchange(kept, nullptr));
        End(*scenes.back());
    }
    // Templates go after the scenes, whose destroy hooks may still copy them.
    for (SceneObject* root : std::vector(templates)) QueueDestroy(*root);
    RunDestroyed();
}

namespace Scenes {

Event<Scene*, Scene*> ActiveChanged;

const std::vector<Scene*>& GetOpen() { return World::Get().scenes; }

void DropUnusedTemplates() { World::Get().dropsTemplates = true; }

Scene& GetActive() {
    World& world = World::Get();
    // `Create` goes through `Open`, which makes the new scene active as there is none, so the
    // result below isn't null.
    if (!world.active) Create("");
    return *world.active;
}

void SetActive(Scene& scene) {
    // Changed before the event, so that listeners who ask for the active scene get the new one.
    Scene* previous = std::exchange(World::Get().active, &scene);
    if (previous == &scene) return;
    Loop::Call("a change of the active scene", [&] { ActiveChanged.Raise(previous, &scene); });
}

Scene& Create(std::string path) { return World::Get().Open(path); }

Task<Ref<Scene>> OpenBeside(std::shared_ptr<const SceneAsset> asset) {
    if (!asset) throw std::logic_error("There is no scene to open");
    World::Request request{std::move(asset), {}};
    // Taken before the request is moved away. The task completes in `RunSwitches`, once the scene
    // is filled.
    const Task<Ref<Scene>> task = request.done.GetTask();
    World::Get().beside.push_back(std::move(request));
    return task;
}

Task<Ref<Scene>> OpenOnly(std::shared_ptr<const SceneAsset> asset) {
    if (!asset) throw std::logic_error("There is no scene to open");
    auto request = std::make_unique<World::Request>(World::Request{std::move(asset), {}});
    const Task<Ref<Scene>> task = request->done.GetTask();
    // Replaces a request that is still waiting: the last one before the switch wins.
    World::Get().only = std::move(request);
    return task;
}

Task<void> Close(Ref<Scene> scene) {
    TaskSource<> done;
    const Task<void> task = done.GetTask();
    World::Get().closing.emplace_back(std::move(scene), std::move(done));
    return task;
}

void KeepAcrossScenes(SceneObject& object) {
    World& world = World::Get();
    // Made at the first use, and outside `scenes`, so `RunSwitches` doesn't end it.
    if (!world.kept) world.kept = new Scene("kept");
    object.MoveToScene(*world.kept);
}

SceneObject* Find(std::string_view name) {
    const auto search = [name](const auto& self, SceneObject& at) -> SceneObject* {
        // Cuts off the whole branch, so an object below an inactive one isn't found.
        if (!at.IsActive() || !at.IsAlive()) return nullptr;
        if (at.GetName() == name) return &at;
        for (SceneObject* child : at.GetChildren()) {
            if (SceneObject* found = self(self, *child)) return found;
        }
        return nullptr;
    };
    for (SceneObject* root : Detail::AllRoots()) {
        if (SceneObject* found = search(search, *root)) return found;
    }
    return nullptr;
}

// Gives a new list without the destroyed roots, so callers may run hooks that add or remove roots.
// Kept objects come last, which also makes `Find` prefer those of open scenes.
std::vector<SceneObject*> Detail::AllRoots() {
    World& world = World::Get();
    std::vector<SceneObject*> roots;
    const auto add = [&roots](const Scene& scene) {
        std::ranges::copy_if(scene.GetRoots(), std::back_inserter(roots), &SceneObject::IsAlive);
    };
    for (const Scene* scene : world.scenes) add(*scene);
    if (world.kept) add(*world.kept);
    return roots;
}

}  // namespace Scenes

namespace {

void SetUp() {
    App::Current().Paused.Add([](bool paused) { World::Get().RunPaused(paused); });
}
void RunSteps() { World::Get().RunFrames(Hook::Step); }
void RunStarts() { World::Get().RunStarted(); }
void RunFrames() { World::Get().RunFrames(Hook::Frame); }
void RunLateFrames() { World::Get().RunFrames(Hook::LateFrame); }
void RunDestructions() { World::Get().RunDestroyed(); }
void RunSwitches() { World::Get().RunSwitches(); }
void TearDown() { World::Get().Teardown(); }

// Destructions and switches have phases of their own, apart from the loops of `RunFrames`, whose
// lists hold plain pointers.
ENGINE_PHASE(Phase::Setup, SetUp);
ENGINE_PHASE(Phase::Step, RunSteps);
ENGINE_PHASE(Phase::Start, RunStarts);
ENGINE_PHASE(Phase::Frame, RunFrames);
ENGINE_PHASE(Phase::LateFrame, RunLateFrames);
ENGINE_PHASE(Phase::Destroy, RunDestructions);
ENGINE_PHASE(Phase::Switch, RunSwitches);
ENGINE_PHASE(Phase::Teardown, TearDown);

}  // namespace
}  // namespace Engine
