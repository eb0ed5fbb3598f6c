// `RaksatriyaManager`: who may turn into the raksatriya, until when, and what becomes of it. Whoever kills the raksasa
// holds the stone and has to choose in time.
#pragma once

#include "game/mvc/Observable.h"

namespace trivanta::game {
class SynchronizedData;
}

namespace Game {

class RaksatriyaManager {
public:
    /// How long the choice takes, in milliseconds.
    static constexpr int TransformationStoneDuration = 120000;

    ObservableValue<int> transformationStoneHolderId;

    int GetRaksatriyaLevel() const { return raksatriyaLevel; }
    int GetRaksatriyaObjectId() const { return raksatriyaObjectId; }
    /// When the choice ends.
    int GetTransformationExpirationTime() const { return transformationExpirationTime; }

    void SetData(const trivanta::game::SynchronizedData& data);

private:
    int raksatriyaLevel = 0, raksatriyaObjectId = 0, transformationExpirationTime = 0;
};

}  // namespace Game
