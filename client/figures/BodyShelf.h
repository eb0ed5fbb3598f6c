// `BodyShelf`: the pictures of bodies that were drawn already. Each is drawn once, by a worker, when it is first asked
// for; until then the nearest one is shown in its place. While no window is open nobody minds waiting, and it is drawn
// at once.
//
//     const int body = BodyShelf::GetId(design);
//     if (const Cutout* cutout = BodyShelf::Find({.body = body, .side = Side::Ally, .movement = Movement::Walk,
//                                                 .moment = 3, .direction = 12, .unit = 45})) ...
#pragma once

#include "client/figures/Design.h"

namespace Client::BodyShelf {

/// From how many directions a body is drawn. Battles show every other one.
inline constexpr int Directions = 32;

struct Wish {
    int body;
    Side side = Side::Nobody;
    Condition condition = Condition::Whole;
    Movement movement = Movement::Stand;
    int moment = 0;
    /// From where the onlooker looks to, so that 16 shows the face.
    int direction = 0;
    /// How many pixels a unit of the world takes.
    int unit;
    Finish finish = MenuFinish;
};

/// A number for the design, the same each time.
int GetId(const Design& design);

/// The picture that comes nearest to the wish; none when nothing of that body has been drawn yet. Good until the
/// frame's end.
const Engine::Cutout* Find(const Wish& wish);
/// Lets a worker draw the picture, unless there are enough already.
void Prepare(const Wish& wish);
/// Throws all pictures away, for when a battle has ended. Between frames.
void Clear();

}  // namespace Client::BodyShelf
