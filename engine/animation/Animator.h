// `Animator`: plays the states of a body by name: a unit runs, strikes, falls.
//
//     animator->CrossFade("Run", 0.1f);               // names, or their hashes from a table of `NameHash`
//     animator->SetBool("moving", true);
//     EXPECT_EQ(animator->GetState(), "Run");
//
// What states there are, how long they take and which state follows each is content: fields of the template. States and
// parameters that it doesn't know are ignored; one without any list knows all states, of one second each.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/core/Enum.h"
#include "engine/core/NameHash.h"
#include "engine/scene/Component.h"

namespace Engine {

/// How a body of plain shapes shows a state.
ENGINE_ENUM(BodyMotion, std::uint8_t, Still, Bob, Lunge, Fall);

struct AnimatorState {
    std::string name;
    float length = 1;  // in seconds
    bool loops = false;
    /// The state that follows: when this one has ended, when the parameter `whileTrue` is no longer true, or as soon as
    /// `untilTrue` is.
    std::string next;
    std::string whileTrue, untilTrue;
    /// The parameter that its speed is multiplied by.
    std::string speed;
    BodyMotion motion = BodyMotion::Still;

    void Fields(FieldList& f);
};

class Animator : public Component {
public:
    /// Plays a state at once. `start` is the part of its length at which it begins.
    void Play(NameHash state, int layer = 0, float start = 0) { CrossFade(state, 0, layer, start); }
    /// `blend` is how long both states mix, as a part of the new one's length.
    void CrossFade(NameHash state, float blend, int layer = 0, float start = 0);

    void SetBool(NameHash parameter, bool value) { SetFloat(parameter, value ? 1 : 0); }
    void SetInt(NameHash parameter, int value) { SetFloat(parameter, static_cast<float>(value)); }
    void SetFloat(NameHash parameter, float value) { parameters[parameter.value] = value; }
    bool GetBool(NameHash parameter) const { return GetFloat(parameter) != 0; }
    int GetInt(NameHash parameter) const { return static_cast<int>(GetFloat(parameter)); }
    float GetFloat(NameHash parameter, float unset = 0) const;

    /// The state that it plays; at the start the first of the list.
    NameHash GetState(int layer = 0) const;
    /// Empty when the animator has no list of states.
    std::string_view GetStateName(int layer = 0) const;
    float GetStateLength(int layer = 0) const;
    /// How far the state is, as a multiple of its length: 1.5 in the middle of its second round.
    float GetStateTime(int layer = 0) const;
    /// The `blend` with which the state was called.
    float GetBlend(int layer = 0) const;

    /// Whether it goes on where it was when its object is switched on again, instead of starting with the first state.
    void SetKeepsState(bool keeps) { keepsState = keeps; }

    void OnEnabled() override;
    void OnDisabled() override;
    void Fields(FieldList& f) override;

    /// Called in every frame.
    void Advance(float dt);

private:
    struct Layer {
        NameHash state;
        const AnimatorState* known = nullptr;  // none when the animator has no list of states
        float time = 0, blend = 0;
    };
    const Layer& GetLayer(int layer) const;
    void MoveBody(float dt);

    std::vector<AnimatorState> states;
    Ref<SceneObject> body;  // the object below this one that the states' motions move
    bool keepsState = false;

    std::vector<Layer> layers;
    std::map<std::uint32_t, float> parameters;  // by hash
    Vec3 bodyPlace;                             // the body's place at rest
    Vec3 bodyMove, bodyTurn;
};

}  // namespace Engine
