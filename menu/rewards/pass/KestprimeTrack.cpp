/*
 * Makes the data for the reward track and the missions, and finds the milestone that follows the
 * visible levels. The levels with a case of their own in the constructor are those in `milestone`,
 * so change both together.
 */
#include "menu/rewards/pass/KestprimeTrack.h"

#include <algorithm>

namespace Menu::Rewards {

using enum Client::ItemType;

KestprimeDummyReward::KestprimeDummyReward() {
    constexpr int Levels = 20;
    // Rising from 1 without gaps, so that level n is at index n - 1.
    for (int level = 1; level <= Levels; ++level) {
        switch (level) {
            case 10:
                rewardList.push_back({level, {Box, 19, 3}, {Box, 19, 10}});
                break;
            case 15:
                rewardList.push_back({level, {Box, 2, 3}, {Box, 3, 3}});
                break;
            case 20:
                rewardList.push_back({level, {Box, 2, 5}, {Box, 3, 5}});
                break;
            default:
                rewardList.push_back({level, {Item, 101, 3}, {Item, 101, 10}});
        }
    }
}

int FindMilestone(const KestprimeDummyReward& track, int seen) {
    // Needs `milestone` in rising order. 9 seen levels give 10, 10 give 15, and from 20 on the
    // last one stays.
    const auto next = std::ranges::find_if(track.milestone, [seen](int level) { return level > seen; });
    return next == track.milestone.end() ? track.milestone.back() : *next;
}

std::vector<KestprimeMissionItemDummyData> MakeKestprimeMissions(Client::EventMissionType type) {
    constexpr int Count = 12;
    std::vector<KestprimeMissionItemDummyData> missions;
    // Indices 0 to 5 are for everybody, 6 to 11 for the pass.
    for (int i = 0; i < Count; ++i) missions.push_back({.missionType = type, .primeMission = i >= Count / 2});
    return missions;
}

}  // namespace Menu::Rewards
