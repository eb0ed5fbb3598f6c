/*
 * Advances a match in fixed steps and gathers what clients are to hear of it. A step first runs
 * the delayed and repeated calls, then drops removed units, lets the others act and pushes them
 * apart. Every fourth time it also works out who sees whom, and last of all the units tell their
 * places. Objects and units are separate lists that share their models, and an index finds a unit
 * by its id. Events pile up in one frame until `TakeFrame` is called, so it has to be taken after
 * each step if steps are to stay apart.
 */
#include "peers/battle/Battlefield.h"

#include <algorithm>

#include "game/protocol/GameState.pb.h"
#include "game/protocol/Incremental.pb.h"
#include "game/tables/GameModeData.h"
#include "peers/battle/Unit.h"

namespace Peers {

using namespace trivanta::game;
using Game::BuffType;

Battlefield::Battlefield(Game::GameModeId mode, float pace, std::uint32_t seed)
    : mode(mode),
      pace(pace),
      random(seed),
      frame(std::make_unique<IncrementalFrame>()),
      newObject(std::make_unique<ObjectNetworkData>()) {
    for (const Engine::Json& place : Game::GameModeData::GetGameModeData(mode)["BushPositions"].Items()) {
        bushes.push_back({place["x"].ToFloat(), place["y"].ToFloat()});
    }
}

// Stands here because the header only declares `Unit` and the messages, and a `unique_ptr` needs
// the whole type to delete it.
Battlefield::~Battlefield() = default;

// ---- Objects ----

const ObjectNetworkData& Battlefield::DescribeNew(Game::Faction faction, Engine::Vec2 place, float yaw) {
    // One message serves for all new objects, so the returned reference describes this one only
    // until the next call.
    newObject->set_object_id(MakeId());
    newObject->set_faction(int(faction));
    newObject->mutable_position()->set_position_x(place.x);
    newObject->mutable_position()->set_position_y(place.y);
    newObject->mutable_position()->set_rotation(yaw);
    // Asking for these two creates them, so they count as present in the message though nothing is
    // set in them.
    newObject->mutable_target_position();
    newObject->mutable_direction();
    return *newObject;
}

void Battlefield::Add(std::shared_ptr<Game::Model> object) {
    // The data is written at this moment. So a model has to be filled before it is added: later
    // changes aren't in this event.
    Tell(&Event::mutable_object_created) = object->GenerateObjectNetworkData();
    objects.push_back(std::move(object));
}

void Battlefield::AddUnit(std::unique_ptr<Unit> unit) {
    unitsById[unit->GetId()] = unit.get();
    Add(unit->model);
    units.push_back(std::move(unit));
}

void Battlefield::Remove(int objectId, bool isTold) {
    // An id that is already gone ends here, so a removal is told at most once. The unit itself
    // stays in `units` until `Step` sweeps it out, as it may be removed while its own code runs.
    // Only `Find` forgets it at once.
    if (std::erase_if(objects, [=](const auto& each) { return each->GetObjectId() == objectId; }) == 0) return;
    unitsById.erase(objectId);
    if (isTold) Tell(&Event::mutable_object_removed).set_object_id(objectId);
}

Unit* Battlefield::Find(int objectId) const {
    const auto found = unitsById.find(objectId);
    return found == unitsById.end() ? nullptr : found->second;
}

// ---- Time ----

void Battlefield::After(int milliseconds, std::function<void()> call) {
    // `now` grows by 50, so the call comes in the first step that reaches its time: 120 ms asked
    // for at 1000 are due at 1120 and come at 1150. Even 0 waits for the next step.
    Follow([this, due = now + milliseconds, call = std::move(call)] {
        if (now < due) return true;
        call();
        return false;
    });
}

void Battlefield::Step() {
    now += StepTime;
    // The list is emptied before it is run, since a process may call `Follow` or `After`, and
    // growing the vector under the loop would break it. What is added meanwhile waits for the next
    // step, behind the survivors that are put back in front.
    std::vector<std::function<bool()>> going = std::exchange(processes, {});
    std::erase_if(going, [](auto& process) { return !process(); });
    processes.insert(processes.begin(), std::make_move_iterator(going.begin()), std::make_move_iterator(going.end()));
    // Removed units are destroyed at this point, before others act. Who wants to remember a unit
    // across steps should keep its id and ask `Find`.
    std::erase_if(units, [this](const auto& unit) { return !Find(unit->GetId()); });

    // Goes by index, since a unit may add others while it acts, which can move the vector's
    // storage. New ones still act in this step.
    for (std::size_t i = 0; i < units.size(); ++i) units[i]->Step();
    KeepApart();
    if (++steps % 4 == 0) LookAround();
    for (const auto& unit : units) unit->TellPlace();
}

void Battlefield::KeepApart() {
    const auto radiusOf = [](const Unit& unit) {
        switch (unit.GetType()) {
            case Game::ObjectType::Ancient:
                return 2.2f;
            case Game::ObjectType::Tower:
            case Game::ObjectType::Fountain:
                return 1.3f;
            case Game::ObjectType::Minion:
                return 0.45f;
            case Game::ObjectType::Raksasa:
            case Game::ObjectType::Yaksa:
            case Game::ObjectType::MegaAncient:
                return 1.1f;
            default:
                return 0.7f;
        }
    };
    std::vector<Unit*> crowd, buildings;
    for (const auto& unit : units) {
        const bool isPushed = unit->GetState() == Game::ObjectState::ForceMove;  // pushed units pass through others
        if (unit->IsAlive() && !isPushed) (unit->IsBuilding() ? buildings : crowd).push_back(unit.get());
    }
    // Pushes a unit out of another's way, and to the side to which it is turned: so it gets past when it walks straight
    // at others or at a wall.
    const auto push = [](Unit& unit, Engine::Vec2 out, float depth) {
        const Engine::Vec2 aside{-out.y, out.x};
        const float side = Engine::Dot(aside, Engine::DirectionOf(unit.GetYaw())) < 0 ? -1.0f : 1.0f;
        unit.PutAt(unit.GetPlace() + (out + aside * side) * depth);
    };
    const auto directionOf = [](Engine::Vec2 way) {
        // Two units on the very same spot have no direction between them. A fixed one is taken,
        // and as the second unit gets its opposite, they part.
        return way == Engine::Vec2{} ? Engine::Vec2{1, 0} : Normalize(way);
    };
    for (std::size_t i = 0; i < crowd.size(); ++i) {
        for (std::size_t k = 0; k < i; ++k) {
            const Engine::Vec2 way = crowd[i]->GetPlace() - crowd[k]->GetPlace();
            const float width = radiusOf(*crowd[i]) + radiusOf(*crowd[k]);
            if (Engine::Dot(way, way) >= width * width) continue;
            // Each takes half of the overlap. Two of radius 0.7 that stand 1.0 apart overlap by
            // 0.4, so each is pushed 0.2 outwards and 0.2 aside.
            const float depth = (width - Length(way)) / 2;
            push(*crowd[i], directionOf(way), depth);
            push(*crowd[k], -directionOf(way), depth);
        }
    }
    for (Unit* unit : crowd) {
        for (const Unit* building : buildings) {
            const Engine::Vec2 way = unit->GetPlace() - building->GetPlace();
            // A building doesn't yield, so the unit takes the whole depth. Only the building's
            // radius counts: a unit 1.0 from a tower's centre is pushed out by 0.3.
            const float depth = radiusOf(*building) - Length(way);
            if (depth > 0) push(*unit, directionOf(way), depth);
        }
    }
}

int Battlefield::FindBush(Engine::Vec2 place) const {
    constexpr float radius = 2;
    const auto found = std::ranges::find_if(bushes, [&](Engine::Vec2 bush) { return Distance(bush, place) <= radius; });
    return found == bushes.end() ? 0 : int(found - bushes.begin()) + 1;
}

void Battlefield::LookAround() {
    // All bushes are set before anybody looks, as the eyes of both teams are compared with them.
    // The dead are in none.
    for (const auto& unit : units) unit->SetBush(unit->IsAlive() ? FindBush(unit->GetPlace()) : 0);
    // Clients take a new monster for unseen, whatever its state says. So its sight is told again now and then.
    const bool isRepeated = steps % 20 == 0;
    for (const Game::Faction team : {Game::Faction::TeamA, Game::Faction::TeamB}) {
        struct Eye {
            Engine::Vec2 place;
            float range;
            int bush;
            /// Whether it sees who hides.
            bool isKeen;
        };
        std::vector<Eye> eyes;
        for (const auto& unit : units) {
            if (unit->GetFaction() == team && unit->IsAlive())
                eyes.push_back({unit->GetPlace(), unit->GetSight(), unit->GetBush(), unit->Has(BuffType::TrueVision)});
        }
        for (const auto& unit : units) {
            // Buildings serve as eyes but are never judged themselves. Neutral units are judged
            // once for each team.
            if (unit->IsBuilding() || unit->GetFaction() == team) continue;
            const Engine::Vec2 place = unit->GetPlace();
            const int bush = unit->GetBush();
            const bool isInvisible = unit->Has(BuffType::Invisible);
            // `Track` shows a unit at any distance, even with no eye near. Otherwise one eye is
            // enough: a unit in bush 3 is seen from bush 3, but not from bush 5 or from outside
            // unless the eye is keen. Sharing a bush doesn't help against the invisible.
            const bool isSeen = unit->Has(BuffType::Track) || std::ranges::any_of(eyes, [=](const Eye& eye) {
                                    const bool isHidden =
                                        isInvisible || (bush != 0 && eye.bush != bush);  // who is inside, too, sees him
                                    if (isHidden && !eye.isKeen) return false;
                                    return Engine::DistanceSquared(eye.place, place) < eye.range * eye.range;
                                });
            unit->SetSeen(team, isSeen, isSeen && isRepeated && unit->GetFaction() == Game::Faction::Neutral);
        }
    }
}

// ---- News ----

Event& Battlefield::AddEvent() { return *frame->add_event(); }

std::unique_ptr<IncrementalFrame> Battlefield::TakeFrame() {
    // The frame gets the time at which it is taken, not that of its first event.
    frame->set_server_time(now);
    return std::exchange(frame, std::make_unique<IncrementalFrame>());
}

void Battlefield::WriteObjects(GameState& state) const {
    for (const auto& object : objects) *state.add_object_network_data() = object->GenerateObjectNetworkData();
}

}  // namespace Peers
