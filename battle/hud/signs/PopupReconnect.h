// `PopupReconnect`: says that the connection was lost, from then until the battle is synchronized again.
#pragma once

#include "engine/animation/Animator.h"
#include "engine/scene/Component.h"
#include "engine/ui/Text.h"

namespace Game {

class PopupReconnect : public Engine::Component {
public:
    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    void Show() { SetShown(true); }
    void Hide();
    void SetShown(bool on);

    Engine::Ref<Engine::Animator> animator;
    Engine::Ref<Engine::Text> animationMessage;
    std::string localizedString;
    float currTime = 0;  // seconds since there were no dots
};

}  // namespace Game
