/*
 * Puts one unit together from a model and a controller with many of the common parts, and checks
 * what passes between them and the network state. The fixture fills `state`, a test may change it,
 * and Make then builds the model from it and initializes a controller on a new scene object. From
 * there a test feeds further states to the model or calls the controller, and compares the model's
 * fields, the navigation agent and the events its listeners have written down.
 */
#include "game/mvc/StateFields.h"
#include "game/units/UnitController.h"
#include "game/units/UnitModel.h"
#include "tests/game/TestBattle.h"
#include "tests/game/tables/TablesFixture.h"

namespace Game::UnitTest {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using trivanta::game::BuffState;
using trivanta::game::ObjectNetworkData;

/// A unit of all common parts and abilities.
class GuardModel
    : public UnitModel<HasState, HasHp, HasAttack, HasDeathTime, HasForceMove, HasLevelStatistics, HasVision, HasBush> {
public:
    MinionId minionId{};
    ObservableValue<float> experience = 1;
    std::vector<int> creepIds;
    ObjectType GetObjectType() const override { return ObjectType::Minion; }

protected:
    void OwnFields(StateFields& f) override {
        // The id is replaced on its way in: 1001 becomes 10011, and other ids pass as they are.
        // The state written back carries the new id.
        f(GAME_FIELD(minion_id), minionId, [](int id) { return id == 1001 ? 10011 : id; });
        // The state counts in thousandths, so 2500 arrives as 2.5 and is written back as 2500.
        f(GAME_FIELD(experience), experience, Thousandths());
        f(GAME_FIELD(creep_ids), creepIds);
    }
    // At the fixture's level 2 the greatest hit points are 200. Other values are 200 at each
    // level; as the speed this makes the agent walk at 2.
    float ReadTable(Status key, int level) const override {
        return key == Status::MaxHp ? 100.0f * static_cast<float>(level) : 200;
    }
    StatisticRules GetStatisticRules() const override { return UnitRules; }
};

class GuardController : public Unit<GuardModel, Walks, IsPushed, TakesBuffs, Dies, IsHurt, Attacks, ShowsState, Grows,
                                    IsSeen, UsesBushes> {
public:
    float GetProjectileStartHeight() const override { return 0.5f; }
    Engine::Vec3 GetTargetPosition() const override { return Above(0.5f); }
};
ENGINE_COMPONENT(GuardController);

class UnitTest : public TablesTest {
protected:
    UnitTest() {
        Pack({{"data/buff", "ASSIST", R"({"Type": "MoveSpeedModifierPercentage", "Value": 50, "Duration": 2.5})"},
              {"data/buff", "LINGER", R"({"Type": "Root"})"}});
        state.set_object_id(7);
        state.set_faction(1);
        state.mutable_position()->set_position_x(3);
        state.mutable_position()->set_rotation(90);
        state.set_current_hp(150);
        state.set_level(2);
    }
    // Takes `state` as it is at the call, so a test sets its fields first. The agent is added
    // before Initialize, and its speed is right when this returns.
    GuardController& Make() {
        model = MakeModel<GuardModel>(state);
        auto& controller = Engine::SceneObject::Create("guard").Add<GuardController>();
        controller.GetObject().Add<Engine::NavAgent>();
        controller.Initialize(model);
        return controller;
    }
    static BuffState BuffOf(BuffId id, int startTime = 0) {
        BuffState buff;
        buff.set_buff_id(int(id));
        buff.set_start_time(startTime);
        return buff;
    }

    TestBattle& battle = TestBattle::Make();
    ObjectNetworkData state;
    std::shared_ptr<GuardModel> model;
};

TEST_F(UnitTest, RowsApplyAndWriteBackAState) {
    state.set_state(1);
    state.set_minion_id(1001);
    state.set_experience(2500);
    state.add_creep_ids(8);
    state.add_creep_ids(8);
    state.set_attack_target_id(12);
    state.set_death_timestamp(900);
    state.set_force_move_speed(1.5f);
    state.set_in_bush(true);
    // In binary 5 is 101: factions 0 and 2 come back as seeing the unit, faction 1 doesn't.
    state.set_vision(5);
    *state.add_buffs() = BuffOf(BuffId::ASSIST, 20);
    Make();
    EXPECT_EQ(model->minionId, MinionId::TUT_MNI001A);
    EXPECT_EQ(model->experience, 2.5f);
    EXPECT_THAT(model->creepIds, ElementsAre(8, 8));
    EXPECT_TRUE(model->IsSeenBy(Faction::TeamB));
    EXPECT_FALSE(model->IsSeenBy(Faction::TeamA));

    // The model gives back what it got, but for three things: its own object type, the replaced
    // minion id, and a flag for each of the three factions, also where it is false.
    ObjectNetworkData expected = state;
    expected.set_object_type(int(ObjectType::Minion));
    expected.set_minion_id(int(MinionId::TUT_MNI001A));
    for (int faction = 0; faction < 3; ++faction) {
        auto* flag = expected.add_seen_by();
        flag->set_key(faction);
        flag->set_value(faction != 1);
    }
    // Protobuf messages have no comparison of their own, and as text a failure shows which field
    // differs.
    EXPECT_EQ(model->GenerateObjectNetworkData().DebugString(), expected.DebugString());
}

TEST_F(UnitTest, ABadStateLeavesTheUnitAsItWas) {
    Make();
    int heard = 0;
    model->level.Changed.Add(&battle, [&] { ++heard; });
    model->Synchronized.Add(&battle, [&] { ++heard; });
    model->SynchronizeModel(state);
    EXPECT_EQ(heard, 2);  // equal values are told too

    ObjectNetworkData withoutPlace = state;
    withoutPlace.clear_position();
    ObjectNetworkData nowhere = state;
    nowhere.mutable_position()->set_position_x(std::numeric_limits<float>::quiet_NaN());
    // Each bad state also carries level 9. If fields were applied before the place is checked, the
    // level or the counter would show it.
    for (ObjectNetworkData* bad : {&withoutPlace, &nowhere}) {
        bad->set_level(9);
        EXPECT_THROW(model->SynchronizeModel(*bad), std::invalid_argument);
        EXPECT_THROW(MakeModel<GuardModel>(*bad), std::invalid_argument);
    }
    EXPECT_EQ(heard, 2);
    EXPECT_EQ(model->level, 2);

    auto* flag = state.add_seen_by();
    // Cut to one byte, 257 would be 1, a faction that exists. The flag is dropped with one line in
    // the log, and the rest of the state isn't refused.
    flag->set_key(257);
    flag->set_value(true);
    Engine::Log::Capture log;
    model->SynchronizeModel(state);
    EXPECT_THAT(log.Lines(), ElementsAre(HasSubstr("faction 257")));
    EXPECT_THAT(model->seenBy, IsEmpty());
}

TEST_F(UnitTest, WalksAsFastAsItsBuffsAllow) {
    GuardController& guard = Make();
    auto& agent = *guard.Get<Engine::NavAgent>();
    EXPECT_EQ(guard.GetTransform().GetPosition(), (Engine::Vec3{3, 0, 0}));
    EXPECT_NEAR(guard.GetTransform().GetForward().x, 1, 1e-5);
    // From 2, half as much again makes 3. The root makes 0 as long as it lasts, and when it
    // expires the 3 comes back because ASSIST is still there.
    EXPECT_EQ(agent.speed, 2);
    guard.UpdateBuffApplied(BuffOf(BuffId::ASSIST));
    EXPECT_EQ(agent.speed, 3);
    guard.UpdateBuffApplied(BuffOf(BuffId::LINGER));
    EXPECT_EQ(agent.speed, 0);
    guard.UpdateBuffExpired(BuffOf(BuffId::LINGER));
    EXPECT_EQ(agent.speed, 3);

    guard.SetPosition({5, 6}, 0);
    EXPECT_EQ(guard.GetTransform().GetPosition(), (Engine::Vec3{5, 0, 6}));
    EXPECT_EQ(model->position, (Engine::Vec2{5, 6}));
}

TEST_F(UnitTest, BuffsOfOneIdAndStartGoTogether) {
    GuardController& guard = Make();
    battle.now = 50;
    std::vector<std::string> heard;
    guard.RemoveBuffEvent.Add(&battle, [&](const std::shared_ptr<Buff>& buff, IBuffable&, int time, bool isReplacing) {
        heard.push_back(fmt::format("{} at {}, {}", buff->startTime, time, isReplacing));
    });
    for (const int startTime : {1, 1, 2}) guard.UpdateBuffApplied(BuffOf(BuffId::ASSIST, startTime));
    // Takes away both buffs that started at 1. The one with start 2 stays, which is why the unit
    // still has the type at the end.
    guard.UpdateBuffRemoved(BuffOf(BuffId::ASSIST, 1), true);
    EXPECT_EQ(model->buffList.Count(), 1);
    guard.UpdateBuffRemoved(BuffOf(BuffId::ASSIST, 1), false);
    EXPECT_THAT(heard, ElementsAre("1 at 50, true", "1 at 50, false"));
    EXPECT_TRUE(guard.HasBuff(BuffType::MoveSpeedModifierPercentage));
}

TEST_F(UnitTest, IsHurtAndHealedWithinItsHitPoints) {
    GuardController& guard = Make();
    std::vector<std::string> heard;
    guard.Damaged.Add(&battle,
                      [&](IObject&, IObject*, float damage, auto...) { heard.push_back(fmt::format("-{}", damage)); });
    guard.Healed.Add(&battle, [&](IHp&, IObject*, float amount, int) { heard.push_back(fmt::format("+{}", amount)); });
    guard.HpChanged.Add(&battle, [&](int, float hp) { heard.push_back(fmt::format("{}", hp)); });
    const auto damage = [&](float amount) {
        guard.Damage(nullptr, amount, DamageType::Physical, DamageSourceType::NormalAttack, true, 0, 0);
    };
    // 150 and 80 would make 230, but the hit points stop at 200. Healed still tells the full 80,
    // and the second cure, with nothing left to heal, tells nothing.
    guard.Heal(nullptr, 80, 0);
    guard.Heal(nullptr, 80, 0);
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("200", "+80"));
    // The hit points stop at 0 while Damaged tells all 700. HpChanged stays silent here, and the 5
    // that hit the dead unit aren't told at all.
    damage(700);
    EXPECT_EQ(guard.GetCurrentHp(), 0);
    guard.SetState(ObjectState::Dead);
    damage(5);
    EXPECT_THAT(heard, ElementsAre("-700"));
}

TEST_F(UnitTest, TellsWhoSeesItOnceAndWhoLostItEachTime) {
    GuardController& guard = Make();
    std::vector<std::string> heard;
    guard.SeenEvent.Add(&battle, [&](IVision&, Faction faction) { heard.push_back(fmt::format("+{}", int(faction))); });
    guard.UnseenEvent.Add(&battle,
                          [&](IVision&, Faction faction) { heard.push_back(fmt::format("-{}", int(faction))); });
    // Seen twice is told once, because the faction sees the unit already; Unseen is told at both
    // calls, even though the second changes nothing.
    for (int i = 0; i < 2; ++i) guard.Seen(Faction::TeamB);
    EXPECT_TRUE(guard.SeenBy(Faction::TeamB));
    for (int i = 0; i < 2; ++i) guard.Unseen(Faction::TeamB);
    EXPECT_THAT(heard, ElementsAre("+2", "-2", "-2"));
    EXPECT_FALSE(guard.SeenBy(Faction::Neutral));
}

}  // namespace Game::UnitTest
