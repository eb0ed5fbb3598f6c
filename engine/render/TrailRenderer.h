// `TrailRenderer`: the band that a moving object leaves behind, and that fades away.
#pragma once

#include <deque>

#include "engine/render/Renderer.h"

namespace Engine {

class TrailRenderer : public Renderer {
public:
    /// Forgets the way so far, for an object that was put elsewhere.
    void Clear() { way.clear(); }

    /// How long a part of the trail can be seen, in seconds of game time.
    void SetDuration(float seconds) { duration = seconds; }

    void OnLateFrame() override;
    void Draw(Brush& brush) const override;
    void Fields(FieldList& f) override;

private:
    struct Step {
        Vec3 place;
        double time;
    };
    std::deque<Step> way;  // the oldest first
    float duration = 0.5f;
    float width = 0.3f;
    Color color;
};

}  // namespace Engine
