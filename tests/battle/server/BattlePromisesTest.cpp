// Whatever can be worn, learned, cast, found or chosen in a battle does what its player reads: each claim of its text is
// looked for in a match.
#include <gmock/gmock.h>

#include "client/texts/ComboDescriptionDecoder.h"
#include "client/texts/DescriptionText.h"
#include "client/texts/EquipmentText.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/PropertyText.h"
#include "client/texts/SkillDescriptionDecoder.h"
#include "engine/core/App.h"
#include "engine/core/Format.h"
#include "engine/core/ParseNumber.h"
#include "engine/ui/PlainLayout.h"
#include "game/protocol/BattleSetup.pb.h"
#include "game/protocol/Event.pb.h"
#include "game/protocol/GameState.pb.h"
#include "game/protocol/Incremental.pb.h"
#include "game/tables/BuffData.h"
#include "game/tables/EquipmentData.h"
#include "game/tables/KsatriyaData.h"
#include "game/tables/SkillData.h"
#include "game/tables/YantraData.h"
#include "game/units/Creep.h"
#include "game/units/Minion.h"
#include "peers/battle/Match.h"

namespace Peers::Promises {
namespace {

using namespace Game;
using namespace trivanta::game;
using Client::LocalizedParameter;
using enum DamageType;
using enum DamageSourceType;
using Client::DescriptionText::Split;
using Engine::Vec2;
namespace Texts = Client::LocalizedData;

class Scene;
using Measure = float (*)(Scene&, Hero& one);

/// A beast or a minion that only stands there.
struct Dummy final : Unit {
    using Unit::Unit;
    Bounty GetBounty() const override { return {100, 100}; }
    void Act() override {}
    void OnDeath() override { field.Remove(GetId()); }
};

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
        constexpr int Pause = 200'000;
        constexpr Vec2 Places[] = {{0, 0}, {-1.8f, -0.5f}, {0, 1.45f}, {1.45f, 1.45f}};
        do {
            if (hero.GetModel().formId != 0) Kill(hero, enemy);  // so he gets his own body back
            for (Hero* each : All()) {
                each->Steer({0, 1});  // he forgets whom he wanted to strike
                each->Steer({});
                each->SetAttacking(false);
            }
            match.field.now += Pause;
            Play(0.1);
        } while (hero.GetState() != ObjectState::Idle || hero.GetModel().formId != 0);
        for (std::size_t i = 0; i < std::size(Places); ++i) {
            Hero& each = *All()[i];
            dynamic_cast<KsatriyaModel&>(*each.model).level = level;
            each.PutAt(Places[i]);
            each.Turn(i < 2 ? 0 : 180);
            each.RestoreMana(1e6f);
            each.RestoreMana(-each.GetModel().currentMana / 2);
            prana[&each] = each.GetModel().currentMana;
            Strip(each);
            each.Heal(1e6f, each);
            if (!each.IsEnemyOf(hero)) Hurt(each, 0.4f);
            Strip(each);  // of what came because he was hurt
        }
        Play(0.2);  // they see each other
        seen.clear();
    }

    void Play(double seconds) {
        for (int steps = int(std::lround(seconds * 1000 / Battlefield::StepTime)); steps > 0; --steps) {
            for (const Hero* each : All()) {
                armors[each] = {each->Get(Statistic::TotalArmor), each->Get(Statistic::TotalMagicDefense), 0};
            }
            match.field.Step();
            Hear(*match.field.TakeFrame());
        }
    }
    /// Until his combo has ended once.
    void Fight() {
        hero.SetAttacking(true, AttackButtonType::Ksatriya);
        for (int i = 0; i < 100 && seen["damage"].empty(); ++i) Play(0.1);
        hero.SetAttacking(false);
    }
    Hero& FoeOf(const Hero& one) { return one.IsEnemyOf(hero) ? hero : enemy; }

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
    static void Kill(Unit& victim, Hero& by) { victim.Suffer({.damage = 1e6f, .type = Pure}, by); }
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
    /// What came of it, by kind.
    std::map<std::string_view, std::vector<float>> seen;
    /// Against each type of damage, before the latest step.
    std::map<const Hero*, std::array<float, 3>> armors;
    /// All heroes'.
    int level = 1;
    /// What each had at the beginning.
    std::map<const Hero*, float> prana;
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
        setup.mutable_players(5)->set_ksatriya_id(int(KsatriyaId::KSA013));  // with nothing that helps him in need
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

    float shield = 0;
};

void Scene::Hear(const IncrementalFrame& frame) {
    const auto find = [this](int id) -> const Hero* {
        const auto all = All();
        const auto found = std::ranges::find(all, id, &Hero::GetId);
        return found == all.end() ? nullptr : *found;
    };
    for (const Event& event : frame.event()) {
        if (event.has_damaged() && event.damaged().combo_index() != Ours) {
            const Damaged& damaged = event.damaged();
            const Hero* const target = find(damaged.object_id());
            const bool isOwn = target && !target->IsEnemyOf(hero);
            if (isOwn || damaged.damage_source_type() == int(NormalAttack)) continue;
            seen["damage"].push_back(damaged.value() * (1 + armors[target][std::size_t(damaged.damage_type())] / 100));
        } else if (event.has_healed()) {
            if (find(event.healed().object_id())) seen["healing"].push_back(event.healed().value());
        } else if (event.has_shield_value_changed()) {
            const float now = event.shield_value_changed().shield_value();
            seen["shield"].push_back(now - std::exchange(shield, now));
        } else if (event.has_buff_applied()) {
            const Hero* const bearer = find(event.buff_applied().buffable());
            const auto buff = bearer ? bearer->FindBuff(BuffId(event.buff_applied().buff().buff_id())) : nullptr;
            if (buff) seen["seconds"].push_back(float(buff->duration) / 1000);
        }
    }
}

// ---- What can be noticed of a hero ----

template <Statistic statistic, int scale = 1>
float Figure(Scene&, Hero& one) {
    return one.Get(statistic) * scale;
}
/// Metres that he walks away from the others in a second.
float Walk(Scene& scene, Hero& one) {
    const Vec2 before = one.GetPlace();
    one.Steer({0, one.IsEnemyOf(scene.hero) ? 1.0f : -1.0f});
    scene.Play(0.5);
    one.Steer({});
    return Distance(one.GetPlace(), before) * 2;
}
/// Whether he strikes when he is told to.
float Strike(Scene& scene, Hero& one) {
    one.SetAttacking(true, AttackButtonType::Ksatriya);
    scene.Play(0.1);
    one.SetAttacking(false);
    return one.GetState() == ObjectState::Attack;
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
float Hold(Scene& scene, Hero& one) {
    constexpr BuffId stun = BuffId::SKI00101_Stun;
    one.AddBuff(stun, 1, scene.FoeOf(one));
    const auto buff = one.FindBuff(stun);
    const int duration = buff ? buff->duration : 0;
    if (buff) one.RemoveBuff(Buff(*buff));
    return 100 - float(duration) * 100 / (BuffData::GetFloat(stun, BuffParameter::Duration, 1) * 1000);
}

float CountBuffs(Scene&, Hero& one) { return float(one.GetModel().buffList.Count()); }
float WalkFar(Scene& scene, Hero& one) {
    const Vec2 before = one.GetPlace();
    one.Steer({0, one.IsEnemyOf(scene.hero) ? 1.0f : -1.0f});
    scene.Play(2);
    return Distance(one.GetPlace(), before);
}
float Cast(Scene&, Hero& one) {
    one.CastMantra(0, {0, 1});
    return one.GetState() == ObjectState::Mantra;
}
float Approach(Scene& scene, Hero& one) {
    const Hero& foe = scene.FoeOf(one);
    one.PutAt(foe.GetPlace() + Vec2{0, 5});
    scene.Play(0.5);
    return 5 - one.DistanceTo(foe);
}
/// Whether one sees the other, who stands in tall grass or not.
bool Sees(Scene& scene, Hero& one, Hero& other, bool isHidden) {
    if (isHidden) other.PutAt({-2, 8});
    if (isHidden) one.PutAt({-2, 12});
    scene.Play(0.3);
    return other.IsSeenBy(one.GetFaction());
}
float IsSeen(Scene& scene, Hero& one) { return Sees(scene, scene.FoeOf(one), one, false); }
float IsSeenInHiding(Scene& scene, Hero& one) { return Sees(scene, scene.FoeOf(one), one, true); }
float SeesWhoHides(Scene& scene, Hero& one) { return Sees(scene, one, scene.FoeOf(one), true); }
float IsAimedAt(Scene& scene, Hero& one) {
    Hero& foe = scene.FoeOf(one);
    foe.SetAttacking(true, AttackButtonType::Ksatriya);
    scene.Play(0.1);
    return foe.GetTargetId() == one.GetId();
}
float Survive(Scene& scene, Hero& one) {
    Scene::Kill(one, scene.FoeOf(one));
    return one.IsAlive();
}
float Mend(Scene& scene, Hero& one) {
    scene.Hurt(one, 0.3f);
    const float before = one.GetHp();
    one.Heal(100, one);
    return one.GetHp() - before;
}
float Defend(Scene& scene, Hero& one) {
    return -Wound<Physical, NormalAttack>(scene, one) - Wound<Magical, Skill>(scene, one);
}
float GainPrana(Scene& scene, Hero& one) {
    scene.Play(1.5);
    return one.GetModel().currentMana - scene.prana[&one];
}
float GetShield(Scene&, Hero& one) { return one.GetModel().shield; }
float Sum(Scene&, Hero& one) {
    using enum Statistic;
    float sum = 0;
    for (const Statistic each : {TotalAttackDamage, TotalAbilityPower, TotalArmor, TotalMagicDefense, TotalMaxHp,
                                 TotalAttackRange, TotalAttackSpeed, TotalCriticalChance}) {
        sum += one.Get(each);
    }
    return sum;
}
float GetJourneyTime(Scene&, Hero& one) {
    return MantraData::GetFloat(one.FindMantra(0)->mantraId, MantraParameter::ChannellingTime);
}
float HuntHeroes(Scene& scene, Hero& one) {
    const float before = scene.FoeOf(one).damageTaken;
    one.CastMantra(0, {}, scene.FoeOf(one).GetId());
    scene.Play(0.3);
    return scene.FoeOf(one).damageTaken - before;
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
float Boost(Scene&, Hero& one) {
    const float power = one.Get(Statistic::TotalAbilityPower);
    return power > 0 ? (one.GetPower(0, 1) / power - 1) * 100 : 0;
}
float Resist(Scene& scene, Hero& one) {
    const float usual = scene.Hit(one, scene.FoeOf(one), {.type = Pure});
    return (1 - scene.Hit(one, scene.FoeOf(one), {.type = Pure, .isCritical = true}) / usual) * 100;
}
template <DamageType type, Statistic armor>
float Soften(Scene& scene, Hero& one) {
    return 100 - scene.Hit(one, scene.FoeOf(one), {.type = type}) * (100 + one.Get(armor)) / 100;
}
float Hunt(Scene& scene, Hero& one) {
    Unit& beast = scene.Bring<CreepModel>();
    const float before = beast.GetHp();
    beast.Suffer({.damage = 100, .type = Pure}, one);
    return before - beast.GetHp();
}
float Move(Scene&, Hero& one) { return Length(one.GetPlace()); }
/// Whether he is seen when no hero is near.
float IsSeenFromAfar(Scene& scene, Hero& one) {
    for (Hero* each : {&scene.hero, &scene.friendly}) each->PutAt({0, -40});
    scene.Play(0.3);
    return one.IsSeenBy(scene.hero.GetFaction());
}
float CastTwice(Scene& scene, Hero& one) {
    Cast(scene, one);
    scene.Play(0.5);
    scene.match.UseArtifact(one, 0);
    return Cast(scene, one);
}

// ---- What texts say ----

/// A text as its player reads it, in small letters, with "#" for each amount. "60 (+35.5)" is one, and 95.5.
class Words {
public:
    explicit Words(std::string_view text);

    /// Whether one of several phrases is there. Those that begin with "^" are the first words.
    bool Have(std::string_view phrases) const {
        return std::ranges::any_of(Split(phrases, '|'), [this](std::string_view phrase) {
            return phrase[0] == '^' ? words.starts_with(phrase.substr(1)) : words.find(phrase) != words.npos;
        });
    }
    /// The amounts in several phrases, wherever they stand.
    std::vector<float> Find(std::string_view phrases) const;
    /// As it stands there, without colours.
    const std::string& Get() const { return plain; }
    /// With "#" for its amounts.
    const std::string& GetPattern() const { return words; }

private:
    std::string plain, words;
    std::vector<float> amounts;
};

Words::Words(std::string_view text) {
    while (!text.empty()) {
        if (text[0] == '<') {
            text.remove_prefix(text.find('>') + 1);
            continue;
        }
        std::size_t length = 1;
        const bool isSigned = text.size() > 1 && (text[0] == '+' || text[0] == '-') && std::isdigit(text[1]);
        if (isSigned || std::isdigit(text[0])) {
            length = std::min(text.find_first_not_of("0123456789.", 1), text.size());
            if (text[length - 1] == '.') --length;  // a sentence ends
            const float amount = *Engine::ParseNumber<float>(text.substr(text[0] == '+', length - (text[0] == '+')));
            if (text[0] == '+' && words.ends_with("# (")) {
                words.resize(words.size() - 2);
                amounts.back() += amount;
                ++length;
            } else {
                words += '#';
                amounts.push_back(amount);
            }
        } else if (text[0] != ' ' || !words.ends_with(' ')) {
            words += char(std::tolower(text[0]));
        }
        if (text[0] != ' ' || !plain.ends_with(' ')) plain += text.substr(0, length);
        text.remove_prefix(length);
    }
}

std::vector<float> Words::Find(std::string_view phrases) const {
    std::vector<float> found;
    for (std::string_view phrase : Split(phrases, '|')) {
        const bool isFirst = phrase[0] == '^';
        phrase.remove_prefix(isFirst);
        const std::size_t place = phrase.find('#');
        for (std::size_t at = 0; place != phrase.npos && (at = words.find(phrase, at)) != words.npos; ++at) {
            if (isFirst && at > 0) break;
            const auto end = words.begin() + std::ptrdiff_t(at + place);
            found.push_back(amounts[std::size_t(std::count(words.begin(), end, '#'))]);
        }
    }
    return found;
}

enum class Whom { Himself, Foe, Friend };
using enum Whom;

/// Figures by their names, and by how much they change: in points, or in parts of what he has.
const struct {
    const char* phrases;
    Measure measure;
    bool isPart = false;
} Figures[] = {
    {"^hp #|^max hp #", Figure<Statistic::TotalMaxHp>},
    {"^max hp #%", Figure<Statistic::TotalMaxHp>, true},
    {"^prana #|^max prana #", Figure<Statistic::TotalMaxMana>},
    {"^hp regen #", Figure<Statistic::TotalHpRegen>},
    {"^hp recovery #%", Figure<Statistic::TotalHpRegen>, true},
    {"^prana regen #", Figure<Statistic::TotalManaRegen>},
    {"^attack damage #%", Figure<Statistic::TotalAttackDamage>, true},
    {"^attack damage #", Figure<Statistic::TotalAttackDamage>},
    {"^ability power #%", Boost},
    {"^ability power #", Figure<Statistic::TotalAbilityPower>},
    {"^attack speed #%", Figure<Statistic::TotalAttackSpeed>, true},
    {"^armor #", Figure<Statistic::TotalArmor>},
    {"^magic defense #", Figure<Statistic::TotalMagicDefense>},
    {"^speed #%", Figure<Statistic::BuffMovementSpeedPercentage>},
    {"^movement speed #%", Figure<Statistic::TotalMovementSpeed, 100>, true},
    {"^movement speed #", Figure<Statistic::TotalMovementSpeed, 100>},
    {"^cooldown reduction #%", Figure<Statistic::TotalCooldownReduction, 100>},
    {"^critical chance #%", Figure<Statistic::TotalCriticalChance>},
    {"^critical damage #%", Figure<Statistic::TotalCriticalDamage, 100>},
    {"^critical resistance #%", Resist},
    {"^lifesteal #%", Drain<Physical, NormalAttack>},
    {"^spell vamp #%", Drain<Magical, Skill>},
    {"^armor penetration #", Pierce<Physical, Statistic::TotalArmor>},
    {"^magic penetration #", Pierce<Magical, Statistic::TotalMagicDefense>},
    {"^status resistance #%", Hold},
    {"^physical reduction #%", Soften<Physical, Statistic::TotalArmor>},
    {"^#% less damage", Soften<Magical, Statistic::TotalMagicDefense>},
    {"^damage to beasts #%", Hunt},
    {"^all strengths #%", Figure<Statistic::TotalMaxHp>, true},
};

/// What changes for more or for less. 0: what is so then, whatever it was before.
const struct {
    const char* phrases;
    Whom whom;
    Measure measure;
    int sign;
} Changes[] = {
    {"^not ready yet|^marked|^collected so far", Himself, CountBuffs, 1},
    {"^turns enemies around you to stone|^hurts heroes, too, and slows", Foe, Walk, -1},
    {"^one enemy can't use skills", Foe, Cast, -1},
    {"^shows who hides", Foe, IsSeenInHiding, 1},
    {"^lights an area", Foe, IsSeenFromAfar, 1},
    {"^mantra refresh", Himself, CastTwice, 1},
    {"^slower|^can't walk|^can't do anything|^thrown |^stun ", Himself, Walk, -1},
    {"^faster|^rides a mount|run faster|travel faster", Himself, Walk, 1},
    {"^can't attack|^can't do anything|^stun ", Himself, Strike, -1},
    {"^can't use skills|^can't do anything|^stun |^silence ", Himself, Cast, -1},
    {"^can't go far", Himself, WalkFar, -1},
    {"^follow", Himself, Approach, 1},
    {"^seen by the enemy|^can't hide", Himself, IsSeenInHiding, 1},
    {"^sees who hides|^vision", Himself, SeesWhoHides, 1},
    {"^can't be seen", Himself, IsSeen, -1},
    {"can't be stopped|you can't be stunned", Himself, Hold, 1},
    {"can't die|saves you from death", Himself, Survive, 0},
    {"^can't be hurt|^out of the fight|^attacks can't hurt|^physical immunity", Himself, Wound<Physical, NormalAttack>,
     -1},
    {"^can't be hurt|^out of the fight|^magic can't hurt|^magic immunity", Himself, Wound<Magical, Skill>, -1},
    {"^can't be aimed at", Himself, IsAimedAt, -1},
    {"^attacks more slowly", Himself, Figure<Statistic::TotalAttackSpeed>, -1},
    {"^attacks faster|quickens your attacks|attack faster|harder and faster", Himself,
     Figure<Statistic::TotalAttackSpeed>, 1},
    {"^longer reach", Himself, Figure<Statistic::TotalAttackRange>, 1},
    {"^attacks hit all around", Himself, Figure<Statistic::TotalNormalAttackAoE>, 1},
    {"^heals less", Himself, Mend, -1},
    {"^recovers sooner", Himself, Figure<Statistic::TotalHpRegen>, 1},
    {"you hit heal less", Foe, Mend, -1},
    {"skills are ready sooner", Himself, Figure<Statistic::TotalCooldownReduction>, 1},
    {"prana that you lack|prana comes back|^restores prana", Himself, GainPrana, 1},
    {"burn the target's prana", Foe, GainPrana, -1},
    {"^attacks restore hp|^attacks heal you|heal more by attacking", Himself, Drain<Physical, NormalAttack>, 1},
    {"^skills restore hp|^skills that hurt heal you", Himself, Drain<Magical, Skill>, 1},
    {"^a shield takes the damage", Himself, GetShield, 1},
    {"^weaker defense", Himself, Defend, -1},
    {"^stronger defense|takes less damage|take less damage|hardens your armor", Himself, Defend, 1},
    {"^more hp", Himself, Figure<Statistic::TotalMaxHp>, 1},
    {"^more critical hits|makes the next one likelier", Himself, Figure<Statistic::TotalCriticalChance>, 1},
    {"critical hits hurt more", Himself, Figure<Statistic::TotalCriticalDamage>, 1},
    {"^attacks harder|attack harder|strengthens your attacks", Himself, Figure<Statistic::TotalAttackDamage>, 1},
    {"^stronger magic|strengthens the next ones|attacks and skills", Himself, Figure<Statistic::TotalAbilityPower>, 1},
    {"^stronger|you stronger|item stronger|gift every minute", Himself, Sum, 1},
    {"strengthens friends", Friend, Sum, 1},
    {"skills slow the enemies", Foe, Walk, -1},
    {"journey begins sooner|journey that begins sooner", Himself, GetJourneyTime, -1},
    {"strike hurts heroes", Himself, HuntHeroes, 1},
    {"takes the hero to a friend|takes you |^teleportation", Himself, Move, 1},
    {"more gold from heroes", Himself, GoldOf<ObjectType::Ksatriya>, 1},
    {"more gold from minions", Himself, GoldOf<ObjectType::Minion>, 1},
    {"more gold for friends", Friend, GoldOf<ObjectType::Minion>, 1},
    {"more gold from beasts", Himself, GoldOf<ObjectType::Creep>, 1},
};

/// What comes at once or bit by bit.
const struct {
    const char *phrases, *kind;
} Deeds[] = {
    {"deals # damage|for # damage|: # damage|# more damage|^# damage each|up to #", "damage"},
    {"extra damage|heavy damage|burns enemies|poison|gives back a fifth|^loses hp|^hurts heroes", "damage"},
    {"by # hp|^# hp each|^heals friends|^heals you|^heals all|^healing|^restores hp|you heal.|heals you.", "healing"},
    {"shields friends", "shield"},
    {"get a shield", "shield"},
    {"^shield #|against #", "shield"},
    {"for # seconds|(# s)", "seconds"},
};

/// When things happen by themselves.
const struct {
    const char* phrases;
    void (*come)(Scene&);
} Moments[] = {
    {"critical hit ", [](Scene& s) { s.Hit(s.enemy, s.hero, {.isCritical = true}); }},
    {"skill that hit|skills that hit|skill deals|skills slow|skills poison|prana that you lack",
     [](Scene& s) { s.Hit(s.enemy, s.hero, {.type = Magical, .from = Skill}); }},
    {"hit deals|hits poison|hits burn|hits make|enemies you hit", [](Scene& s) { s.Hit(s.enemy, s.hero); }},
    {"hit that you take|once hurt|damage of attacks", [](Scene& s) { s.Hit(s.hero, s.enemy); }},
    {"badly hurt|in need", [](Scene& s) { s.Hurt(s.hero, 0.45f); }},
    {"you defeat makes you run|victory|on the hunt", [](Scene& s) { Scene::Kill(s.other, s.hero); }},
    {"beasts make|each beast", [](Scene& s) { Scene::Kill(s.Bring<CreepModel>(), s.hero); }},
    {"new level", [](Scene& s) { s.hero.GainExperience(500); }},
    {"away from the fight", [](Scene& s) { s.Play(6); }},
    {"friends around you.|burns enemies|every minute", [](Scene& s) { s.Play(6); }},
};

/// One thing that a text says, and of whom.
struct Claim {
    Words words;
    Whom whom = Himself;
};

/// "Hits one enemy for 60 damage. Enemies: stun (1 s), speed -20% (2 s)." makes three claims.
std::vector<Claim> ReadClaims(std::string_view line) {
    if (const std::size_t title = line.find(" : "); title != line.npos) line.remove_prefix(title + 3);
    std::vector<Claim> claims;
    for (const std::string_view beginning : {"Enemies: ", "The hero: ", "The hero and friends "}) {
        const std::size_t begin = line.rfind(beginning);
        if (begin == line.npos) continue;
        std::string_view list = line.substr(line.find(": ", begin) + 2);
        list = list.substr(0, list.find(". "));
        for (std::string_view rest = list; !rest.empty();) {
            const std::size_t end = std::min(rest.find(", "), rest.size());
            claims.push_back({Words(rest.substr(0, end)), beginning[0] == 'E' ? Foe : Himself});
            rest.remove_prefix(std::min(end + 2, rest.size()));
        }
    }
    const std::size_t lists =
        std::min({line.find("Enemies: "), line.find("The hero: "), line.find("The hero and friends ")});
    if (lists != 0 && !line.empty()) claims.push_back({Words(line.substr(0, lists))});
    return claims;
}

struct BattlePromisesTest : testing::Test {
    using Act = std::function<void(Scene&)>;

    /// Looks for all that a text claims of an act. `usual` is a match without what can't be taken off.
    void Compare(const std::string& name, const std::string& text, Scene& scene, const Act& act, Scene& usual,
                 Whom bearer = Himself);
    void Compare(const std::string& name, const std::string& text, Scene& scene, const Act& act) {
        Compare(name, text, scene, act, scene);
    }
    void CompareSkills(KsatriyaId id);

    Engine::App app;
    /// A line for each disagreement.
    std::string report;
};

/// "Lifesteal : +5%" is a figure, and no title with a sentence.
std::vector<std::string> Lines(const std::string& text) {
    std::vector<std::string> lines;
    for (const std::string_view line : Split(text, '\n')) lines.push_back(Engine::Fill(line, {{" : +", " +"}}));
    return lines;
}
float Total(const std::vector<float>& amounts) { return std::accumulate(amounts.begin(), amounts.end(), 0.0f); }
bool IsAbout(float came, float told) { return std::abs(came - told) <= std::max(0.3f, std::abs(told) * 0.03f); }

void BattlePromisesTest::Compare(const std::string& name, const std::string& text, Scene& scene, const Act& act,
                                 Scene& usual, Whom bearer) {
    for (const std::string& line : Lines(text)) {
        const Words all(line);
        if (all.Get().empty()) continue;
        const std::vector<Claim> claims = ReadClaims(line);
        bool isUnderstood = false;
        const auto compare = [&](const Words& told, bool isKept, const std::string& came) {
            isUnderstood = true;
            if (!isKept) report += fmt::format("{}: \"{}\", but {}\n", name, told.Get(), came);
        };
        const auto begin = [&](Scene& where, bool isOn) {
            where.Rest();
            if (isOn) act(where);
            for (const auto& [phrases, come] : Moments) {
                if (all.Have(phrases)) come(where);
            }
        };
        const auto take = [&](Scene& where, bool isOn, Whom whom, Measure measure) {
            Hero& bearing = bearer == Foe ? where.enemy : where.hero;
            Hero& one = whom == Himself ? bearing : whom == Foe ? where.FoeOf(bearing) : where.friendly;
            const auto key = std::tuple(measure, &one, all.Get());
            const auto known = where.usual.find(key);
            if (!isOn && known != where.usual.end()) return known->second;
            begin(where, isOn);
            // What a skill gives may need a moment to arrive.
            for (int i = 0; i < 10 && isOn && all.Have("(# s)") && CountBuffs(where, one) == 0; ++i) where.Play(0.2);
            const float measured = measure(where, one);
            if (!isOn) where.usual[key] = measured;
            return measured;
        };

        std::map<std::pair<Whom, Measure>, std::pair<float, const Claim*>> told;
        for (const Claim& claim : claims) {
            for (const auto& [phrases, measure, isPart] : Figures) {
                const std::vector<float> amounts = claim.words.Find(phrases);
                if (amounts.empty()) continue;
                auto& [sum, latest] = told[{claim.whom, measure}];
                sum += amounts[0] * (isPart ? take(usual, false, claim.whom, measure) / 100 : 1);
                latest = &claim;
                break;
            }
        }
        for (const auto& [figure, sum] : told) {
            const float before = take(usual, false, figure.first, figure.second);
            const float came = take(scene, true, figure.first, figure.second) - before;
            compare(sum.second->words, IsAbout(came, sum.first), fmt::format("{} comes to {}", before, before + came));
        }
        for (const auto& [words, of] : claims) {
            for (const auto& [phrases, whom, measure, sign] : Changes) {
                if (!words.Have(phrases)) continue;
                isUnderstood = true;
                const auto proof = std::pair(measure, name.substr(0, name.find(' ')) + words.GetPattern());
                if (scene.proven.contains(proof)) continue;
                const float before = take(usual, false, of == Foe ? Foe : whom, measure);
                const float after = take(scene, true, of == Foe ? Foe : whom, measure);
                const bool isKept = sign == 0 ? after > 0 : (after - before) * float(sign) > 0.01f;
                compare(words, isKept, fmt::format("{} comes to {}", before, after));
                if (isKept) scene.proven.insert(proof);
            }
        }

        struct Expected {
            const Words& words;
            const char* kind;
            std::vector<float> amounts;
        };
        std::vector<Expected> deeds;
        for (const Claim& claim : claims) {
            for (const auto& [phrases, kind] : Deeds) {
                if (claim.words.Have(phrases)) deeds.push_back({claim.words, kind, claim.words.Find(phrases)});
            }
        }
        const auto hasCome = [&scene](const Expected& deed) {
            const std::vector<float>& came = scene.seen[deed.kind];
            return !came.empty() && std::ranges::all_of(deed.amounts, [&](float amount) {
                return IsAbout(Total(came), amount) ||
                       std::ranges::any_of(came, [=](float each) { return IsAbout(each, amount); });
            });
        };
        if (!deeds.empty()) begin(scene, true);
        constexpr double Longest = 8, Glance = 0.2;
        for (double time = 0; time < Longest && !std::ranges::all_of(deeds, hasCome); time += Glance)
            scene.Play(Glance);
        for (const Expected& deed : deeds) {
            compare(deed.words, hasCome(deed),
                    fmt::format("[{}] {}", fmt::join(scene.seen[deed.kind], " "), deed.kind));
        }
        if (!isUnderstood) compare(all, false, "nobody knows what that means");
    }
}

// ---- What there is ----

void Nothing(Scene&) {}

TEST_F(BattlePromisesTest, OfItems) {
    constexpr int Hunting = 4;
    for (const bool areForHunters : {false, true}) {
        const MantraId mantra = areForHunters ? MantraId::MAN002 : MantraId::MAN001;
        Scene usual(KsatriyaId::KSA006, mantra);
        for (const EquipmentId item : Engine::ValuesOf<EquipmentId>()) {
            if (item == EquipmentId::NONE || areForHunters != (int(item) / 1000 == Hunting)) continue;
            Scene scene(KsatriyaId::KSA006, mantra);
            scene.hero.EarnGold(9999);
            scene.hero.Buy(item);
            Compare(Texts::GetEquipmentString(item, LocalizedParameter::Name), Client::DescribeEquipment(item), scene,
                    Nothing, usual);
        }
    }
    EXPECT_EQ(report, "");
}

TEST_F(BattlePromisesTest, OfRunes) {
    constexpr int Highest = 10;
    Scene usual(KsatriyaId::KSA006);
    const auto compare = [&](auto rune, const std::string& text, const std::vector<int>& slots) {
        Scene scene(KsatriyaId::KSA006, MantraId::MAN005, slots);
        Compare(Texts::GetRuneString(rune, LocalizedParameter::Name), text, scene, Nothing, usual);
    };
    for (const RuneId rune : Engine::ValuesOf<RuneId>()) {
        if (YantraData::GetRuneLevel(int(rune)) != Highest) continue;
        std::string text;
        for (const RuneParameter figure : YantraData::GetParameters(rune)) {
            text += Engine::Format("\n{0} +{1}{2}", Client::GetPropertyName(DescriptionOf(figure)),
                                   YantraData::GetFloat(rune, figure),
                                   YantraData::IsParameterPercentage(figure) ? "%" : "");
        }
        compare(rune, text, {0, int(rune)});
    }
    for (const WhiteRuneId rune : Engine::ValuesOf<WhiteRuneId>()) {
        if (rune == WhiteRuneId::NONE) continue;
        compare(rune, Texts::GetRuneString(rune, LocalizedParameter::Description), {int(rune)});
    }
    EXPECT_EQ(report, "");
}

TEST_F(BattlePromisesTest, OfBuffs) {
    Scene scene(KsatriyaId::KSA006);
    for (const BuffId buff : BuffData::GetAll()) {
        if (HasFlag(BuffData::GetEnum<BuffFlag>(buff, BuffParameter::Flag), BuffFlag::Hidden)) continue;
        const bool isBad =
            BuffData::GetEnum<BuffDisposition>(buff, BuffParameter::Disposition) == BuffDisposition::Negative;
        const auto add = [=](Scene& s) {
            Hero& one = isBad ? s.enemy : s.hero;
            const auto [x, y] = one.GetPlace();
            one.AddBuff(buff, 1, s.hero, {x, y, 9});
        };
        Compare(TextOf(buff), Texts::GetBuffString(buff, LocalizedParameter::Description), scene, add, scene,
                isBad ? Foe : Himself);
    }
    EXPECT_EQ(report, "");
}

TEST_F(BattlePromisesTest, OfMantras) {
    using enum MantraId;
    const std::map<MantraId, std::pair<MantraId, EquipmentId>> better{{MAN201, {MAN001, EquipmentId::EQU3105}},
                                                                      {MAN202, {MAN002, EquipmentId::EQU4001}}};
    for (const MantraId mantra : Engine::ValuesOf<MantraId>()) {
        if (mantra == NONE) continue;
        const auto made = better.find(mantra);
        const MantraId chosen = made == better.end() ? mantra : made->second.first;
        Scene scene(KsatriyaId::KSA006, chosen), usual(KsatriyaId::KSA006, chosen);
        scene.hero.EarnGold(9999);
        if (made != better.end()) scene.hero.Buy(made->second.second);
        const auto cast = [=](Scene& s) {
            const Ability ability(MantraData::GetData(mantra), 1);
            const Faction own = s.hero.GetFaction();
            const Unit& target = ability.IsForOne() ? s.Bring<MinionModel>(own)
                                 : mantra == MAN002 ? s.Bring<CreepModel>()
                                                    : s.enemy;
            s.hero.CastMantra(mantra == MAN101 ? 2 : mantra == MAN102 ? 1 : 0, {}, target.GetId());
            s.Play(0.3 + ability.channelTime / 1000.0);
        };
        Compare(TextOf(mantra), Texts::GetMantraString(mantra, LocalizedParameter::Description), scene, cast, usual);
    }
    EXPECT_EQ(report, "");
}

TEST_F(BattlePromisesTest, OfArtifacts) {
    Scene scene(KsatriyaId::KSA006);
    for (const ArtifactId artifact : Engine::ValuesOf<ArtifactId>()) {
        if (artifact == ArtifactId::None) continue;
        const auto use = [=](Scene& s) {
            s.hero.TakeArtifact(artifact);
            if (artifact == ArtifactId::MantraRefresh) return;  // there has to be something to refresh
            s.match.UseArtifact(s.hero, s.friendly.GetId());
            if (artifact == ArtifactId::Teleportation) s.Play(3.1);
        };
        Compare(TextOf(artifact), Engine::LabelOf(TextOf(artifact)), scene, use);
    }
    EXPECT_EQ(report, "");
}

void BattlePromisesTest::CompareSkills(KsatriyaId id) {
    Scene scene(id);
    Hero& hero = scene.hero;
    hero.EarnGold(5000);
    hero.Buy(EquipmentId::EQU1101);  // ability power
    hero.GainExperience(1e6f);
    scene.level = hero.GetModel().level;
    auto& model = dynamic_cast<KsatriyaModel&>(*hero.model);
    std::vector<SkillId> skills;
    for (const auto snapshot = scene.match.MakeSnapshot(); const auto& object : snapshot.object_network_data()) {
        if (object.object_type() == int(ObjectType::Skill) && object.owner_id() == hero.GetId()) {
            skills.push_back(SkillId(object.skill_id()));
        }
    }

    const auto cast = [](Scene& s, int slot) {
        const auto skill = s.hero.FindSkill(slot);
        const Ability ability(SkillData::GetData(skill->skillId), skill->level);
        const int target = (ability.IsHelp() ? s.friendly : s.enemy).GetId();
        s.hero.CastSkill(slot, {}, target);
        if (ability.chargeTime == 0) return;
        s.Play(1);  // and once more, with all his strength
        skill->cooldownFinishedTimestamp = 0;
        s.hero.ChargeSkill(slot, true);
        s.Play(ability.chargeTime / 1000.0);
        s.hero.CastSkill(slot, {}, target);
    };
    const auto fight = [](Scene& s) { s.Fight(); };
    constexpr int Highest = 6, Ultimate = 2, Passive = 3;
    for (int level = 1; level <= Highest; ++level) {
        for (int slot = 0; slot < Passive; ++slot) hero.RaiseSkill(slot);
        for (const SkillId skill : skills) {
            const int slot = int(skill) % 10 - 1;
            const bool isRaksatriyas = int(skill) / 100 == int(KsatriyaId::RAKSATRIYA);
            const bool isFollowing = int(skill) / 10 % 10 > 0, hasOtherBody = int(id) == 5 || int(id) == 22;
            scene.Rest();
            if (hero.FindSkill(std::min(slot, Ultimate))->level != level) continue;
            if (isRaksatriyas && (id != KsatriyaId::KSA001 || level > 1)) continue;
            const auto changeBody = [=](Scene& s) {
                if (isRaksatriyas) s.hero.Transform();
                if (!isFollowing || !hasOtherBody) return;
                cast(s, Ultimate);
                s.Play(2.5);
            };
            const auto act = [=](Scene& s) {
                changeBody(s);
                const bool isForNeed = SkillData::GetFloat(skill, SkillParameter::HPThreshold) > 0;
                slot < Passive ? cast(s, slot) : isForNeed ? s.Hurt(s.hero, 0.45f) : s.Fight();
            };
            changeBody(scene);
            Compare(fmt::format("{} {}", TextOf(skill), level),
                    Client::SkillDescriptionDecoder::Describe(skill, level, &model), scene, act);
        }
    }
    scene.Rest();
    Compare("the combo of " + TextOf(id), Client::ComboDescriptionDecoder::Describe(ComboId(int(id)), &model), scene,
            fight);
}

TEST_F(BattlePromisesTest, OfHeroes) {
    for (const KsatriyaId id : Engine::ValuesOf<KsatriyaId>()) {
        if (int(id) > 0 && (int(id) < 50 || int(id) == 901)) CompareSkills(id);
    }
    EXPECT_EQ(report, "");
}

}  // namespace
}  // namespace Peers::Promises
