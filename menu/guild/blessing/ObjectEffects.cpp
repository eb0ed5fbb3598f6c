// `RotateEffect` and `FloatEffect`: things above the blessing's cannon turn, or rise and sink.
#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/scene/Component.h"
#include "engine/scene/RectTransform.h"
#include "menu/guild/blessing/Catch.h"

namespace Menu::Guilds::Blessing {

using namespace Engine;

// Turns the whole object about its z axis with the physics steps. It is active from the start,
// even before ActivateEffect is called.
class RotateEffect : public Component, public IObjectEffect {
public:
    void ActivateEffect() override { isActive = true; }
    void DeactivateEffect() override { isActive = false; }

    void OnCreated() override {
        // Drawn once for each object, so one that the board uses again keeps its direction and
        // speed.
        rotateDirection = Random::Whole(0, 1) == 0 ? -1.0f : 1.0f;
        rotatingSpeed = Random::Real(10, 15);
    }
    void OnStep() override {
        if (!isActive) return;
        Vec3 turn = GetTransform().GetLocalEuler();
        turn.z += float(Clock::StepLength) * rotatingSpeed * rotateDirection;
        GetTransform().SetLocalEuler(turn);
    }

private:
    bool isActive = true;
    float rotatingSpeed = 10, rotateDirection = 1;  // in degrees a second; against the clock, or with it
};

// Moves the children and not the object itself, whose own position comes from the board's preset.
class FloatEffect : public Component, public IObjectEffect {
public:
    void ActivateEffect() override { isActive = true; }
    void DeactivateEffect() override {
        isActive = false;
        // Centres the children on the object, so that they don't hang beside the hook. currentYPos
        // is kept, and a later ActivateEffect goes on from that height.
        for (const auto& each : child) each->SetAnchoredPosition({0, 0});
    }

    void OnFrame(float dt) override {
        constexpr float FloatingSpeed = 10, LowestOffset = 17, HighestOffset = 20;
        if (!isActive) return;
        for (const auto& each : child) each->SetAnchoredPosition({each->GetAnchoredPosition().x, currentYPos});
        currentYPos += dt * FloatingSpeed * (floatingUp ? 1.0f : -1.0f);
        // Sinks from 0 until it is below -2, then turns and draws a new limit, say 18; above 18 it
        // turns again and draws the next for the way down.
        if (floatingUp ? currentYPos <= offset : currentYPos >= -offset) return;
        floatingUp = !floatingUp;
        offset = Random::Real(LowestOffset, HighestOffset);
    }
    void Fields(FieldList& f) override { f("child", child); }

private:
    std::vector<Ref<RectTransform>> child;
    bool isActive = true, floatingUp = false;
    float currentYPos = 0, offset = 2;
};

ENGINE_COMPONENT(RotateEffect);
ENGINE_COMPONENT(FloatEffect);

}  // namespace Menu::Guilds::Blessing
