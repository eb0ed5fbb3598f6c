// `ProfileTabs`: the base of the screens for both profiles, the player's own and other players'. It shows a light
// behind the pages while the screen is on top.
#pragma once

#include "foundation/MenuController.h"
#include "menu/widgets/SunRays.h"

namespace Menu::Profile {

class ProfileTabs : public Foundation::TabbedMenuController {
public:
    void OnFrame(float dt) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    std::string GetDefaultTab() const override { return "overview"; }
    void OnAwake() override;

private:
    Engine::Ref<SunRays> ambience;
};

}  // namespace Menu::Profile
