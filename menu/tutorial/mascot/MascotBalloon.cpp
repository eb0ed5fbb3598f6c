/*
 * Shows a question with buttons and delivers the answer through a task: Ask opens the balloon, and
 * the buttons end in Close, which hides it and completes the task.
 */
#include "menu/tutorial/mascot/MascotBalloon.h"

#include "engine/scene/RectTransform.h"
#include "engine/ui/Look.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"

namespace Menu::Tutorial {

ENGINE_COMPONENT(MascotBalloon);
ENGINE_SHEET(
    MascotBalloon,
    "_:20 / (_:28 (balloon:1 / (cancelButton01'@mascot_later':1 confirmButton'@mascot_yes'!:1)):1 _:28):1 / _:24");

void MascotBalloon::Fields(Engine::FieldList& f) {
    f("balloon", balloon)("confirmButton", confirmButton)("cancelButton01", cancelButton01);
    f.Optional("cancelButton02", cancelButton02);
}

void MascotBalloon::CompletePlainly() {
    GetObject().Add<Engine::Image>().SetSprite(Engine::FindLook("window"));
    Engine::ArrangePlainly(GetObject(), false);
}

void MascotBalloon::OnCreated() {
    confirmButton->ButtonUp.Add(this, [this] { Close(1); });
    cancelButton01->ButtonUp.Add(this, [this] { Close(); });
    // A template may have no second cancel button.
    if (cancelButton02) cancelButton02->ButtonUp.Add(this, [this] { Close(); });
}

Engine::Task<int> MascotBalloon::Ask(std::string question) {
    // Has to come before the reply is replaced: it answers a question that is still open with 0,
    // and its asker would otherwise wait forever.
    Close();
    balloon->SetText(std::move(question));
    GetObject().SetActive(true);
    reply = {};
    return reply.GetTask();
}

void MascotBalloon::Close(int answer) {
    GetObject().SetActive(false);
    reply.TrySet(answer);
}

}  // namespace Menu::Tutorial
