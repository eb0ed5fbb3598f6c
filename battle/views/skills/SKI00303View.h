// `SKI00303View`: an arrow that flies across the whole map, and is followed on the minimap.
#pragma once

#include "battle/views/abilities/SkillView.h"

namespace Game {

class SKI00303View : public SkillView {
public:
    /// The newest arrow, while it flies.
    const Engine::SceneObject* GetMapProjectile() const { return mapProjectile.Get(); }

    void Update(int timeStamp, float timeStep) override {
        SkillView::Update(timeStamp, timeStep);
        if (mapProjectile && !mapProjectile->IsSelfActive()) mapProjectile = nullptr;
    }

protected:
    void OnEntityShown(int, Engine::SceneObject& effect) override { mapProjectile = &effect; }

private:
    Engine::Ref<Engine::SceneObject> mapProjectile;
};

}  // namespace Game
