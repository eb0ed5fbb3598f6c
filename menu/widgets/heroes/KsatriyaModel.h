// Components that models of heroes may have, for the displays that show them: parts of skins, effects, and a camera for
// the entrance.
#pragma once

#include "client/figures/SkinParts.h"
#include "engine/render/Camera.h"

namespace Menu {

/// Shows the looks of a skin's parts on the model's body, which may be any object below this one.
class KsatriyaSkinPartDisplay : public Engine::Component {
public:
    void SetSkinTexture(int skinPartId) { parts.Wear(*this, skinPartId); }

private:
    Client::SkinParts parts{"display/ksatriya", "Standard"};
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
