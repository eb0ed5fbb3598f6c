/*
 * Checks the easing curves, then plays tweens and sequences on one scene object and reads its
 * position or rotation at chosen moments. The fixture's app moves the clock, so each expected
 * value follows from the seconds run so far. Most steps are linear, which makes them easy to work
 * out by hand. The later tests cover loops, endless steps, and the ends that come from killing,
 * completing or losing the target.
 */
#include "engine/animation/Tween.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/scene/Component.h"

namespace Engine::TweenTest {

using testing::ElementsAre;

TEST(Ease, EndsWhereItShould) {
    for (int i = 0; i <= static_cast<int>(Ease::InOutBack); ++i) {
        const auto ease = static_cast<Ease>(i);
        EXPECT_EQ(Evaluate(ease, 0), 0) << i;
        EXPECT_EQ(Evaluate(ease, 1), 1) << i;
        if (i % 3 == 0) EXPECT_NEAR(Evaluate(ease, 0.5f), 0.5f, 1e-5f) << i;  // linear, and both ways
    }
    // OutQuad gives 1 - 0.75 * 0.75 = 0.4375, and InQuart 0.5 to the fourth power, 0.0625.
    EXPECT_FLOAT_EQ(Evaluate(Ease::OutQuad, 0.25f), 0.4375f);
    EXPECT_FLOAT_EQ(Evaluate(Ease::InQuart, 0.5f), 0.0625f);
    // The Back curves leave the range from 0 to 1, so a tweened value can pass its target for a
    // while.
    EXPECT_GT(Evaluate(Ease::OutBack, 0.8f), 1);
    EXPECT_LT(Evaluate(Ease::InBack, 0.2f), 0);
}

class Tweens : public testing::Test {
protected:
    Tween Move(float to, float seconds, Axis axis = Axis::X) {
        return TweenLocalPosition(&object, axis, to, seconds).SetEase(Ease::Linear);
    }
    float X() const { return object.GetTransform().GetLocalPosition().x; }
    float Y() const { return object.GetTransform().GetLocalPosition().y; }

    // Members are initialised in this order, so the app exists before the object is created.
    App app;
    SceneObject& object = SceneObject::Create("object");
};

TEST_F(Tweens, GoFromTheValueTheyFindInScaledTime) {
    // The start value is read when the delay is over, not here: the tween goes from the 2 set
    // below to 10. Half a scaled second later it is at 2 + 8 * 0.75 = 8.
    Tween tween = TweenLocalPosition(&object, Axis::X, 10, 1).SetDelay(0.5f);
    object.GetTransform().SetLocalPosition({2, 0, 0});
    app.Run(0.5);
    EXPECT_EQ(X(), 2);
    Clock::SetScale(0.5f);
    app.Run(1);
    EXPECT_NEAR(X(), 8, 0.01f);  // half the time is three quarters of the way, by default
    Clock::SetScale(1);
    EXPECT_TRUE(tween.IsRunning());
    app.Run(0.5);  // a wait of the tween's length ends with the tween
    EXPECT_EQ(X(), 10);
    EXPECT_FALSE(tween.IsRunning());
    // Calls on a tween that has ended, or on one that never had anything to play, must do nothing.
    tween.Kill();
    tween.Complete();
    Tween().Kill();
}

TEST_F(Tweens, TurnByTheWholeDifference) {
    Transform& transform = object.GetTransform();
    transform.SetLocalEuler({0, 0, 270});
    // From 270 to -90 is a difference of -360, so halfway the angle is 90. Taking the shortest
    // turn would not move the object at all.
    TweenRotation(&object, -90, 1).SetEase(Ease::Linear);
    app.Run(0.5);
    EXPECT_NEAR(transform.GetLocalEuler().z, 90, 0.01f);
    app.Run(0.5);
    TweenRotation(&object, 720, 1).SetEase(Ease::Linear);
    app.Run(1);
    EXPECT_EQ(transform.GetLocalEuler().z, 0);
}

TEST_F(Tweens, SequencesPlayTheirStepsInTime) {
    std::vector<std::string> heard;
    const auto note = [&](std::string what) {
        return [&heard, what] { heard.push_back(fmt::format("{} {:.1f}", what, Clock::Game())); };
    };
    Sequence sequence;
    // X moves from 0 to 1 second while Y moves from 0 to 0.5. The pause lasts until 1.5, where the
    // call comes and X starts back, to arrive at 2.5. The inserted step counts from the start of
    // the sequence and runs from 2.0 to 2.2 without delaying the rest.
    sequence.Append(Move(10, 1).OnEnd(&object, note("there")))
        .Join(Move(4, 0.5f, Axis::Y))
        .AppendPause(0.5f)
        .AppendCall(&object, note("called"))
        .Append(Move(0, 1))
        .Insert(2.0, Move(0, 0.2f, Axis::Y).OnEnd(&object, note("inserted")));
    sequence.OnEnd(&object, note("end"));
    app.Run(0.5);
    EXPECT_NEAR(X(), 5, 0.01f);
    EXPECT_EQ(Y(), 4);
    app.Run(0.75);
    EXPECT_EQ(X(), 10);
    // The time is 1.25, within the pause. The step that begins at 1.5 must start from this 20,
    // which puts X at 10 by 2.0; a start value noted earlier would give 5.
    object.GetTransform().SetLocalPosition({20, 4, 0});  // a step that is over keeps out of it
    app.Run(0.75);
    EXPECT_NEAR(X(), 10, 0.01f);
    app.Run(1);
    EXPECT_EQ(X(), 0);
    EXPECT_EQ(Y(), 0);
    EXPECT_THAT(heard, ElementsAre("there 1.0", "called 1.5", "inserted 2.2", "end 2.5"));
}

TEST_F(Tweens, LoopFromTheStartOrThereAndBack) {
    struct Case {
        Loops loops;
        int count;
        double seconds;
        float x, y;
    };
    // x goes to 10 in the first second of two, y to 6 in the second.
    const Case cases[] = {
        {Loops::Restart, Tween::Endless, 2.5, 5, 0},
        {Loops::Restart, Tween::Endless, 103.5, 10, 3},
        {Loops::Restart, 2, 9, 10, 6},
        {Loops::Yoyo, Tween::Endless, 2.5, 10, 3},
        {Loops::Yoyo, Tween::Endless, 3.5, 5, 0},
        {Loops::Yoyo, Tween::Endless, 4.5, 5, 0},
        {Loops::Yoyo, 2, 9, 0, 0},
    };
    for (const Case& c : cases) {
        object.GetTransform().SetLocalPosition({0, 0, 0});
        Sequence sequence;
        sequence.Append(Move(10, 1)).Append(Move(6, 1, Axis::Y)).SetLoops(c.count, c.loops);
        app.Run(c.seconds);
        EXPECT_NEAR(X(), c.x, 0.01f) << c.seconds;
        EXPECT_NEAR(Y(), c.y, 0.01f) << c.seconds;
        EXPECT_EQ(sequence.IsRunning(), c.count == Tween::Endless);
        // Completing an endless sequence puts it at the end of a forward round, even on its way
        // back. It also keeps this sequence from moving the object during the next case.
        sequence.Complete();
        if (c.count == Tween::Endless) {
            EXPECT_EQ(X(), 10);
            EXPECT_EQ(Y(), 6);
        }
    }
}

TEST_F(Tweens, AnEndlessStepLetsOthersEnd) {
    Sequence sequence;
    // The endless turn does not hold up the move beside it. Five seconds at two per turn make two
    // and a half turns, hence 180 degrees.
    sequence.Append(Move(10, 1)).Join(TweenRotation(&object, 360, 2).SetLoops(Tween::Endless).SetEase(Ease::Linear));
    app.Run(5);
    EXPECT_EQ(X(), 10);
    EXPECT_NEAR(object.GetTransform().GetLocalEuler().z, 180, 0.01f);
    sequence.Kill();
    app.Run(1);
    EXPECT_NEAR(object.GetTransform().GetLocalEuler().z, 180, 0.01f);
}

TEST_F(Tweens, EndQuietlyWithTheirTarget) {
    Log::Capture log;
    std::string heard;
    SceneObject& doomed = SceneObject::Create("doomed");
    const Tween endless =
        TweenScale(&doomed, 2, 1).SetLoops(Tween::Endless, Loops::Yoyo).OnEnd(&object, [&] { heard += "end "; });
    Sequence killed;
    killed.Append(Move(10, 1)).AppendCall(&object, [&] {
        killed.Kill();  // the steps behind it don't run
        heard += "call ";
    });
    killed.Append(Move(0, 1));
    // The tween would call this for nine seconds. The single line in the log shows that it is
    // given up after the first exception.
    TweenNumber(&doomed, 0, 1, 9, [](float) { throw std::runtime_error("no such slider"); });
    // The tweens are passed as parameters because those are kept in the coroutine's frame.
    // Captures would be gone with the temporary lambda as soon as the task first waits.
    auto wait = [](Tween endless, Tween killed) -> Task<float> {
        co_await killed;
        co_await endless;
        co_return static_cast<float>(Clock::Game());
    }(endless, killed);
    app.Run(2);
    EXPECT_FALSE(wait.IsDone());
    EXPECT_EQ(X(), 10);
    // The endless tween ends with its target, which releases the waiting task at about 2 seconds,
    // but its OnEnd is not called.
    Destroy(&doomed);
    app.RunFrames(2);
    EXPECT_FALSE(endless.IsRunning());
    EXPECT_NEAR(app.Await(wait), 2, 0.05f);
    EXPECT_EQ(heard, "call ");
    EXPECT_THAT(log.Lines(), ElementsAre("a tween: no such slider"));
}

}  // namespace Engine::TweenTest
