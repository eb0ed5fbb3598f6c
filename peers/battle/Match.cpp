/*
 * Plays a match from its setup to its end and reports it to clients. The constructor builds both
 * bases, lets the heroes in and plays through the age that the options ask for. Each `Step` moves
 * the field, then lets `Schedule` and the helpers such as the jungle and the bots act, and packs
 * what happened into a numbered frame. Deaths come back through `OnDied`, which hands out gold and
 * experience, opens lanes and ends the match when an ancient or a mega ancient falls. `TellState`
 * adds only news to a frame, while `MakeSnapshot` describes everything at once.
 */
#include "peers/battle/Match.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "game/mode/GoldExpUtility.h"
#include "game/protocol/BattleSetup.pb.h"
#include "game/protocol/GameState.pb.h"
#include "game/protocol/Incremental.pb.h"
#include "game/tables/GameModeData.h"
#include "game/tables/UnitData.h"
#include "peers/battle/Giant.h"
#include "peers/battle/Troops.h"

namespace Peers {

using namespace trivanta::game;
using Game::Faction;
using Game::GameModeData;
using Game::LaneType;
using Game::ObjectType;

namespace {

constexpr Faction Teams[] = {Faction::TeamA, Faction::TeamB};

// Meant for the two teams: whatever is not `TeamA`, `Neutral` included, gives `TeamA`.
Faction EnemyOf(Faction team) { return team == Faction::TeamA ? Faction::TeamB : Faction::TeamA; }

}  // namespace

// ---- The beginning ----

BattleSetup MakeBotSetup() {
    constexpr int heroes[] = {7, 3, 6, 4, 10, 18, 20, 11, 8, 27};  // tank, marksman, mage, support, assassin
    constexpr int mantras[] = {5, 3, 7, 4, 2};
    constexpr const char* names[] = {"Adi", "Bima", "Citra", "Dewi", "Eka", "Fajar", "Gita", "Hana", "Indra", "Joko"};
    BattleSetup setup;
    setup.set_game_mode(int(Game::GameModeId::MOD001));
    for (int i = 0; i < 10; ++i) {
        PlayerSetup& player = *setup.add_players();
        player.set_player_index(i);
        player.set_ksatriya_id(heroes[i]);
        // Five mantras serve ten players, so players 0 and 5 share one, as do 1 and 6.
        player.set_mantra_id(mantras[i % 5]);
        player.set_username(names[i]);
        player.set_bot(true);
    }
    return setup;
}

// A mode number below 100, such as the 0 of a setup that names none, becomes mode 1. The start
// date is set back by the age, so that it fits a match which has already run for that long.
Match::Match(const BattleSetup& setup, MatchOptions options)
    : field(Game::GameModeId(setup.game_mode() < 100 ? 1 : setup.game_mode()), options.pace, options.seed),
      options(options),
      setup(std::make_unique<BattleSetup>(setup)),
      startDate(Engine::Clock::UtcTicks() - options.age * Engine::Clock::TicksPerSecond) {
    for (const Faction team : Teams) BuildBase(team);
    for (const PlayerSetup& player : setup.players()) {
        // An index above 9 makes `at` throw. The setup must fill all ten places, because the rest
        // of the code uses every hero without asking for null.
        heroes.at(std::size_t(player.player_index())) = &Hero::Enter(field, player);
    }
    // Subscribed before the age is played, so that deaths in that time earn and count as usual. An
    // age of 60 plays 1200 steps of 50 ms unless the match ends sooner. Their frames are dropped
    // although their news is marked as told; a client needs a snapshot to catch up.
    field.Died.Add(this, &Match::OnDied);
    while (field.now < startTime + options.age * 1000 && !IsOver()) Step();
}

// Defined here, where `BattleSetup` is complete, as the unique pointer to it requires.
Match::~Match() = default;

void Match::BuildBase(Faction faction) {
    const auto ancient = field.Make<Game::AncientModel>(faction, GameModeData::GetAncientPosition(field.mode, faction));
    ancient->ancientId = Game::AncientId::ANC001;
    auto& heart = field.AddUnit<Building>(ancient);
    field.AddUnit<Fountain>(
        field.Make<Game::FountainModel>(faction, GameModeData::GetFountainPosition(field.mode, faction)));

    // Chains the towers of each lane: the second has the first as its guard, the third has the
    // second, and the ancient gets the third of every lane. The first has no guard.
    for (const LaneType lane : Engine::ValuesOf<LaneType>()) {
        const Building* before = nullptr;
        for (int i = 1; i <= 3; ++i) {
            const auto tower =
                field.Make<Game::TowerModel>(faction, GameModeData::GetTowerPosition(field.mode, lane, i, faction));
            tower->towerId = Game::TowerId(i);
            tower->laneType = lane;
            auto& building = field.AddUnit<Building>(tower);
            if (before) building.guards = {before};
            before = &building;
        }
        heart.guards.push_back(before);
    }
}

// ---- What comes when ----

int Match::TimeOf(float seconds) const {
    // Only the wait before the first fights shortens with the pace.
    const float quiet = GameModeData::GetMinionWaveTime(field.mode, 0)["Time"].ToFloat();
    // Splits the time at the first minion wave and divides only the part before it by the pace. If
    // that wave came at 60 seconds and the pace were 5, then 90 seconds would become 60 / 5 + 30 =
    // 42, and 30 would become 6.
    return startTime + int((std::min(seconds, quiet) / field.pace + std::max(seconds - quiet, 0.0f)) * 1000);
}

// Whole seconds are divided by whole intervals, so the level rises in jumps: with an interval of
// 60, 150 seconds give 1 + 2 = 3. The interval must not be 0.
int Match::LevelAfter(int interval) const { return 1 + (field.now - startTime) / 1000 / interval; }

// Looks at the clock after each step and starts what is due. The waves are sent one by one, at
// most one in a step, and stop when the table has no entry for `nextWave`.
void Match::Schedule() {
    if (state == Game::GameState::PreparationTime &&
        field.now >= TimeOf(float(GameModeData::GetPreparationTime(field.mode)))) {
        state = Game::GameState::Main;
    }
    const Engine::Json& wave = GameModeData::GetMinionWaveTime(field.mode, nextWave);
    if (wave.Exists() && field.now >= TimeOf(wave["Time"].ToFloat())) SendMinions();
    constexpr float Warning = 300;  // players are told so
    const float giants = GameModeData::GetMegaAncientSpawnTime(field.mode);
    // The warning time is subtracted before the conversion, so it is counted in the seconds of the
    // rules.
    if (!isWarned && field.now >= TimeOf(giants - Warning)) {
        isWarned = true;
        field.Tell(&Event::mutable_megaancient_warning_event);
    }
    // True in every step from then on; `RaiseMegaAncients` itself sees to it that they arise once.
    if (field.now >= TimeOf(giants)) RaiseMegaAncients();
    // Pays once a second. This relies on the clock hitting full seconds exactly, which it does if
    // it moves by 50 ms from a multiple of 50. Comparing states by size relies on their order in
    // the enumeration.
    if (field.now % 1000 == 0 && state >= Game::GameState::Main) {
        for (Hero* hero : heroes) {
            hero->EarnGold(int(float(GameModeData::GetPassiveGoldGain(field.mode)) * field.pace));
            hero->GainExperience(GameModeData::GetPassiveExperienceGain(field.mode) * field.pace);
        }
    }
}

void Match::SendMinions() {
    // Moves on to the next wave at once, which also ends the time before the first spawn that
    // `DescribeState` reports.
    const Engine::Json& usual = GameModeData::GetMinionWaveTime(field.mode, nextWave++)["Minions"];
    const Engine::Json& super = GameModeData::GetSuperMinionWaveData(field.mode)["Minions"];
    const int level = LevelAfter(GameModeData::GetMinionLevelUpInterval(field.mode));
    for (const Faction team : Teams) {
        for (const LaneType lane : Engine::ValuesOf<LaneType>()) {
            int place = 0;
            // An open lane gets super minions in place of the usual ones, not in addition. The
            // flag then records that they have come, and from then on clients are told of the
            // lane.
            const auto open = openLanes[team].find(lane);
            const bool areSuper = open != openLanes[team].end();
            if (areSuper) open->second = true;
            for (const Engine::Json& id : (areSuper ? super : usual).Items()) {
                Soldier::Enter(field, Game::MinionId(id.ToInt()), lane, team, level, place++);
            }
        }
    }
}

void Match::RaiseMegaAncients() {
    // May be called early by hand and later by the clock. The state lets the first call through
    // and stops the others.
    if (state >= Game::GameState::MegaAncient) return;
    state = Game::GameState::MegaAncient;
    for (const Faction team : Teams) {
        for (const auto& unit : field.GetUnits()) {
            if (unit->GetType() != ObjectType::Ancient || unit->GetFaction() != team) continue;
            unit->SetTarget(nullptr);
            unit->SetState(Game::ObjectState::Channeling);
        }
        // The more towers it has lost, the angrier it is.
        const int lost = int(std::ranges::count_if(field.GetUnits(), [team](const auto& unit) {
            return unit->GetType() == ObjectType::Tower && unit->GetFaction() == team && !unit->IsAlive();
        }));
        Giant::Enter(field, team, 1 + lost);
    }
}

// ---- Deaths, and what they earn ----

void Match::OnDied(Unit& dead, Unit& killer) {
    if (auto* hero = dynamic_cast<Hero*>(&dead)) return CountKill(*hero, killer);
    Reward(dead, killer);
    if (auto* hero = dynamic_cast<Hero*>(&killer)) {
        // Each comparison adds 1 or 0, so at most one of the four counters grows.
        hero->minionKills += dead.GetType() == ObjectType::Minion;
        hero->creepKills += dead.GetType() == ObjectType::Creep;
        hero->raksasaKills += dead.GetType() == ObjectType::Raksasa;
        hero->yaksaKills += dead.GetType() == ObjectType::Yaksa;
        // The stone goes to the hero who struck last. If something else kills the Raksasa, nobody
        // gets it here.
        if (dead.GetType() == ObjectType::Raksasa) stone.Give(*hero);
    }
    if (dead.GetType() == ObjectType::Ancient || dead.GetType() == ObjectType::MegaAncient) {
        End(EnemyOf(dead.GetFaction()));
    } else if (dead.GetType() == ObjectType::Tower) {
        const auto& tower = dynamic_cast<const Game::TowerModel&>(*dead.model);
        // The fall of this tower opens the lane to the other team's super minions, starting with
        // their next wave. `emplace` leaves an existing entry alone, so a lane that has already
        // seen them keeps its flag.
        if (tower.towerId == Game::TowerId::TWR003)
            openLanes[EnemyOf(dead.GetFaction())].emplace(LaneAcross(tower.laneType), false);
        const auto& besiegers = dynamic_cast<const Building&>(dead).besiegers;
        for (Hero* hero : heroes) hero->towersDestroyed += int(besiegers.count(hero));
    }
}

// Experience is shared by the killer's living teammates, and gold depends on what died. If the
// killer belongs to no team, the list is empty and nobody earns.
void Match::Reward(const Unit& dead, Unit& killer) {
    const Bounty bounty = dead.GetBounty();
    const bool isTower = dead.IsBuilding();
    std::vector<Hero*> sharing = HeroesOf(killer.GetFaction());
    std::erase_if(sharing, [&](const Hero* hero) {
        const float range = float(GameModeData::GetBountyRange(field.mode)) / 100;
        // The killer shares from any distance, the others only within range, which the table has
        // in hundredths. For a building, distance does not matter. The dead get nothing, even if
        // the last blow was theirs.
        return !hero->IsAlive() || (!isTower && hero != &killer && hero->DistanceTo(dead) > range);
    });
    const float share = GameModeData::GetExpSharedBountyModifier(field.mode, int(sharing.size())) * field.pace;
    for (Hero* hero : sharing) {
        hero->GainExperience(float(bounty.experience) * share, &dead);
        // For a building, each sharer gets a part of the gold. Otherwise the killer gets all of
        // it: 40 gold at pace 2 gives the killer 80, and teammates nearby get experience alone.
        if (hero == &killer || isTower) {
            const float part = isTower ? Game::GoldExpUtility::GetSharePercentage(int(sharing.size())) : 1;
            hero->EarnGold(int(float(bounty.gold) * part * field.pace), &dead);
        }
    }
}

// Finds out who gets the kill and who helped, tells the clients, then pays both. A hero's own kill
// stands; if a tower or monster struck last, the kill goes to the last remembered enemy hero.
// Without one there is no winner, and neither gold nor experience is paid.
void Match::CountKill(Hero& dead, Unit& killer) {
    constexpr int quickTime = 10000;
    const Faction enemies = EnemyOf(dead.GetFaction());
    std::vector<Hero*> helpers = dead.FindRemembered(enemies);
    auto* winner = dynamic_cast<Hero*>(&killer);
    if (!winner && !helpers.empty()) winner = helpers.back();  // else the last helper gets the kill
    std::erase(helpers, winner);
    // Who has healed or strengthened the winner has helped, too.
    for (Hero* friendly : winner ? winner->FindRemembered(enemies) : std::vector<Hero*>()) {
        // Somebody may have both hurt the dead hero and helped the winner, and must count as one
        // assist.
        if (std::ranges::count(helpers, friendly) == 0) helpers.push_back(friendly);
    }

    KsatriyaKilled& killed = field.Tell(&Event::mutable_ksatriya_killed);
    killed.set_dead_object_id(dead.GetId());
    // Without a winner, clients get the id of whatever struck last.
    killed.set_killer_object_id(winner ? winner->GetId() : killer.GetId());
    for (const Hero* helper : helpers) killed.add_assist_object_ids(helper->GetId());

    const int level = dead.GetModel().level;
    for (Hero* helper : helpers) {
        ++helper->assists;
        helper->EarnGold(int(float(GameModeData::GetKsatriyaAssistGoldBounty(field.mode, level)) * field.pace), &dead);
        helper->GainExperience(GameModeData::GetKsatriyaLevelAssistExpBounty(field.mode, level) * field.pace);
    }
    if (!winner) return;
    ++winner->kills;
    winner->longestKillStreak = std::max(winner->longestKillStreak, ++winner->killStreak);
    // Measures from the latest kill, not from the first of the run: kills at 100000 and 108000
    // make 2, and one at 119000 starts again at 1, 11 seconds later.
    winner->shortKillStreak = field.now - winner->latestKill <= quickTime ? winner->shortKillStreak + 1 : 1;
    winner->latestKill = field.now;
    const auto atOnce = std::size_t(winner->shortKillStreak);
    // Each length is counted as the run passes it, so three quick kills add one to entries 1, 2
    // and 3. Runs longer than the array are not counted in it.
    if (atOnce < winner->multiKills.size()) ++winner->multiKills[atOnce];
    winner->hasFirstBlood |= isFirstBlood;
    // The streak has already grown above, so its bonus includes this kill.
    const int gold = GameModeData::GetKsatriyaKillGoldBounty(field.mode, level) +
                     GameModeData::GetKillStreakBonus(field.mode, winner->killStreak) +
                     (isFirstBlood ? GameModeData::GetFirstBloodBonus(field.mode) : 0);
    // Cleared only after the winner's flag and the bonus have used it. A death without a winner
    // leaves it for a later kill.
    isFirstBlood = false;
    winner->EarnGold(int(float(gold) * field.pace), &dead);
    winner->GainExperience(GameModeData::GetKsatriyaLevelKillExpBounty(field.mode, level) * field.pace);
}

std::vector<Hero*> Match::HeroesOf(Faction faction) const {
    std::vector<Hero*> team;
    std::ranges::copy_if(heroes, std::back_inserter(team),
                         [=](const Hero* hero) { return hero->GetFaction() == faction; });
    return team;
}

void Match::End(Faction winner) {
    // The first result stands. If both ancients fall in one step, the second death changes
    // nothing.
    if (IsOver()) return;
    state = Game::GameState::End;
    for (Hero* hero : heroes) {
        hero->result = hero->GetFaction() == winner ? Game::MatchResultType::Win : Game::MatchResultType::Lose;
    }
}

// ---- What clients are told ----

std::unique_ptr<IncrementalFrame> Match::Step() {
    // After the end only the clock moves on, and clients go on getting frames with rising numbers.
    if (IsOver()) {
        field.now += Battlefield::StepTime;
    } else {
        field.Step();
        Schedule();
        jungle.Step();
        finds.Step();
        surrender.Step();
        bots.Step();
    }
    // Taken last, so that events told by the schedule and the helpers are in the frame of this
    // very step.
    auto frame = field.TakeFrame();
    frame->set_incremental_id(++frameId);
    TellState(*frame);
    return frame;
}

// Compares serialized texts with those told last. One change in the match's own state sends all of
// it again, while players are sent one by one. If nothing has changed, the message is empty and is
// left out of the frame.
void Match::TellState(IncrementalFrame& frame) {
    SynchronizedData news;
    const SynchronizedData now = DescribeState();
    if (const std::string text = now.SerializeAsString(); text != toldState) {
        news = now;
        toldState = text;
    }
    for (std::size_t i = 0; i < heroes.size(); ++i) {
        const PlayerInfo info = heroes[i]->GetInfo();
        const std::string text = info.SerializeAsString();
        if (text == toldPlayers[i]) continue;
        *news.add_players() = info;
        toldPlayers[i] = text;
    }
    if (news.ByteSizeLong() > 0) *frame.add_synchronized_data() = news;
}

SynchronizedData Match::DescribeState() const {
    SynchronizedData data;
    data.set_start_time(startTime);
    data.set_game_state(int(state));
    // These flags are 1 for yes and -1 for no, which sets them apart from the 0 that an unset
    // number has by default.
    data.set_isfirstminionspawn(nextWave == 0 ? 1 : -1);
    data.set_isfirstblood(isFirstBlood ? 1 : -1);
    for (const auto& [team, lanes] : openLanes) {
        auto* list = team == Faction::TeamA ? data.mutable_team_a_super_minion() : data.mutable_team_b_super_minion();
        for (const auto& [lane, haveCome] : lanes) {
            // A lane that is open but still waits for its first super minions is left out.
            if (haveCome) list->Add(int(lane));
        }
    }
    surrender.Describe(data);
    stone.Describe(data);
    return data;
}

// Holds all players and the whole state, whatever was told before, and leaves the record of told
// news untouched. It carries the number of the latest frame, so the next frame follows on from it.
trivanta::game::GameState Match::MakeSnapshot() const {
    trivanta::game::GameState snapshot;
    snapshot.set_server_time(field.now);
    snapshot.set_incremental_id(frameId);
    field.WriteObjects(snapshot);
    SynchronizedData& data = *snapshot.add_synchronized_data();
    data = DescribeState();
    for (const Hero* hero : heroes) *data.add_players() = hero->GetInfo();
    return snapshot;
}

}  // namespace Peers
