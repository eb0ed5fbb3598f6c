// A battle for tests: a registry with a clock that the test sets, and units with just the abilities that it needs.
#pragma once

#include "engine/core/App.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Transform.h"
#include "game/mvc/Controller.h"
#include "game/mvc/GameApplication.h"
#include "game/mvc/View.h"
#include "game/protocol/ObjectNetworkData.pb.h"

namespace Game {

class TestBattle : public GameApplication {
public:
    int now = 0;
    bool fails = false;

    static TestBattle& Make() { return Engine::SceneObject::Create("battle").Add<TestBattle>(); }
    int GetCurrentTimeStamp() const override { return now; }
    bool IsGameFinished() const override { return false; }

protected:
    Engine::Task<void> Initialize() override {
        if (fails) throw std::runtime_error("no connection");
        co_return;
    }
};

class TestModel : public ObjectModel {
public:
    ObjectType type = ObjectType::Ksatriya;
    ObjectType GetObjectType() const override { return type; }
};

/// A controller with abilities: `TestUnit<IBlinkable>`.
template <class... Abilities>
class TestUnit : public Controller<TestModel>, public virtual Abilities... {
protected:
    void OnModelSynchronized(TestModel&) override {}
};

inline std::shared_ptr<TestModel> MakeTestModel(int objectId, Faction faction = Faction::TeamA,
                                                Engine::Vec2 place = {}) {
    trivanta::game::ObjectNetworkData data;
    data.set_object_id(objectId);
    data.set_faction(int(faction));
    data.mutable_position()->set_position_x(place.x);
    data.mutable_position()->set_position_y(place.y);
    return MakeModel<TestModel>(data);
}

/// A registered controller or view on an object of its own.
template <class T>
T& MakeUnit(const std::shared_ptr<TestModel>& model) {
    T& unit = Engine::SceneObject::Create("unit").Add<T>();
    unit.Initialize(model);
    Application::Current()->Register(unit);
    return unit;
}

}  // namespace Game
