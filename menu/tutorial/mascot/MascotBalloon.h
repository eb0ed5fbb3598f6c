// `MascotBalloon`: lets the mascot ask the player a question.
//
//     if (co_await balloon->Ask(text) == 1) ...      // 0 when it is closed in another way
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"

namespace Menu::Tutorial {

class MascotBalloon : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// Closes a question that is still open.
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
