// `RoleTabs`: tabs that filter a list of heroes by role. Their paths are the roles' names and "All".
//
//     tabs->TabSelected.Add(this, [this](const std::string& role) { Filter(role); });
//     tabs->SetTab(RoleTabs::All);
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "foundation/TabGroup.h"

namespace Menu::Match {

class RoleTab : public Foundation::TabButton {
public:
    void Fields(Engine::FieldList& f) override;

    Engine::Ref<Engine::Image> roleIcon;
    Engine::Ref<Engine::Text> allText;
};

class RoleTabs : public Foundation::TabGroup, public Engine::IPlainTemplate {
public:
    static constexpr const char* All = "All";

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    std::vector<Engine::Ref<RoleTab>> tabs;
};

}  // namespace Menu::Match
