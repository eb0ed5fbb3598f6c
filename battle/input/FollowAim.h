// `FollowAim`: calls functions when the player begins to aim a skill or a mantra, moves the aim, and ends it.
//
//     FollowAim(*this, *skillInput, begin, turn, end);       // begin(slot), turn(x, y), end()
#pragma once

#include "battle/input/MantraInput.h"
#include "battle/input/SkillInput.h"

namespace Game {

template <class Follower, class Begin, class Turn, class End>
void FollowAim(Follower& follower, SkillInput& skills, Begin begin, Turn turn, End end) {
    const auto turnTo = [turn](int, float x, float y) { turn(x, y); };
    skills.SkillInputPressed.Add(&follower, [begin](int slot, bool) { begin(slot); });
    skills.SkillAutoTargetActivated.Add(&follower, turnTo);
    skills.SkillInputJoystickMoved.Add(&follower, turnTo);
    skills.SkillInputDirected.Add(&follower, end);
    skills.SkillInputDirectedTarget.Add(&follower, end);
    skills.SkillInputReleased.Add(&follower, end);
    skills.SkillInputReleasedWithAbnormalities.Add(&follower, end);
    skills.SkillInputCanceled.Add(&follower, end);
}

template <class Follower, class Begin, class Turn, class End>
void FollowAim(Follower& follower, MantraInput& mantras, Begin begin, Turn turn, End end) {
    const auto turnTo = [turn](int, float x, float y) { turn(x, y); };
    mantras.Pressed.Add(&follower, begin);
    mantras.AutoTargetActivated.Add(&follower, turnTo);
    mantras.JoystickMoved.Add(&follower, turnTo);
    mantras.Directed.Add(&follower, end);
    mantras.DirectedTarget.Add(&follower, end);
    mantras.Released.Add(&follower, end);
    mantras.Canceled.Add(&follower, end);
}

}  // namespace Game
