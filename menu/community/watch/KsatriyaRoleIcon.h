// `KsatriyaRoleIcon`: a role that a player likes to play, or a dash.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Role.h"

namespace Menu::Community {

class KsatriyaRoleIcon : public Engine::Component {
public:
    void SetData(Game::FaveRole faveRole);
    void Fields(Engine::FieldList& f) override { f("roleIcon", roleIcon)("roleText", roleText); }

private:
    Engine::Ref<Engine::Image> roleIcon;
    Engine::Ref<Engine::Text> roleText;
};

}  // namespace Menu::Community
