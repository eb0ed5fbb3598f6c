/*
 * Registers the page with another player's matches: a list, and a text for having none.
 */
#include "menu/profile/others/OtherProfileHistoryController.h"

#include "engine/ui/Sheet.h"

namespace Menu::Profile {

FOUNDATION_PAGE("otherprofile/history", OtherProfileHistoryController);
ENGINE_SHEET(OtherProfileHistoryController, "scrollRect+(_ emptyText'@profile_nomatches' _)");

}  // namespace Menu::Profile
