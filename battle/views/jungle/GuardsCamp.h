// `GuardsCamp`: the part of monsters' views (see UnitView.h) that tells how long the monster has been away from its
// camp. It goes home when that is too long.
#pragma once

#include <algorithm>

#include "game/mvc/View.h"
#include "game/tables/UnitData.h"
#include "game/units/Boss.h"
#include "game/units/Creep.h"

namespace Game {

class ICampGuardView : public virtual IView {
public:
    /// From 0 to 1, when it has to go home.
    virtual float GetTimeOutsideCamp() const = 0;
};

// How many seconds a monster may be away from its camp.
inline float GetOutsideCampTime(const CreepModel& creep) {
    return CreepData::GetOutsideCampTime(creep.creepId, "OutsideCampTime");
}
inline float GetOutsideCampTime(const RaksasaModel& raksasa) {
    return RaksasaData::GetOutsideCampTime(raksasa.raksasaId, "OutsideCampTime");
}
inline float GetOutsideCampTime(const YaksaModel& yaksa) {
    return YaksaData::GetOutsideCampTime(yaksa.yaksaId, "OutsideCampTime");
}

template <class Base>
class GuardsCamp : public Base, public virtual ICampGuardView {
public:
    float GetTimeOutsideCamp() const override {
        constexpr float Most = 2;  // more isn't counted
        const float time = std::min(this->GetModel().outsideCampTimer.GetValue(), Most);
        return time > 0 ? time / GetOutsideCampTime(this->GetModel()) : 0;
    }
};

}  // namespace Game
