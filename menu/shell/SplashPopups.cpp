/*
 * Shows simple message windows and hands the pressed button's number to the waiting caller. The
 * derived popups bind their buttons to numbers in OnCreated and fill in their own texts in Show,
 * then leave the rest to Open. Open makes the window visible and returns a task; the button's
 * handler completes that task and hides the canvas.
 */
#include "menu/shell/SplashPopups.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Sheet.h"

namespace Menu::Shell {

using Engine::FieldList;
using Engine::Task;

ENGINE_COMPONENT(SplashPopup);
ENGINE_COMPONENT(SplashNoticePopup);
ENGINE_COMPONENT(MaintenancePopup);
ENGINE_SHEET(SplashPopup, "messageText / button1'Quit' button0'Retry'!");
ENGINE_SHEET(SplashNoticePopup, "#headerText / messageText / okButton'OK'");
ENGINE_SHEET(MaintenancePopup, "#'Maintenance' / messageText / okButton'OK'");

// ---- What they have in common ----

void SplashWindow::Fields(FieldList& f) {
    f.Beside<Engine::Canvas>().Beside<Engine::CanvasGroup>()("messageText", messageText);
}

// Hides the window by its canvas alone. Open switches on both the object and the canvas.
void SplashWindow::OnCreated() { Get<Engine::Canvas>()->SetEnabled(false); }

Task<int> SplashWindow::Open(const std::string& message) {
    messageText->SetText(message);
    GetObject().SetActive(true);
    GetObject().SetLastSibling();
    Get<Engine::Canvas>()->SetEnabled(true);
    // A fresh source for this opening. It replaces the former one, so a press from now on answers
    // the latest caller.
    answer.emplace(-1);
    return answer->GetTask();
}

void SplashWindow::Bind(const Engine::Ref<Foundation::Button>& button, int result) {
    button->ButtonUp.Add(this, [this, result] {
        // There is no answer to set before the first Open.
        if (answer) answer->TrySet(result);
        Get<Engine::Canvas>()->SetEnabled(false);
    });
}

// ---- Each ----

void SplashPopup::Fields(FieldList& f) {
    SplashWindow::Fields(f);
    f("button0", button0)("button1", button1);
}

void SplashPopup::OnCreated() {
    SplashWindow::OnCreated();
    // Callers rely on these numbers: AskToRetry, for example, quits on 1 and lets its caller try
    // again on 0.
    Bind(button0, 0);
    Bind(button1, 1);
}

Task<int> SplashPopup::Show(const std::string& message, const std::string& caption0, const std::string& caption1) {
    for (const auto& [button, caption] : {std::pair(button0, caption0), std::pair(button1, caption1)}) {
        // A button without a text below it keeps its look; its caption is dropped.
        if (auto* label = button->FindBelow<Engine::Text>(true)) label->SetText(caption);
    }
    return Open(message);
}

void SplashNoticePopup::Fields(FieldList& f) {
    SplashWindow::Fields(f);
    f("headerText", headerText)("okButton", okButton);
}

void SplashNoticePopup::OnCreated() {
    SplashWindow::OnCreated();
    Bind(okButton, 0);
}

Task<int> SplashNoticePopup::Show(const std::string& header, const std::string& message) {
    headerText->SetText(header);
    return Open(message);
}

void MaintenancePopup::Fields(FieldList& f) {
    SplashWindow::Fields(f);
    f("okButton", okButton);
}

void MaintenancePopup::OnCreated() {
    SplashWindow::OnCreated();
    Bind(okButton, 0);
}

}  // namespace Menu::Shell
