// `Display`: the screen's picture, as fine and as fast as the player wants it.
#pragma once

namespace Engine {

class Display {
public:
    /// 0 to 2: how much is drawn of what only adorns a scene, such as sparks and smoke.
    int GetQuality() const { return quality; }
    virtual void SetQuality(int level) { quality = level; }
    virtual void SetResolution(int width, int height, bool fullScreen);
    /// Pictures in a second; -1 when it can't be told.
    virtual int GetRefreshRate() { return -1; }
    virtual void SetTargetFrameRate(int framesPerSecond) {}
    /// The screen doesn't go dark while nobody touches it.
    virtual void KeepAwake() {}

protected:
    ~Display() = default;

private:
    int quality = 2;
};

}  // namespace Engine
