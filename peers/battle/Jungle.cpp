/*
 * Keeps the neutral camps filled with monsters and drives how those monsters fight. The
 * constructor registers a camp for each creep position and one for each boss kind, every one with
 * a `fill` function that makes its monsters. `Step` calls `fill` when a camp's time comes, and
 * `OnDied` sets the next time once the last monster of that camp is dead. In between, a hit passes
 * through `Monster::Suffer`, which gives the whole camp an enemy, and `Act` then chases, fights or
 * walks home. `Creep` and `Boss` add the bounties and the messages to clients, and bosses add
 * skills.
 */
#include "peers/battle/Jungle.h"

#include <algorithm>

#include "game/protocol/Event.pb.h"
#include "game/tables/GameModeData.h"
#include "game/tables/UnitData.h"
#include "game/units/Boss.h"
#include "game/units/Camp.h"
#include "game/units/Creep.h"
#include "peers/battle/Match.h"
#include "peers/battle/Repertoire.h"

namespace Peers {

using namespace trivanta::game;
using Game::CampState;
using Game::Faction;
using Game::GameModeData;
using Game::ObjectState;

// ---- Monsters ----

constexpr int MostPatience = 2000;

// A hit rouses the camp only if the monster has nobody to go for. Patience below 0 means that it
// is on its way home, and this counts as being busy: hits on the way cannot turn it round. While
// patience is 0 or more, an enemy that is gone or no longer a target may be replaced by the new
// attacker.
void Monster::Suffer(Hit hit, Unit& source) {
    const Unit* enemy = field.Find(enemyId);
    const bool hasEnemy = enemyId != 0 && (patience < 0 || (enemy && enemy->IsTarget()));
    if (!hasEnemy) CallCamp(source);
    Unit::Suffer(hit, source);
}

// The members of a camp are known by the centre of their territory. Comparing it exactly works
// because each of them got a copy of the same camp position. The monster that was hit is among the
// units, too, so it needs no extra step.
void Monster::CallCamp(const Unit& enemy) {
    for (const auto& unit : field.GetUnits()) {
        auto* friendly = dynamic_cast<Monster*>(unit.get());
        if (!friendly || friendly->territory.centre != territory.centre) continue;
        friendly->enemyId = enemy.GetId();
        friendly->patience = MostPatience;
    }
}

// One step of behaviour: fight while there is an enemy and patience, else go home, else rest.
// Patience may fall to exactly 0 and still allow a step; only below 0 does the monster turn back.
void Monster::Act() {
    if (enemyId != 0 && patience >= 0) {
        Unit* enemy = field.Find(enemyId);
        if (enemy && !enemy->IsTarget()) enemy = nullptr;
        const bool isInside = enemy && Distance(enemy->GetPlace(), territory.centre) <= territory.radius;
        // Being inside the territory restores all patience at once, so only an unbroken stay
        // outside uses it up. With steps of 50 ms, 2000 reaches 0 after 40 of them, and the next
        // one makes it -50. An enemy that has vanished counts as outside.
        patience = isInside ? MostPatience : patience - Battlefield::StepTime;
        ShowPatience();
        if (!enemy) return SetState(ObjectState::Idle);  // there may be others
        // Skills go before ordinary attacks, and walking is what remains when neither is possible.
        // Each success ends the step, so a monster does not walk and strike in the same one.
        if (Cast(*enemy)) return SetMood(Mood::skilling);
        if (Attack(*enemy)) return SetMood(Mood::attacking);
        SetMood(Mood::chasing);
        WalkTo(enemy->GetPlace());
        return;
    }
    SetTarget(nullptr);
    constexpr float near = 1.5f;  // somebody may stand in its place
    if (Distance(GetPlace(), home) > near) {
        SetMood(Mood::returning);
        WalkTo(home);
        return;
    }
    // Forgetting the enemy waits until the monster is home. From here on, `Suffer` sees no enemy
    // and can call the camp again. The healing below is repeated in each step of rest.
    enemyId = 0;
    SetMood(Mood::camping);
    SetState(ObjectState::Idle);
    Heal(GetMaxHp(), *this);
}

// Rounds up to the next half second, so that the timer shows 0 only when patience is used up: 1950
// gives (1950 + 499) / 500 = 4, thus 2000, while 1500 stays 1500 and -50 gives 0. Comparing floats
// exactly is fine, as equal steps give equal quotients.
void Monster::ShowPatience() {
    constexpr int step = 500;  // clients are told no more often
    const int shown = (std::max(patience, 0) + step - 1) / step * step;
    if (outsideCampTimer == float(shown) / 1000) return;
    outsideCampTimer = float(shown) / 1000;
    TellTimer(shown);
}

// Stores the new mood and compares the old one with it, so clients hear of changes only and `Act`
// may set the same mood in every step.
void Monster::SetMood(Mood newMood) {
    if (std::exchange(mood, newMood) != newMood) TellMood(newMood);
}

void Monster::OnDeath() {
    constexpr int bodyTime = 3000;
    SetMood(Mood::die);
    // The body stays for three seconds. The callback holds the id and the field, not `this`, so it
    // does not depend on the monster's own lifetime.
    field.After(bodyTime, [&field = field, id = GetId()] { field.Remove(id); });
}

namespace {

// An ordinary monster of a camp. It does not override `Cast`, so it has attacks only.
class Creep final : public Monster {
public:
    Creep(Battlefield& field, const std::shared_ptr<Game::CreepModel>& creep, Territory territory)
        : Monster(field, creep, territory), creep(creep) {}
    Bounty GetBounty() const override {
        return {Game::CreepData::GetInt(creep->creepId, Game::Status::GoldBounty, creep->level),
                Game::CreepData::GetInt(creep->creepId, Game::Status::ExpBounty, creep->level)};
    }

protected:
    void TellMood(Mood mood) override {
        // `die` is translated by name, the other moods by number. The two enumerations must
        // therefore agree on the numbers of all the others.
        creep->aiState = mood == Mood::die ? Game::CreepAIState::die : Game::CreepAIState(int(mood));
        CreepStateChanged& changed = field.Tell(&Event::mutable_creepstatechanged);
        changed.set_object_id(GetId());
        changed.set_new_creep_state(int(creep->aiState.GetValue()));
    }
    void TellTimer(int milliseconds) override {
        CreepOutsideCampTimerChanged& changed = field.Tell(&Event::mutable_creepoutsidecamptimerchanged);
        changed.set_object_id(GetId());
        changed.set_outsidecamp_timer(milliseconds);
    }

private:
    const std::shared_ptr<Game::CreepModel> creep;
};

// The differences between the two kinds of bosses.

struct Raksasas {
    using Model = Game::RaksasaModel;
    using Camp = Game::RaksasaCampModel;
    using Data = Game::RaksasaData;
    // Members and functions that differ between the kinds are held as pointers, so that `Boss` and
    // `AddBossCamp` are written once and apply them with `.*` or a call. Each setter must belong
    // to the message that its partner here creates, such as `setState` to that of `stateChanged`.
    static constexpr auto id = &Model::raksasaId;
    static constexpr auto campId = &Camp::raksasaCampId;
    static constexpr auto resident = &Camp::raksasaId;
    static constexpr auto home = Game::RaksasaCampId::RAKCamp;
    static constexpr auto place = &GameModeData::GetRakshasaCampPosition;
    static constexpr auto start = GameModeData::GetRakhsasaSpawnStart,
                          interval = GameModeData::GetRakhsasaSpawnInterval;
    static constexpr auto levelUp = GameModeData::GetRakshasaLevelUpInterval;
    using CampData = Game::RaksasaCampData;
    static constexpr auto boss = &CampData::GetRaksasaID;
    static constexpr auto turn = &CampData::GetRaksasaRotation;
    static constexpr auto stateChanged = &Event::mutable_raksasastatechanged;
    static constexpr auto setState = &RaksasaStateChanged::set_new_raksasa_state;
    static constexpr auto timerChanged = &Event::mutable_raksasaoutsidecamptimerchanged;
    static constexpr auto spawned = &Event::mutable_raksasaspawned;
    static constexpr auto campChanged = &Event::mutable_raksasacampstatechanged;
    static constexpr auto setCampState = &RaksasaCampStateChanged::set_new_raksasa_camp_state;
};

// Has the same names as `Raksasas`, since the templates look them up in either. A name added to
// one is needed in the other as soon as a template uses it.
struct Yaksas {
    using Model = Game::YaksaModel;
    using Camp = Game::YaksaCampModel;
    using Data = Game::YaksaData;
    static constexpr auto id = &Model::yaksaId;
    static constexpr auto campId = &Camp::yaksaCampId;
    static constexpr auto resident = &Camp::yaksaId;
    static constexpr auto home = Game::YaksaCampId::YAKCamp;
    static constexpr auto place = &GameModeData::GetYakshaCampPosition;
    static constexpr auto start = GameModeData::GetYaksaSpawnStart, interval = GameModeData::GetYaksaSpawnInterval;
    static constexpr auto levelUp = GameModeData::GetYakshaLevelUpInterval;
    using CampData = Game::YaksaCampData;
    static constexpr auto boss = &CampData::GetYaksaID;
    static constexpr auto turn = &CampData::GetYaksaSpawnRotation;
    static constexpr auto stateChanged = &Event::mutable_yaksastatechanged;
    static constexpr auto setState = &YaksaStateChanged::set_new_yaksa_state;
    static constexpr auto timerChanged = &Event::mutable_yaksaoutsidecamptimerchanged;
    static constexpr auto spawned = &Event::mutable_yaksaspawned;
    static constexpr auto campChanged = &Event::mutable_yaksacampstatechanged;
    static constexpr auto setCampState = &YaksaCampStateChanged::set_new_yaksa_camp_state;
};

// A monster with skills, for either kind. Its repertoire is read from the table by the model's id
// during construction, so the id must be set before the unit is added.
template <class Kind>
class Boss final : public Monster {
public:
    Boss(Battlefield& field, const std::shared_ptr<typename Kind::Model>& boss, Territory territory)
        : Monster(field, boss, territory),
          boss(boss),
          repertoire(field, *boss, *boss, Kind::Data::GetIntArray((*boss).*Kind::id, Game::Status::Skill)) {}

    void Enter() const { repertoire.Enter(); }
    Bounty GetBounty() const override {
        const auto id = (*boss).*Kind::id;
        return {Kind::Data::GetInt(id, Game::Status::GoldBounty, boss->level),
                Kind::Data::GetInt(id, Game::Status::ExpBounty, boss->level)};
    }

protected:
    // `Monster::Act` asks this first; while it is true, the boss neither attacks nor walks.
    bool Cast(Unit& enemy) override { return repertoire.Cast(*this, enemy); }
    void TellMood(Mood mood) override {
        boss->aiState = mood;
        auto& changed = field.Tell(Kind::stateChanged);
        changed.set_object_id(GetId());
        (changed.*Kind::setState)(int(mood));
    }
    void TellTimer(int milliseconds) override {
        auto& changed = field.Tell(Kind::timerChanged);
        changed.set_object_id(GetId());
        changed.set_outsidecamp_timer(milliseconds);
    }

private:
    const std::shared_ptr<typename Kind::Model> boss;
    Repertoire repertoire;
};

}  // namespace

// ---- Camps ----

template <class Data, class Id>
Territory TerritoryOf(const Game::CampModel& camp, Id id) {
    // The table has the range in hundredths of the field's unit: 650 becomes a radius of 6.5.
    return {camp.position, Data::GetFloat(id, Game::Status::AttackRange) / 100};
}

// What the jungle knows of one camp. Either `nextSpawn` is a time and the camp waits, or it is 0
// and `monsters` holds the ids of those still alive. Both intervals are in seconds, while
// `nextSpawn` is in milliseconds of the field's clock.
struct Jungle::Camp {
    std::shared_ptr<Game::CampModel> model;
    int nextSpawn;  // 0 while somebody lives there
    float interval;
    int levelUpInterval;
    /// Brings them to life, and says who they are.
    std::function<std::vector<int>(int level)> fill;
    // Empty for creep camps, whose state goes to the model alone.
    std::function<void(CampState)> tellState;
    std::vector<int> monsters{};

    void SetState(CampState state) const {
        model->state = state;
        if (tellState) tellState(state);
    }
};

// Runs while the match itself is still being constructed. It uses the match's field and, through
// `TimeOf`, its start time, so `Match` has to declare both before its jungle.
Jungle::Jungle(Match& match) : match(match) {
    AddCreepCamps();
    AddBossCamp<Raksasas>();
    AddBossCamp<Yaksas>();
    match.field.Died.Add(this, [this](Unit& dead, Unit&) { OnDied(dead); });
}

// Defined here because destroying the vector needs the complete `Camp`, which the header only
// declares.
Jungle::~Jungle() = default;

void Jungle::Add(std::shared_ptr<Game::CampModel> model, float firstSpawn, float interval, int levelUpInterval,
                 std::function<std::vector<int>(int level)> fill, std::function<void(CampState)> tellState) {
    model->state = CampState::Spawning;
    match.field.Add(model);
    // The first spawn goes through `TimeOf` and so comes sooner at a higher pace. The interval is
    // kept as it is, and later spawns do not shorten.
    camps.push_back(
        {std::move(model), match.TimeOf(firstSpawn), interval, levelUpInterval, std::move(fill), std::move(tellState)});
}

void Jungle::AddCreepCamps() {
    Battlefield& field = match.field;
    // The side only picks positions and rotations from the tables. Camps and creeps belong to
    // `Neutral` on both halves of the map.
    for (const Faction side : {Faction::TeamA, Faction::TeamB}) {
        for (const Game::CreepCampId id : Engine::ValuesOf<Game::CreepCampId>()) {
            if (id == Game::CreepCampId::None) continue;
            const auto camp =
                field.Make<Game::CreepCampModel>(Faction::Neutral, GameModeData::GetCampPosition(field.mode, id, side));
            camp->creepCampId = id;
            // Holds the camp as a plain pointer. That is enough, because the function is stored in
            // the same `Camp` record as the shared pointer that owns the model.
            const auto fill = [&field, camp = camp.get(), id, side](int level) {
                camp->creepObjectIds.clear();
                for (int i = 0; i < Game::CreepCampData::GetCreepCount(id); ++i) {
                    const auto creep = field.Make<Game::CreepModel>(
                        Faction::Neutral, camp->position + Game::CreepCampData::GetCreepPositionOffset(id, side, i),
                        Game::CreepCampData::GetCreepRotation(id, side, i));
                    creep->creepId = Game::CreepId(Game::CreepCampData::GetCreepID(id));
                    creep->level = level;
                    creep->aiState = Game::CreepAIState::camping;
                    field.AddUnit<Creep>(creep, TerritoryOf<Game::CreepCampData>(*camp, id));
                    camp->creepObjectIds.push_back(creep->GetObjectId());
                    CreepSpawned& spawned = field.Tell(&Event::mutable_creepspawned);
                    spawned.set_object_id(creep->GetObjectId());
                    spawned.set_camp_id(camp->GetObjectId());
                }
                return camp->creepObjectIds;
            };
            Add(camp, GameModeData::GetCreepSpawnStart(field.mode), GameModeData::GetCreepSpawnInterval(field.mode),
                GameModeData::GetCreepLevelUpInterval(field.mode), fill, nullptr);
        }
    }
}

template <class Kind>
void Jungle::AddBossCamp() {
    Battlefield& field = match.field;
    const auto camp = field.Make<typename Kind::Camp>(Faction::Neutral, Kind::place(field.mode, Kind::home));
    (*camp).*Kind::campId = Kind::home;
    // Order matters here: the id and level are set before `AddUnit`, as the boss reads its skills
    // by that id, and `Enter` follows once the unit is in the field.
    const auto fill = [&field, camp = camp.get()](int level) {
        const auto boss = field.Make<typename Kind::Model>(Faction::Neutral, camp->position, Kind::turn(Kind::home));
        using Id = std::remove_cvref_t<decltype((*boss).*Kind::id)>;
        (*boss).*Kind::id = Id(Kind::boss(Kind::home));
        boss->level = level;
        boss->aiState = Game::SpecialCreepAIState::camping;
        field.AddUnit<Boss<Kind>>(boss, TerritoryOf<typename Kind::CampData>(*camp, Kind::home)).Enter();
        (*camp).*Kind::resident = boss->GetObjectId();
        auto& spawned = field.Tell(Kind::spawned);
        spawned.set_object_id(boss->GetObjectId());
        spawned.set_camp_id(camp->GetObjectId());
        return std::vector{boss->GetObjectId()};
    };
    const auto tellState = [&field, id = camp->GetObjectId()](CampState state) {
        auto& changed = field.Tell(Kind::campChanged);
        changed.set_object_id(id);
        (changed.*Kind::setCampState)(int(state));
    };
    Add(camp, Kind::start(field.mode), Kind::interval(field.mode), Kind::levelUp(field.mode), fill, tellState);
}

// Fills each camp that is due. `nextSpawn` becomes 0 first, which keeps the camp from being filled
// again in the next step. The level comes from the match's age at this moment, so monsters that
// live long keep their old level.
void Jungle::Step() {
    for (Camp& camp : camps) {
        if (camp.nextSpawn == 0 || match.field.now < camp.nextSpawn) continue;
        camp.nextSpawn = 0;
        camp.model->level = match.LevelAfter(camp.levelUpInterval);
        camp.SetState(CampState::Spawned);
        camp.monsters = camp.fill(camp.model->level);
    }
}

// Brings waiting camps forward to now, and the next `Step` fills them. A camp due at 90000 gets
// 20000 if that is the time; an inhabited one stays at 0, the smaller number.
void Jungle::Fill() {
    for (Camp& camp : camps) camp.nextSpawn = std::min(camp.nextSpawn, match.field.now);
}

// Erasing the id also tells whether the dead unit lived in this camp, and the wait starts only
// with the last of them. With an interval of 60, a camp emptied at 100000 is due at 160000, and
// its model shows 160 seconds.
void Jungle::OnDied(const Unit& dead) {
    for (Camp& camp : camps) {
        if (std::erase(camp.monsters, dead.GetId()) == 0 || !camp.monsters.empty()) continue;
        camp.nextSpawn = match.field.now + int(camp.interval * 1000);
        camp.model->nextSpawnTime = float(camp.nextSpawn) / 1000;
        camp.SetState(CampState::Respawning);
    }
}

}  // namespace Peers
