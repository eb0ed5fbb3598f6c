// `Hero`: a player's hero on the battlefield. It does what its player wants, or a bot in his place: both use the same
// few wishes.
//
//     hero.Steer({0, 1});                                            // until told otherwise
//     hero.SetAttacking(true, AttackButtonType::Ksatriya, 0);
//     hero.Buy(EquipmentId::EQU0001);                                // nothing happens without the gold for it
#pragma once

#include <vector>

#include "game/GameState.h"
#include "game/ObjectFilterFlag.h"
#include "game/abilities/Mantra.h"
#include "game/abilities/Skill.h"
#include "game/units/KsatriyaModel.h"
#include "tests/peers/battle/Unit.h"

namespace trivanta::game {
class PlayerInfo;
class PlayerSetup;
}  // namespace trivanta::game

namespace Peers {

class Hero final : public Unit {
public:
    /// Comes to its team's base, with all that it can do.
    static Hero& Enter(Battlefield& field, const trivanta::game::PlayerSetup& setup);

    Hero(Battlefield& field, std::shared_ptr<Game::KsatriyaModel> hero, const trivanta::game::PlayerSetup& setup);
    ~Hero() override;

    // ---- What its player wants ----

    /// No direction: it stops.
    void Steer(Engine::Vec2 newDirection);
    void SetAttacking(bool on, Game::AttackButtonType newPrioritize, int newTargetPriority);

    // ---- How it gets on ----

    int GetPlayerIndex() const;
    /// 0 for a bot.
    int GetUserId() const;
    /// From now on somebody plays it.
    void SetUser(int userId);
    /// What all players are told of this one.
    trivanta::game::PlayerInfo GetInfo() const;

    int kills = 0, assists = 0, deaths = 0, killStreak = 0, shortKillStreak = 0, towersDestroyed = 0;
    int gold = 0, netWorth = 0, buybacks = 1, buybackTime = 0;
    Game::MatchResultType result{};
    /// Nobody plays it at present, though somebody should.
    bool isAway = false;

protected:
    void Act() override;
    float GetAttackTime() const override;
    float GetAttackPoint() const override;
    float GetAttackRange() const override { return Get(Game::Statistic::TotalAttackRange); }
    void SetHp(float newHp) override;

private:
    Unit* FindTarget() const;

    const std::shared_ptr<Game::KsatriyaModel> hero;
    const std::unique_ptr<trivanta::game::PlayerSetup> setup;
    std::vector<std::shared_ptr<Game::SkillModel>> skills;
    std::vector<std::shared_ptr<Game::MantraModel>> mantras;

    Engine::Vec2 direction;
    bool isAttacking = false;
    Game::AttackButtonType prioritize{};
    int targetPriority = 0;
};

}  // namespace Peers
