// What the models of heroes may carry for those who show them: parts of skins, effects, a camera for their entrance.
#pragma once

#include <map>

#include "engine/render/Camera.h"

namespace Menu {

/// Somewhere below it hangs what wears a skin's parts.
class KsatriyaSkinPartDisplay : public Engine::Component {
public:
    /// The variant 0 of a slot is what the model wears by itself.
    void SetSkinTexture(int skinPartId);

private:
    std::map<int, int> currentParts;  // the slots' variants
};

/// Stands on the model's root.
class KsatriyaVFXDisplay : public Engine::Component {
public:
    void DisableVFX();
    void Fields(Engine::FieldList& f) override { f("vfxList", vfxList); }

private:
    std::vector<Engine::Ref<Engine::Transform>> vfxList;
};

class KsatriyaCameraDisplay : public Engine::Component {
public:
    void EnableCamera() { cam->SetEnabled(true); }
    void DisableCamera() { cam->SetEnabled(false); }
    void SetSensorSize(const Engine::Vec2& size) { cam->SetSensorSize(size); }
    void Fields(Engine::FieldList& f) override { f("cam", cam); }

private:
    Engine::Ref<Engine::Camera> cam;
};

}  // namespace Menu
