// Applies the player's settings, now and at every change.
//
// The program begins with the two `Initialize`; scenes carry the components.
#pragma once

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

namespace Client {

/// Outlines, quality, resolution and frame rate.
namespace GraphicsSetting {
void Initialize();
}

/// Volumes of music, effects and voices.
namespace SoundSetting {
void Initialize();
}

/// The battle's camera, as far as settings reach it.
class IGameCamera {
public:
    virtual ~IGameCamera() = default;
    /// The way to the camera from the point at which it looks.
    virtual void SetOffset(const Engine::Vec3& offset) = 0;
};

/// Lets the player choose how far away the camera beside it stands.
class CameraHeight : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnCameraDistanceChanged(int distance);

    Engine::Vec3 offsetHigh{0, 17, -17}, offsetLow{0, 14, -14};
};

/// Lets the light beside it shine only when the player wants shadows.
class Shadow : public Engine::Component {
public:
    void OnCreated() override;

private:
    void OnShadowChanged(bool shadow);
};

}  // namespace Client
