// `SocialController`: the other players of the game: the player's friends, whom he follows, who follows him, whom he
// has blocked, and a page on which he finds new ones.
//
//     MenuManager::Show("social");                              // or one of its pages: "social/follower"
#pragma once

#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"
#include "foundation/MenuController.h"

namespace Menu::Community {

class SocialController : public Foundation::TabbedMenuController {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    std::string GetDefaultTab() const override { return "friendlist"; }
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

private:
    /// What the pages with lists share; the one that finds players has a search of its own.
    void SetUpSharedWidgets(const std::string& path);

    Engine::Ref<Engine::InputField> searchFriendInput;
    Engine::Ref<Engine::Dropdown> dropDownMenu;
    Engine::Ref<Engine::Text> count;
};

}  // namespace Menu::Community
