/*
 * Applies ENGINE_COMPONENT to PanelFriendTabButtonView and defines nothing else.
 */
#include "menu/community/PanelFriendTabButtonView.h"

namespace Menu::Community {

ENGINE_COMPONENT(PanelFriendTabButtonView);

}  // namespace Menu::Community
