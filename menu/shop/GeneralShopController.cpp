// `GeneralShopController`: the shop, with a page for each kind of goods.
//
//     MenuManager::Show("generalshop");                    // recommended offers
//     MenuManager::Show("generalshop/ksatriya");           // heroes
#include "engine/ui/Sheet.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/shop/FeaturedShopController.h"
#include "menu/shop/ItemShopController.h"
#include "menu/shop/KsatriyaShopController.h"
#include "menu/shop/LotusShopController.h"
#include "menu/shop/RentalSkinShopController.h"
#include "menu/shop/SkinShopController.h"
#include "menu/shop/VahanaShopController.h"
#include "menu/shop/YantraShopController.h"
#include "menu/shop/draws/GachaShopController.h"
#include "menu/shop/draws/LottoShopController.h"

namespace Menu::Shop {

class GeneralShopController : public Foundation::TabbedMenuController {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    std::string GetDefaultTab() const override { return "featured"; }
};

FOUNDATION_MENU("generalshop", GeneralShopController);
// The tabs are marked as the main element only so that no button of a page is: buying should look like any other
// action.
ENGINE_SHEET(GeneralShopController,
             "(tabGroup! / _):240 (featured+ksatriya+skin+rentalskin+vahana+item+yantra+gacha+lotto+lotus):1");

void GeneralShopController::Fields(Engine::FieldList& f) {
    TabbedMenuController::Fields(f);
    f.Child<FeaturedShopController>("featured").Child<KsatriyaShopController>("ksatriya");
    f.Child<SkinShopController>("skin").Child<RentalSkinShopController>("rentalskin");
    f.Child<VahanaShopController>("vahana").Child<ItemShopController>("item");
    f.Child<YantraShopController>("yantra").Child<GachaShopController>("gacha");
    f.Child<LottoShopController>("lotto").Child<LotusShopController>("lotus");
}

void GeneralShopController::CompletePlainly() {
    tabGroup->AddPlainTabs(
        {"featured", "ksatriya", "skin", "rentalskin", "vahana", "item", "yantra", "gacha", "lotto", "lotus"},
        "generalshop_tab");
}

}  // namespace Menu::Shop
