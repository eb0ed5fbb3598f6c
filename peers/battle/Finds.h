// `Finds`: what heroes find between the lanes: runes by the river, and temples, which they capture for what is there.
#pragma once

#include <memory>
#include <vector>

#include "engine/core/Maths.h"

namespace Game {
class TempleModel;
class WhiteRuneModel;
}  // namespace Game

namespace Peers {

class Hero;
class Match;

class Finds {
public:
    explicit Finds(Match& match);
    ~Finds();

    void Step();
    /// Uses what a hero took from a temple. `targetId`: the ally to whom it wants to go.
    void UseArtifact(Hero& hero, int targetId);

private:
    struct Rune {
        std::shared_ptr<Game::WhiteRuneModel> model{};  // none until the next one comes
        Engine::Vec2 place;
        int nextSpawn;
        std::vector<int> near{};  // heroes who stand by it
    };
    struct Temple {
        std::shared_ptr<Game::TempleModel> model;
        int captorId = 0, capturedSince = 0;
    };

    void Step(Rune& rune);
    void Take(Rune& rune, Hero& hero);
    void Step(Temple& temple);
    void Give(const Temple& temple, Hero& hero);
    void Tell(const Temple& temple) const;
    /// Puts an entity into the world, which clients see for so many milliseconds.
    void Show(Temple& temple, int entityType, const Hero& owner, Engine::Vec2 place, int duration);

    Match& match;
    std::vector<Rune> runes;
    std::vector<Temple> temples;
};

}  // namespace Peers
