#include "menu/rewards/pass/KestprimeController.h"

#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "menu/rewards/pass/KestprimeMissionController.h"
#include "menu/rewards/pass/KestprimeRewardController.h"

namespace Menu::Rewards {

FOUNDATION_MENU("kestprime", KestprimeController);
ENGINE_SHEET(KestprimeController, "tabGroup _ closeButton / (reward+mission):1");

void KestprimeController::Fields(Engine::FieldList& f) {
    TabbedMenuController::Fields(f);
    f("closeButton", closeButton);
    f.Child<KestprimeRewardController>("reward").Child<KestprimeMissionController>("mission");
}

void KestprimeController::OnAwake() {
    TabbedMenuController::OnAwake();
    closeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Pop(GetPath(), true); });
}

}  // namespace Menu::Rewards
