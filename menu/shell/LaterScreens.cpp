// The routes of menus that aren't there yet. Whoever builds one deletes its row.
#include "engine/ui/Sheet.h"
#include "foundation/ScreenRegistry.h"
#include "menu/shell/LaterScreen.h"

namespace Menu::Shell::Later {

#define LATER_SCREEN(Class, route)       \
    class Class : public LaterScreen {}; \
    FOUNDATION_MENU(route, Class);       \
    ENGINE_SHEET(Class, "_ / _ noticeText'@later_notice' _ / _")

LATER_SCREEN(Achievement, "achievement");
LATER_SCREEN(BeginnerMilestone, "beginnermilestone");
LATER_SCREEN(Bibliotheca, "bibliotheca");
LATER_SCREEN(CitrineShop, "citrineshop");
LATER_SCREEN(DailyLogin, "dailylogin");
LATER_SCREEN(DailyMission, "dailymission");
LATER_SCREEN(Esport, "esport");
LATER_SCREEN(EventMission, "eventmission");
LATER_SCREEN(GeneralShop, "generalshop");
LATER_SCREEN(Guild, "guild");
LATER_SCREEN(Inbox, "inbox");
LATER_SCREEN(Inventory, "inventory");
LATER_SCREEN(KestPrime, "kestprime");
LATER_SCREEN(Leaderboard, "leaderboard");
LATER_SCREEN(News, "news");
LATER_SCREEN(Profile, "profile");
LATER_SCREEN(RankProfile, "rankprofile");
LATER_SCREEN(Social, "social");
LATER_SCREEN(Watch, "watch");
LATER_SCREEN(Yantra, "yantra");

}  // namespace Menu::Shell::Later
