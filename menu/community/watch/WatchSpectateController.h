// `WatchSpectateController`: the page of the watch screen with other players' matches, in one of two lists.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "foundation/MenuController.h"
#include "menu/community/watch/WatchSpectateLists.h"

namespace Menu::Community {

class WatchSpectateController : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { OnTabPressed("popular"); }
    void OnClosed(const std::string& path) override { CloseAll(); }

private:
    void OnTabPressed(const std::string& menu);
    void CloseAll();

    Engine::Ref<Foundation::TabGroup> subTab;
    std::vector<Engine::Ref<WatchSpectatePopularController>> lists;
};

}  // namespace Menu::Community
