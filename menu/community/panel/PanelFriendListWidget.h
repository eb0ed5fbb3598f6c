// `PanelFriendListWidget`: a drawer at the edge of the home screen, the lobbies and custom rooms: which friends are
// there, so that one can play with them. It closes whenever something else comes up.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "foundation/Button.h"
#include "menu/community/panel/PanelFriendController.h"

namespace Menu::Community {

class PanelFriendListWidget : public Engine::Component, public Foundation::IWidget, public Engine::IPlainTemplate {
public:
    void OnMenuChanged(const std::string& path) override;

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void ShowPanel();
    /// Leaves the handle, or nothing at all.
    Engine::Task<> HidePanel(bool leavesHandle);
    void SetOpen(bool isOpen);

    Engine::Ref<Foundation::Button> showButton, hideButton;
    Engine::Ref<PanelFriendController> friendListPanel;
    /// Lies on both buttons.
    Engine::Ref<Engine::Image> friendIcon;
    /// Keeps touches from what lies below while the panel is open.
    Engine::Ref<Engine::Image> background;
    Engine::Ref<Foundation::TransitionState> transitionState;
    Engine::RequestNumber commands;
};

}  // namespace Menu::Community
