// `EndCombo`: what the last stroke of a hero's combo does beyond any other one, by the combo's document. It sweeps all
// before him, shakes the ground around him, bursts where it lands, heals his friends, shields him or takes him to his
// enemy.
#pragma once

namespace Peers {

class Hero;
class Unit;

void EndCombo(Hero& hero, Unit& target);

}  // namespace Peers
