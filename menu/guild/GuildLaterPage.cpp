/*
 * Registers a page whose whole layout is one notice amid gaps.
 */
#include "menu/guild/GuildLaterPage.h"

#include "engine/ui/Sheet.h"

namespace Menu::Guilds {

FOUNDATION_PAGE("guild/overview", GuildOverviewPage);
ENGINE_SHEET(GuildOverviewPage, "_ / _ noticeText'@later_notice' _ / _");

}  // namespace Menu::Guilds
