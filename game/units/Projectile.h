// Projectiles: the missiles of ranged attacks. What one does to its target is the server's.
#pragma once

#include "game/mvc/Model.h"

namespace Game {

class ProjectileModel : public ObjectModel {
public:
    int ownerId = -1;
    /// 0 once the target has died.
    int targetId = -1;
    /// In centimetres a second.
    int projectileSpeed = 100;
    /// The step of the owner's combo that fired it.
    int comboIndex = 0;

    ObjectType GetObjectType() const override { return ObjectType::Projectile; }

protected:
    void Fields(StateFields& f) override;
};

}  // namespace Game
