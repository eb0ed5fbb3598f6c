// Made-up data for the premium pass until the back end has some. They are the same for every player.
#pragma once

#include <array>
#include <vector>

#include "client/ids/MissionIds.h"
#include "client/tables/ItemData.h"

namespace Menu::Rewards {

struct KestprimeDummyRewardItem {
    int level;
    Client::QuantitativeItem standardReward, premiumReward;
    bool standardClaimStatus = false, premiumClaimStatus = false;
};

struct KestprimeDummyReward {
    KestprimeDummyReward();

    std::vector<KestprimeDummyRewardItem> rewardList;  // by level, from 1 on
    std::array<int, 3> milestone{10, 15, 20};
    bool premiumStatus = false;
    int currentLevel = 12, currentExp = 2430, expCap = 200;
};

/// The next milestone after the levels that are visible. `seen`: how many levels are to the left of the track's end.
int FindMilestone(const KestprimeDummyReward& track, int seen);

struct KestprimeMissionItemDummyData {
    Client::EventMissionType missionType;
    int target = 5, progress = 2;
    bool done = false, claim = false, primeMission = false;
};

/// The second half of them is only for players with the pass.
std::vector<KestprimeMissionItemDummyData> MakeKestprimeMissions(Client::EventMissionType type);

}  // namespace Menu::Rewards
