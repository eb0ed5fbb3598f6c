// `Scene`: a hero beside a friend and before two enemies, in a match of their own, and what can be noticed of each.
//
//     Scene scene(KsatriyaId::KSA006);
//     const float before = Walk(scene, scene.enemy);      // a `Measure`
//     scene.Rest();                                       // all is as it was
//     scene.hero.CastSkill(0, {}, scene.enemy.GetId());
//     scene.Play(0.5);
//     scene.Count(Kind::Damage, scene.enemy, 80);         // how often he lost 80 HP
#pragma once

#include <map>
#include <set>

#include "game/protocol/BattleSetup.pb.h"
#include "game/protocol/Event.pb.h"
#include "game/protocol/Incremental.pb.h"
#include "game/tables/BuffData.h"
#include "game/tables/KsatriyaData.h"
#include "game/tables/SkillData.h"
#include "game/units/Creep.h"
#include "game/units/Minion.h"
#include "peers/battle/Match.h"

namespace Peers::Promises {

using namespace Game;
using namespace trivanta::game;
using enum DamageType;
using enum DamageSourceType;
using Engine::Vec2;

class Scene;
using Measure = float (*)(Scene&, Hero& one);

/// A beast or a minion that only stands there.
struct Dummy final : Unit {
    using Unit::Unit;
    Bounty GetBounty() const override { return {100, 100}; }
    void Act() override {}
    void OnDeath() override { field.Remove(GetId()); }
};

/// Points that somebody lost (`Blow`: to a combo), got back or got as a shield, before his armor; or the seconds that a
/// buff of his lasts.
enum class Kind { Damage, Blow, Healing, Shield, Seconds };
struct Deed {
    Kind kind;
    int whom;
    float amount;
};
inline bool IsAbout(float came, float told) { return std::abs(came - told) <= std::max(0.3f, std::abs(told) * 0.03f); }

/// Where the second enemy stands. The first one stands before the hero.
inline constexpr Vec2 Beside{1.42f, 1}, Ahead{0.5f, 2.8f}, Behind{0, -1.48f}, FarAway{0, 40};

/// A hero beside a friend, and before two enemies. Nobody acts by himself.
class Scene {
public:
    explicit Scene(KsatriyaId id, MantraId mantra = MantraId::MAN005, const std::vector<int>& runes = {})
        : match(Describe(id, mantra, runes)) {
        for (Hero* each : match.GetHeroes()) each->SetUser(each->GetPlayerIndex() + 1);
        for (const auto& unit : match.field.GetUnits()) {
            if (unit->IsBuilding()) match.field.Remove(unit->GetId());  // nobody needs them here
        }
        Rest();
    }

    /// All is as it was before, but for what is learnt: some minutes pass, and everybody is hurt a little.
    void Rest() {
        if (undo) std::exchange(undo, {})(*this);
        do {
            if (hero.GetModel().formId != 0) Kill(hero, enemy);  // so he gets his own body back
            for (Hero* each : All()) {
                each->Steer({0, 1});  // he forgets whom he wanted to strike
                each->Steer({});
                each->SetAttacking(false);
            }
            Skip(200);
            Play(0.1);
        } while (hero.GetState() != ObjectState::Idle || hero.GetModel().formId != 0);
        constexpr Vec2 Places[] = {{0, 0}, {-1.35f, 0.55f}, {0, 1.45f}};
        for (std::size_t i = 0; i < All().size(); ++i) {
            Hero& each = *All()[i];
            dynamic_cast<KsatriyaModel&>(*each.model).level = level;
            each.PutAt(i < std::size(Places) ? Places[i] : second);
            each.Turn(i < 2 ? 0 : 180);
            each.RestoreMana(1e6f);
            each.RestoreMana(-each.GetModel().currentMana / 2);
            Strip(each);
            SetHp(each, each.IsEnemyOf(hero) ? 1 : 0.6f);
            Strip(each);  // of what came because he was hurt
        }
        Play(0.2);  // they see each other
        if (prepare) prepare(*this);
        seen.clear();
    }

    void Play(double seconds) {
        for (int steps = int(std::lround(seconds * 1000 / Battlefield::StepTime)); steps > 0; --steps) {
            for (const auto& each : match.field.GetUnits()) {
                armors[each->GetId()] = {each->Get(Statistic::TotalArmor), each->Get(Statistic::TotalMagicDefense), 0};
            }
            match.field.Step();
            Hear(*match.field.TakeFrame());
        }
    }
    /// Time passes in which nothing happens.
    void Skip(double seconds) {
        match.field.now += int(seconds * 1000) / Battlefield::StepTime * Battlefield::StepTime;
    }
    /// Until his combo has ended once. What comes before its fourth attack doesn't count.
    void Fight() {
        constexpr int Last = 4;
        attacks.clear();
        hero.SetAttacking(true, AttackButtonType::Ksatriya);
        for (int i = 0; i < 100 && !Has(Kind::Blow); ++i) {
            if (attacks.size() < Last) Skip(0.4);
            Play(0.05);
        }
        hero.SetAttacking(false);
        if (attacks.size() != Last) seen.clear();
        Play(0.15);  // his last missile lands
    }
    /// His attacks, without the waits between them. What he has stays with him meanwhile.
    struct Stroke {
        float damage;
        bool isCritical;
    };
    std::vector<Stroke> Strike(Hero& one, std::size_t count) {
        strokes.clear();
        for (const auto& buff : one.GetModel().buffList) buff->duration = 0;
        one.SetAttacking(true, AttackButtonType::Ksatriya);
        for (std::size_t i = 0; i < 10 * count && strokes.size() < count; ++i) {
            Skip(0.7);
            Play(0.05);
            FoeOf(one).Heal(1e6f, one);
        }
        one.SetAttacking(false);
        return strokes;
    }
    Hero& FoeOf(const Hero& one) { return one.IsEnemyOf(hero) ? hero : enemy; }

    /// How often somebody got about so much of it; 0: whatever it was.
    int Count(Kind kind, const Unit& whom, float amount = 0) const {
        return int(std::ranges::count_if(seen, [&](const Deed& deed) {
            return deed.kind == kind && deed.whom == whom.GetId() &&
                   (amount == 0 || std::abs(deed.amount - amount) <= std::max(0.3f, amount * 0.01f));
        }));
    }
    bool Has(Kind kind) const { return std::ranges::count(seen, kind, &Deed::kind) > 0; }

    void SetHp(Hero& one, float part) {
        if (one.GetHp() < one.GetMaxHp() * part) one.Heal(1e6f, one);
        if (part < 1) Hurt(one, one.GetHp() / one.GetMaxHp() - part);
    }
    /// Somebody loses a part of his HP.
    void Hurt(Hero& one, float part) {
        one.Suffer({.damage = one.GetMaxHp() * part, .type = Pure, .from = Mantra, .comboIndex = Ours}, one);
    }
    /// How many of 100 points of damage come through.
    float Hit(Hero& one, Unit& by, Peers::Hit hit = {}) {
        hit.damage = 100;
        hit.comboIndex = Ours;
        const float before = one.damageTaken;
        one.Suffer(hit, by);
        return one.damageTaken - before;
    }

    /// Somebody or something comes to its end by a hero's hand.
    static void Kill(Unit& victim, Hero& by) { victim.Suffer({.damage = 1e6f, .type = Pure, .comboIndex = Ours}, by); }
    template <class Model>
    Unit& Bring(Faction faction = Faction::Neutral) {
        const auto model = match.field.Make<Model>(faction, Vec2{3, 0});
        if constexpr (std::is_same_v<Model, CreepModel>) model->creepId = CreepId::CRE001;
        if constexpr (std::is_same_v<Model, MinionModel>) model->minionId = MinionId::MNI001;
        return match.field.AddUnit<Dummy>(model);
    }

    Match match;
    Hero &hero = *match.GetHeroes()[0], &friendly = *match.GetHeroes()[1];
    Hero &enemy = *match.GetHeroes()[5], &other = *match.GetHeroes()[6];
    /// Where the second enemy stands after the next rest.
    Vec2 second = Beside;
    /// What is done after each rest, and what has to be taken back before the next one.
    std::function<void(Scene&)> prepare, undo;
    /// What came of it.
    std::vector<Deed> seen;
    /// When attacks began.
    std::vector<int> attacks;
    /// Against each type of damage, before the latest step, by the unit's id.
    std::map<int, std::array<float, 3>> armors;
    /// All heroes'.
    int level = 1;
    /// What was measured here without anything special.
    std::map<std::tuple<Measure, const Hero*, std::string>, float> usual;
    /// What has been found to be true at another level of the same skill.
    std::set<std::pair<Measure, std::string>> proven;

private:
    static constexpr int Ours = 99;

    std::array<Hero*, 4> All() { return {&hero, &friendly, &enemy, &other}; }
    static BattleSetup Describe(KsatriyaId id, MantraId mantra, const std::vector<int>& runes) {
        BattleSetup setup = MakeBotSetup();
        PlayerSetup& player = *setup.mutable_players(0);
        player.set_ksatriya_id(int(id));
        // With nothing that helps them in need.
        for (const int foe : {5, 6}) setup.mutable_players(foe)->set_ksatriya_id(int(KsatriyaId::KSA013));
        player.set_mantra_id(int(mantra));
        for (int slot = 0; slot < int(runes.size()); ++slot) {
            auto& entry = *player.add_yantra_rune_slot();
            entry.set_key(slot);
            entry.set_value(runes[std::size_t(slot)]);
        }
        return setup;
    }
    void Hear(const IncrementalFrame& frame);
    /// Takes all buffs away but those of what he wears.
    static void Strip(Hero& one) {
        for (const auto& buff : std::vector(one.GetModel().buffList.GetItems())) {
            const BuffFlag flags = buff->GetBuffFlag();
            const bool isWorn = HasFlag(flags, BuffFlag::PersistOnDeath) && HasFlag(flags, BuffFlag::WhiteRune);
            if (!isWorn) one.RemoveBuff(Buff(*buff));
        }
    }

    std::vector<Stroke> strokes;
    std::map<int, float> shields;
};

inline void Scene::Hear(const IncrementalFrame& frame) {
    for (const Event& event : frame.event()) {
        if (event.has_damaged() && event.damaged().combo_index() != Ours) {
            const Damaged& damaged = event.damaged();
            const float armor = armors[damaged.object_id()][std::size_t(damaged.damage_type())];
            const float damage = damaged.value() * (1 + armor / 100);
            if (damaged.damage_source_type() == int(NormalAttack)) {
                strokes.push_back({damage, damaged.is_critical()});
            } else {
                const bool isBlow = damaged.damage_source_type() == int(Combo);
                seen.push_back({isBlow ? Kind::Blow : Kind::Damage, damaged.object_id(), damage});
            }
        } else if (event.has_healed()) {
            seen.push_back({Kind::Healing, event.healed().object_id(), event.healed().value()});
        } else if (event.has_shield_value_changed()) {
            const auto& changed = event.shield_value_changed();
            const float before = std::exchange(shields[changed.object_id()], changed.shield_value());
            seen.push_back({Kind::Shield, changed.object_id(), changed.shield_value() - before});
        } else if (event.has_buff_applied()) {
            const int id = event.buff_applied().buffable();
            const auto* bearer = dynamic_cast<const Hero*>(match.field.Find(id));
            const auto buff = bearer ? bearer->FindBuff(BuffId(event.buff_applied().buff().buff_id())) : nullptr;
            if (buff) seen.push_back({Kind::Seconds, id, float(buff->duration) / 1000});
        } else if (event.has_combochanged()) {
            attacks.push_back(match.field.now);
        }
    }
}

// ---- What can be noticed of a hero ----

template <Statistic statistic>
float Figure(Scene&, Hero& one) {
    return one.Get(statistic);
}

// Figures that count for nothing unless he fights accordingly. Chance and steps are too coarse to measure them.

/// `figure`, when what came of it is about the same.
inline float Confirm(float figure, float came, float tolerance) {
    return std::abs(came - figure) <= tolerance ? figure : 0;
}

inline float AttackDamage(Scene& scene, Hero& one) {
    const float figure = one.Get(Statistic::TotalAttackDamage);
    const auto strokes = scene.Strike(one, 1);
    if (strokes.empty()) return 0;
    const float usual = strokes[0].damage / (strokes[0].isCritical ? one.Get(Statistic::TotalCriticalDamage) : 1);
    return Confirm(figure, usual, figure * 0.15f);
}
inline float AttackSpeed(Scene& scene, Hero& one) {
    const float figure = one.Get(Statistic::TotalAttackSpeed);
    scene.attacks.clear();
    one.SetAttacking(true, AttackButtonType::Ksatriya);
    for (int i = 0; i < 80 && scene.attacks.size() < 2; ++i) scene.Play(0.05);
    one.SetAttacking(false);
    if (scene.attacks.size() < 2) return 0;
    const float pause = float(scene.attacks[1] - scene.attacks[0]) / 1000;
    const float told = KsatriyaData::GetFloat(one.GetModel().ksatriyaId, Status::BaseAttackTime) / (1 + figure);
    return std::abs(pause - told) <= 0.05f ? figure : 0;
}
inline constexpr std::size_t Many = 60;
inline float CriticalChance(Scene& scene, Hero& one) {
    const float figure = one.Get(Statistic::TotalCriticalChance);
    const auto strokes = scene.Strike(one, Many);
    const auto criticals = std::ranges::count(strokes, true, &Scene::Stroke::isCritical);
    const float came = float(criticals) / Many * 100;
    return came > figure - 24 && came < figure + 40 ? figure : 0;  // one may bring more of them
}
/// In percent of a usual stroke's.
inline float CriticalDamage(Scene& scene, Hero& one) {
    one.AddBuff(BuffId::SKI02304_CritChance, 3, one);
    std::array<float, 2> sums{}, counts{};
    for (const auto& [damage, isCritical] : scene.Strike(one, Many)) {
        sums[isCritical] += damage;
        ++counts[isCritical];
    }
    const float figure = one.Get(Statistic::TotalCriticalDamage) * 100;
    return Confirm(figure, sums[1] / counts[1] / (sums[0] / counts[0]) * 100, figure * 0.05f);
}
/// By how much sooner than usual a skill is ready again, in percent.
inline float Haste(Scene& scene, Hero& one) {
    one.RaiseSkill(0);
    one.CastSkill(0, {0, 1});
    const auto skill = one.FindSkill(0);
    const auto usual = float(Ability(SkillData::GetData(skill->skillId), skill->level).cooldown);
    return 100 - float(skill->cooldownFinishedTimestamp - scene.match.field.now) / usual * 100;
}
/// What comes back in five seconds, as figures have it.
inline float Recover(Scene& scene, Hero& one) {
    const float before = one.GetHp();
    scene.Play(2);
    return (one.GetHp() - before) / 2 * 5;
}
inline float RecoverPrana(Scene& scene, Hero& one) {
    const float before = one.GetModel().currentMana;
    scene.Play(2);
    return (one.GetModel().currentMana - before) / 2 * 5;
}
/// Metres that he walks away from the others in a second.
inline float Walk(Scene& scene, Hero& one) {
    const Vec2 before = one.GetPlace();
    one.Steer({0, one.IsEnemyOf(scene.hero) ? 1.0f : -1.0f});
    scene.Play(0.5);
    one.Steer({});
    return Distance(one.GetPlace(), before) * 2;
}
/// Centimetres.
inline float Speed(Scene& scene, Hero& one) { return Walk(scene, one) * 100; }
/// Whether he strikes when he is told to.
inline float Strike(Scene& scene, Hero& one) {
    one.SetAttacking(true, AttackButtonType::Ksatriya);
    scene.Play(0.1);
    one.SetAttacking(false);
    return one.GetState() == ObjectState::Attack;
}
/// Whether he reaches an enemy who stands a little too far away for him.
inline float Reach(Scene& scene, Hero& one) {
    constexpr float body = 0.5f, more = 0.5f;
    scene.other.PutAt(FarAway);
    scene.Skip(1);  // after his last stroke
    scene.FoeOf(one).PutAt(one.GetPlace() + Vec2{0, one.Get(Statistic::BaseAttackRange) / 100 + body + more});
    return Strike(scene, one);
}
/// What the second enemy suffers from a stroke at the first.
inline float Splash(Scene& scene, Hero& one) {
    const float before = scene.other.damageTaken;
    scene.Strike(one, 2);
    return scene.other.damageTaken - before;
}
template <DamageType type, DamageSourceType from>
float Wound(Scene& scene, Hero& one) {
    return scene.Hit(one, scene.FoeOf(one), {.type = type, .from = from});
}
/// In percent of the damage that he does.
template <DamageType type, DamageSourceType from>
float Drain(Scene& scene, Hero& one) {
    const float before = one.GetHp();
    const float damage = scene.Hit(scene.FoeOf(one), one, {.type = type, .from = from});
    return (one.GetHp() - before) / damage * 100;
}
/// How much of his enemy's armour doesn't count, in percent.
template <DamageType type, Statistic armor>
float Pierce(Scene& scene, Hero& one) {
    Hero& foe = scene.FoeOf(one);
    return 100 - (10'000 / scene.Hit(foe, one, {.type = type}) - 100) / foe.Get(armor) * 100;
}
inline float Hold(Scene& scene, Hero& one) {
    constexpr BuffId stun = BuffId::SKI00101_Stun;
    one.AddBuff(stun, 1, scene.FoeOf(one));
    const auto buff = one.FindBuff(stun);
    const int duration = buff ? buff->duration : 0;
    if (buff) one.RemoveBuff(Buff(*buff));
    return 100 - float(duration) * 100 / (BuffData::GetFloat(stun, BuffParameter::Duration, 1) * 1000);
}

inline float CountBuffs(Scene&, Hero& one) { return float(one.GetModel().buffList.Count()); }
inline float WalkFar(Scene& scene, Hero& one) {
    const Vec2 before = one.GetPlace();
    one.Steer({0, one.IsEnemyOf(scene.hero) ? 1.0f : -1.0f});
    scene.Play(2);
    return Distance(one.GetPlace(), before);
}
inline float Cast(Scene&, Hero& one) {
    one.CastMantra(0, {0, 1});
    return one.GetState() == ObjectState::Mantra;
}
inline float Approach(Scene& scene, Hero& one) {
    const Hero& foe = scene.FoeOf(one);
    one.PutAt(foe.GetPlace() + Vec2{0, 5});
    scene.Play(0.5);
    return 5 - one.DistanceTo(foe);
}
/// Whether one sees the other, who stands in tall grass or not.
inline bool Sees(Scene& scene, Hero& one, Hero& other, bool isHidden) {
    if (isHidden) other.PutAt({-2, 8});
    if (isHidden) one.PutAt({-2, 12});
    scene.Play(0.3);
    return other.IsSeenBy(one.GetFaction());
}
inline float IsSeen(Scene& scene, Hero& one) { return Sees(scene, scene.FoeOf(one), one, false); }
inline float IsSeenInHiding(Scene& scene, Hero& one) { return Sees(scene, scene.FoeOf(one), one, true); }
inline float SeesWhoHides(Scene& scene, Hero& one) { return Sees(scene, one, scene.FoeOf(one), true); }
inline float IsAimedAt(Scene& scene, Hero& one) {
    Hero& foe = scene.FoeOf(one);
    foe.SetAttacking(true, AttackButtonType::Ksatriya);
    scene.Play(0.1);
    return foe.GetTargetId() == one.GetId();
}
inline float Survive(Scene& scene, Hero& one) {
    Scene::Kill(one, scene.FoeOf(one));
    return one.IsAlive();
}
inline float Mend(Scene& scene, Hero& one) {
    scene.Hurt(one, 0.3f);
    const float before = one.GetHp();
    one.Heal(100, one);
    return one.GetHp() - before;
}
inline float Defend(Scene& scene, Hero& one) {
    return -Wound<Physical, NormalAttack>(scene, one) - Wound<Magical, Skill>(scene, one);
}
inline float GetPrana(Scene&, Hero& one) { return one.GetModel().currentMana; }
/// How much of a hit costs him no HP.
inline float GetShield(Scene& scene, Hero& one) {
    const float before = one.GetHp();
    const float damage = scene.Hit(one, scene.FoeOf(one));
    return damage - (before - one.GetHp());
}
template <Kind kind>
float Receive(Scene& scene, Hero& one) {
    scene.Play(1.1);
    float sum = 0;
    for (const Deed& deed : scene.seen) sum += deed.kind == kind && deed.whom == one.GetId() ? deed.amount : 0;
    return sum;
}
inline constexpr Measure Suffer = Receive<Kind::Damage>, GetHealed = Receive<Kind::Healing>;
inline float Sum(Scene& scene, Hero& one) {
    using enum Statistic;
    dynamic_cast<KsatriyaModel&>(*one.model).level = scene.level;  // whatever he has learnt from a victory
    float sum = 0;
    for (const Statistic each : {TotalAttackDamage, TotalAbilityPower, TotalArmor, TotalMagicDefense, TotalMaxHp,
                                 TotalAttackRange, TotalAttackSpeed, TotalCriticalChance}) {
        sum += one.Get(each);
    }
    return sum;
}
inline float GetJourneyTime(Scene& scene, Hero& one) {
    one.CastMantra(0, {}, scene.Bring<MinionModel>(one.GetFaction()).GetId());
    float seconds = 0;
    for (; one.GetState() == ObjectState::Channeling; seconds += 0.05f) scene.Play(0.05);
    return seconds;
}
/// What a hunter's strike does.
inline float HuntHeroes(Scene& scene, Hero& one) {
    const float before = scene.FoeOf(one).damageTaken;
    one.CastMantra(0, {}, scene.FoeOf(one).GetId());
    scene.Play(0.3);
    return scene.FoeOf(one).damageTaken - before;
}
/// What beasts and minions have suffered.
inline float HurtBeasts(Scene& scene, Hero&) {
    float sum = 0;
    for (const Deed& deed : scene.seen) {
        const bool isHero = dynamic_cast<Hero*>(scene.match.field.Find(deed.whom));
        if (deed.kind == Kind::Damage && !isHero) sum += deed.amount;
    }
    return sum;
}
/// What he gets when somebody falls by his hand, after the first blood.
template <ObjectType type>
float GoldOf(Scene& scene, Hero& one) {
    int before = 0;
    for (const int victim : {7, 8}) {
        before = one.GetNetWorth();
        one.killStreak = 0;
        if constexpr (type == ObjectType::Ksatriya) Scene::Kill(*scene.match.GetHeroes()[std::size_t(victim)], one);
        if constexpr (type == ObjectType::Minion) Scene::Kill(scene.Bring<MinionModel>(), one);
        if constexpr (type == ObjectType::Creep) Scene::Kill(scene.Bring<CreepModel>(), one);
    }
    return float(one.GetNetWorth() - before);
}

/// How much stronger skills are than his ability power says, in percent.
inline float Boost(Scene&, Hero& one) {
    const float power = one.Get(Statistic::TotalAbilityPower);
    return power > 0 ? (one.GetPower(0, 1) / power - 1) * 100 : 0;
}
inline float Resist(Scene& scene, Hero& one) {
    const float usual = scene.Hit(one, scene.FoeOf(one), {.type = Pure});
    return (1 - scene.Hit(one, scene.FoeOf(one), {.type = Pure, .isCritical = true}) / usual) * 100;
}
template <DamageType type, Statistic armor>
float Soften(Scene& scene, Hero& one) {
    return 100 - scene.Hit(one, scene.FoeOf(one), {.type = type}) * (100 + one.Get(armor)) / 100;
}
inline float Hunt(Scene& scene, Hero& one) {
    Unit& beast = scene.Bring<CreepModel>();
    const float before = beast.GetHp();
    beast.Suffer({.damage = 100, .type = Pure}, one);
    return before - beast.GetHp();
}
inline float Move(Scene&, Hero& one) { return Length(one.GetPlace()); }
/// Whether he is seen when no hero is near.
inline float IsSeenFromAfar(Scene& scene, Hero& one) {
    for (Hero* each : {&scene.hero, &scene.friendly}) each->PutAt({0, -40});
    scene.Play(0.3);
    return one.IsSeenBy(scene.hero.GetFaction());
}
inline float CastTwice(Scene& scene, Hero& one) {
    Cast(scene, one);
    scene.Play(0.5);
    scene.match.UseArtifact(one, 0);
    return Cast(scene, one);
}

}  // namespace Peers::Promises
