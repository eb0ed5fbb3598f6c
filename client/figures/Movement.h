// `Movement`: how a body moves: where its joints are at a moment of standing, walking, striking, casting, being hurt
// and falling.
//
//     const Joints joints = GetJoints(Bearing::Tank, Movement::Walk, 0.25f);      // a quarter of a round
//     const Vec3 place = joints[Joint::RightHand].Find(part.place);
#pragma once

#include "client/figures/Body.h"

namespace Client {

ENGINE_ENUM(Movement, std::uint8_t, Stand, Walk, Strike, Cast, Hurt, Fall);
/// Heroes of each role carry their weapons in their own way. Creeps move like tanks.
ENGINE_ENUM(Bearing, std::uint8_t, Fighter, Tank, Mage, Marksman, Assassin, Support);

/// The place and the turn of a joint in the world of its body.
struct JointPose {
    Engine::Vec3 pivot;  // of the turn, as places of the joint count
    Engine::Quat turn;
    Engine::Vec3 place;  // where the pivot has moved
    float width = 1;     // of what hangs on the joint

    Engine::Vec3 Find(const Engine::Vec3& point) const {
        return place + turn * (Engine::Vec3{width, 1, 1} * (point - pivot));
    }
};

class Joints {
public:
    const JointPose& operator[](Joint joint) const { return poses[static_cast<std::size_t>(joint)]; }
    JointPose& operator[](Joint joint) { return poses[static_cast<std::size_t>(joint)]; }

private:
    std::array<JointPose, JointCount> poses;
};

/// `time` runs from 0 to 1 through the movement, or through a round of the walk. `width`: of broad bodies, whose head,
/// hands and feet are as large as others'.
Joints GetJoints(Bearing bearing, Movement movement, float time, float width = 1);

/// The number of pictures that show a movement.
int CountMoments(Movement movement);
/// The picture for a time, and the time that it shows.
int FindMoment(Movement movement, float time);
float GetTimeOf(Movement movement, int moment);

}  // namespace Client
