#include "menu/community/panel/PanelFriendTabButtonView.h"

namespace Menu::Community {

ENGINE_COMPONENT(PanelFriendTabButtonView);

}  // namespace Menu::Community
