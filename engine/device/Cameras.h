// `Cameras`: the device's cameras and what they see.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/assets/Picture.h"

namespace Engine {

struct CameraInfo {
    std::string name;
    bool isFront = false;
};

/// One camera's picture. It begins to run with `Start`, and ends with the object.
class CameraFeed {
public:
    virtual ~CameraFeed() = default;
    virtual void Start() = 0;
    virtual void Stop() = 0;
    /// The latest picture, none before the first. Its size may differ from the one that was asked for.
    virtual PictureRef GetPicture() = 0;
    /// By how many degrees it has to be turned clockwise to stand upright.
    virtual int GetRotation() { return 0; }
    virtual bool IsUpsideDown() { return false; }
    virtual void SetFocus(Vec2 point) {}
};

class Cameras {
public:
    virtual std::vector<CameraInfo> GetCameras() { return {}; }
    virtual std::unique_ptr<CameraFeed> OpenCamera(const std::string& name, int width, int height) { return nullptr; }

protected:
    ~Cameras() = default;
};

}  // namespace Engine
