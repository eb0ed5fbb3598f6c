// Every skill of every hero does something, at each of its levels and in each of his bodies.
#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "game/protocol/BattleSetup.pb.h"
#include "game/protocol/Event.pb.h"
#include "game/protocol/Incremental.pb.h"
#include "game/tables/BuffData.h"
#include "game/tables/SkillData.h"
#include "peers/battle/Match.h"

namespace Peers {
namespace {

using namespace Game;
using trivanta::game::Event;

/// A third of the heroes.
struct SkillEffectsTest : testing::TestWithParam<int> {
    static constexpr int Slots = 3;

    // The test's parameter picks a block of ten from the collected ids: with parameter 2, player 3
    // gets entry 23. at() throws if the list is too short for that.
    static trivanta::game::BattleSetup MakeSetup() {
        std::vector<KsatriyaId> ids;
        for (const KsatriyaId id : Engine::ValuesOf<KsatriyaId>()) {
            const int number = int(id);
            if (number > 0 && (number < 50 || number == 901)) ids.push_back(id);
        }
        auto setup = MakeBotSetup();
        for (int i = 0; i < 10; ++i) {
            setup.mutable_players(i)->set_ksatriya_id(int(ids.at(std::size_t(GetParam() * 10 + i))));
        }
        return setup;
    }
    SkillEffectsTest() {
        for (Hero* hero : match.GetHeroes()) {
            hero->SetUser(hero->GetPlayerIndex() + 1);  // so that none acts by itself
            hero->GainExperience(1e6f);
        }
    }

    /// What a hero's skill does to anybody, or to where he is. What it costs him doesn't count.
    static bool IsEffect(const Event& event, const Hero& hero) {
        const auto& skills = hero.GetModel().skillList;
        // A damage event names the skill as its source, while heals and buffs name the hero, so
        // damage from a source outside his skillList doesn't count.
        if (event.has_damaged()) return std::ranges::count(skills, event.damaged().source_id()) > 0;
        if (event.has_healed()) return event.healed().source_id() == hero.GetId();
        if (event.has_blinked()) return event.blinked().object_id() == hero.GetId();
        if (!event.has_buff_applied() || event.buff_applied().buff().source_id() != hero.GetId()) return false;
        const auto buff = BuffId(event.buff_applied().buff().buff_id());
        const bool isHarm =
            BuffData::GetEnum<BuffDisposition>(buff, BuffParameter::Disposition) == BuffDisposition::Negative;
        // A negative buff counts when it lands on somebody else, any other when it lands on the
        // hero himself. A slow that he puts on himself is thus a cost, not an effect.
        return isHarm == (event.buff_applied().buffable() != hero.GetId());
    }

    /// The heroes' skills in that slot that do nothing.
    std::string FindIdle(int slot) {
        std::string idle;
        for (Hero* hero : match.GetHeroes()) {
            const auto& heroes = match.GetHeroes();
            // Players 0 to 4 are one team and 5 to 9 the other. For index 9, team is 5, the enemy
            // is 4 and the friend is 5, since the count wraps within the team.
            const int index = hero->GetPlayerIndex(), team = index / 5 * 5;
            Hero &enemy = *heroes[std::size_t((index + 5) % 10)],
                 &friendly = *heroes[std::size_t(team + (index + 1) % 5)];
            for (Hero* each : {hero, &enemy, &friendly}) {
                each->PutAt({each == &enemy ? 1.2f : each == &friendly ? -1.2f : 0, 0});
                each->Heal(1e6f, *each);
                each->Suffer({.damage = 1, .type = DamageType::Pure}, *each);  // so that it can be healed
            }
            // The loop runs over a copy of the list, because RemoveBuff changes the list itself.
            for (const auto& buff : std::vector(hero->GetModel().buffList.GetItems())) hero->RemoveBuff(Buff(*buff));
            hero->RestoreMana(1e6f);
            const auto skill = hero->FindSkill(slot);
            skill->cooldownFinishedTimestamp = 0;
            skill->currentChargeAmount = 1;
            // The frame of this step is dropped, so that the heals and damage of the preparation
            // aren't taken for effects of the skill.
            match.Step();
            const Ability ability(SkillData::GetData(skill->skillId), skill->level);
            if (ability.chargeTime > 0) hero->ChargeSkill(slot, true);
            hero->CastSkill(slot, {0.1f, 0}, (ability.IsHelp() ? friendly : enemy).GetId());
            bool works = false;
            // Goes on until age passes 500 even if the effect came at once, and gives a late one
            // until 4000 to appear.
            for (int age = 0; age < 4000 && !(works && age > 500); age += Battlefield::StepTime) {
                const auto frame = match.Step();
                works |=
                    std::ranges::any_of(frame->event(), [&](const Event& event) { return IsEffect(event, *hero); });
            }
            if (!works) idle += fmt::format("{} at level {}, ", TextOf(skill->skillId), skill->level.GetValue());
            // Parks the three in a row far from the origin, 8 apart by player index, so that they
            // don't stand in the way of the next hero's skill.
            for (Hero* each : {hero, &enemy, &friendly}) each->PutAt({-40.0f + float(each->GetPlayerIndex()) * 8, 40});
        }
        return idle;
    }

    // Declared before the match, so it exists while the match is made and outlives it.
    Engine::App app;
    Match match{MakeSetup()};
};

TEST_P(SkillEffectsTest, NoneIsIdle) {
    constexpr int levels = 6;
    for (int level = 1; level <= levels; ++level) {
        for (int slot = 0; slot < Slots; ++slot) {
            // Raised just before it is tried, once a round, so the rounds climb through the
            // levels.
            for (Hero* hero : match.GetHeroes()) hero->RaiseSkill(slot);
            EXPECT_EQ(FindIdle(slot), "");
        }
    }
    // The skills keep the levels they have reached; the second body is tried at those alone.
    for (Hero* hero : match.GetHeroes()) hero->Transform();
    for (int slot = 0; slot < Slots; ++slot) EXPECT_EQ(FindIdle(slot), "");
}
INSTANTIATE_TEST_SUITE_P(Heroes, SkillEffectsTest, testing::Values(0, 1, 2));

}  // namespace
}  // namespace Peers
