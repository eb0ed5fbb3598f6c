// `MenuBar`: the buttons to the main menus, seen on the home screen alone.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "menu/widgets/HomeWidget.h"

namespace Menu::Shell {

class MenuBar : public HomeWidget, public Engine::IPlainTemplate {
public:
    void OnMenuChanged(const std::string& path) override { Forget(IsHome(path) ? Show() : Hide()); }
    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;
};

}  // namespace Menu::Shell
