/*
 * Builds a player's hero from his setup and turns his standing wishes into acts. Steer and
 * SetAttacking move nothing themselves: they record the wish on the hero and its model, and Act
 * reads it when the unit's turn comes, to choose between walking, attacking and standing idle.
 * Enter first makes the models, which refer to one another by object id, and then adds them to the
 * field, the hero before its abilities. GetInfo packs the hero's figures for the clients.
 */
#include "tests/peers/battle/Hero.h"

#include <algorithm>

#include "game/abilities/Combo.h"
#include "game/protocol/BattleSetup.pb.h"
#include "game/protocol/Event.pb.h"
#include "game/protocol/PackedPlaces.h"
#include "game/protocol/SynchronizedData.pb.h"
#include "game/tables/GameModeData.h"
#include "game/tables/KsatriyaData.h"
#include "game/targeting/ObjectTypeExt.h"
#include "game/targeting/Priority.h"

namespace Peers {

using namespace Game;
using namespace trivanta::game;
using Engine::Vec2;
using enum Statistic;

// ---- Arrival ----

Hero& Hero::Enter(Battlefield& field, const PlayerSetup& setup) {
    // Indices 0 to 4 form team A and the rest team B. Both share five places in the table: player
    // 7 takes place 2, turned to his own side by MirrorFor. The yaw is that of -place, so the hero
    // faces the map's centre.
    const auto faction = setup.player_index() < 5 ? Faction::TeamA : Faction::TeamB;
    const Vec2 place = GameModeData::GetKsariyaPosition(field.mode, setup.player_index() % 5) * MirrorFor(faction);
    const auto model = field.Make<KsatriyaModel>(faction, place, Engine::YawOf(-place));
    model->originalId = KsatriyaId(setup.ksatriya_id());
    model->ksatriyaId = model->originalId;
    model->ksatriyaSkinId = KsatriyaSkinId(setup.ksatriya_skin());
    model->ksatriyaSkinPart.assign(setup.ksatriya_skin_part().begin(), setup.ksatriya_skin_part().end());
    model->level = 1;
    model->skillPoint = 1;
    model->equipmentList.Replace(std::vector<EquipmentId>(6, EquipmentId::NONE));
    model->currentMana = model->Get(TotalMaxMana);

    std::vector<std::shared_ptr<SkillModel>> skills;
    for (const int id : KsatriyaData::GetIntArray(model->originalId, Status::Skill)) {
        const auto skill = skills.emplace_back(field.Make<SkillModel>(faction));
        skill->skillId = SkillId(id);
        skill->ownerId = model->GetObjectId();
        model->skillList.push_back(skill->GetObjectId());
    }
    // The slots take the first three skills, so the table must list at least three for every hero.
    model->skillSlot.assign(model->skillList.begin(), model->skillList.begin() + 3);

    std::vector<std::shared_ptr<MantraModel>> mantras;
    // The player's own mantra comes first, followed by two that each hero gets whatever the setup
    // says.
    for (const MantraId id : {MantraId(setup.mantra_id()), MantraId::MAN102, MantraId::MAN101}) {
        const auto mantra = mantras.emplace_back(field.Make<MantraModel>(faction));
        mantra->mantraId = id;
        mantra->ownerId = model->GetObjectId();
        model->mantraList.push_back(mantra->GetObjectId());
    }
    model->mantraSlot = model->mantraList;

    const auto combo = field.Make<ComboModel>(faction);
    combo->comboId = ComboId(setup.ksatriya_id());
    combo->ownerId = model->GetObjectId();
    model->comboId = combo->GetObjectId();

    Hero& hero = field.AddUnit<Hero>(model, setup);
    for (const auto& skill : skills) field.Add(skill);
    for (const auto& mantra : mantras) field.Add(mantra);
    field.Add(combo);
    // Moved only now, since the loops above still read both lists.
    hero.skills = std::move(skills);
    hero.mantras = std::move(mantras);
    return hero;
}

// The base takes its copy of the pointer before the parameter is moved from. netWorth may read
// gold because gold is declared first. The setup is copied, so SetUser changes this hero's copy
// and not the caller's.
Hero::Hero(Battlefield& field, std::shared_ptr<KsatriyaModel> hero, const PlayerSetup& setup)
    : Unit(field, hero),
      gold(GameModeData::GetStartingGold(field.mode)),
      netWorth(gold),
      hero(std::move(hero)),
      setup(std::make_unique<PlayerSetup>(setup)) {}

// Defined here because the header only declares PlayerSetup, and unique_ptr needs the whole type
// to delete it.
Hero::~Hero() = default;

// ---- Wishes ----

void Hero::Steer(Vec2 newDirection) {
    direction = Engine::Normalize(newDirection);
    hero->moveInput = direction;
    MovementInput& input = field.Tell(&Event::mutable_movement_input);
    input.set_object_id(GetId());
    input.set_input(PackDirection(direction));
}

void Hero::SetAttacking(bool on, AttackButtonType newPrioritize, int newTargetPriority) {
    isAttacking = on;
    prioritize = newPrioritize;
    targetPriority = newTargetPriority;
    hero->attackInput = on;
}

// ---- Acts ----

void Hero::Act() {
    // Steering outranks attacking. Walking also puts the unit in the Move state, which cancels a
    // blow that Attack has scheduled but not yet struck.
    if (direction != Vec2{}) {
        SetTarget(nullptr);
        WalkTo(GetPlace() + direction);
    } else if (Unit* target = isAttacking ? FindTarget() : nullptr) {
        // Attack returns false only when the target is out of reach. While the next blow is not
        // yet due it returns true, so the hero stands his ground instead of closing in.
        if (!Attack(*target)) WalkTo(target->GetPlace());
    } else {
        SetTarget(nullptr);
        SetState(ObjectState::Idle);
    }
}

// Ranks every visible enemy in range and returns the best, or null if there is none. The range is
// the greater of attack and chase range, so the result may be out of reach, and Act then walks to
// it.
Unit* Hero::FindTarget() const {
    Unit* best = nullptr;
    std::tuple<int, float> bestRank;
    const float range = std::max(GetAttackRange(), float(KsatriyaData::GetInt(hero->ksatriyaId, Status::ChaseRange)));
    FindEnemy(range, [&](const Unit& unit) {
        // Less is better: 0 compares the share of health left, 1 the health itself, anything else
        // the distance. With 300 of 1000 against 200 of 400, 0 picks the first (0.3 against 0.5)
        // and 1 the second.
        const float measure = targetPriority == 0   ? unit.GetHp() / unit.GetMaxHp()
                              : targetPriority == 1 ? unit.GetHp()
                                                    : DistanceTo(unit);
        // The weight is negated so that a heavier type sorts first: weights 3 and 1 become -3 and
        // -1. The measure decides only between equal weights.
        const std::tuple rank(-Priority::GetWeight(prioritize, AsAttackButtonType(unit.GetType())), measure);
        if (!best || rank < bestRank) {
            // FindEnemy hands out const units, so the one to be returned is looked up again by id.
            best = field.Find(unit.GetId());
            bestRank = rank;
        }
        // Refusing each unit keeps FindEnemy from narrowing its range to the nearest so far, which
        // would hide farther units of better rank.
        return false;
    });
    return best;
}

float Hero::GetAttackTime() const { return KsatriyaData::GetFloat(hero->ksatriyaId, Status::BaseAttackTime); }
float Hero::GetAttackPoint() const {
    return KsatriyaData::GetFloat(hero->ksatriyaId, Status::AttackPoint, hero->currentComboCount + 1);
}

// Suffer and Heal change health through this override, so clients also get a hero's new health and
// not just the damage or healing.
void Hero::SetHp(float newHp) {
    Unit::SetHp(newHp);
    HpChanged& changed = field.Tell(&Event::mutable_hp_changed);
    changed.set_object_id(GetId());
    changed.set_current_hp(newHp);
}

// ---- Results ----

int Hero::GetPlayerIndex() const { return setup->player_index(); }
int Hero::GetUserId() const { return setup->user_id(); }
void Hero::SetUser(int userId) {
    setup->set_user_id(userId);
    setup->set_bot(false);
    setup->set_username("Player");
}

PlayerInfo Hero::GetInfo() const {
    // A count of 0 goes out as 1 and 3 as 4, which sets it apart from a field left at 0; the
    // reader must take one off. Flags go as 1 and -1 for the same effect, while gold and net worth
    // go unchanged.
    const auto offsetByOne = [](int value) { return value + 1; };
    const auto triState = [](bool value) { return value ? 1 : -1; };
    PlayerInfo info;
    info.set_player_index(setup->player_index());
    info.set_user_id(offsetByOne(setup->user_id()));
    info.set_username(setup->username());
    info.set_bot(triState(setup->bot()));
    info.set_afk(triState(isAway));
    info.set_faction(int(GetFaction()));
    info.set_ksatriya_object_id(GetId());
    info.set_mantra_id(setup->mantra_id());
    info.set_vahana_skin_id(setup->vahana_skin_id());
    info.set_kill(offsetByOne(kills));
    info.set_assist(offsetByOne(assists));
    info.set_death(offsetByOne(deaths));
    info.set_killstreak(offsetByOne(killStreak));
    info.set_shortkillstreak(offsetByOne(shortKillStreak));
    info.set_tower_destroyed(offsetByOne(towersDestroyed));
    info.set_rakshasa_killed(offsetByOne(0));
    info.set_yaksha_killed(offsetByOne(0));
    info.set_gold(gold);
    info.set_gold_net_worth(netWorth);
    info.set_buybackcount(offsetByOne(buybacks));
    info.set_buyback_timer(buybackTime);
    info.set_win_match(int(result));
    return info;
}

}  // namespace Peers
