// `EsportController`: all about the game's competitions. Each of its tabs is a page of its own.
#pragma once

#include "foundation/MenuController.h"

namespace Menu::Community {

class EsportController : public Foundation::TabbedMenuController {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    std::string GetDefaultTab() const override { return "simplenews"; }
};

}  // namespace Menu::Community
