// `Model`: the state of one battle object, as the server tells it. Whatever stands on the map is an `ObjectModel`.
//
//     class ProjectileModel : public ObjectModel {
//     public:
//         int ownerId = -1;
//         ObjectType GetObjectType() const override { return ObjectType::Projectile; }
//     protected:
//         void Fields(StateFields& f) override;    // one row for each field: see StateFields.h
//     };
//     const std::shared_ptr<ProjectileModel> projectile = MakeModel<ProjectileModel>(data);
//
// Controllers and views share their model and may ask it until the frame ends in which it is destroyed; anybody else
// holds a `Ref`, which then tests as none.
#pragma once

#include <memory>

#include "engine/core/Event.h"
#include "engine/core/Maths.h"
#include "engine/core/Owner.h"
#include "game/Faction.h"
#include "game/ObjectType.h"
#include "game/mvc/Observable.h"

namespace trivanta::game {
class ObjectNetworkData;
}

namespace Game {

class StateFields;

class Model : public Engine::Owner, public std::enable_shared_from_this<Model> {
public:
    Engine::Event<> DestroyedEvent;
    /// Raised when a state has been applied.
    Engine::Event<> Synchronized;

    Model();
    ~Model() override;

    int GetObjectId() const { return objectId; }
    Faction GetFaction() const { return faction; }
    virtual ObjectType GetObjectType() const = 0;
    bool IsDestroyed() const { return destroyed; }

    /// Takes over a whole state and tells it. Its id and faction are not looked at: they never change. Throws when it
    /// can't be a state of this object, and takes nothing of it then.
    void SynchronizeModel(const trivanta::game::ObjectNetworkData& data);
    /// Takes the data without telling it.
    void SetObjectNetworkData(const trivanta::game::ObjectNetworkData& data);
    /// The state as the server would tell it, in a record that the next call writes over.
    trivanta::game::ObjectNetworkData& GenerateObjectNetworkData();

    /// Ends the battle object: its controller and views go with it, and the registry forgets it.
    void Destroy();
    /// Lets go of all handlers.
    void Dispose();

protected:
    /// Lists what the model keeps of a state. Each kind lists its base's fields first.
    virtual void Fields(StateFields& f) {}
    /// Says what is wrong with a state; none when it is right.
    virtual const char* FindFault(const trivanta::game::ObjectNetworkData& data) const { return nullptr; }

private:
    template <class T>
    friend std::shared_ptr<T> MakeModel(const trivanta::game::ObjectNetworkData& data);
    template <class T>
    friend std::shared_ptr<T> MakeModel(Faction faction);
    void Begin(const trivanta::game::ObjectNetworkData& data);
    void Begin(Faction newFaction);

    int objectId = 0;
    Faction faction = Faction::Neutral;
    bool destroyed = false;
    std::unique_ptr<trivanta::game::ObjectNetworkData> objectNetworkData;
};

/// A model that the server tells of. Throws when its state can't be one of such an object.
template <class T>
std::shared_ptr<T> MakeModel(const trivanta::game::ObjectNetworkData& data) {
    auto model = Engine::Make<T>();
    static_cast<Model&>(*model).Begin(data);
    return model;
}
/// A model of the client's own, under a new id.
template <class T>
std::shared_ptr<T> MakeModel(Faction faction) {
    auto model = Engine::Make<T>();
    static_cast<Model&>(*model).Begin(faction);
    return model;
}

class ObjectModel : public Model {
public:
    ObservableValue<Engine::Vec2> position;
    ObservableValue<float> rotation;
    ObservableValue<float> height;

protected:
    void Fields(StateFields& f) override;
    const char* FindFault(const trivanta::game::ObjectNetworkData& data) const override;
};

}  // namespace Game
