// The pages that tell more of an event, a match or a winner. What they tell is the same for all of them.
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"

namespace Menu::Community {

// Does all the work for the three pages below, whose own classes are empty.
class EsportDetailPage : public Foundation::MenuController {
public:
    void Fields(Engine::FieldList& f) override {
        MenuController::Fields(f);
        f("trophySign", trophySign)("closeButton", closeButton);
    }

protected:
    void OnAwake() override {
        // Closes by the page's own path, so that one handler serves every route that is registered
        // with this base.
        closeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
    }

private:
    Engine::Ref<Engine::SceneObject> trophySign;
    Engine::Ref<Foundation::Button> closeButton;
};

// Makes an empty class for a route, so that each route has a type and a sheet of its own. The
// route must be a string literal, because it is joined with the literals beside it:
// "esporteventpage" gives the keys '@esporteventpage_title' and '@esporteventpage_text'.
#define ESPORT_DETAIL(Class, route)                                                        \
    class Class : public EsportDetailPage {};                                              \
    FOUNDATION_MENU(route, Class);                                                         \
    ENGINE_SHEET(Class, "_ / (_ [trophySign:260 / (_ #'@" route "_title' _) / (_ '@" route \
                        "_text' _) / closeButton'@esport_close'!]:900 _) / _")

ESPORT_DETAIL(EsportEventPageController, "esporteventpage");
ESPORT_DETAIL(EsportSchedulePageController, "esportschedulepage");
ESPORT_DETAIL(EsportWinnerPageController, "esportwinnerpage");

}  // namespace Menu::Community
