// `LottoShopController`: the page of the shop on which Lotto Tickets are drawn for prizes that run out.
#pragma once

#include "client/session/Draws.h"
#include "menu/shop/draws/ChancePage.h"
#include "menu/shop/draws/LottoGameMachine.h"

namespace Menu::Shop {

namespace ShopModel = Client::SessionData::ShopModel;

/// The prizes by tier, the best first. When a tier has run out, its chance is shared by the others. `chances` go from 0
/// to 1.
std::vector<PrizeGroup> DescribeTiers(const std::vector<Prize>& prizes, const std::map<int, float>& chances);

class LottoShopController : public ChancePage {
public:
    LottoShopController();
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    Task<std::optional<Table>> LoadTable() override;
    std::vector<PrizeGroup> GetPrizeGroups() const override { return DescribeTiers(GetTable().prizes, chances); }
    Task<> Draw(int count) override;

private:
    /// Yields what the player has won.
    Task<Winnings> PlayGame(int count);
    Task<Client::SessionData::Found<std::vector<ShopModel::LottoResult>>> AskForPrizes(int count);

    Engine::Ref<LottoGameMachine> lottoMachine;
    std::map<int, float> chances;  // the chance of each tier
};

}  // namespace Menu::Shop
