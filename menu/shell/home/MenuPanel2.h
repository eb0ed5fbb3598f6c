// `MenuPanel2`: the list of events and missions at the side of the home screen. A button opens and closes it.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "foundation/Button.h"
#include "foundation/MenuInterfaces.h"
#include "foundation/Transition.h"

namespace Menu::Shell {

/// Its buttons.
class MenuPanelButtons : public Engine::Component, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;
};

class MenuPanel2 : public Engine::Component, public Foundation::IWidget, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void OnMenuChanged(const std::string& path) override;
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void Toggle();
    void Open();
    Engine::Task<> Close();
    void PutAway();

    Engine::Ref<Foundation::Button> expandButton;
    Engine::Ref<MenuPanelButtons> buttonCollection;
    Engine::Ref<Foundation::TransitionState> transitionState;
    bool isOpenPanel = false;
};

}  // namespace Menu::Shell
