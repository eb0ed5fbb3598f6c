// `BibliothecaToCController`: the library's contents, of which the heroes' books can be read.
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"

namespace Menu::Bibliotheca {

// Of the two buttons one leads on, to the heroes' shelf, while the other stays in view without
// taking input.
class BibliothecaToCController : public Foundation::MenuController {
public:
    void Fields(Engine::FieldList& f) override {
        MenuController::Fields(f);
        f("ksatriyaButton", ksatriyaButton)("othersButton", othersButton);
    }

protected:
    void OnAwake() override {
        // The name is the one that the shelf's controller gives to FOUNDATION_MENU.
        ksatriyaButton->ButtonUp.Add(this, [] { Foundation::MenuManager::Show("bibliothecatocksatriya"); });
        // It has no handler either, so to open this shelf it needs one here as well as its input.
        othersButton->DisableInput();  // nothing stands on the other shelves yet
    }

private:
    Engine::Ref<Foundation::Button> ksatriyaButton, othersButton;
};
FOUNDATION_MENU("bibliothecatoc", BibliothecaToCController);
ENGINE_SHEET(BibliothecaToCController,
             "_ / (_ [#'@bibliotheca_heroes' / '@bibliotheca_heroesabout' / _ / "
             "ksatriyaButton'@bibliotheca_open'!]:620 _:32 [#'@bibliotheca_others' / '@bibliotheca_othersabout' / _ / "
             "othersButton'@bibliotheca_empty']:620 _):460 / _");

}  // namespace Menu::Bibliotheca
