// `CapsuleAnimation`: opens the capsule that came out of a machine. Nothing else can be touched meanwhile. Whoever
// leaves the screen has seen enough of it:
//
//     co_await capsule->Play(GetShowing());
#pragma once

#include "engine/animation/SkeletonGraphic.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

namespace Menu::Events {

class CapsuleAnimation : public Engine::Component, public Engine::IPlainTemplate {
public:
    Engine::Task<> Play(Engine::CancelToken showing);
    void Stop();

    void OnCreated() override { Stop(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<> PlaySound();

    Engine::Ref<Engine::Image> overlay;
    Engine::Ref<Engine::SceneObject> capsuleVFX;
    Engine::Ref<Engine::SkeletonGraphic> capsuleSkeletonGraphic;
};

}  // namespace Menu::Events
