// `WatchController`: matches and videos to watch, and the player's own broadcast.
#include "engine/ui/Sheet.h"
#include "foundation/MenuController.h"
#include "menu/community/watch/WatchLivestreamController.h"
#include "menu/community/watch/WatchSpectateController.h"
#include "menu/community/watch/WatchVideoController.h"

namespace Menu::Community {

// Only names and binds its three pages; each is a controller of its own, and the switching is left
// to TabbedMenuController.
class WatchController : public Foundation::TabbedMenuController {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    // Has to be one of the names used in CompletePlainly and Fields below.
    std::string GetDefaultTab() const override { return "spectate"; }
};

FOUNDATION_MENU("watch", WatchController);
ENGINE_SHEET(WatchController, "(tabGroup _) / (spectate+livestream+video):1");

void WatchController::CompletePlainly() { tabGroup->AddPlainTabs({"spectate", "livestream", "video"}, "watch_tab"); }

void WatchController::Fields(Engine::FieldList& f) {
    // Has to stay: tabGroup, which the sheet and CompletePlainly use, is inherited and isn't bound
    // by the lines below.
    TabbedMenuController::Fields(f);
    f.Child<WatchSpectateController>("spectate").Child<WatchLivestreamController>("livestream");
    f.Child<WatchVideoController>("video");
}

}  // namespace Menu::Community
