/*
 * Destroys objects while their own hooks add, move, destroy or recreate others, and checks that
 * nothing stays behind. Actor carries one replaceable function per hook and counts the living, so
 * that a test sets up a tree, assigns the hooks, destroys something, runs frames and then expects
 * the count to be zero. The same is asked of the end of a scene and of the whole program.
 */
#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/scene/Component.h"
#include "engine/scene/Scene.h"

namespace Engine::LifetimeTest {

/// A component whose hooks do what a test wants.
class Actor : public Component {
public:
    using Act = std::function<void(Actor&)>;
    // Raised by the constructor and lowered by the destructor, so it also counts actors that are
    // marked as destroyed but not yet gone.
    inline static int living = 0;

    Actor() { ++living; }
    ~Actor() override { --living; }
    void OnCreated() override { Run(created); }
    void OnStarted() override { Run(started); }
    void OnFrame(float) override { Run(frame); }
    void OnDisabled() override { Run(disabled); }
    void OnDestroyed() override { Run(destroyed); }

    Act created, started, frame, disabled, destroyed;

private:
    void Run(const Act& act) {
        // A hook that a test leaves unset is empty, and calling an empty std::function would
        // throw.
        if (act) act(*this);
    }
};
ENGINE_COMPONENT(Actor);

Actor& Make(SceneObject* parent = nullptr) { return SceneObject::Create("actor", parent).Add<Actor>(); }

struct Lifetime : testing::Test {
    App app;
};

TEST_F(Lifetime, NothingIsLeftOfWhatHooksAddAndMoveAtTheEnd) {
    Ref<Actor> neighbour;  // goes in the same frame
    const std::pair<const char*, Actor::Act> cases[] = {
        {"adds a child", [](Actor& self) { Make(&self.GetObject()); }},
        {"adds a component", [](Actor& self) { self.GetObject().Add<Actor>(); }},
        {"switches itself on",
         [](Actor& self) { self.GetObject().SetActive(false), self.GetObject().SetActive(true); }},
        {"lets a child go", [](Actor& self) { self.GetObject().GetChild(0)->SetParent(nullptr); }},
        {"takes its neighbour in", [&](Actor& self) { neighbour->GetObject().SetParent(&self.GetObject()); }},
        {"destroys its neighbour's child", [&](Actor&) { Destroy(neighbour->GetObject().GetChild(0)); }},
    };
    for (const auto& [what, act] : cases) {
        // Each act is tried in both hooks, as the object is in a different state of its ending in
        // each.
        for (const auto hook : {&Actor::disabled, &Actor::destroyed}) {
            SCOPED_TRACE(what);
            Actor& actor = Make();
            Make(&actor.GetObject());
            neighbour = &Make();
            int ended = 0;
            // Some acts destroy this child or move its parent. Whichever way it goes, its hook
            // must run exactly once.
            Make(&neighbour->GetObject()).destroyed = [&ended](Actor&) { ++ended; };
            // Set only after the tree stands, so that the act finds a child and a neighbour to
            // work on.
            actor.*hook = act;
            app.RunFrames(1);
            Destroy(&actor);
            Destroy(neighbour);
            app.RunFrames(2);
            EXPECT_EQ(Actor::living, 0);
            EXPECT_EQ(ended, 1);
        }
    }
}

TEST_F(Lifetime, WhatIsMovedOutOfADestroyedTreeGoesWithIt) {
    Actor& actor = Make();
    Actor& child = Make(&actor.GetObject());
    Destroy(&actor);
    // The child was marked together with its parent, and leaving the tree afterwards must not save
    // it.
    child.GetObject().SetParent(nullptr);
    app.RunFrames(1);
    EXPECT_EQ(Actor::living, 0);
}

TEST_F(Lifetime, DestroyedWhenItWasCreatedItNeverStarts) {
    SceneObject& object = SceneObject::Create("object");
    // While the object is inactive, adding the actor doesn't run its created hook yet, which
    // leaves time to assign the hooks.
    object.SetActive(false);
    Actor& actor = object.Add<Actor>();
    bool ran = false;
    actor.created = [](Actor& self) { Destroy(&self); };
    actor.started = actor.frame = [&ran](Actor&) { ran = true; };
    object.SetActive(true);
    app.RunFrames(2);
    EXPECT_FALSE(ran);
}

// Passes itself on to a successor each time, so the chain has no end of its own and whoever clears
// up has to break it.
void Respawn(Actor&) { Make().destroyed = Respawn; }

TEST_F(Lifetime, AScenesEndTakesAlongWhatItsHooksMake) {
    auto next = std::make_shared<SceneAsset>();
    next->path = "next";
    next->roots = {&SceneObject::CreateTemplate("root")};
    Make().destroyed = Respawn;
    // A second open scene. That only one is open at the end shows that this one was closed too.
    Scenes::Create("beside");
    app.RunFrames(1);
    const Log::Capture log;
    // A handler that throws must neither stop the switch nor keep the task from getting its value.
    Scenes::ActiveChanged.Add([](Scene*, Scene*) { throw std::runtime_error("not now"); });
    const Task<Ref<Scene>> opened = Scenes::OpenOnly(next);
    app.RunFrames(1);
    EXPECT_EQ(Actor::living, 0);
    ASSERT_TRUE(opened.HasValue());  // whatever the handlers did
    EXPECT_EQ(opened.Get()->GetRoots().size(), 1u);
    EXPECT_EQ(Scenes::GetOpen().size(), 1u);
    EXPECT_THROW(Forget(Scenes::OpenOnly(nullptr)), std::logic_error);
}

TEST(LifetimeOfTheProgram, NothingOutlivesIt) {
    {
        App app;
        Actor& kept = Make();
        Scenes::KeepAcrossScenes(kept.GetObject());
        // Assigns the hook to two actors: one in the ordinary scene and the one kept across
        // scenes, so both kinds try to respawn while the program ends.
        kept.destroyed = Make().destroyed = Respawn;
        // Destroyed with no frame to follow, so the end of the program has to finish it.
        Destroy(&SceneObject::CreateTemplate("template"));
    }
    EXPECT_EQ(Actor::living, 0);
    // A second program in the same process must start without scenes left from the first.
    App app;
    EXPECT_TRUE(Scenes::GetOpen().empty());
    app.RunFrames(1);
}

}  // namespace Engine::LifetimeTest
