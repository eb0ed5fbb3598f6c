// `BibliothecaExamController`: the exam on what was read, for which nobody has written questions yet, and its guide.
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "foundation/PagedGuide.h"

namespace Menu::Bibliotheca {

ENGINE_ENUM(ExamState, std::uint8_t, None = 0, Quiz = 1, CalculatingScore = 2);

// A small state machine: OnShow puts it to None, the start button moves it to Quiz, and
// ChangeState alone turns the parts on and off.
class BibliothecaExamController : public Foundation::MenuController {
public:
    void Fields(Engine::FieldList& f) override {
        MenuController::Fields(f);
        f("guideButton", guideButton)("startButton", startButton);
        f("mainPanel", mainPanel)("questionPanel", questionPanel)("scorePanel", scorePanel);
    }

protected:
    void OnAwake() override {
        // This is the name under which the guide is registered further down.
        guideButton->ButtonUp.Add(this, [] { Foundation::MenuManager::Show("bibliothecaexamguide"); });
        startButton->ButtonUp.Add(this, [this] { ChangeState(ExamState::Quiz); });
    }
    // Every showing starts over: whoever leaves during Quiz and opens the exam again finds the
    // main panel and the start button.
    void OnShow(const std::string&, const Foundation::ScreenData&) override { ChangeState(ExamState::None); }

private:
    void ChangeState(ExamState state) {
        // Each part is set for each state, so no caller has to undo the state before. For Quiz the
        // main panel, start button and score panel go off and the question panel goes on.
        mainPanel->SetActive(state == ExamState::None);
        // The button stands beside the main panel in the sheet and not within it, so it has to be
        // switched separately.
        startButton->GetObject().SetActive(state == ExamState::None);
        questionPanel->SetActive(state == ExamState::Quiz);
        scorePanel->SetActive(state == ExamState::CalculatingScore);
    }

    Engine::Ref<Foundation::Button> guideButton, startButton;
    Engine::Ref<Engine::SceneObject> mainPanel, questionPanel, scorePanel;
};
FOUNDATION_MENU("bibliothecaexam", BibliothecaExamController);
ENGINE_SHEET(BibliothecaExamController,
             "_ / (_ [(_ guideButton) / "
             "mainPanel'@bibliotheca_exam'+questionPanel'@bibliotheca_examquestions'+"
             "scorePanel'@bibliotheca_examscore' / _:20 / (_ startButton'@bibliotheca_examstart'! _)]:1100 _) / _");

// Needs no code of its own: PagedGuide does the work, on the pages that the sheet names
// guidePages0 and guidePages1.
class BibliothecaExamGuideController : public Foundation::PagedGuide {};
FOUNDATION_MENU("bibliothecaexamguide", BibliothecaExamGuideController);
ENGINE_SHEET(BibliothecaExamGuideController,
             "960x460 #'@bibliotheca_guide' / guidePages0'@bibliotheca_examguide1'+"
             "guidePages1'@bibliotheca_examguide2' / _ / prevButton _ nextButton exitButton'@common_close'");

}  // namespace Menu::Bibliotheca
