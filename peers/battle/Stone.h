// `Stone`: who kills the raksasa holds it for two minutes, and says which hero of the side turns into the raksatriya.
#pragma once

namespace trivanta::game {
class SynchronizedData;
}

namespace Peers {

class Hero;
class Match;

class Stone {
public:
    explicit Stone(Match& match) : match(match) {}

    void Give(const Hero& killer);
    /// Only the holder is asked, and only friends of his can be chosen.
    void Choose(const Hero& holder, int targetId);
    void Describe(trivanta::game::SynchronizedData& data) const;

private:
    Match& match;
    int holderId = 0, endTime = 0;
    /// The hero who was chosen last.
    int chosenId = 0, chosenLevel = 0;
};

}  // namespace Peers
