/*
 * Drives an animator through simulated time and checks which state it is in, for how long, and how
 * far its body has moved. One test builds a unit from a template with listed states, whose
 * conditions, lengths and successors decide the changes; the other uses an animator without a
 * list. Changes are requested between runs of the app, which then lets time pass.
 */
#include "engine/animation/Animator.h"

#include <gtest/gtest.h>

#include "engine/assets/TemplateDocument.h"
#include "engine/core/App.h"
#include "engine/scene/Transform.h"

namespace Engine::AnimatorTest {

// Wraps the states, a JSON list, in a template whose child is the "Body" that motions move.
Ref<Animator> Make(std::string_view states) {
    Json fields = Json().Set("states", Json::Parse(states)).Set("body", "Body");
    const Json component = Json().Set("class", "Engine::Animator").Set("fields", std::move(fields));
    const Json document = Json()
                              .Set("name", "Unit")
                              .Set("components", Json().Add(component))
                              .Set("children", Json().Add(Json().Set("name", "Body")));
    return Instantiate(ReadTemplate("unit", document))->Get<Animator>();
}

TEST(Animator, FollowsTheStatesOfItsTemplate) {
    App app;
    const Ref<Animator> animator = Make(R"([
        {"name": "Idle", "length": 2, "loops": true},
        {"name": "Run", "loops": true, "whileTrue": "moving", "next": "Idle", "motion": "Bob"},
        {"name": "Atk01", "length": 0.8, "next": "Idle", "speed": "attack_speed", "motion": "Lunge"},
        {"name": "Death", "motion": "Fall"}])");
    Transform& body = animator->GetObject().GetChild(0)->GetTransform();
    // Nothing has been played yet: the first state listed is the starting one.
    EXPECT_EQ(animator->GetState(), "Idle");
    EXPECT_EQ(animator->GetStateLength(), 2);

    animator->CrossFade("Run", 0.1f);
    // Set before any time passes, or "Run" could already give way to "Idle".
    animator->SetBool("moving", true);
    app.Run(3.25);
    EXPECT_EQ(animator->GetState(), "Run");
    // The time counts on through the loops instead of starting over.
    EXPECT_NEAR(animator->GetStateTime(), 3.25f, 0.01f);
    EXPECT_GT(body.GetLocalPosition().y, 0.05f);
    animator->SetBool("moving", false);
    app.Run(1);
    EXPECT_EQ(animator->GetState(), "Idle");
    EXPECT_NEAR(body.GetLocalPosition().y, 0, 0.001f);

    animator->SetFloat("attack_speed", 2);
    constexpr NameHash Attack = "Atk01";
    animator->CrossFade(Attack, 0.15f);
    animator->Play("Jump");  // the animator has no such state
    // At double speed 0.8 seconds take 0.4: still attacking at 0.38, idle at 0.43.
    app.Run(0.38);
    EXPECT_EQ(animator->GetState(), Attack);
    EXPECT_EQ(animator->GetBlend(), 0.15f);
    app.Run(0.05);
    EXPECT_EQ(animator->GetState(), "Idle");

    animator->Play("Death", 0, 0.5f);
    // "Death" has neither a length nor a successor, so it stays.
    app.Run(9);
    EXPECT_EQ(animator->GetState(), "Death");
    animator->GetObject().SetActive(false);
    animator->GetObject().SetActive(true);
    EXPECT_EQ(animator->GetState(), "Idle");
}

TEST(Animator, KnowsAnyStateWithoutAList) {
    App app;
    auto& animator = SceneObject::Create("unit").Add<Animator>();
    animator.CrossFade("Skill01", 0.1f, 1, 0.25f);
    app.Run(0.5);
    EXPECT_EQ(animator.GetState(1), "Skill01");
    EXPECT_EQ(animator.GetStateLength(1), 1);
    // Begun at 0.25 and run for 0.5, on a layer of its own.
    EXPECT_NEAR(animator.GetStateTime(1), 0.75f, 0.02f);
    // Layers out of range: the calls merely have to return.
    animator.Play("Idle", -1);
    animator.Play("Idle", 1000000);
}

}  // namespace Engine::AnimatorTest
