// Whatever can be worn, learned, cast, found or chosen in a battle does what its player reads. Each sentence of its text
// stands in a table here, with what shows that it is true, and is looked for in a match. What stands in none fails.
#include <gmock/gmock.h>

#include "client/texts/ComboDescriptionDecoder.h"
#include "client/texts/DescriptionText.h"
#include "client/texts/EquipmentText.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/PropertyText.h"
#include "client/texts/SkillDescriptionDecoder.h"
#include "engine/core/App.h"
#include "engine/core/Format.h"
#include "engine/core/LowerCase.h"
#include "engine/core/ParseNumber.h"
#include "engine/ui/PlainLayout.h"
#include "game/protocol/GameState.pb.h"
#include "game/tables/EquipmentData.h"
#include "game/tables/YantraData.h"
#include "tests/battle/server/Scene.h"

namespace Peers::Promises {
namespace {

using Client::LocalizedParameter;
using Client::DescriptionText::Split;
namespace Texts = Client::LocalizedData;

// ---- What texts say ----

/// A text without colours. "Lifesteal : +5%" is a figure, and no title with a sentence.
std::string Plain(const std::string& text) {
    std::string plain;
    for (std::size_t i = 0; i < text.size(); ++i) {
        if (text[i] == '<') {
            // The loop's own step then passes the closing bracket, so the tag vanishes whole, and
            // the spaces before and after it run together into one.
            i = text.find('>', i);
        } else if (text[i] != ' ' || !plain.ends_with(' ')) {
            plain += text[i];
        }
    }
    // ReadClaims throws away what stands before " : " as a title, so a colon in front of an amount
    // has to go first. "Lifesteal : +5%" becomes "Lifesteal +5%", which Words turns into
    // "lifesteal #%" as it stands in Figures.
    return Engine::Fill(plain, {{" : +", " +"}});
}

/// A part of a text in small letters, with "#" for each amount. "60 (+35.5)" is one, and 95.5.
struct Words {
    explicit Words(std::string_view text);

    /// Whether that is one of several sentences.
    bool Are(std::string_view sentences) const {
        // The whole pattern has to be equal to one of the sentences; a part of it is not enough. A
        // new wording in a text therefore needs its own entry in a table, in small letters and
        // with "#" for each amount.
        return std::ranges::any_of(Split(sentences, '|'), [this](std::string_view each) { return each == pattern; });
    }

    /// As it stands there.
    std::string plain;
    // What the tables are compared with. ReadClaims cuts the time off its end, so after that it
    // may be shorter than `plain`.
    std::string pattern;
    // In the order of the "#" in the pattern. The tables rely on that order, since they take
    // amounts by their index.
    std::vector<float> amounts;
};

// Takes one character at a time, or one whole number. "60 (+35.5) damage" gives "#" and 60, then "
// (", and at "+35.5" the pattern ends with "# (": that end is cut back to "#", the amount grows to
// 95.5 and the closing bracket is swallowed. What is left is "# damage" with a single amount.
Words::Words(std::string_view text) : plain(text) {
    while (!text.empty()) {
        std::size_t length = 1;
        const bool isSigned = text.size() > 1 && (text[0] == '+' || text[0] == '-') && std::isdigit(text[1]);
        if (isSigned || std::isdigit(text[0])) {
            // Looks from the second character on, since the first may be a sign. Dots count as
            // part of a number, so the full stop at the end of a sentence has to be gone before;
            // ReadClaims sees to that.
            length = std::min(text.find_first_not_of("0123456789.", 1), text.size());
            // A plus is left out of what is parsed and a minus is kept: "+5" gives 5, "-20" gives
            // -20. Both are "#" in the pattern, so one entry in a table serves gains and losses.
            const float amount = *Engine::ParseNumber<float>(text.substr(text[0] == '+', length - (text[0] == '+')));
            if (text[0] == '+' && pattern.ends_with("# (")) {
                pattern.resize(pattern.size() - 2);
                amounts.back() += amount;
                ++length;
            } else {
                pattern += '#';
                amounts.push_back(amount);
            }
        } else {
            pattern += Engine::LowerCase(text[0]);
        }
        text.remove_prefix(length);
    }
}

// Seen from whoever bears the thing: for a harmful buff on the enemy, Himself is that enemy.
// Line::Find turns these into heroes of the scene.
enum class Whom { Himself, Friend, Friends, Foe, Foes };
using enum Whom;

/// One thing that a text says, of whom, and for how many seconds.
struct Claim {
    Words words;
    // A sentence outside a list leaves this at Himself, and the row that it matches in Changes or
    // Deeds tells who is meant.
    Whom whom = Himself;
    /// Whether it stands in a list of what somebody gets.
    bool isListed = false;
    // Taken from "(2 s)" at the end of an entry in a list. It stays 0 where no time is told or
    // where it lasts "for good", and then no time is looked for.
    float seconds = 0;
};

/// The beginnings of sentences that list what somebody gets.
constexpr std::pair<std::string_view, Whom> Lists[] = {
    {"Enemies: ", Foes},
    {"Enemies near: ", Foes},
    {"Enemies there: ", Foes},
    {"The ground burns: ", Foes},
    {"The hero leaves a trail: ", Foes},
    {"The hero: ", Himself},
    {"Both: ", Friends},
    {"The hero and friends near: ", Friends},
    {"The hero and friends there: ", Friends},
};

/// "Hits one enemy for 60 damage. Enemies: stun (1 s), speed -20% (2 s)." makes three claims.
std::vector<Claim> ReadClaims(std::string_view line) {
    // First the title goes, then the last full stop, then the line is cut at each ". ". A dot
    // within a number is followed by a digit, so "0.5 s" stays in one piece.
    if (const std::size_t title = line.find(" : "); title != line.npos) line.remove_prefix(title + 3);
    if (line.ends_with('.')) line.remove_suffix(1);
    std::vector<Claim> claims;
    while (!line.empty()) {
        const std::size_t end = std::min(line.find(". "), line.size());
        std::string_view sentence = line.substr(0, end);
        line.remove_prefix(std::min(end + 2, line.size()));
        // Without one of the known beginnings the sentence is one claim as a whole, commas
        // included. With one, each entry between commas becomes a claim about the same people.
        const auto list =
            std::ranges::find_if(Lists, [=](const auto& each) { return sentence.starts_with(each.first); });
        if (list == std::end(Lists)) {
            claims.push_back({Words(sentence)});
            continue;
        }
        sentence.remove_prefix(list->first.size());
        while (!sentence.empty()) {
            const std::size_t comma = std::min(sentence.find(", "), sentence.size());
            Claim& claim = claims.emplace_back(Words(sentence.substr(0, comma)), list->second, true);
            sentence.remove_prefix(std::min(comma + 2, sentence.size()));
            std::string& pattern = claim.words.pattern;
            // "(for good)" is cut off and leaves the time at 0. The check after it looks for "(#
            // s)": "speed -20% (2 s)" comes here as "speed #% (# s)" with -20 and 2, and leaves as
            // "speed #%" with -20 and a time of 2. The time is the last amount, so it has to be
            // taken off the back, or the tables would read it as a figure.
            if (pattern.ends_with(" (for good)")) pattern.resize(pattern.rfind(" ("));
            if (!pattern.ends_with(" (# s)")) continue;
            pattern.resize(pattern.rfind(" ("));
            claim.seconds = claim.words.amounts.back();
            claim.words.amounts.pop_back();
        }
    }
    return claims;
}

/// Figures by their names, and by how much they change: in points, or in parts of what he has.
const struct {
    // A sentence found here has one amount that counts, the first. Rows with `isPart` take it as a
    // percentage of what is measured without the thing: "attack damage +10%" with 200 before has
    // to add 20. The other rows compare the number with the difference as it is, even where the
    // text has a percent sign.
    const char* sentences;
    Measure measure;
    bool isPart = false;
} Figures[] = {
    {"hp #|max hp #", Figure<Statistic::TotalMaxHp>},
    {"max hp #%|all strengths #%", Figure<Statistic::TotalMaxHp>, true},
    {"prana #|max prana #", Figure<Statistic::TotalMaxMana>},
    {"hp regen #", Recover},
    {"hp recovery #%", Recover, true},
    {"prana regen #", RecoverPrana},
    {"attack damage #%", AttackDamage, true},
    {"attack damage #", AttackDamage},
    {"ability power #%", Boost},
    {"ability power #", Figure<Statistic::TotalAbilityPower>},
    {"attack speed #%", AttackSpeed, true},
    {"armor #", Figure<Statistic::TotalArmor>},
    {"magic defense #", Figure<Statistic::TotalMagicDefense>},
    {"speed #%", Figure<Statistic::BuffMovementSpeedPercentage>},
    {"movement speed #%", Speed, true},
    {"movement speed #", Speed},
    {"cooldown reduction #%", Haste},
    {"critical chance #%", CriticalChance},
    {"critical damage #%", CriticalDamage},
    {"critical resistance #%", Resist},
    {"lifesteal #%", Drain<Physical, NormalAttack>},
    {"spell vamp #%", Drain<Magical, Skill>},
    {"armor penetration #%|armor penetration #", Pierce<Physical, Statistic::TotalArmor>},
    {"magic penetration #%|magic penetration #", Pierce<Magical, Statistic::TotalMagicDefense>},
    {"status resistance #%", Hold},
    {"physical reduction #%", Soften<Physical, Statistic::TotalArmor>},
    {"#% less damage", Soften<Magical, Statistic::TotalMagicDefense>},
    {"damage to beasts #%", Hunt},
};

/// What there is more of then (1), or less (-1).
const struct {
    // A sentence may stand in several rows, and then each of them has to hold: "stun" must stop
    // walking, attacks and skills alike.
    const char* sentences;
    // Counts when the claim itself speaks of Himself, which is also what a sentence outside a list
    // has. A list about others, such as "Enemies: ", goes before it.
    Whom whom;
    Measure measure;
    // The difference is multiplied by it, so that what is expected is above zero either way.
    int sign;
} Changes[] = {
    {"not ready yet|marked|collected so far", Himself, CountBuffs, 1},
    {"loses hp", Himself, Suffer, 1},
    {"a hit deals extra damage, once in # seconds|a skill deals extra damage, once in # seconds|"
     "hits poison for # seconds|skills poison for # seconds|gives back a fifth of the damage of attacks|"
     "hurts heroes, too, and slows them; beasts suffer four times as much",
     Foe, Suffer, 1},
    {"burns enemies around you", Foes, Suffer, 1},
    {"deals heavy damage to a beast", Himself, HurtBeasts, 1},
    {"restores hp|heals you while you stand still|a new level heals you|away from the fight you heal", Himself,
     GetHealed, 1},
    {"heals friends around you|healing", Friends, GetHealed, 1},
    {"turns enemies around you to stone", Foes, Walk, -1},
    {"hurts heroes, too, and slows them; beasts suffer four times as much|skills slow the enemies they hit", Foe, Walk,
     -1},
    {"one enemy can't use skills", Foe, Cast, -1},
    {"shows who hides in an area", Foe, IsSeenInHiding, 1},
    {"lights an area for a long time", Foe, IsSeenFromAfar, 1},
    {"mantra refresh", Himself, CastTwice, 1},
    {"slower|can't walk|can't do anything|thrown into the air|in the air|stun", Himself, Walk, -1},
    {"faster|call your mount to travel faster|whoever you defeat makes you run faster|away from the fight you run faster|"
     "skills that hit make you run faster for # seconds",
     Himself, Walk, 1},
    {"can't attack|can't do anything|stun", Himself, Strike, -1},
    {"can't use skills|can't do anything|stun|silence", Himself, Cast, -1},
    {"can't go far", Himself, WalkFar, -1},
    {"follow the hero|follows the enemy", Himself, Approach, 1},
    {"seen by the enemy|can't hide", Himself, IsSeenInHiding, 1},
    {"sees who hides|vision", Himself, SeesWhoHides, 1},
    {"can't be seen", Himself, IsSeen, -1},
    {"can't be stopped|can't be hindered|badly hurt, you can't be stunned for a moment", Himself, Hold, 1},
    {"can't die|saves you from death for a moment, once in # minutes", Himself, Survive, 1},
    {"can't be hurt|out of the fight for a while|gone|attacks can't hurt it|physical immunity", Himself,
     Wound<Physical, NormalAttack>, -1},
    {"can't be hurt|out of the fight for a while|gone|magic can't hurt it|magic immunity", Himself,
     Wound<Magical, Skill>, -1},
    {"can't be aimed at", Himself, IsAimedAt, -1},
    {"attacks more slowly", Himself, AttackSpeed, -1},
    {"attacks faster|a critical hit quickens your attacks|hits make you attack faster for # seconds|"
     "you attack harder and faster for a while",
     Himself, AttackSpeed, 1},
    {"longer reach", Himself, Reach, 1},
    {"attacks hit all around|attacks hit all around their target", Himself, Splash, 1},
    {"heals less", Himself, Mend, -1},
    {"recovers sooner", Himself, Recover, 1},
    {"enemies you hit heal less for # seconds", Foe, Mend, -1},
    {"skills are ready sooner", Himself, Haste, 1},
    {"away from the fight your prana comes back sooner|restores prana", Himself, RecoverPrana, 1},
    {"gives back part of the prana that you lack", Himself, GetPrana, 1},
    {"hits burn the target's prana", Foe, GetPrana, -1},
    {"attacks restore hp|attacks heal you|badly hurt, you heal more by attacking", Himself,
     Drain<Physical, NormalAttack>, 1},
    {"skills restore hp|skills that hurt heal you", Himself, Drain<Magical, Skill>, 1},
    {"a shield takes the damage|badly hurt, you get a shield, once a minute", Himself, GetShield, 1},
    {"shields friends around you", Friends, GetShield, 1},
    {"weaker defense", Himself, Defend, -1},
    {"stronger defense|takes less damage|once hurt, you take less damage for # seconds|"
     "each hit that you take hardens your armor",
     Himself, Defend, 1},
    {"more hp", Himself, Figure<Statistic::TotalMaxHp>, 1},
    {"more critical hits|a critical hit makes the next one likelier", Himself, CriticalChance, 1},
    {"critical hits hurt more", Himself, CriticalDamage, 1},
    {"attacks harder|after a skill that hits, you attack harder|you attack harder and faster for a while|"
     "a victory strengthens your attacks and skills",
     Himself, AttackDamage, 1},
    {"stronger magic|a skill that hits strengthens the next ones|a victory strengthens your attacks and skills",
     Himself, Figure<Statistic::TotalAbilityPower>, 1},
    {"stronger|makes you stronger on the hunt|each beast that you defeat makes you stronger|"
     "beasts make your item stronger|a gift every minute",
     Himself, Sum, 1},
    {"strengthens friends around you", Friend, Sum, 1},
    {"your journey begins sooner|a journey that begins sooner", Himself, GetJourneyTime, -1},
    {"your hunter's strike hurts heroes, too", Himself, HuntHeroes, 1},
    {"takes you to a minion or a tower of your team|takes you a short way at once|teleportation", Himself, Move, 1},
    {"more gold from heroes", Himself, GoldOf<ObjectType::Ksatriya>, 1},
    {"more gold from minions", Himself, GoldOf<ObjectType::Minion>, 1},
    {"more gold for friends around you", Friend, GoldOf<ObjectType::Minion>, 1},
    {"more gold from beasts", Himself, GoldOf<ObjectType::Creep>, 1},
};

/// What comes in so many points: who gets it, where the second enemy stands meanwhile, and how often it comes. A sentence
/// with two amounts has two rows.
const struct {
    // The first row that a sentence matches takes its first amount, the next row the second.
    // "deals # damage, and up to # the longer it is held" thus looks for the small hit in one row
    // and the great one in the other. So the order of the rows matters, and a sentence must not
    // stand in more rows than it has amounts.
    const char* sentences;
    Kind kind;
    Whom whom;
    // Ahead lets what flies along a line meet both enemies, and Behind shows whether a blow
    // reaches all around. It is overruled by FarAway where a second enemy would disturb.
    Vec2 second = Beside;
    // For sentences outside a list, and before "then once more" is added. In a list the number
    // comes from the time and the pause between: see ReadDeeds.
    int times = 1;
} Deeds[] = {
    {"flies along a line and deals # damage|rushes ahead and deals # damage|leaps ahead and deals # damage|"
     "hits all in front for # damage|deals # damage, and up to # the longer it is held",
     Kind::Damage, Foes, Ahead},
    {"deals # damage, and up to # the longer it is held", Kind::Damage, Foes, Ahead},
    {"falls on an area and deals # damage|a wall rises across the way and deals # damage", Kind::Damage, Foes},
    {"hits all around for # damage", Kind::Damage, Foes, Behind},
    {"hits one enemy for # damage|hits one enemy for # damage, and marks him|"
     "hits a hero who is seen, however far away, for # damage",
     Kind::Damage, Foe},
    {"an eagle flies ahead, and four shots follow, each for # damage", Kind::Damage, Foes, Ahead, 4},
    {"the last of four quick attacks deals # more damage", Kind::Damage, Foe},
    {"the last of four quick attacks deals # more damage, and heals the friends near the hero by #|"
     "the last of four quick attacks is the hardest shot of the hero: # more damage|"
     "the last of four quick attacks takes the hero right up to the enemy: # more damage",
     Kind::Blow, Foe},
    {"the last of four quick attacks sweeps all who stand before the hero: # more damage|"
     "the last of four quick attacks bursts among the enemies of the hero: # more damage",
     Kind::Blow, Foes},
    {"the last of four quick attacks shakes all around: # more damage", Kind::Blow, Foes, Behind},
    {"the last of four quick attacks deals # more damage, and heals the friends near the hero by #|"
     "heals all friends in an area by # hp",
     Kind::Healing, Friends},
    {"binds the hero to one friend, and heals him by # hp", Kind::Healing, Friend},
    {"it shields the hero against # damage|shield #", Kind::Shield, Himself},
    {"enemies you hit heal less for # seconds|hits poison for # seconds|skills poison for # seconds", Kind::Seconds,
     Foe},
    {"hits make you attack faster for # seconds|skills that hit make you run faster for # seconds|"
     "once hurt, you take less damage for # seconds",
     Kind::Seconds, Himself},
    {"# damage each # s", Kind::Damage, Himself},
    {"# hp each # s", Kind::Healing, Himself},
};
/// How much oftener all of that comes.
constexpr std::pair<const char*, int> More[] = {{"then once more", 1}, {"then twice more", 2}};

/// When things happen by themselves.
const struct {
    // Looked for anywhere in the line, unlike the sentences of the other tables. Hence the space
    // in "critical hit ", which keeps "more critical hits" from matching, and the full stop in
    // "friends around you.", which is still there because the line is searched before it is cut
    // into claims.
    const char* words;
    // Comes after the thing has been put to use, and also in the match without it, so that the
    // event itself makes no difference between the two.
    void (*come)(Scene&);
} Moments[] = {
    {"critical hit ", [](Scene& s) { s.Hit(s.enemy, s.hero, {.isCritical = true}); }},
    {"skill that hit|skills that hit|skill deals|skills slow|skills poison|prana that you lack",
     [](Scene& s) { s.Hit(s.enemy, s.hero, {.type = Magical, .from = Skill}); }},
    {"hit deals|hits poison|hits burn|hits make|enemies you hit", [](Scene& s) { s.Hit(s.enemy, s.hero); }},
    {"hit that you take|once hurt|damage of attacks", [](Scene& s) { s.Hit(s.hero, s.enemy); }},
    {"badly hurt", [](Scene& s) { s.SetHp(s.hero, 0.15f); }},
    {"saves you from death", [](Scene& s) { Scene::Kill(s.hero, s.enemy); }},
    {"you defeat makes you run|victory|on the hunt", [](Scene& s) { Scene::Kill(s.other, s.hero); }},
    {"beasts make|each beast", [](Scene& s) { Scene::Kill(s.Bring<CreepModel>(), s.hero); }},
    {"new level", [](Scene& s) { s.hero.GainExperience(500); }},
    {"away from the fight", [](Scene& s) { s.Play(6); }},
    {"friends around you.|burns enemies|every minute", [](Scene& s) { s.Play(1); }},
};

// ---- What takes more than a look ----

using Act = std::function<void(Scene&)>;
using Amounts = std::vector<float>;

/// Who has cast can do it once more at once, as far as it depends on the wait and his prana.
void MakeReady(Scene& scene) {
    // Charges are left as they are. Recharges depends on that: a cast that fails after this has
    // failed for want of a charge.
    for (const int slot : {0, 1, 2}) {
        if (const auto skill = scene.hero.FindSkill(slot)) skill->cooldownFinishedTimestamp = 0;
    }
    scene.hero.RestoreMana(1e6f);
}

// Told 3 charges and 10 s, it casts until nothing happens, which must be at the fourth try. Then
// it tries again 8.5 s after the beginning, which must fail, and shortly after 10 s, which must
// work. The loop allows one cast more than told, so that a charge too many is noticed.
bool Recharges(Scene& scene, const Act& cast, const Amounts& told) {
    const auto isCast = [&] {
        MakeReady(scene);
        cast(scene);
        // A cast that is refused leaves him in another state, and it returns at once without
        // letting time pass. A cast that works takes 1.3 s, so that the next one isn't hindered by
        // it.
        if (scene.hero.GetState() != ObjectState::Skill) return false;
        scene.Play(0.25);
        scene.Skip(1);
        scene.Play(0.05);
        return true;
    };
    for (int i = 0; i < int(told[0]); ++i) scene.Rest();  // each brings a charge back
    const int begin = scene.match.field.now;
    int casts = 0;
    while (casts <= int(told[0]) && isCast()) ++casts;
    const auto skipTo = [&](float time) {
        // Times are counted from the first cast, in seconds, while the match counts in
        // milliseconds. The casts may have taken longer than the time that is wanted; then nothing
        // is skipped.
        scene.Skip(std::max(time - float(scene.match.field.now - begin) / 1000, 0.0f));
    };
    skipTo(told[1] - 1.5f);
    // Comes before the second skip, as it has to be tried while the charge is still missing. If it
    // does work, the promise is broken, whatever happens later.
    const bool isEarly = isCast();
    skipTo(told[1]);
    scene.Play(0.1);
    return casts == int(told[0]) && !isEarly && isCast();
}

/// A trap is still there at the end of its time, and not later.
bool Waits(Scene& scene, const Act& set, const Amounts& told) {
    // Sets a new trap, keeps both enemies away from it for so many seconds, and then puts one of
    // them back where he stood. With 20 s told it must hurt him after 20 s and must not after 21.5
    // s. The first 1.5 s are played and the rest is skipped, so the time told can't be shorter
    // than that.
    const auto worksAfter = [&](float seconds) {
        scene.Rest();
        set(scene);
        const Vec2 place = scene.enemy.GetPlace();
        // Whoever stayed there would set it off at once, and it would be gone before its time is
        // up.
        for (Hero* each : {&scene.enemy, &scene.other}) each->PutAt({0, 30});
        scene.Play(1.5);
        scene.Skip(seconds - 1.5f);
        scene.Play(0.05);
        scene.enemy.PutAt(place);
        scene.Play(0.1);
        return scene.Count(Kind::Damage, scene.enemy) > 0;
    };
    return worksAfter(told[0]) && !worksAfter(told[0] + 1.5f);
}

/// How much comes of an act, when nobody is worse off than before.
std::size_t CountDeeds(Scene& scene, const Act& act) {
    // Below his full hp there is room for healing to show, and WorksInNeed reckons from just this
    // 0.6. The short play before the list is cleared lets anything that the new hp sets off pass
    // without being counted.
    scene.SetHp(scene.hero, 0.6f);
    scene.SetHp(scene.enemy, 1);
    scene.Play(0.05);
    scene.seen.clear();
    act(scene);
    scene.Play(0.1);
    return scene.seen.size();
}

// Does the same twice with no rest between. The second time must bring less, not nothing, since
// the act may include a blow that comes each time.
bool Rests(Scene& scene, const Act& act, const Amounts&) {
    scene.Rest();
    const std::size_t first = CountDeeds(scene, act);
    return CountDeeds(scene, act) < first;
}

// Told 30%, it hurts the hero from 60% down to 32%, where nothing may come, and then down to 28%,
// where something must. The order matters: once it has worked it rests, and the check above the
// limit would prove nothing.
bool WorksInNeed(Scene& scene, const Act& act, const Amounts& told) {
    const auto worksAt = [&](float percent) {
        return CountDeeds(scene, [=](Scene& s) { s.Hurt(s.hero, 0.6f - percent / 100); }) > 0;
    };
    scene.Rest();
    return !worksAt(told[0] + 2) && worksAt(told[0] - 2) && Rests(scene, act, told);
}

/// Once in so many seconds, or minutes.
template <int seconds>
bool Pauses(Scene& scene, const Act& again, const Amounts& told) {
    // "Once in 2 minutes" gives 120 s: it tries after 108 s and again after the whole 120 s, and
    // the later try must bring more. "Once a minute" has no amount and counts as one. The thing
    // has to have worked just before, which CompareRules brings about by beginning with it.
    const float pause = (told.empty() ? 1 : told[0]) * seconds;
    scene.Skip(pause * 0.9f);
    const std::size_t early = CountDeeds(scene, again);
    scene.Skip(pause * 0.1f);
    scene.Play(0.1);
    return early < CountDeeds(scene, again);
}

// Gathers the other enemies near for the cast and sends them far away afterwards, so that they
// don't disturb what follows. Exactly as many as told must have been hurt: of five enemies, 4 if 4
// are told, but 5 if 7 are told, as there are no more.
bool LeapsOn(Scene& scene, const Act& cast, const Amounts& told) {
    scene.Rest();
    const auto enemies = std::span(scene.match.GetHeroes()).subspan(5);
    const auto gather = [&](float distance) {
        // Begins at the third enemy; the first two keep the places that the scene gave them. With
        // five enemies the others stand at -2, 0 and 2 across.
        for (std::size_t i = 2; i < enemies.size(); ++i) enemies[i]->PutAt({2 * float(i) - 6, distance});
    };
    gather(4);
    cast(scene);
    scene.Play(2);
    gather(40);
    const auto isHit = [&](const Hero* each) { return scene.Count(Kind::Damage, *each) > 0; };
    return std::ranges::count_if(enemies, isHit) == std::min(int(told[0]), int(enemies.size()));
}

// Casts at an enemy with half his hp and at one with all of it. The difference leaves out what the
// skill deals anyway. With 10 percent told and 1000 hp at most, the wounded one has to suffer 10%
// of the 500 that he lacks, so 50 more.
bool AddsWhatIsLost(Scene& scene, const Act& cast, const Amounts& told) {
    const auto hurtAt = [&](float part) {
        scene.Rest();
        scene.SetHp(scene.enemy, part);
        scene.seen.clear();
        cast(scene);
        scene.Play(0.5);
        return Suffer(scene, scene.enemy);
    };
    return IsAbout(hurtAt(0.5f) - hurtAt(1), told[0] / 100 * 0.5f * scene.enemy.GetMaxHp());
}

// Casts five times. Before each cast it makes sure that he isn't held yet, so four marks alone
// must not do it; the fifth cast must hold him for the time told, and he must be unable to walk.
bool HoldsWhoIsMarked(Scene& scene, const Act& cast, const Amounts& told) {
    scene.Rest();
    constexpr int marks = 4;
    for (int i = 0; i <= marks; ++i) {
        if (scene.Count(Kind::Seconds, scene.enemy, told[0]) > 0) return false;
        MakeReady(scene);
        cast(scene);
        scene.Play(0.25);
    }
    return scene.Count(Kind::Seconds, scene.enemy, told[0]) > 0 && Walk(scene, scene.enemy) == 0;
}

/// For so many seconds, or until he does it again.
template <bool hasOtherReach>
bool ChangesBody(Scene& scene, const Act& cast, const Amounts& told) {
    // A reference, not a copy, so that `look` reads the form that the hero has at that moment.
    const KsatriyaModel& hero = scene.hero.GetModel();
    const auto look = [&] { return std::pair(hero.formId.GetValue(), scene.hero.FindSkill(0)); };
    const auto reach = [&] { return scene.hero.Get(Statistic::TotalAttackRange); };
    scene.Rest();
    const auto before = look();
    const float usual = reach();
    cast(scene);
    scene.Play(2.5);
    const auto after = look();
    // Both have to change: the body that is seen, and the skill that his first slot holds.
    const bool isOther = before.first != after.first && before.second != after.second;
    if (!isOther || (reach() != usual) != hasOtherReach) return false;
    if (told.empty()) return true;
    // By now 2.5 s have gone. With 10 s told he is looked at after 9.55 s, when he must still be
    // changed, and after 10.6 s, when he must have his former body and the very same skill again.
    // Without a time told, the change alone is enough.
    scene.Skip(told[0] - 3);
    scene.Play(0.05);
    const bool isStillOther = look() == after;
    scene.Skip(1);
    scene.Play(0.05);
    return isStillOther && look() == before;
}

// The friend is put far outside the usual places, so that the hero can't be near him without
// having been taken there.
bool FindsHisFriend(Scene& scene, const Act& cast, const Amounts&) {
    scene.Rest();
    scene.friendly.PutAt({40, -40});
    cast(scene);
    scene.Play(0.5);
    return scene.hero.DistanceTo(scene.friendly) < 2;
}

bool HitsFromAfar(Scene& scene, const Act& cast, const Amounts& told) {
    scene.Rest();
    scene.enemy.PutAt({40, 40});
    cast(scene);
    scene.Play(0.5);
    // The amount counts, too: one hit of just what is told, and not a second one.
    return scene.Count(Kind::Damage, scene.enemy, told[0]) == 1;
}

// The enemy stands 2.2 away, and the hero must end less than 1.6 from him. The other enemy is sent
// off so that the hero has nobody else to go for.
bool ComesClose(Scene& scene, const Act& fight, const Amounts&) {
    scene.Rest();
    scene.enemy.PutAt({0, 2.2f});
    scene.other.PutAt(FarAway);
    fight(scene);
    scene.Play(0.3);
    return scene.hero.DistanceTo(scene.enemy) < 1.6f;
}

// Casts by itself instead of using the act, since that plays the whole time to its end. The slot
// is the one from which OfMantras casts MAN102.
bool EndsWhenHeWalks(Scene& scene, const Act&, const Amounts&) {
    constexpr int rest = 1;
    scene.Rest();
    scene.hero.CastMantra(rest, {});
    scene.hero.Steer({0, -1});
    scene.Play(0.1);
    return scene.hero.GetState() == ObjectState::Move;
}

// What the enemy suffered must be read first, while the cast with which CompareRules began is
// still on record; the rest after it ends that. If the hero suffered 100 and the item multiplies
// by 1.2, the beast has to suffer 480.
bool HurtsBeastsMore(Scene& scene, const Act&, const Amounts&) {
    const float ofHero = Suffer(scene, scene.enemy);
    scene.Rest();
    scene.hero.CastMantra(0, {}, scene.Bring<CreepModel>().GetId());
    scene.Play(0.3);
    const float ofItem = scene.hero.Get(Statistic::TotalJunglingDamageMultiplier);  // which says so itself
    return IsAbout(HurtBeasts(scene, scene.hero), 4 * ofItem * ofHero);
}

// Compares with what the hero has really taken, after his defense, and not with the strength of
// the hit. If he takes 50, the enemy has to suffer 10.
bool GivesBackAFifth(Scene& scene, const Act& hurt, const Amounts&) {
    scene.Play(0.05);
    scene.seen.clear();
    const float before = scene.hero.damageTaken;
    hurt(scene);
    return IsAbout(Suffer(scene, scene.enemy), (scene.hero.damageTaken - before) / 5);
}

// The hits keep the hero in the fight while time passes. After the last of them nothing at all may
// come for 2 s; that it does come in the end is shown by the moment "away from the fight", which
// plays 6 s.
bool NeedsCalm(Scene& scene, const Act&, const Amounts&) {
    for (int i = 0; i < 3; ++i) {  // until all is over that came before
        scene.Skip(2.5);
        scene.Hit(scene.hero, scene.enemy);
    }
    scene.Play(0.1);
    scene.seen.clear();
    scene.Play(2);
    return scene.seen.empty();
}

// For sentences that one measure can't prove. Many of them stand in Changes or Deeds as well, and
// then both have to agree.
const struct {
    const char* sentences;
    // Gets a scene in which the thing has worked once already. `again` repeats what sets it off,
    // and `told` holds the amounts of the sentence in their order.
    bool (*isKept)(Scene& scene, const Act& again, const Amounts& told);
} Rules[] = {
    {"# charges, a new one each # s", Recharges},
    {"it waits # s for who steps on it", Waits},
    {"then it rests", Rests},
    {"works below #% of his hp, then rests", WorksInNeed},
    {"a hit deals extra damage, once in # seconds|a skill deals extra damage, once in # seconds", Pauses<1>},
    {"saves you from death for a moment, once in # minutes|badly hurt, you get a shield, once a minute|"
     "a gift every minute",
     Pauses<60>},
    {"it leaps on to # enemies in all", LeapsOn},
    {"# percent of the hp that he has lost are added", AddsWhatIsLost},
    {"who has four marks already can't walk for # s", HoldsWhoIsMarked},
    {"then the hero changes body, reach and skills", ChangesBody<true>},
    {"for # s the hero has another body and other skills|then the hero has his own body and skills again",
     ChangesBody<false>},
    {"takes the hero to a friend, wherever he is", FindsHisFriend},
    {"hits a hero who is seen, however far away, for # damage", HitsFromAfar},
    {"the last of four quick attacks takes the hero right up to the enemy: # more damage", ComesClose},
    {"heals you while you stand still", EndsWhenHeWalks},
    {"hurts heroes, too, and slows them; beasts suffer four times as much", HurtsBeastsMore},
    {"gives back a fifth of the damage of attacks", GivesBackAFifth},
    {"away from the fight you heal|away from the fight you run faster|away from the fight your prana comes back sooner",
     NeedsCalm},
};

// ---- One line of a text ----

/// What is compared with its text.
struct Thing {
    // Part of the keys in `proven`, so two things in one scene need different names, or the second
    // would pass for the first.
    std::string name;
    // May be the same as `usual` if a rest takes the thing off again, as with items and buffs.
    // Runes and mantras need a second match.
    Scene& scene;
    Act act;
    /// A match without what can't be taken off.
    Scene& usual;
    // Foe for buffs that harm: then Himself in the text is the enemy who has the buff.
    Whom bearer = Himself;
    /// Whether others come with it by themselves, and do the same.
    bool isOneOfSeveral = false;
};

// Checks one line against the match. The constructor reads its claims and the moments that it
// needs; the comparisons then each take the claims that their table knows and note them as
// understood. A claim may be taken by several of them. It keeps a reference to the thing, which
// has to outlive it.
class Line {
public:
    Line(const Thing& thing, const std::string& text) : thing(thing), text(text), claims(ReadClaims(text)) {
        for (const auto& [words, come] : Moments) {
            const auto isThere = [small = Engine::LowerCase(text)](std::string_view each) {
                return small.find(each) != small.npos;
            };
            if (std::ranges::any_of(Split(words, '|'), isThere)) moments.push_back(come);
        }
    }

    /// A line for each disagreement.
    std::string Compare() {
        // Has to be first: it settles where the second enemy stands, and Begin uses that in all
        // the comparisons after it.
        ReadDeeds();
        CompareFigures();
        CompareChanges();
        CompareDeeds();
        CompareRules();
        // Has to be last, when all tables have had their turn. So a sentence that is new or
        // changed makes the test fail instead of being passed over.
        for (const Claim& claim : claims) {
            if (!understood.contains(&claim)) Check(claim, false, "nobody knows what that means");
        }
        return report;
    }

private:
    struct Expected {
        const Claim& claim;
        Kind kind;
        Whom whom;
        float amount;
        int times;
    };

    /// Whether it is one of these sentences, so that somebody knows what it means.
    bool Is(const Claim& claim, std::string_view sentences) {
        // Also notes the claim as understood, so it is asked even where a comparison may then be
        // left out.
        if (!claim.words.Are(sentences)) return false;
        understood.insert(&claim);
        return true;
    }
    void Check(const Claim& claim, bool isKept, const std::string& came) {
        if (!isKept) report += fmt::format("{}: \"{}\", but {}\n", thing.name, claim.words.plain, came);
    }

    std::vector<Hero*> Find(Scene& scene, Whom whom) const {
        // The bearer comes first among Friends, and so he is the one with index 0. Foes are the
        // same two heroes whoever bears the thing.
        Hero& bearer = thing.bearer == Foe ? scene.enemy : scene.hero;
        switch (whom) {
            case Himself:
                return {&bearer};
            case Friend:
                return {&scene.friendly};
            case Friends:
                return {&bearer, &scene.friendly};
            case Foe:
                return {&scene.FoeOf(bearer)};
            case Foes:
                return {&scene.enemy, &scene.other};
        }
        return {};
    }

    // The second enemy's place is set before the rest, and the thing comes before the moments,
    // since it can only answer to what happens after it is there. The moments are played without
    // it, too: if a hit alone changes something, it does so on both sides of the comparison.
    void Begin(Scene& scene, bool isOn) const {
        scene.second = second;
        scene.Rest();
        if (isOn) thing.act(scene);
        for (const auto& come : moments) come(scene);
    }
    /// What is measured of somebody, with and without the thing.
    float Take(bool isOn, std::size_t index, Whom whom, Measure measure, bool isLate = false) const {
        Scene& scene = isOn ? thing.scene : thing.usual;
        Hero& one = *Find(scene, whom).at(index);
        // The line's text is part of the key if moments are played, because they change what is
        // measured. Without them all lines share one value for the same hero.
        const auto key = std::tuple(measure, &one, moments.empty() ? "" : text);
        // Only what is measured without the thing is kept. It spares most of the matches, but
        // whoever changes the scene for good has to clear it, as CompareSkills does after another
        // body.
        if (const auto known = scene.usual.find(key); !isOn && known != scene.usual.end()) return known->second;
        Begin(scene, isOn);
        // What a skill gives may need a moment to arrive.
        for (int i = 0; i < 10 && isLate && CountBuffs(scene, one) == 0; ++i) scene.Play(0.2);
        const float measured = measure(scene, one);
        if (!isOn) scene.usual[key] = measured;
        return measured;
    }

    void ReadDeeds() {
        int more = 0;
        for (const Claim& claim : claims) {
            // Needs a pass of its own: "then once more" stands after the sentence whose number it
            // raises. "Hits one enemy for 60 damage. Then twice more." has to bring 60 three
            // times.
            for (const auto& [sentence, times] : More) {
                if (Is(claim, sentence)) more += times;
            }
        }
        // A second enemy would lead him astray when he goes on by himself.
        const bool isAlone = more > 0 || thing.isOneOfSeveral, leapsOn = text.find("leaps on") != text.npos;
        // Goes from sentence to sentence. After "Hits one enemy for 60 damage" the list "Enemies:
        // stun (1 s)" is expected of that one enemy alone. A skill that leaps on is excepted,
        // since it reaches the second enemy as well.
        Whom foes = isAlone ? Foe : Foes;  // as the sentences before have it
        for (const Claim& claim : claims) {
            const Amounts& told = claim.words.amounts;
            const auto expect = [&](Kind kind, Whom whom, float amount, int times) {
                expected.push_back({claim, kind, whom == Foe || whom == Foes ? foes : whom, amount, times});
            };
            std::size_t index = 0;
            for (const auto& row : Deeds) {
                if (!Is(claim, row.sentences)) continue;
                if (claim.isListed) {
                    // "20 damage each 0.5 s (3 s)" has to come 6 times. It is rounded because the
                    // division of two floats may end just below the whole number.
                    const int times = told.size() > 1 ? int(std::lround(claim.seconds / told[1])) : 1;
                    expect(row.kind, claim.whom, told[index++], times);
                } else {
                    if (row.whom == Foe && !leapsOn) foes = Foe;
                    second = isAlone ? FarAway : row.second;
                    expect(row.kind, row.whom, told[index++], row.times + more);
                }
            }
            // An entry with two amounts is one that comes again and again, and its number of times
            // proves how long it lasts. For the others, such as "speed -20% (2 s)", the time
            // itself is looked for.
            if (claim.seconds > 0 && told.size() < 2) expect(Kind::Seconds, claim.whom, claim.seconds, 1);
        }
    }

    void CompareFigures() {
        // Claims about the same measure are added up before they are compared, since a match shows
        // just their sum. "Max hp +100" and "max hp +5%" for somebody with 1000 must make 150
        // together; each by itself would seem wrong.
        std::map<std::pair<Whom, Measure>, std::pair<float, const Claim*>> told;
        for (const Claim& claim : claims) {
            for (const auto& [sentences, measure, isPart] : Figures) {
                if (!Is(claim, sentences)) continue;
                auto& [sum, latest] = told[{claim.whom, measure}];
                sum += claim.words.amounts[0] * (isPart ? Take(false, 0, claim.whom, measure) / 100 : 1);
                // If the sum is wrong, the last claim that belongs to it stands in the report.
                latest = &claim;
            }
        }
        for (const auto& [figure, sum] : told) {
            const auto& [whom, measure] = figure;
            const float before = Take(false, 0, whom, measure);
            const float came = Take(true, 0, whom, measure, sum.second->isListed) - before;
            Check(*sum.second, IsAbout(came, sum.first), fmt::format("{} comes to {}", before, before + came));
        }
    }

    void CompareChanges() {
        for (const Claim& claim : claims) {
            for (const auto& [sentences, usually, measure, sign] : Changes) {
                if (!Is(claim, sentences)) continue;
                // Without the amounts: a skill that slows is measured once and not again at each
                // level, where just its figures differ. Deeds and figures are still compared at
                // each level.
                const auto proof = std::pair(measure, thing.name + claim.words.pattern);
                if (thing.scene.proven.contains(proof)) continue;
                const Whom whom = claim.whom == Himself ? usually : claim.whom;
                // The others have got the same buffs: see `Kind::Seconds`.
                const std::size_t count = claim.isListed ? 1 : Find(thing.scene, whom).size();
                for (std::size_t i = 0; i < count; ++i) {
                    const float before = Take(false, i, whom, measure);
                    const float after = Take(true, i, whom, measure, claim.isListed);
                    // A change of 0.01 or less is taken for none. With a sign of -1, a speed that
                    // falls from 3 to 2.4 counts as 0.6.
                    const bool isKept = (after - before) * float(sign) > 0.01f;
                    Check(claim, isKept, fmt::format("{} comes to {}", before, after));
                    // Noted when it holds, and not before, so that a broken promise isn't hidden
                    // at the next level.
                    if (isKept) thing.scene.proven.insert(proof);
                }
            }
        }
    }

    // Plays in small steps until all that is expected has come, for 8 s at most, and then counts
    // once for all of it. The act is done a single time, so the claims of one line are proven by
    // the same cast.
    void CompareDeeds() {
        if (expected.empty()) return;
        Scene& scene = thing.scene;
        const auto count = [&](const Expected& deed, const Hero* each) {
            return scene.Count(deed.kind, *each, deed.amount);
        };
        const auto hasCome = [&](const Expected& deed) {
            return std::ranges::all_of(Find(scene, deed.whom),
                                       [&](const Hero* each) { return count(deed, each) >= deed.times; });
        };
        Begin(scene, true);
        constexpr double Longest = 8, Glance = 0.2;
        for (double time = 0; time < Longest && !std::ranges::all_of(expected, hasCome); time += Glance)
            scene.Play(Glance);
        const bool isSeries =
            std::ranges::any_of(expected, [](const Expected& deed) { return !deed.claim.isListed && deed.times > 1; });
        // The loop stops as soon as there are enough of them; a fifth shot where four are told
        // would come after that.
        if (isSeries) scene.Play(1);  // and no more of them
        for (const Expected& deed : expected) {
            const std::vector<Hero*> wanted = Find(scene, deed.whom);
            // Damage has to be exact for all four heroes, with 0 for those who aren't meant, so a
            // blow that also strikes the second enemy or a friend is reported. Healing, shields
            // and times may come more often or to others. So may damage, if several things that do
            // the same are at work.
            const bool isExact = !thing.isOneOfSeveral && (deed.kind == Kind::Damage || deed.kind == Kind::Blow);
            std::vector<int> counts;
            bool isKept = true;
            for (const Hero* each : {&scene.hero, &scene.friendly, &scene.enemy, &scene.other}) {
                const int times = std::ranges::count(wanted, each) > 0 ? deed.times : 0;
                counts.push_back(count(deed, each));
                isKept &= isExact ? counts.back() == times : counts.back() >= times;
            }
            std::vector<float> came;
            for (const Deed& each : scene.seen) {
                // All amounts of that kind, to show in the report whether the number was wrong or
                // nothing came at all.
                if (each.kind == deed.kind) came.push_back(each.amount);
            }
            Check(
                deed.claim, isKept,
                fmt::format("[{}] times {} came, in [{}]", fmt::join(counts, " "), deed.amount, fmt::join(came, " ")));
        }
    }

    void CompareRules() {
        for (const Claim& claim : claims) {
            for (const auto& [sentences, isKept] : Rules) {
                if (!Is(claim, sentences)) continue;
                // The empty measure keeps rules apart from the changes in the same set. Here the
                // amounts are part of the key, so a rule with other numbers at the next level is
                // tried anew. It is noted before it is tried, and the same words are reported
                // once.
                if (!thing.scene.proven.emplace(nullptr, thing.name + claim.words.plain).second) continue;
                // Lets the thing work a first time. Pauses counts its time from here, and
                // HurtsBeastsMore reads what came of it.
                Begin(thing.scene, true);
                const Act again = [this](Scene& scene) {
                    // If it is a moment that sets the thing off, the moment alone is repeated: an
                    // item that is worn isn't bought a second time.
                    if (moments.empty()) thing.act(scene);
                    for (const auto& come : moments) come(scene);
                };
                Check(claim, isKept(thing.scene, again, claim.words.amounts), "that isn't so");
            }
        }
    }

    const Thing& thing;
    const std::string text;
    const std::vector<Claim> claims;
    // In the order of the table, as the constructor finds them. Most lines need none, and then the
    // act is all that happens.
    std::vector<void (*)(Scene&)> moments;
    std::vector<Expected> expected;
    Vec2 second = Beside;
    // Points into `claims`, which is why those must stay as they were read.
    std::set<const Claim*> understood;
    std::string report;
};

// ---- What there is ----

struct BattlePromisesTest : testing::Test {
    void Compare(const Thing& thing, const std::string& text) {
        const std::string plain = Plain(text);
        // Each line stands for itself: what one says about a single enemy doesn't bear on the
        // next, and its act is done anew.
        for (const std::string_view line : Split(plain, '\n')) {
            if (!line.empty()) report += Line(thing, std::string(line)).Compare();
        }
    }
    void CompareSkills(KsatriyaId id);

    Engine::App app;
    /// A line for each disagreement.
    std::string report;
};

TEST_F(BattlePromisesTest, OfItems) {
    constexpr int Hunting = 4;
    // Hunters' items have 4 as their thousands and get a match with the hunter's mantra; all
    // others get one with another mantra. Each pass skips what belongs to the other.
    for (const bool areForHunters : {false, true}) {
        Scene scene(KsatriyaId::KSA006, areForHunters ? MantraId::MAN002 : MantraId::MAN001);
        for (const EquipmentId item : Engine::ValuesOf<EquipmentId>()) {
            if (item == EquipmentId::NONE || areForHunters != (int(item) / 1000 == Hunting)) continue;
            const auto wear = [item](Scene& s) {
                s.hero.EarnGold(9999);
                s.hero.Buy(item);
                // Gives the scene its way back. Without it the next item would be compared with a
                // hero who still wears this one, and the same scene couldn't serve as the usual
                // one.
                s.undo = [](Scene& worn) { worn.hero.Sell(0); };
            };
            Compare({Texts::GetEquipmentString(item, LocalizedParameter::Name), scene, wear, scene},
                    Client::DescribeEquipment(item));
        }
    }
    // The disagreements of all items are gathered first, so one run shows the whole list and not
    // just the first of them.
    EXPECT_EQ(report, "");
}

TEST_F(BattlePromisesTest, OfRunes) {
    constexpr int Highest = 10;
    Scene usual(KsatriyaId::KSA006);
    const auto compare = [&](auto rune, const std::string& text, const std::vector<int>& slots) {
        // What is worn at the beginning can't be taken off, so each rune has a match of its own,
        // and all are compared with one that has none.
        Scene scene(KsatriyaId::KSA006, MantraId::MAN005, slots);
        Compare({Texts::GetRuneString(rune, LocalizedParameter::Name), scene, [](Scene&) {}, usual}, text);
    };
    for (const RuneId rune : Engine::ValuesOf<RuneId>()) {
        if (YantraData::GetRuneLevel(int(rune)) != Highest) continue;
        std::string text;
        for (const RuneParameter figure : YantraData::GetParameters(rune)) {
            // These runes get their text from their figures, one in each line, with the plus that
            // Plain and Words expect. Being in lines of their own, they are compared one by one.
            text += Engine::Format("\n{0} +{1}{2}", Client::GetPropertyName(DescriptionOf(figure)),
                                   YantraData::GetFloat(rune, figure),
                                   YantraData::IsParameterPercentage(figure) ? "%" : "");
        }
        // An ordinary rune goes to the second slot and leaves the first empty; a white one, below,
        // goes to the first.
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
        // A buff that harms is put on the enemy, and the bearer handed over with it is Foe to
        // match. Both have to change together, or the wrong hero would be measured.
        const auto add = [=](Scene& s) {
            Hero& one = isBad ? s.enemy : s.hero;
            const auto [x, y] = one.GetPlace();
            one.AddBuff(buff, 1, s.hero, {x, y, 9});
        };
        Compare({TextOf(buff), scene, add, scene, isBad ? Foe : Himself},
                Texts::GetBuffString(buff, LocalizedParameter::Description));
    }
    EXPECT_EQ(report, "");
}

TEST_F(BattlePromisesTest, OfMantras) {
    using enum MantraId;
    // These two can't be chosen at the beginning. The match starts with the first mantra of the
    // pair, and buying the item turns it into the better one; the usual match stays without the
    // item.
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
            // What helps one unit gets a minion of the hero's own team, the hunter's strike gets a
            // beast, and the others are aimed at the enemy.
            const Unit& target = ability.IsForOne() ? s.Bring<MinionModel>(own)
                                 : mantra == MAN002 ? s.Bring<CreepModel>()
                                                    : s.enemy;
            s.hero.CastMantra(mantra == MAN101 ? 2 : mantra == MAN102 ? 1 : 0, {}, target.GetId());
            // Plays until the mantra has been spoken to its end, and a little longer for it to
            // arrive. The time in the tables is in milliseconds.
            s.Play(0.3 + ability.channelTime / 1000.0);
        };
        Compare({TextOf(mantra), scene, cast, usual}, Texts::GetMantraString(mantra, LocalizedParameter::Description));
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
            // This one takes a while before the hero is moved; measured at once, he would still
            // stand where he was.
            if (artifact == ArtifactId::Teleportation) s.Play(3.1);
        };
        // An artifact has no sentence of its own, so its name is read as one: "teleportation"
        // stands in Changes like any other claim.
        Compare({TextOf(artifact), scene, use, scene}, Engine::LabelOf(TextOf(artifact)));
    }
    EXPECT_EQ(report, "");
}

void BattlePromisesTest::CompareSkills(KsatriyaId id) {
    Scene scene(id);
    Hero& hero = scene.hero;
    hero.EarnGold(5000);
    hero.Buy(EquipmentId::EQU1201);  // ability power, and what makes it count for more
    hero.GainExperience(1e6f);
    // After the experience has come, so that the scene knows the level that the hero has now.
    scene.level = hero.GetModel().level;
    auto& model = dynamic_cast<KsatriyaModel&>(*hero.model);
    std::vector<SkillId> skills;
    // Takes the skills from what is sent to players and not from his slots, since a slot gives one
    // skill while several may share its number.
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
        // A skill that can be held is cast twice, first at once and then after its whole charge
        // time. Its text tells two amounts, and Deeds looks for one hit of each.
        if (ability.chargeTime == 0) return;
        s.Play(1);  // and once more, with all his strength
        skill->cooldownFinishedTimestamp = 0;
        s.hero.ChargeSkill(slot, true);
        s.Play(ability.chargeTime / 1000.0);
        s.hero.CastSkill(slot, {}, target);
    };
    constexpr int Highest = 6, Ultimate = 2, Passive = 3;
    for (int level = 1; level <= Highest; ++level) {
        // Raises all three at each step. What can't be raised so often stays behind, and the check
        // of its level then passes over it, so that no level is compared twice.
        for (int slot = 0; slot < Passive; ++slot) hero.RaiseSkill(slot);
        for (const SkillId skill : skills) {
            // The last digit is the slot, counted from 1, the one before it is above 0 for skills
            // that follow another, and the rest is the hero. So 613 would be hero 6, third slot,
            // and one that follows.
            const int slot = int(skill) % 10 - 1;
            const bool isRaksatriyas = int(skill) / 100 == int(KsatriyaId::RAKSATRIYA);
            const bool isFollowing = int(skill) / 10 % 10 > 0, hasOtherBody = int(id) == 5 || int(id) == 22;
            scene.Rest();
            // The passive skill and whatever lies beyond the third slot go by the level of the
            // third. The rest before this is needed, as another body may have other skills in the
            // slots.
            if (hero.FindSkill(std::min(slot, Ultimate))->level != level) continue;
            // These skills are looked at with one hero and at one level, instead of again with
            // each.
            if (isRaksatriyas && (id != KsatriyaId::KSA001 || level > 1)) continue;
            if (isRaksatriyas) scene.prepare = [](Scene& s) { s.hero.Transform(); };
            if (isFollowing && hasOtherBody) {
                scene.prepare = [=](Scene& s) {
                    cast(s, Ultimate);
                    s.Play(2.5);
                };
            }
            // The scene has just rested without the preparation, so it has to rest once more for
            // the hero to stand there in his other body.
            if (scene.prepare) scene.Rest();
            const auto act = [=](Scene& s) {
                const bool isForNeed = SkillData::GetFloat(skill, SkillParameter::HPThreshold) > 0;
                // A passive skill isn't cast. If it has a limit of hp, it is set off by falling to
                // 15%, otherwise by attacking.
                slot < Passive ? cast(s, slot) : isForNeed ? s.SetHp(s.hero, 0.15f) : s.Fight();
            };
            // The same scene serves as the usual one, because a rest undoes a cast. Those that
            // follow without another body come together with the first skill, so their damage
            // can't be counted exactly.
            Compare({TextOf(skill), scene, act, scene, Himself, isFollowing && !hasOtherBody},
                    Client::SkillDescriptionDecoder::Describe(skill, level, &model));
            // What was measured in the other body must not be compared with skills of his own one.
            if (std::exchange(scene.prepare, {})) scene.usual.clear();
        }
    }
    scene.Rest();
    const std::string name = Texts::GetKsatriyaString(id, LocalizedParameter::Name);
    const std::string combo = Client::ComboDescriptionDecoder::Describe(ComboId(int(id)), &model);
    // The text calls the hero by his name; with "the hero" in its place, one sentence in the
    // tables serves all of them.
    Compare({"the combo of " + name, scene, [](Scene& s) { s.Fight(); }, scene},
            Engine::Fill(combo, {{name, "the hero"}}));
}

TEST_F(BattlePromisesTest, OfHeroes) {
    for (const KsatriyaId id : Engine::ValuesOf<KsatriyaId>()) {
        // Numbers from 1 to 49, and 901; other entries of the enumeration are passed over.
        if (int(id) > 0 && (int(id) < 50 || int(id) == 901)) CompareSkills(id);
    }
    EXPECT_EQ(report, "");
}

}  // namespace
}  // namespace Peers::Promises
