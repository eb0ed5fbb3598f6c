// `LottoShopController`: the page of the shop on which Lotto Tickets are drawn for prizes that run out.
#pragma once

#include "menu/shop/draws/ChancePage.h"
#include "menu/shop/draws/LottoGameMachine.h"
#include "services/schemas/ShopServiceModel.fwd.h"

namespace Menu::Shop {

/// By tier, the best one first. What runs out leaves its chance to the others: `chances` are parts of 1.
std::vector<PrizeGroup> DescribeTiers(const std::vector<Prize>& prizes, const std::map<int, float>& chances);

class LottoShopController : public ChancePage {
public:
    LottoShopController();
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    Task<std::optional<Table>> LoadTable() override;
    std::vector<PrizeGroup> GetPrizeGroups() const override { return DescribeTiers(GetTable().prizes, chances); }
    Task<> Draw(int count) override;

private:
    Engine::Ref<LottoGameMachine> lottoMachine;
    std::map<int, float> chances;  // of each tier
};

}  // namespace Menu::Shop
