// The routes of menus that aren't there yet. Whoever builds one deletes its row.
#include "engine/ui/Sheet.h"
#include "foundation/ScreenRegistry.h"
#include "menu/shell/LaterScreen.h"

namespace Menu::Shell::Later {

#define LATER_SCREEN(Class, route)       \
    class Class : public LaterScreen {}; \
    FOUNDATION_MENU(route, Class);       \
    ENGINE_SHEET(Class, "_ / _ noticeText'@later_notice' _ / _")

LATER_SCREEN(Bibliotheca, "bibliotheca");
LATER_SCREEN(ChangeAvatar, "changeavatar");
LATER_SCREEN(CitrineShop, "citrineshop");

}  // namespace Menu::Shell::Later
