/*
 * Registers the banner as a component and gives it its plain layout.
 */
#include "menu/rewards/news/NewsFeaturedListItem.h"

#include "engine/ui/Sheet.h"

namespace Menu::Rewards {

ENGINE_COMPONENT(NewsFeaturedListItem);
ENGINE_SHEET(NewsFeaturedListItem, "1840x374 newsImage:1 / _:20");

}  // namespace Menu::Rewards
