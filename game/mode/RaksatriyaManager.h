// `RaksatriyaManager`: who may turn into the raksatriya, until when, and what becomes of it. Whoever kills the raksasa
// holds the stone and has to choose in time.
#pragma once

#include "engine/core/Ref.h"
#include "game/mvc/Observable.h"

namespace Engine {
class Animator;
}
namespace trivanta::game {
class SynchronizedData;
}

namespace Game {

class RaksatriyaManager {
public:
    /// How long the choice takes, in milliseconds.
    static constexpr int TransformationStoneDuration = 120000;

    /// 0 or less: nobody.
    ObservableValue<int> transformationStoneHolderId;

    /// Puts the body of the raksatriya into the battle's scene, for the hero who turns into it.
    RaksatriyaManager();

    /// The animator of the raksatriya's body; none when the content has no body.
    const Engine::Ref<Engine::Animator>& GetRakshasaAnimator() const { return animator; }
    int GetRaksatriyaLevel() const { return raksatriyaLevel; }
    int GetRaksatriyaObjectId() const { return raksatriyaObjectId; }
    /// When the choice ends.
    int GetTransformationExpirationTime() const { return transformationExpirationTime; }

    void SetData(const trivanta::game::SynchronizedData& data);

private:
    Engine::Ref<Engine::Animator> animator;
    int raksatriyaLevel = 0, raksatriyaObjectId = 0, transformationExpirationTime = 0;
};

}  // namespace Game
