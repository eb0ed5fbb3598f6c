// `BibliothecaController`: the first screen of the library, with buttons to its parts.
#include "client/ClientResourceManager.h"
#include "client/session/Login.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"

namespace Menu::Bibliotheca {

using Engine::Ref;
using Foundation::Button, Foundation::MenuManager;

// What stays the same is set in OnAwake, while OnShow asks at each showing which buttons the
// player may have.
class BibliothecaController : public Foundation::MenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    // Nobody waits for this task, so ShowButtons has to notice by itself when the showing is over.
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { Forget(ShowButtons()); }

private:
    Engine::Task<> ShowButtons();

    Ref<Engine::Image> picture;
    Ref<Engine::Text> storyText;
    Ref<Button> forewordButton, tOCButton, examButton;
    Ref<Foundation::Busy> loadingIndicator;
};
FOUNDATION_MENU("bibliotheca", BibliothecaController);
ENGINE_SHEET(BibliothecaController,
             "picture:860 _:24 (_ / #'@header_bibliotheca' / storyText / _:24 / tOCButton'@header_bibliothecatoc'! / "
             "(forewordButton'@header_bibliothecaforeword' examButton'@header_bibliothecaexam') / _)");

void BibliothecaController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("picture", picture)("storyText", storyText)("forewordButton", forewordButton)("tOCButton", tOCButton);
    f("examButton", examButton)("loadingIndicator", loadingIndicator);
}

void BibliothecaController::OnAwake() {
    picture->SetSprite(Client::ClientResourceManager::GetBibliothecaKsatriyaSprite("shelves"));
    storyText->SetText(Client::LocalizedData::GetLocalizedValue("bibliotheca_story"));
    // The names here are those that the other screens give to FOUNDATION_MENU; a name changed
    // there has to be changed here too.
    tOCButton->ButtonUp.Add(this, [] { MenuManager::Show("bibliothecatoc"); });
    forewordButton->ButtonUp.Add(this, [] { MenuManager::Show("bibliothecaforeword"); });
    examButton->ButtonUp.Add(this, [] { MenuManager::Show("bibliothecaexam"); });
    // Both start out hidden and stay so until the tester status has come, so they do not flash up
    // for other players.
    forewordButton->Hide();
    examButton->Hide();
}

/// Only testers see the foreword and the exam.
Engine::Task<> BibliothecaController::ShowButtons() {
    // Taken before the wait, so that it stands for this showing and not for a later one.
    const auto showing = GetShowing();
    // A local of the coroutine, so it lives through the wait and is let go on both ways out.
    const auto busy = loadingIndicator->Begin();
    const bool isTester = co_await Client::SessionData::GetTesterStatus();
    // The player may have left while the status was on its way; a late answer then changes
    // nothing.
    if (showing.IsCanceled()) co_return;
    // Set in both directions, so a button left on by an earlier answer goes off again when the new
    // one is false.
    forewordButton->GetObject().SetActive(isTester);
    examButton->GetObject().SetActive(isTester);
}

}  // namespace Menu::Bibliotheca
