// `BibliothecaForewordController`: the librarian's welcome to the player, and the guide above it.
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "foundation/PagedGuide.h"

namespace Menu::Bibliotheca {

// The welcome itself is text from the sheet, so the guide button is all that has to be wired here.
class BibliothecaForewordController : public Foundation::MenuController {
public:
    void Fields(Engine::FieldList& f) override {
        MenuController::Fields(f);
        f("guideButton", guideButton);
    }

protected:
    void OnAwake() override {
        // Has to match the name that the guide is registered with below; only this string ties the
        // two together, and the compiler cannot check it.
        guideButton->ButtonUp.Add(this, [] { Foundation::MenuManager::Show("bibliothecaforewordguide"); });
    }

private:
    Engine::Ref<Foundation::Button> guideButton;
};
FOUNDATION_MENU("bibliothecaforeword", BibliothecaForewordController);
ENGINE_SHEET(BibliothecaForewordController, "_ / (_ [(_ guideButton) / '@bibliotheca_foreword']:1100 _) / _");

// PagedGuide does the paging. The sheet counts the pages from 0 but their texts from 1, so
// guidePages0 carries the first text.
class BibliothecaForewordGuideController : public Foundation::PagedGuide {};
FOUNDATION_MENU("bibliothecaforewordguide", BibliothecaForewordGuideController);
ENGINE_SHEET(BibliothecaForewordGuideController,
             "960x460 #'@bibliotheca_guide' / guidePages0'@bibliotheca_forewordguide1'+"
             "guidePages1'@bibliotheca_forewordguide2' / _ / prevButton _ nextButton exitButton'@common_close'");

}  // namespace Menu::Bibliotheca
