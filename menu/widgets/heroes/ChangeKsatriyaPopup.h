// `ChangeKsatriyaPopup`: all released heroes, in a column for each role, of whom the player picks one. Opened by
// `ChooseKsatriya` (Questions.h).
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/widgets/heroes/KsatriyaButton.h"

namespace Menu {

class RoleColumn : public Engine::Component {
public:
    void SetRole(const std::string& role);
    Engine::SceneObject* GetHolder() const { return ksatriyaParent.Get(); }

    void Fields(Engine::FieldList& f) override {
        f("roleIcon", roleIcon)("roleName", roleName)("ksatriyaParent", ksatriyaParent);
    }

private:
    Engine::Ref<Engine::Image> roleIcon;
    Engine::Ref<Engine::Text> roleName;
    Engine::Ref<Engine::SceneObject> ksatriyaParent;
};

class ChangeKsatriyaPopup : public Foundation::Popup<Game::KsatriyaId> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Task<void> AddButtons();

    Engine::Ref<Foundation::Button> cancelButton;
    Engine::Ref<KsatriyaButton> buttonPrefab;
    /// In the order of the roles.
    std::vector<Engine::Ref<RoleColumn>> buttonParents;
};

}  // namespace Menu
