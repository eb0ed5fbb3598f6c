/*
 * Takes ward models, controllers and views through their life in the registry: made from a state,
 * synchronized, looked up, and ended together. The ward classes write their callbacks to a global
 * list, so the order of steps can be compared. Bind initializes a component and then registers it,
 * but doesn't register its model, which tests do themselves where they need it. Destruction
 * happens in two steps: the registry lets go at once, and the scene objects follow when the frame
 * ends.
 */
#include "game/mvc/Application.h"

#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/scene/Scene.h"
#include "game/mvc/Controller.h"
#include "game/mvc/StateFields.h"
#include "game/mvc/View.h"

namespace Game::ApplicationTest {

using testing::ElementsAre;
using testing::IsEmpty;
using trivanta::game::ObjectNetworkData;

// Global because the ward components can't reach the fixture. SetUp clears it, so nothing left by
// one test shows up in the next.
std::vector<std::string> heard;
std::vector<std::string> Take() { return std::exchange(heard, {}); }

class WardModel : public ObjectModel {
public:
    ObservableValue<int> level;
    ObjectType GetObjectType() const override { return ObjectType::Ward; }

protected:
    void Fields(StateFields& f) override {
        // The base handles the common fields. Without this call only the level would pass through.
        ObjectModel::Fields(f);
        f(GAME_FIELD(level), level);
    }
};

class WardController : public Controller<WardModel> {
protected:
    void OnInitialize() override { heard.push_back("initialized"); }
    void OnModelSynchronized(WardModel& model) override { heard.push_back("level " + model.level.ToString()); }
    void OnControllerDestroyed() override { heard.push_back("controller ends"); }
    void OnDestroyed() override { heard.push_back("controller of " + std::to_string(GetObjectId()) + " goes"); }
};
ENGINE_COMPONENT(WardController);

class WardView : public View<WardModel> {
protected:
    void OnViewDestroyed() override {
        heard.push_back("view ends");
        // Thrown on purpose: the other view, the controller and the model still have to end in
        // order.
        throw std::runtime_error("others end all the same");
    }
};
ENGINE_COMPONENT(WardView);

ObjectNetworkData StateOf(int id, int level = 1, Engine::Vec2 place = {}) {
    ObjectNetworkData data;
    data.set_object_id(id);
    data.set_faction(2);
    data.set_level(level);
    data.mutable_position()->set_position_x(place.x);
    data.mutable_position()->set_position_y(place.y);
    return data;
}

class ApplicationTest : public testing::Test {
protected:
    template <class T>
    T& Bind(const std::shared_ptr<WardModel>& model) {
        T& component = Engine::SceneObject::Create("unit").Add<T>();
        component.Initialize(model);
        registry.Register(component);
        return component;
    }

    Engine::App app;
    Application& registry = Engine::SceneObject::Create("battle").Add<Application>();
    void SetUp() override { heard.clear(); }
};

TEST_F(ApplicationTest, AStateMakesAModelAndLaterOnesChangeIt) {
    const auto model = MakeModel<WardModel>(StateOf(57, 3, {1, 2}));
    EXPECT_EQ(model->GetObjectId(), 57);
    EXPECT_EQ(model->GetFaction(), Faction::TeamB);
    EXPECT_EQ(model->level, 3);
    Bind<WardController>(model);
    // The controller is synchronized with its model before OnInitialize runs, so that callback can
    // rely on the state.
    EXPECT_THAT(Take(), ElementsAre("level 3", "initialized"));

    model->position.Changed.Add(&registry, [](Engine::Vec2 place) { heard.push_back(fmt::format("x {}", place.x)); });
    // The id 58 is ignored, as a model keeps the id it was made with. The position is told
    // although it is the same, and handlers of single fields run before the controller hears of
    // the whole.
    model->SynchronizeModel(StateOf(58, 4, {1, 2}));
    EXPECT_THAT(Take(), ElementsAre("x 1", "level 4"));
    EXPECT_EQ(model->GetObjectId(), 57);

    const ObjectNetworkData& written = model->GenerateObjectNetworkData();
    EXPECT_EQ(written.object_id(), 57);
    EXPECT_EQ(written.object_type(), 13);
    EXPECT_EQ(written.position().position_y(), 2);
}

// The controller goes first, then the views, and the model last, when no view is registered any
// more. Its handlers are still attached at that point.
TEST_F(ApplicationTest, AnObjectEndsAsAWhole) {
    auto model = MakeModel<WardModel>(StateOf(5));
    registry.Register(model);
    Bind<WardController>(model);
    WardView& first = Bind<WardView>(model);
    WardView& second = Bind<WardView>(model);
    registry.ControllerRemoved.Add(&registry, [](IController&) { heard.push_back("controller removed"); });
    registry.ModelRemoved.Add(&registry, [&](Model& removed) {
        heard.push_back(fmt::format("model removed, {} views", registry.GetViews().size()));
        EXPECT_TRUE(removed.IsDestroyed());
        EXPECT_TRUE(removed.Synchronized.HasHandlers());
    });
    // One id may have several views. The first registered is the one found, and the next takes its
    // place when it is removed.
    EXPECT_EQ(registry.GetView(5), &first);
    registry.Remove(first);
    EXPECT_EQ(registry.GetView(5), &second);

    Take();
    const Engine::Ref<WardModel> seen = model.get();
    // Empties the test's own pointer, so only the temporary keeps the model alive through Destroy.
    // The reference taken above doesn't own it and turns empty afterwards.
    std::exchange(model, nullptr)->Destroy();
    // Both views end here, even the first, which had left the registry: views follow their model,
    // not their registration.
    EXPECT_THAT(Take(), ElementsAre("controller removed", "controller ends", "view ends", "view ends",
                                    "model removed, 0 views"));
    EXPECT_FALSE(seen);
    EXPECT_FALSE(registry.GetModel(5) || registry.GetController(5) || registry.GetView(5));
    EXPECT_TRUE(first.IsDestroyed());  // its model stands until the frame ends
    app.RunFrames(1);
    // The controller still reads its object id as it goes, so the model has to last until then.
    EXPECT_THAT(Take(), ElementsAre("controller of 5 goes"));
}

TEST_F(ApplicationTest, AnIdIsTakenOnce) {
    const auto model = MakeModel<WardModel>(StateOf(5));
    registry.Register(model);
    WardController& controller = Bind<WardController>(model);
    // A second model or controller with a taken id is refused, and the first stays in place.
    EXPECT_THROW(registry.Register(MakeModel<WardModel>(StateOf(5))), std::invalid_argument);
    EXPECT_THROW(Bind<WardController>(model), std::invalid_argument);
    EXPECT_EQ(registry.GetModel(5), model.get());
    EXPECT_EQ(registry.GetController(5), &controller);
    EXPECT_EQ(registry.GetModels().size(), 1);

    // A controller that is gone counts as absent, so its id is free for a new one without a call
    // to Remove.
    Engine::Destroy(&controller);  // its scene ends without a word to the registry
    EXPECT_EQ(registry.GetController(5), nullptr);
    Bind<WardController>(model);
}

TEST_F(ApplicationTest, FindsByKind) {
    const auto model = MakeModel<WardModel>(StateOf(5));
    WardView& view = Bind<WardView>(model);
    std::vector<WardController*> controllers{nullptr};
    WardController& controller = Bind<WardController>(model);
    registry.FindControllers(controllers);
    // Found controllers are appended, so the null that was already in the list stays in front.
    EXPECT_THAT(controllers, ElementsAre(nullptr, &controller));
    EXPECT_THAT(registry.FindViews<WardView>(), ElementsAre(&view));
    EXPECT_THAT(registry.FindViews<IController>(), IsEmpty());
    // The model was bound but never registered, so even a condition that accepts everything finds
    // none.
    EXPECT_EQ(registry.FindModel([](const Model&) { return true; }), nullptr);
}

// A second registry only logs, and the first stays current. Ids for new models come from the
// current registry and start again at 1 in the next one.
TEST_F(ApplicationTest, ThereIsOneAtATime) {
    Engine::Log::Capture log;
    Engine::SceneObject::Create("another").Add<Application>();
    EXPECT_THAT(log.Lines(), ElementsAre("Multiple Game Manager Detected"));
    app.RunFrames(1);
    EXPECT_EQ(Application::Current(), &registry);
    EXPECT_EQ(MakeModel<WardModel>(Faction::TeamA)->GetObjectId(), 1);

    const auto model = MakeModel<WardModel>(StateOf(5));
    registry.Register(model);
    model->Synchronized.Add(model.get(), [] { heard.push_back("synchronized"); });
    Engine::Destroy(&registry);
    EXPECT_FALSE(Application::Current());
    app.RunFrames(1);
    // The end of the registry doesn't destroy its models but cuts off their handlers, so
    // synchronizing this one tells nobody.
    EXPECT_FALSE(model->IsDestroyed());
    model->SynchronizeModel(StateOf(5));
    EXPECT_THAT(Take(), IsEmpty());

    Engine::SceneObject::Create("next battle").Add<Application>();
    EXPECT_EQ(Application::Current()->RequestNewObjectId(), 1);
}

}  // namespace Game::ApplicationTest
