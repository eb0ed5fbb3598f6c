// `EventCollaboration1GachaMachine`: a machine full of capsules, which costs a token.
#pragma once

#include "engine/animation/SkeletonGraphic.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"

namespace Menu::Events {

class EventCollaboration1GachaMachine : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// Ends when the capsule has fallen.
    Engine::Task<> PlayAnimation(Engine::CancelToken showing);
    /// Which of the two machines it is.
    void SetPlainLook(int number);

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> machineImage;
    Engine::Ref<Engine::SkeletonGraphic> gachaLeverSkeletonGraphic, gachaBallsSkeletonGraphic;
};

}  // namespace Menu::Events
