// `ProfileTabs`: the base of the screens for both profiles, the player's own and other players'. It shows a light
// behind the pages while the screen is on top.
#pragma once

#include "foundation/MenuController.h"
#include "menu/widgets/SunRays.h"

namespace Menu::Profile {

class ProfileTabs : public Foundation::TabbedMenuController {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    std::string GetDefaultTab() const override { return "overview"; }

    void OnAwake() override;
    void OnShown(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override;
    void OnHiding(const std::string& path) override;
    void OnHidden(const std::string& path) override;
    void OnClosing(const std::string& path) override;
    void OnClosed(const std::string& path) override;

private:
    void SetAmbience(bool on) { ambience->GetObject().SetActive(on); }

    Engine::Ref<SunRays> ambience;
};

}  // namespace Menu::Profile
