// The jungle: its monsters, and the camps where they live and come back to life.
#pragma once

#include <memory>
#include <vector>

#include "engine/core/Owner.h"
#include "game/CampState.h"
#include "peers/battle/Unit.h"

namespace Game {
class CampModel;
class CreepCampModel;
}  // namespace Game

namespace Peers {

class Match;

/// The circle that players see around a camp.
struct Territory {
    Engine::Vec2 centre;
    float radius;
};

/// A monster that leaves its camp for whoever hurts it, but not for long.
class Monster : public Unit {
public:
    template <class Model>
    Monster(Battlefield& field, const std::shared_ptr<Model>& monster, Territory territory)
        : Unit(field, monster),
          outsideCampTimer(monster->outsideCampTimer),
          home(monster->position),
          territory(territory) {}

    void Suffer(Hit hit, Unit& source) override;

protected:
    /// The special creeps' `SpecialCreepAIState`; creeps know all but one of them.
    using Mood = Game::SpecialCreepAIState;
    virtual void TellMood(Mood mood) = 0;
    virtual void TellTimer(int milliseconds) = 0;
    /// Lets the monster cast a skill, if it has one. True while it is at it.
    virtual bool Cast(Unit& enemy) { return false; }

    void Act() override;
    void OnDeath() override;

private:
    /// All who live there go for whoever has hurt one of them.
    void CallCamp(const Unit& enemy);
    void SetMood(Mood newMood);
    void ShowPatience();

    Game::ObservableValue<float>& outsideCampTimer;
    const Engine::Vec2 home;
    const Territory territory;
    Mood mood = Mood::camping;
    int enemyId = 0;
    /// How long it still stays outside its territory, in milliseconds.
    int patience = 0;
};

class Jungle : public Engine::Owner {
public:
    explicit Jungle(Match& match);
    ~Jungle() override;

    /// Fills the camps whose time has come.
    void Step();
    /// Fills all camps now.
    void Fill();

private:
    struct Camp;

    void Add(std::shared_ptr<Game::CampModel> model, float firstSpawn, float interval, int levelUpInterval,
             std::function<std::vector<int>(int level)> fill, std::function<void(Game::CampState)> tellState);
    void AddCreepCamps();
    template <class Kind>
    void AddBossCamp();
    void OnDied(const Unit& dead);

    Match& match;
    std::vector<Camp> camps;
};

}  // namespace Peers
