// `Application`: the registry of a battle. Models, controllers and views are found here by the id of their object.
//
//     if (auto* unit = Engine::As<IHp>(Application::Current()->GetController(id))) unit->SyncHp(currentHp);
//
// There is one at a time, on the battle scene's root. It makes nothing itself: the battle client registers what its
// factories build, and models, controllers and views take themselves out when they end.
#pragma once

#include <memory>
#include <unordered_map>
#include <vector>

#include "engine/core/Cast.h"
#include "engine/scene/Component.h"
#include "game/IObject.h"
#include "game/mvc/ISynchronized.h"
#include "game/mvc/Model.h"

namespace Game {

class Application : public Engine::Component {
public:
    static constexpr int ObjectCapacity = 256;

    /// The running battle's, or none.
    static Engine::Ref<Application> Current() { return current; }

    Engine::Event<Model&> ModelRegistered;
    Engine::Event<IController&> ControllerRegistered;
    Engine::Event<IView&> ViewRegistered;
    Engine::Event<ISynchronized&> SynchronizedRegistered;
    Engine::Event<IController&> ControllerRemoved;
    /// The model's own handlers still stand.
    Engine::Event<Model&> ModelRemoved;

    Application();

    // A second model, or a second controller, of one id is refused by throwing.
    void Register(std::shared_ptr<Model> model);
    void Register(IController& controller);
    void Register(IView& view);
    void Register(ISynchronized& synchronized);
    /// Ends many models at once, which takes no longer for each than for one alone.
    void DestroyModels(const std::vector<std::shared_ptr<Model>>& ended);
    /// Takes a model out and disposes it.
    void Remove(Model& model);
    void Remove(IController& controller);
    void Remove(IView& view);

    /// Ids of objects that the client makes itself, from 1.
    int RequestNewObjectId() { return ++latestObjectId; }

    // All of these answer none when nothing fits.
    Model* GetModel(int objectId) const;
    IController* GetController(int objectId) const;
    /// The object's view that was registered first.
    IView* GetView(int objectId) const;
    ISynchronized* GetSynchronized(int synchronizationId) const;

    // In the order of registration. They change when something is registered or removed meanwhile.
    const std::vector<std::shared_ptr<Model>>& GetModels() const { return models; }
    const std::vector<Engine::Ref<IController>>& GetControllers() const { return controllers; }
    const std::vector<Engine::Ref<IView>>& GetViews() const { return views; }

    template <class Fits>
    Model* FindModel(Fits fits) const {
        return First(models, fits);
    }
    template <class Fits>
    IController* FindController(Fits fits) const {
        return First(controllers, fits);
    }
    template <class Fits>
    IView* FindView(Fits fits) const {
        return First(views, fits);
    }
    /// All views of a class or interface: `FindViews<IVisionView>()`.
    template <class T>
    std::vector<T*> FindViews() const {
        std::vector<T*> found;
        Collect(views, found);
        return found;
    }
    /// Adds all controllers of a class or interface to `output`.
    template <class T>
    void FindControllers(std::vector<T*>& output) const {
        Collect(controllers, output);
    }

    void OnCreated() override;
    void OnDestroyed() override;

private:
    static Model* Pointer(const std::shared_ptr<Model>& model) { return model.get(); }
    template <class T>
    static T* Pointer(const Engine::Ref<T>& ref) {
        return ref.Get();
    }
    template <class Handle, class Fits>
    static auto First(const std::vector<Handle>& list, Fits& fits) -> decltype(Pointer(list[0])) {
        for (const Handle& each : list) {
            if (auto* object = Pointer(each); object && fits(*object)) return object;
        }
        return nullptr;
    }
    template <class Handle, class T>
    static void Collect(const std::vector<Handle>& list, std::vector<T*>& output) {
        for (const Handle& each : list) {
            if (T* wanted = Engine::As<T>(Pointer(each))) output.push_back(wanted);
        }
    }

    inline static Engine::Ref<Application> current;

    std::vector<std::shared_ptr<Model>> models;
    std::vector<Engine::Ref<IController>> controllers;
    std::vector<Engine::Ref<IView>> views;
    std::vector<Engine::Ref<ISynchronized>> synchronizeds;
    std::unordered_map<int, Model*> modelsById;
    std::unordered_map<int, Engine::Ref<IController>> controllersById;
    int latestObjectId = 0;
    /// The lists above are put right when all of them have ended.
    bool isDestroyingMany = false;
};

}  // namespace Game
