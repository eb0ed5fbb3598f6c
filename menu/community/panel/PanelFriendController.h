// `PanelFriendController`: the friend panel while it is open: its tabs, and the page that one of them has chosen.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "foundation/MenuInterfaces.h"
#include "foundation/TabGroup.h"
#include "foundation/Transition.h"

namespace Menu::Community {

class PanelFriendController : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// Shows that page again, even if it is open already.
    void ChangeCategory(const std::string& category);
    void ClosePanel();
    void MenuChanged(const std::string& path);

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Foundation::TabGroup> tabGroup;
    std::vector<Engine::Ref<Foundation::IWidgetSubMenu>> subMenus;
    std::string currSelectedCategory;
};

}  // namespace Menu::Community
