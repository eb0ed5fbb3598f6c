// `KsatriyaNameRole` shows a hero's name and role, `KsatriyaNameRoleTitle` also the title.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "menu/widgets/heroes/KsatriyaDetails.h"

namespace Menu {

class KsatriyaNameRole : public KsatriyaSubDetail {
public:
    void Show(Game::KsatriyaSkinId skin) override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> nameText, roleText;
    Engine::Ref<Engine::Image> roleIcon;
    Engine::SpriteRef noKsaRole;
};

// The name, role and icon are private to the base, so this class can fill and bind them only
// through the base's `Show` and `Fields`; its own overrides are there for `titleText`.
class KsatriyaNameRoleTitle : public KsatriyaNameRole {
public:
    void Show(Game::KsatriyaSkinId skin) override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> titleText;
};

}  // namespace Menu
