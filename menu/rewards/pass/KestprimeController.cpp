// `KestprimeController`: the premium pass, its rewards and its missions. Only testers come here yet.
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/rewards/pass/KestprimeMissionController.h"
#include "menu/rewards/pass/KestprimeRewardController.h"

namespace Menu::Rewards {

// The tabs, the default tab and the child pages are tied together by name: "reward" and "mission"
// must read the same in `CompletePlainly`, `GetDefaultTab` and `Fields`.
class KestprimeController : public Foundation::TabbedMenuController, public Engine::IPlainScreen {
public:
    void CompletePlainly() override { tabGroup->AddPlainTabs({"reward", "mission"}, "kestprime_"); }
    void Fields(Engine::FieldList& f) override;

protected:
    std::string GetDefaultTab() const override { return "reward"; }
    void OnAwake() override;

private:
    Engine::Ref<Foundation::Button> closeButton;
};

FOUNDATION_MENU("kestprime", KestprimeController);
// Both pages share one space under the tabs, laid over each other.
ENGINE_SHEET(KestprimeController, "tabGroup _ closeButton / (reward+mission):1");

void KestprimeController::Fields(Engine::FieldList& f) {
    // The base class adds its own fields first; this class adds the close button and the two
    // pages.
    TabbedMenuController::Fields(f);
    f("closeButton", closeButton);
    f.Child<KestprimeRewardController>("reward").Child<KestprimeMissionController>("mission");
}

void KestprimeController::OnAwake() {
    // An override replaces the base version, so without this call the base class's own setup would
    // be skipped.
    TabbedMenuController::OnAwake();
    closeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
}

}  // namespace Menu::Rewards
