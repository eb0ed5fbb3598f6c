// Vision entities: unseen points from which a side sees an area.
#pragma once

#include "game/units/UnitModel.h"

namespace Game {

class VisionEntityModel : public UnitModel<HasBush, HasVision> {
public:
    /// In centimetres. Only those of the client's own have it.
    ObservableValue<int> visionRange;

    ObjectType GetObjectType() const override { return ObjectType::VisionEntity; }

protected:
    void OwnFields(StateFields& f) override;
};

}  // namespace Game
