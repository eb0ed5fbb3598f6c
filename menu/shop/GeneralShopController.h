// `GeneralShopController`: the shop, with a page for each kind of goods.
//
//     MenuManager::Show("generalshop");                    // what is recommended
//     MenuManager::Show("generalshop/ksatriya");           // heroes
#pragma once

#include "foundation/MenuController.h"

namespace Menu::Shop {

class GeneralShopController : public Foundation::TabbedMenuController, public Foundation::IBackOverride {
public:
    /// Pages may have something to do first.
    void Back(const std::string& path) override;

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    std::string GetDefaultTab() const override { return "featured"; }
};

}  // namespace Menu::Shop
