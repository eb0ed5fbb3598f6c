// `Battlefield`: all that stands in a match, as its server has it, and the news of the latest step.
//
//     const auto model = field.Make<MinionModel>(Faction::TeamA, place);
//     model->minionId = MinionId::MNI001;
//     field.AddUnit<Soldier>(model);                                      // the clients are told
//     field.Tell(&Event::mutable_ksatriya_killed).set_dead_object_id(7);  // so they are here
//     field.After(600, [&] { Burst(aim); });
//
// Objects are the client's own models, filled on this side: what they write is what a client reads.
#pragma once

#include <functional>
#include <memory>
#include <random>
#include <unordered_map>
#include <vector>

#include "engine/core/Event.h"
#include "game/ids/GameModeId.h"
#include "game/mvc/Model.h"

namespace trivanta::game {
class Event;
class GameState;
class IncrementalFrame;
}  // namespace trivanta::game

namespace Peers {

class Unit;

class Battlefield {
public:
    /// Milliseconds between two steps.
    static constexpr int StepTime = 50;

    /// A match; equal seeds give equal matches.
    Battlefield(Game::GameModeId mode, float pace, std::uint32_t seed);
    ~Battlefield();

    const Game::GameModeId mode;
    /// How many times faster than by the rules heroes grow and buildings fall.
    const float pace;
    /// Battle time in milliseconds. No time is 0: it would tell nothing.
    int now = 1000;
    /// Raised with the unit that died, and the one that killed it.
    Engine::Event<Unit&, Unit&> Died;

    // ---- Objects ----

    int MakeId() { return ++latestObjectId; }
    /// An object with a new id, for its maker to fill.
    template <class Kind>
    std::shared_ptr<Kind> Make(Game::Faction faction, Engine::Vec2 place = {}, float yaw = 0) {
        return Game::MakeModel<Kind>(DescribeNew(faction, place, yaw));
    }
    void Add(std::shared_ptr<Game::Model> object);
    template <class Kind, class... Args>
    Kind& AddUnit(Args&&... args) {
        auto unit = std::make_unique<Kind>(*this, std::forward<Args>(args)...);
        Kind& added = *unit;
        AddUnit(std::move(unit));
        return added;
    }
    /// Clients end missiles themselves: then there is nothing to tell.
    void Remove(int objectId, bool isTold = true);

    /// None for what isn't a unit, or no longer there.
    Unit* Find(int objectId) const;
    const std::vector<std::unique_ptr<Unit>>& GetUnits() const { return units; }

    // ---- Time ----

    void After(int milliseconds, std::function<void()> call);
    /// Calls `process` in each step for as long as it answers true.
    void Follow(std::function<bool()> process) { processes.push_back(std::move(process)); }
    void Step();

    // ---- Chance ----

    float Random(float lowest, float highest) { return std::uniform_real_distribution(lowest, highest)(random); }

    // ---- News ----

    /// Adds an event to this step.
    template <class Message>
    Message& Tell(Message* (trivanta::game::Event::*member)()) {
        return *(AddEvent().*member)();
    }
    /// All events since the last call.
    std::unique_ptr<trivanta::game::IncrementalFrame> TakeFrame();
    /// All objects, owners before what they own.
    void WriteObjects(trivanta::game::GameState& state) const;

private:
    const trivanta::game::ObjectNetworkData& DescribeNew(Game::Faction faction, Engine::Vec2 place, float yaw);
    void AddUnit(std::unique_ptr<Unit> unit);
    trivanta::game::Event& AddEvent();
    /// Pushes apart units that stand in each other.
    void KeepApart();
    void LookAround();
    /// The number of the bush there, from 1, or 0.
    int FindBush(Engine::Vec2 place) const;

    std::mt19937 random;
    std::vector<Engine::Vec2> bushes;
    int latestObjectId = 0;
    int steps = 0;
    std::vector<std::shared_ptr<Game::Model>> objects;
    std::vector<std::unique_ptr<Unit>> units;
    std::unordered_map<int, Unit*> unitsById;
    std::vector<std::function<bool()>> processes;
    std::unique_ptr<trivanta::game::IncrementalFrame> frame;
    std::unique_ptr<trivanta::game::ObjectNetworkData> newObject;
};

}  // namespace Peers
