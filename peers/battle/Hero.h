// `Hero`: a player's hero on the battlefield. It does what its player wants, or a bot in his place: both have the same
// few wishes.
//
//     hero.Steer({0, 1});                                            // until told otherwise
//     hero.SetAttacking(true, AttackButtonType::Ksatriya, 0);
//     hero.CastSkill(1, {0.5f, 0});                                  // half as far as it reaches
//     hero.Buy(EquipmentId::EQU0001);
//
// What can't be done now, for lack of gold, mana or time, isn't done at all.
#pragma once

#include <array>
#include <vector>

#include "game/GameState.h"
#include "game/ObjectFilterFlag.h"
#include "game/abilities/Mantra.h"
#include "game/abilities/Skill.h"
#include "game/ids/ComboId.h"
#include "game/units/KsatriyaModel.h"
#include "peers/battle/Casting.h"
#include "peers/battle/Passives.h"
#include "peers/battle/Unit.h"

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
    void SetAttacking(bool on, Game::AttackButtonType newPrioritize = {}, int newTargetPriority = 2);
    /// `aim` is in units of the skill's range.
    void CastSkill(int slot, Engine::Vec2 aim, int targetId = 0);
    void CastMantra(int slot, Engine::Vec2 aim, int targetId = 0);
    /// Begins to gather strength for a skill, or gives it up.
    void ChargeSkill(int slot, bool on);
    void RaiseSkill(int slot);
    void Buy(Game::EquipmentId item);
    void Sell(int slot);
    void BuyBack();
    /// Also in the step in which its player has let go already.
    bool IsAttacking() const { return isAttacking || field.now <= attackingSince + Battlefield::StepTime; }

    /// From a temple; `None` when it has been used.
    void TakeArtifact(Game::ArtifactId artifact);
    Game::ArtifactId GetArtifact() const { return hero->artifactId; }
    /// All of its mantras are ready.
    void RefreshMantras();

    /// Turns into the raksatriya until its time is over or it dies: another body, other skills.
    void Transform();

    // ---- How it gets on ----

    const Game::KsatriyaModel& GetModel() const { return *hero; }
    // The ability in a slot; none for a skill that the hero hasn't learnt.
    std::shared_ptr<Game::SkillModel> FindSkill(int slot) const;
    std::shared_ptr<Game::MantraModel> FindMantra(int slot) const;
    int GetPlayerIndex() const;
    /// 0 for a bot.
    int GetUserId() const;
    /// Gives the hero to a player whom the setup doesn't know.
    void SetUser(int userId, const std::string& name = "Player");
    bool IsPlayed() const { return GetUserId() != 0 && !IsLeftToServer() && !isAway; }
    /// A bot, or somebody of the setup who isn't going to connect.
    bool IsLeftToServer() const;
    /// The part of the match's state that tells all players of this one.
    trivanta::game::PlayerInfo GetInfo() const;

    // `source`: who yielded it, if anybody did. What the hero gets more from such is added here.
    void EarnGold(int amount, const Unit* source = nullptr);
    void GainExperience(float points, const Unit* source = nullptr);
    /// Another hero has hurt or cursed it, or helped it.
    void Remember(const Unit& other);
    /// Those of a team of whom it remembers that, the latest last.
    std::vector<Hero*> FindRemembered(Game::Faction team) const;
    void RestoreMana(float amount) override;
    float GetMissingMana() const;
    /// Until it is used up. It doesn't add to one that he has, but replaces a weaker one.
    void AddShield(float amount);
    /// All the gold that it ever had.
    int GetNetWorth() const { return netWorth; }

    int kills = 0, assists = 0, deaths = 0, killStreak = 0, shortKillStreak = 0, towersDestroyed = 0;
    int latestKill = 0, longestKillStreak = 0, minionKills = 0, creepKills = 0;
    int raksasaKills = 0, yaksaKills = 0;
    /// How often he killed so many in one go, up to a whole team.
    std::array<int, 6> multiKills{};
    bool hasFirstBlood = false;
    float damageDealt = 0, damageTaken = 0;
    /// When he was hurt, or hurt somebody.
    int lastFight = 0;
    Game::MatchResultType result{};
    /// Whether the hero's player is away at present, so that a bot plays for him.
    bool isAway = false;
    /// Whether his player is asked if he is still there.
    bool isIdle = false;
    /// Whether his player has left the match, or was gone too long.
    bool hasLeft = false;

protected:
    void Act() override;
    float GetAttackTime() const override;
    float GetAttackPoint() const override;
    float GetAttackRange() const override { return Get(Game::Statistic::TotalAttackRange); }
    void BeginAttack() override;
    void Strike(Unit& target) override;
    void Lose(const Hit& hit, Unit& source) override;
    float GetShield() const override { return hero->shield; }
    void OnMortalHit() override { passives.Notice(Passives::Moment::Dying); }
    void OnDeath() override;
    void OnHarmDone(Unit& target, const Hit& hit) override;
    void OnBuffAdded(const Game::Buff& buff) override;
    void OnBuffGone(const Game::Buff& buff) override;

private:
    Unit* FindTarget() const;
    /// Follows and attacks whom its player wants to attack. False when there is nothing to do.
    bool Fight();
    /// The skill that he doesn't cast works with the last stroke of each combo, against `other`; or when he is in need,
    /// for himself.
    void WorkPassive(const Unit& other);
    /// Below how many HP his passive skill works; 0 when it is one that works with his strokes.
    float GetNeed() const;
    void Recover();
    void Respawn();
    void SetMana(float mana);
    void SetShield(float shield);
    void SetItems(std::vector<Game::EquipmentId> items);
    void SetCastingSlot(int slot);
    /// False when the ability can't be cast now.
    template <class Model>
    bool Begin(const std::shared_ptr<Model>& model, const Ability& ability, Engine::Vec2 aim, int targetId);
    template <class Model>
    void Finish(const std::shared_ptr<Model>& model, const Cast& cast, bool isThrough);
    /// Says in an event that a cast worked, or that it didn't.
    template <class Ending>
    void TellEnd(const Game::SkillModel& skill, Ending& event);
    /// Casts the skill that follows by itself after another one.
    void Continue(const Game::SkillModel& first);
    void Revert();
    /// Some heroes have two bodies, with skills of their own.
    void ChangeForm(bool isOther);
    void TakeOwnBody();
    int GetFirstSkill() const;
    void ActAs(Game::KsatriyaId id);
    void ShowSkills(int firstIndex);
    void PutIntoSlot(int slot, int skillIndex);
    /// Shows a skill that comes by itself like one that the player has cast.
    void ShowCast(const Game::SkillModel& skill, int slot);
    bool SpendCharge(const std::shared_ptr<Game::SkillModel>& skill);
    void Recharge(const std::shared_ptr<Game::SkillModel>& skill);
    void TellLevel(const Game::SkillModel& skill);
    /// Some items turn a mantra into a better one.
    void ChooseMantra();
    void Tell(Game::SkillModel& skill);
    void Tell(Game::MantraModel& mantra);
    bool CanCast(Game::StateBypassFlag bypass = {}) const;
    void StopChannelling();

    const std::shared_ptr<Game::KsatriyaModel> hero;
    const std::unique_ptr<trivanta::game::PlayerSetup> setup;
    const Engine::Vec2 home = GetPlace();
    std::vector<std::shared_ptr<Game::SkillModel>> skills;
    std::vector<std::shared_ptr<Game::MantraModel>> mantras;
    Passives passives{*this};

    Engine::Vec2 direction;
    bool isAttacking = false;
    /// A tap on the attack is worth one stroke, unless the hero walks or casts before it.
    bool owesStroke = false;
    int attackingSince = 0;
    /// When the hero began to follow an enemy after a tap on the attack. The end of a stun is a new beginning.
    int chasingSince = 0;
    Game::AttackButtonType prioritize{};
    int targetPriority = 2;

    // Times are in milliseconds of battle time.
    int busyUntil = 0, chargingSince = 0, channellingSince = 0, formSince = 0;
    int gold, netWorth, buybacks = 1, buybackTime = 0;
    float experience = 0;
    std::map<int, int> remembered;
};

}  // namespace Peers
