#include "menu/community/watch/WatchController.h"

#include "engine/ui/Sheet.h"
#include "menu/community/watch/WatchLivestreamController.h"
#include "menu/community/watch/WatchSpectateController.h"
#include "menu/community/watch/WatchVideoController.h"

namespace Menu::Community {

FOUNDATION_MENU("watch", WatchController);
ENGINE_SHEET(WatchController, "(tabGroup _) / (spectate+livestream+video):1");

void WatchController::CompletePlainly() { tabGroup->AddPlainTabs({"spectate", "livestream", "video"}, "watch_tab"); }

void WatchController::Fields(Engine::FieldList& f) {
    TabbedMenuController::Fields(f);
    f.Child<WatchSpectateController>("spectate").Child<WatchLivestreamController>("livestream");
    f.Child<WatchVideoController>("video");
}

}  // namespace Menu::Community
