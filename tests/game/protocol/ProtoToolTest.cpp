/*
 * Checks how game state is copied into the fields of a network message. Lists are filled from
 * observable lists or, through a converter, from plain ones. Who sees an object is sent in two
 * forms, a number with one bit for each side and a list of flags, both made from the same map.
 */
#include "game/protocol/ProtoTool.h"

#include <gmock/gmock.h>

#include "game/ids/EquipmentId.h"
#include "game/mvc/ObservableList.h"
#include "game/protocol/ObjectNetworkData.pb.h"

namespace Game {

using testing::ElementsAre;

TEST(ProtoTool, ListsBecomeWhatTheirSourceHolds) {
    trivanta::game::ObjectNetworkData data;
    ObservableList<EquipmentId> items;
    items.Replace({EquipmentId::EQU0101, EquipmentId::NONE, EquipmentId::EQU0001});
    ProtoTool::Fill(data.mutable_equipments(), items);
    EXPECT_THAT(data.equipments(), ElementsAre(101, 0, 1));
    items.Replace({EquipmentId::EQU0002});
    // Filling replaces what the field held: the three earlier items are gone.
    ProtoTool::Fill(data.mutable_equipments(), items);
    EXPECT_THAT(data.equipments(), ElementsAre(2));

    const auto toState = [](int id) {
        trivanta::game::BuffState state;
        state.set_buff_id(id);
        return state;
    };
    ProtoTool::Fill(data.mutable_buffs(), std::vector{7, 8}, toState);
    EXPECT_EQ(data.buffs(1).buff_id(), 8);
}

TEST(ProtoTool, SightBecomesFlagsAndBits) {
    std::map<Faction, ObservableValue<bool>> seenBy;
    EXPECT_EQ(ProtoTool::CalculateVision(seenBy), 0);
    seenBy[Faction::TeamB] = true;
    seenBy[Faction::TeamA] = false;
    // The bit is the side's own number: TeamB is 2 and gives 1 << 2, TeamA adds 1 << 1. A side
    // that is present but false adds nothing.
    EXPECT_EQ(ProtoTool::CalculateVision(seenBy), 4);
    seenBy[Faction::TeamA] = true;
    EXPECT_EQ(ProtoTool::CalculateVision(seenBy), 6);

    trivanta::game::ObjectNetworkData data;
    ProtoTool::FillFlags(data.mutable_seen_by(), seenBy);
    ASSERT_EQ(data.seen_by_size(), 2);
    // The map is sorted by side, so TeamB comes second.
    EXPECT_EQ(data.seen_by(1).key(), 2);
    EXPECT_TRUE(data.seen_by(1).value());
}

}  // namespace Game
