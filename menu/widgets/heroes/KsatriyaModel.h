// Components that models of heroes may have, for the displays that show them: parts of skins, effects, and a camera for
// the entrance.
#pragma once

#include <map>

#include "engine/render/Camera.h"

namespace Menu {

/// Shows the textures of a skin's parts on the model's body, which may be any object below this one.
class KsatriyaSkinPartDisplay : public Engine::Component {
public:
    /// The variant 0 of a slot is the model's own texture.
    void SetSkinTexture(int skinPartId);

private:
    std::map<int, int> currentParts;  // the variant of each slot
};

/// Belongs to the model's root.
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
