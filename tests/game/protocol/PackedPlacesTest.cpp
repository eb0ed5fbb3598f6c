// Packed places and directions, read and written.
#include "game/protocol/PackedPlaces.h"

#include <gtest/gtest.h>

#include "game/protocol/Command.pb.h"

namespace {

using namespace Game;

TEST(PackedPlaces, BothWays) {
    // From the low end, 16 signed bits each for x and y in hundredths and for yaw in fiftieths:
    // 0x04D2 is 1234 or 12.34, 0xFDC9 is -567 or -5.67, 0x1194 is 4500 or 90 degrees.
    const std::pair<std::int64_t, MapPlace> cases[] = {
        {0, {{0, 0}, 0}},
        {0x0000'1194'FDC9'04D2, {{12.34f, -5.67f}, 90}},
        {0x0000'B9B0'7FFF'8000, {{-327.68f, 327.67f}, -360}},
    };
    for (const auto& [packed, place] : cases) {
        const MapPlace unpacked = UnpackPlace(packed);
        EXPECT_FLOAT_EQ(unpacked.position.x, place.position.x);
        EXPECT_FLOAT_EQ(unpacked.position.y, place.position.y);
        EXPECT_FLOAT_EQ(unpacked.yaw, place.yaw);
        EXPECT_EQ(PackPlace(place), packed);
    }
    // The top 16 bits are ignored when read and written as 0.
    EXPECT_EQ(UnpackPlace(0x7EEE'1194'FDC9'04D2), UnpackPlace(0x0000'1194'FDC9'04D2));
    // Places out of range stop at the limit instead of wrapping to the other side of the map.
    EXPECT_EQ(PackPlace({{4000, -4000}, 0}), 0x0000'0000'8000'7FFF);

    // x is in the low half and y in the high one: -80 * 65536 + 60 is -5242820.
    const Engine::Vec2 direction = UnpackDirection(-5242820);
    EXPECT_FLOAT_EQ(direction.x, 0.6f);
    EXPECT_FLOAT_EQ(direction.y, -0.8f);
    EXPECT_EQ(PackDirection({0.6f, -0.8f}), -5242820);
    EXPECT_EQ(UnpackYaw(50000), 1000.0f);
}

TEST(PackedPlaces, StickAtRestLeavesNoBytes) {
    trivanta::game::InputMovement movement;
    // Protobuf leaves out only positive zero; a negative one would be sent.
    movement.set_dir_x(PositiveZero(-0.0f));
    movement.set_dir_y(PositiveZero(0.0f * -1));
    EXPECT_EQ(movement.SerializeAsString(), "");
}

}  // namespace
