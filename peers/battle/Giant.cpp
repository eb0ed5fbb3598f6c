/*
 * Goes through stages by time and place: the unit stands still until it has arisen, walks straight
 * to its goal, and only then looks for enemies. On the way it neither casts nor attacks. `Enter`
 * sets the state that is shown during the first stage, and `Act` takes over from there.
 */
#include "peers/battle/Giant.h"

#include "game/tables/GameModeData.h"
#include "game/tables/UnitData.h"

namespace Peers {

using Game::GameModeData;
using Game::ObjectState;

void Giant::Enter(Battlefield& field, Game::Faction faction, int anger) {
    const auto model =
        field.Make<Game::MegaAncientModel>(faction, GameModeData::GetAncientPosition(field.mode, faction),
                                           GameModeData::GetMegaAncientStartRotation(field.mode, faction));
    // The constructor looks up the skills by this id, so it must be set before `AddUnit`.
    model->megaAncientId = Game::MegaAncientId::MEGA001;
    Giant& giant = field.AddUnit<Giant>(model);
    giant.repertoire.Enter();
    giant.SetState(ObjectState::Channeling);
    giant.AddBuff(Game::BuffId::MEGA_AttackDamage_Buff, anger, giant);
}

// Speed is distance over duration: 20 units in 10 seconds make 2 per second. `goal` must stay
// declared before `speed`, which is worked out from it.
Giant::Giant(Battlefield& field, const std::shared_ptr<Game::MegaAncientModel>& giant)
    : Unit(field, giant),
      repertoire(field, *giant, *giant, Game::MegaAncientData::GetIntArray(giant->megaAncientId, Game::Status::Skill)),
      goal(ToGround(GameModeData::GetMegaAncientBattlePosition(field.mode, GetFaction()))),
      arisen(field.now + int(GameModeData::GetMegaAncientSpawningDuration(field.mode) * 1000)),
      speed(Distance(GetPlace(), goal) / GameModeData::GetMegaAncientMoveDuration(field.mode)) {}

void Giant::Suffer(Hit hit, Unit& source) {
    hit.damage *= field.pace;
    Unit::Suffer(hit, source);
}

void Giant::Act() {
    if (field.now < arisen) return;
    if (GetPlace() != goal) {
        Turn(Engine::YawOf(goal - GetPlace()));
        PutAt(Engine::MoveTowards(GetPlace(), goal, speed * Battlefield::StepTime / 1000));
        return SetState(ObjectState::Move);
    }
    // The other mega ancient scores 0 and anyone else at least 1, so it comes first even when
    // others stand nearer.
    Unit* enemy = FindEnemy(GetAttackRange() + 150, [](const Unit& unit, float distance) {
        return unit.GetType() == Game::ObjectType::MegaAncient ? 0 : distance + 1;
    });
    if (!enemy) {
        SetTarget(nullptr);
        return SetState(ObjectState::Idle);
    }
    Turn(Engine::YawOf(enemy->GetPlace() - GetPlace()));
    if (!repertoire.Cast(*this, *enemy)) Attack(*enemy);
}

}  // namespace Peers
