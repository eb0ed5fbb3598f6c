// `GachaShopController`: the page of the shop on which Fortune Tickets are drawn for prizes on a wheel.
#pragma once

#include "engine/animation/Tween.h"
#include "menu/shop/draws/ChancePage.h"
#include "menu/shop/draws/PrizeWheel.h"

namespace Menu::Shop {

/// One of the best prizes, with only its picture and its chance.
class FeaturedPrizeBox : public PrizeBox {};

class GachaShopController : public ChancePage {
public:
    GachaShopController();
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    Task<std::optional<Table>> LoadTable() override;
    void ShowTable() override;
    std::vector<PrizeGroup> GetPrizeGroups() const override;
    Task<> Draw(int count) override;

private:
    /// A spark flies from the button to the wheel.
    Task<> Ignite(Engine::Ref<Foundation::Button> button);

    Engine::Ref<PrizeWheel> spinWheel;
    std::vector<Engine::Ref<FeaturedPrizeBox>> bottomFeaturedPrize;
    Engine::Ref<Engine::Image> startRollEffect;
    Engine::Sequence sequence;
};

}  // namespace Menu::Shop
