// `GuardsCamp`: an ability of the views of monsters (see UnitView.h), which go home when they have been away from their
// camp for too long.
#pragma once

#include <algorithm>

#include "game/mvc/View.h"
#include "game/tables/UnitData.h"
#include "game/units/Boss.h"
#include "game/units/Creep.h"

namespace Game {

class ICampGuardView : public virtual IView {
public:
    /// As a part of the time that it may be: from 0 to 1.
    virtual float GetTimeOutsideCamp() const = 0;
};

// In seconds.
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
        constexpr float Most = 2;  // of what is counted
        const float time = std::min(this->GetModel().outsideCampTimer.GetValue(), Most);
        return time > 0 ? time / GetOutsideCampTime(this->GetModel()) : 0;
    }
};

}  // namespace Game
