// What callers read from the replies of the back end.
#include "services/clients/Reply.h"

#include <gtest/gtest.h>

#include "engine/core/AtOrNone.h"
#include "engine/core/MapEntries.h"
#include "services/schemas/EventServiceModel.pb.h"
#include "services/schemas/LoginServiceModel.pb.h"

namespace {

// The reply is compared as protobuf wire bytes: 0x0A opens field 1 as a length-delimited value and
// 0x04 is the length of "boom". A failure that set another field as well would add bytes and fail
// here.
TEST(Reply, FailureSaysOnlyWhatWentWrong) {
    const auto news = Services::FailureReply<trivanta::services::event::model::NewsResult>("boom", 500);
    EXPECT_EQ(news.message.SerializeAsString(),
              "\x0A\x04"
              "boom");
    EXPECT_EQ(news.status, 500);
    // No status is given here, and the reply then reads 410.
    const auto maintenance =
        Services::FailureReply<trivanta::services::login::model::MaintenanceInfo>("Network Unavailable");
    EXPECT_EQ(maintenance.message.reason(), "Network Unavailable");
    EXPECT_EQ(maintenance.status, 410);
}

TEST(Reply, MapsKeepTheirOrderOfArrival) {
    trivanta::services::event::model::EventEnergyRewardResult reply;
    // Key 1 arrives twice, with 20 and then 40. The later value wins but keeps the place of the
    // first, so the result is 3, 1, 2 and not 3, 2, 1.
    for (const auto& [key, energy] : {std::pair(3, 10), {1, 20}, {2, 30}, {1, 40}}) {
        auto* entry = reply.add_energy_rewards();
        entry->set_key(key);
        entry->mutable_value()->set_target_energy(energy);
    }
    std::vector<std::pair<int, int>> shown;
    for (const auto& [key, reward] : Engine::InArrivalOrder(reply.energy_rewards()))
        shown.emplace_back(key, reward.target_energy());
    EXPECT_EQ(shown, (std::vector<std::pair<int, int>>{{3, 10}, {1, 40}, {2, 30}}));
    EXPECT_EQ(Engine::Find(reply.energy_rewards(), 1)->target_energy(), 40);
    EXPECT_FALSE(Engine::Find(reply.energy_rewards(), 7));
}

TEST(Reply, IndexesFromOutsideAreChecked) {
    const std::vector<int> slots{10, 11, 12};
    EXPECT_EQ(*Engine::AtOrNone(slots, 2), 12);
    // The size itself, 3, is already outside. An index of 1 << 32 would turn into 0 if it were cut
    // to 32 bits, and would then wrongly find the first slot.
    for (const std::int64_t index : {-1ll, 3ll, 1ll << 32}) EXPECT_EQ(Engine::AtOrNone(slots, index), nullptr) << index;
    const trivanta::services::event::model::NewsResult empty;
    EXPECT_EQ(Engine::AtOrNone(empty.news(), 0), nullptr);
}

}  // namespace
