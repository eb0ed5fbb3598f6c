/*
 * These overloads need the complete message types, which their header only declares; each
 * overwrites the coordinates of a message that the caller owns.
 */
#include "game/protocol/ProtoTool.h"

#include "game/protocol/DataStructure.pb.h"

namespace Game {

void ProtoTool::Fill(trivanta::game::V2* message, Engine::Vec2 value) {
    message->set_x(value.x);
    message->set_y(value.y);
}

void ProtoTool::Fill(trivanta::game::Position* message, Engine::Vec2 value, float rotation, float height) {
    message->set_position_x(value.x);
    message->set_position_y(value.y);
    message->set_rotation(rotation);
    message->set_height(height);
}

}  // namespace Game
