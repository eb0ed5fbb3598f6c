// `RankProfileListItem`: a rank on the ladder, and what the first who reach it in a season get.
#pragma once

#include <vector>

#include "client/ids/RankId.h"
#include "menu/widgets/items/GenericItemBox.h"

namespace Menu::Profile {

class RankProfileListItem : public Engine::Component {
public:
    void UpdateRankData(Client::RankId rank, const std::vector<Client::QuantitativeItem>& rewards);
    /// `highest` is the best rank of the player in this season.
    void SetReached(Client::RankId rank, Client::RankId highest);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> rankBanner, rankIcon, arrow;
    Engine::Ref<Engine::Text> rankName, rankUpRewardText;
    std::vector<Engine::Ref<GenericItemBox>> rewardItemsList;
};

}  // namespace Menu::Profile
