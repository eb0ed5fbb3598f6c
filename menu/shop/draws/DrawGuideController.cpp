// The guides of both games of chance. They explain the game, and have buttons to the places where tickets can be got.
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "foundation/PagedGuide.h"

namespace Menu::Shop {

using namespace Engine;
using Foundation::Button, Foundation::MenuManager;

namespace {

// Gives both guides their buttons and the way out of the game. Each subclass only hands over the
// path of its game's page, and the base connects the clicks once the paged guide has woken. The
// shop buttons lead through `GoTo`, which leaves the guide and the game behind, while the mission
// button closes neither.
class DrawGuideController : public Foundation::PagedGuide {
public:
    void Fields(FieldList& f) override {
        PagedGuide::Fields(f);
        f("dailyMissionButton", dailyMissionButton)("itemShopButton", itemShopButton)("lotusShopButton",
                                                                                      lotusShopButton);
    }

protected:
    explicit DrawGuideController(const char* gamePath) : gamePath(gamePath) {}

    void OnAwake() override {
        PagedGuide::OnAwake();
        // Needs no `this` in the lambda, as it closes nothing: the guide and the game's page are
        // left as they are.
        dailyMissionButton->ButtonUp.Add(this, [] { MenuManager::Show("dailymission"); });
        itemShopButton->ButtonUp.Add(this, [this] { GoTo("generalshop/item"); });
        lotusShopButton->ButtonUp.Add(this, [this] { GoTo("generalshop/lotus"); });
    }

private:
    /// Another page of the shop takes the game's place.
    void GoTo(const char* path) {
        // The guide closes itself by its own path, then the game's page by the path from the
        // constructor. Both are asked to close before the new page is shown.
        MenuManager::Close(GetPath());
        MenuManager::Close(gamePath);
        MenuManager::Show(path);
    }

    // Only the pointer is kept, so the text must outlive the controller. Both subclasses pass
    // string literals, which do.
    const char* gamePath;
    Ref<Button> dailyMissionButton, itemShopButton, lotusShopButton;
};

class GachaGuideController : public DrawGuideController {
public:
    GachaGuideController() : DrawGuideController("generalshop/gacha") {}
};
FOUNDATION_MENU("gachaguide", GachaGuideController);
ENGINE_SHEET(GachaGuideController,
             "1100x0 #'@gachaguide_title' / guidePages0'@gachaguide_rules'+guidePages1'@gachaguide_tickets' / "
             "(dailyMissionButton'@gachaguide_missions' itemShopButton'@generalshop_tabitem' "
             "lotusShopButton'@generalshop_tablotus') / (prevButton _ nextButton!+exitButton!)");

class LottoGuideController : public DrawGuideController {
public:
    LottoGuideController() : DrawGuideController("generalshop/lotto") {}
};
FOUNDATION_MENU("lottoguide", LottoGuideController);
// The three button labels use the same keys as the gacha guide, so a changed text shows in both.
ENGINE_SHEET(LottoGuideController,
             "1100x0 #'@lottoguide_title' / guidePages0'@lottoguide_rules'+guidePages1'@lottoguide_tickets' / "
             "(dailyMissionButton'@gachaguide_missions' itemShopButton'@generalshop_tabitem' "
             "lotusShopButton'@generalshop_tablotus') / (prevButton _ nextButton!+exitButton!)");

}  // namespace
}  // namespace Menu::Shop
