// `CastingBar`: what the bars share that fill while the own hero casts.
#pragma once

#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

namespace Game {

class CastingBar : public Engine::Component {
public:
    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Canvas>(); }

protected:
    /// Ignores the casts of other heroes.
    void Begin(int casterObjectId, float seconds);
    void Stop(int casterObjectId);
    /// How much of the time has passed.
    virtual void Show(float part) = 0;
    /// The part at which the bar hides by itself.
    virtual float GetLastPart() const { return 1; }

private:
    float progress = 0, wholeTime = 0;  // in seconds; the latter 0 while nothing is cast
};

}  // namespace Game
