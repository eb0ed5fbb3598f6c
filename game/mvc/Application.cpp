/*
 * Keeps the models, controllers, views and synchronized objects of the running battle, and
 * announces those that come and go. Models are owned here through shared pointers; the rest are
 * only referred to. Models and controllers are also indexed by object id, which must be unique
 * within each kind, while views and synchronized objects are found by searching. Lists and indexes
 * have to change together, which is what the Register and Remove overloads do.
 */
#include "game/mvc/Application.h"

#include <algorithm>
#include <stdexcept>

#include "engine/core/Log.h"
#include "engine/core/ScopeGuard.h"

namespace Game {

namespace {

[[noreturn]] void RefuseDouble(const char* what, int objectId) {
    throw std::invalid_argument(fmt::format("There is a {} with id {} already", what, objectId));
}

}  // namespace

ENGINE_COMPONENT(Application);

Application::Application() {
    models.reserve(ObjectCapacity);
    controllers.reserve(ObjectCapacity);
    views.reserve(ObjectCapacity);
    modelsById.reserve(ObjectCapacity);
    controllersById.reserve(ObjectCapacity);
}

void Application::OnCreated() {
    // The first instance stays; a later one destroys itself without becoming current.
    if (current) {
        Engine::Log::Error("Multiple Game Manager Detected");
        Engine::DestroyComponent(this);
        return;
    }
    current = this;
}

void Application::OnDestroyed() {
    // A rejected second instance passes here too and must not unset the first.
    if (current.Peek() == this) current = nullptr;
    // Listeners go first, so that disposing of the models reaches none of them through these
    // events. The indexes are cleared only after that, but before the list, because modelsById
    // holds plain pointers to models that the list keeps alive.
    ModelRegistered.Clear();
    ControllerRegistered.Clear();
    ViewRegistered.Clear();
    SynchronizedRegistered.Clear();
    ControllerRemoved.Clear();
    ModelRemoved.Clear();
    for (const auto& model : models) model->Dispose();
    modelsById.clear();
    controllersById.clear();
    models.clear();
    controllers.clear();
    views.clear();
}

void Application::Register(std::shared_ptr<Model> model) {
    // A taken id throws before the list is touched, so a refused model leaves no trace.
    if (!modelsById.try_emplace(model->GetObjectId(), model.get()).second) RefuseDouble("model", model->GetObjectId());
    models.push_back(model);
    ModelRegistered.Raise(*model);
}

void Application::Register(IController& controller) {
    // Creates an empty entry for a new id; an entry whose reference is empty may be filled again.
    Engine::Ref<IController>& place = controllersById[controller.GetObjectId()];
    if (place) RefuseDouble("controller", controller.GetObjectId());
    place = &controller;
    controllers.push_back(place);
    ControllerRegistered.Raise(controller);
}

void Application::Register(IView& view) {
    views.push_back(&view);
    ViewRegistered.Raise(view);
}

void Application::Register(ISynchronized& synchronized) {
    synchronizeds.push_back(&synchronized);
    SynchronizedRegistered.Raise(synchronized);
}

void Application::DestroyModels(const std::vector<std::shared_ptr<Model>>& ended) {
    {
        // While this is set, the Remove overloads leave the lists alone, and one sweep at the end
        // clears them. Removing 20 of 500 models thus takes one pass through the list instead of
        // 20.
        isDestroyingMany = true;
        // Resets the flag even when a Destroy throws.
        const Engine::ScopeGuard guard([this] { isDestroyingMany = false; });
        for (const auto& model : ended) model->Destroy();
    }
    // Fits shared pointers and references alike, and also drops entries that have become empty.
    const auto isOver = [](const auto& each) { return !each || each->IsDestroyed(); };
    std::erase_if(models, isOver);
    std::erase_if(controllers, isOver);
    std::erase_if(views, isOver);
}

void Application::Remove(Model& model) {
    const auto share = model.shared_from_this();  // handlers and disposal still need it
    if (!isDestroyingMany) std::erase(models, share);
    // The id is freed only if it still leads to this very model, so another one registered under
    // it stays. This happens before the event, so handlers no longer find the model by its id.
    if (GetModel(model.GetObjectId()) == &model) modelsById.erase(model.GetObjectId());
    ModelRemoved.Raise(model);
    model.Dispose();
}

void Application::Remove(IController& controller) {
    if (!isDestroyingMany) std::erase_if(controllers, [&](const auto& each) { return !each || each == &controller; });
    // The same check as for models: a different controller under this id keeps its entry.
    if (GetController(controller.GetObjectId()) == &controller) controllersById.erase(controller.GetObjectId());
    ControllerRemoved.Raise(controller);
}

void Application::Remove(IView& view) {
    if (!isDestroyingMany) std::erase_if(views, [&](const auto& each) { return !each || each == &view; });
}

Model* Application::GetModel(int objectId) const {
    const auto found = modelsById.find(objectId);
    return found == modelsById.end() ? nullptr : found->second;
}

IController* Application::GetController(int objectId) const {
    const auto found = controllersById.find(objectId);
    return found == controllersById.end() ? nullptr : found->second.Get();
}

IView* Application::GetView(int objectId) const {
    // Searches all views, so the cost grows with their number; callers who ask often should keep
    // the result.
    return FindView([objectId](const IView& view) { return view.GetObjectId() == objectId; });
}

ISynchronized* Application::GetSynchronized(int synchronizationId) const {
    const auto fits = [=](const ISynchronized& each) { return each.GetSynchronizationId() == synchronizationId; };
    return First(synchronizeds, fits);
}

}  // namespace Game
