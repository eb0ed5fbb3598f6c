// `MascotBalloon`: a question of the mascot's.
//
//     if (co_await balloon->Ask(text) == 1) ...      // 0 when the player, or somebody else, closes it
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"

namespace Menu::Tutorial {

class MascotBalloon : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// One that is still open is closed first.
    Engine::Task<int> Ask(std::string question);
    void Close(int answer = 0);

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> balloon;
    Engine::Ref<Foundation::Button> confirmButton, cancelButton01, cancelButton02;
    Engine::TaskSource<int> reply;
};

}  // namespace Menu::Tutorial
