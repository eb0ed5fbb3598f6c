/*
 * Checks a hero from its network state to its decisions: respawning, mana, casting, input,
 * targets, and the skills and mantras in its slots. The fixture packs the hero's documents, starts
 * a battle in Classic mode and fills a state, which MakeHero turns into a registered controller. A
 * test that needs skills must therefore add them to the state before it calls MakeHero. Most tests
 * write what the hero's events say into heard and compare it with Take, which also empties it. The
 * last test stands apart and inspects the hero's template from the content.
 */
#include "game/units/KsatriyaController.h"

#include "engine/physics/Collider.h"
#include "engine/scene/Layers.h"
#include "foundation/ResourceManager.h"
#include "game/mode/Classic.h"
#include "game/protocol/ObjectNetworkData.pb.h"
#include "tests/game/TestTarget.h"
#include "tests/game/tables/TablesFixture.h"

namespace Game::KsatriyaControllerTest {

using testing::ElementsAre;
using testing::IsEmpty;
using trivanta::game::BuffState;
using trivanta::game::ObjectNetworkData;

/// A skill that tells its hero of itself once the hero is there.
template <class Kind>
class TestSkill : public TestUnit<Kind> {
public:
    IObject* GetOwner() const override { return nullptr; }
    // The object id doubles as the skill id, so MakeTestModel(10) makes skill 10. The this-> is
    // needed because the base depends on the template parameter.
    SkillId GetSkillId() const override { return SkillId(this->GetObjectId()); }
    void UpdateSkillModel(const ObjectNetworkData&) override {}
    void UpdateSkillEntity(const trivanta::game::SkillEntityChanged&) override {}
};
class Active : public TestSkill<IActiveSkillController> {
public:
    // Passes the points on as an event, through which the hero's model gets them.
    void UpdateSkillLevel(int, int skillPoint, int) override { UpdateSkillLevelEvent.Raise(skillPoint); }
};
class Passive : public TestSkill<ISkillController> {};
class Mantra : public TestUnit<IMantraController> {
public:
    IObject* GetOwner() const override { return nullptr; }
    void UpdateMantraModel(const ObjectNetworkData&) override {}
};

class KsatriyaControllerTest : public TablesTest {
protected:
    KsatriyaControllerTest() {
        // The numbers the tests count with: 500 hp, 100 mana, reach 6.5 and chase 9 units, and
        // three buffs that each take away a different kind of control.
        Pack({{"data/ksatriya/status", "KSA001",
               R"({"MaxHp": 500, "MaxMana": 100, "AttackRange": 650.9, "ChaseRange": 900, "MovementSpeed": 300})"},
              {"data/gamemode", "MOD001", R"({"DeathTimeStart": 10, "DeathTimePerLevel": 2.5})"},
              {"data/buff", "ASSIST", R"({"Type": "Uncontrollable"})"},
              {"data/buff", "LINGER", R"({"Type": "Stun"})"},
              {"data/buff", "INVULNERABLE", R"({"Type": "Silence"})"}});
        battle.SetGameMode(Engine::Make<Classic>());
        app.RunFrames(1);  // from its start on the battle listens
        state.set_object_id(1);
        state.set_faction(int(Faction::TeamA));
        state.set_ksatriya_id(int(KsatriyaId::KSA001));
        state.set_level(3);
        // Creates the position message, so that the state has one, at zero.
        state.mutable_position();
    }

    // Reads state as it is at the call; later changes to it do not reach the hero.
    KsatriyaController& MakeHero() {
        auto& made = Engine::SceneObject::Create("hero").Add<KsatriyaController>();
        made.Initialize(MakeModel<KsatriyaModel>(state));
        battle.Register(made);
        return made;
    }
    static BuffState BuffOf(BuffId id) {
        BuffState buff;
        buff.set_buff_id(int(id));
        return buff;
    }
    std::vector<std::string> Take() { return std::exchange(heard, {}); }

    std::vector<std::string> heard;
    TestBattle& battle = TestBattle::Make();
    ObjectNetworkData state;
};

TEST_F(KsatriyaControllerTest, RespawnsLaterTheHigherItsLevel) {
    KsatriyaController& hero = MakeHero();
    hero.Death.Add(&battle, [&] { heard.push_back(hero.GetModel().respawnTime.ToString()); });
    hero.Die(1000, nullptr);
    // At level 3 the hero waits 10 + 3 × 2.5 = 17.5 seconds, cut to 17, so death at 1000 gives
    // 18000. The handler sees it because the time is set before Death is raised.
    EXPECT_THAT(Take(), ElementsAre("18000"));
    // Die leaves the object state alone; SetState is what makes a hero dead, as the casting test
    // does.
    EXPECT_FALSE(hero.IsDead());
}

TEST_F(KsatriyaControllerTest, ManaIsRestoredUpToItsMaximum) {
    KsatriyaController& hero = MakeHero();
    hero.ManaChanged.Add(&battle, [&](int, float mana) { heard.push_back(fmt::format("{}", mana)); });
    hero.ManaRestored.Add(&battle, [&](IMana&, float amount, int) { heard.push_back(fmt::format("+{}", amount)); });
    hero.SyncMana(90);
    hero.Restore(30, 0);
    hero.Restore(30, 0);
    // 90 + 30 stops at the maximum of 100, yet the event reports the whole 30. The second restore
    // finds the mana full and says nothing.
    EXPECT_THAT(Take(), ElementsAre("90", "100", "+30"));
}

TEST_F(KsatriyaControllerTest, CastsUnlessSomethingKeepsItFromIt) {
    using enum StateBypassFlag;
    const StateBypassFlag all = BypassStun | BypassSilence | BypassForceMove;
    // The first hindrance that a flag bypasses settles the answer: with BypassStun a stunned hero
    // may cast though it is silenced and dead as well. A flag that fits no buff the hero has does
    // not help, so death without buffs, or a silence met by BypassStun, refuses. Being
    // uncontrollable refuses whatever the flags.
    const struct {
        std::vector<BuffId> buffs;
        bool dead;
        StateBypassFlag flags;
        bool can;
    } cases[] = {
        {{}, false, None, true},
        {{}, true, all, false},
        {{BuffId::LINGER}, false, BypassSilence, false},
        {{BuffId::LINGER, BuffId::INVULNERABLE}, true, BypassStun, true},
        {{BuffId::INVULNERABLE}, false, BypassStun, false},
        {{BuffId::INVULNERABLE}, true, BypassSilence, true},
        {{BuffId::ASSIST}, false, all, false},
    };
    KsatriyaController& hero = MakeHero();
    for (const auto& [buffs, dead, flags, can] : cases) {
        // One hero serves all cases, so its buffs and its state are set anew each time.
        hero.GetBuffList().Clear();
        for (const BuffId id : buffs) hero.UpdateBuffApplied(BuffOf(id));
        hero.SetState(dead ? ObjectState::Dead : ObjectState::Idle);
        EXPECT_EQ(hero.CanCastSkill(flags), can) << buffs.size() << " buffs, " << dead << ", " << TextOf(flags);
    }
}

TEST_F(KsatriyaControllerTest, StopsWhenItLosesControl) {
    KsatriyaController& hero = MakeHero();
    hero.InputMove({1, 0});
    hero.GetModel().attackInput = true;
    // Reads attackInput inside the event: the input has to be cleared before the buff is
    // announced.
    hero.ApplyBuffEvent.Add(&battle, [&] { heard.push_back(hero.GetModel().attackInput ? "attacks" : "stands"); });
    hero.UpdateBuffApplied(BuffOf(BuffId::ASSIST));
    hero.InputMove({1, 0});
    // The second InputMove came while the hero was uncontrollable and was ignored.
    EXPECT_EQ(hero.GetModel().moveInput, Engine::Vec2{});
    EXPECT_THAT(Take(), ElementsAre("stands"));
}

TEST_F(KsatriyaControllerTest, TakesWhatTheButtonMeansInReachElseAnythingInChase) {
    KsatriyaController& hero = MakeHero();
    const auto place = [](int id, ObjectType type, float x) -> TestTarget& {
        TestTarget& unit = TestTarget::Make(id, type, Faction::TeamB, {x, 0});
        unit.GetObject().SetLayer(Engine::LayerOf("Object"));
        unit.GetObject().GetTransform().SetPosition({x, 0, 0});
        // Small bodies keep each unit clearly on its side of the 6.5 and 9 unit limits.
        unit.GetObject().Add<Engine::SphereCollider>().SetRadius(0.1f);
        return unit;
    };
    const auto target = [&] { return hero.FindNewTarget(AttackButtonType::Ksatriya, 2); };
    EXPECT_EQ(target(), nullptr);
    TestTarget& minion = place(2, ObjectType::Minion, 2);
    // No hero is within 6.5, so the search widens to 9 and settles for the minion.
    EXPECT_EQ(target(), &minion);
    TestTarget& far = place(3, ObjectType::Ksatriya, 8);
    // At 8 the hero is out of reach, but within the chase it is preferred to the minion at 2.
    EXPECT_EQ(target(), &far);
    TestTarget& near = place(4, ObjectType::Ksatriya, 6);
    // At 6 this hero is in reach, which is searched first.
    EXPECT_EQ(target(), &near);

    hero.ChangeTarget(&near);
    far.Death.Raise(far, nullptr, 0);
    // Only the death of the chosen target clears it; far was never passed to ChangeTarget.
    EXPECT_EQ(hero.GetModel().attackTargetId, 4);
    near.Death.Raise(near, nullptr, 0);
    EXPECT_EQ(hero.GetModel().attackTargetId, 0);
    Engine::Destroy(&hero);
    // Lets the destruction finish, so that the last Death must do without the hero.
    app.RunFrames(1);
    near.Death.Raise(near, nullptr, 0);
}

TEST_F(KsatriyaControllerTest, FindsItsSkillsWhoeverComesFirst) {
    // Skill 13 is the passive one, and 12 and 14 never get a unit. Skills 10 and 13 exist before
    // the hero, 11 comes after it.
    for (const int id : {10, 11, 12, 13, 14}) state.add_skill_list(id);
    for (const int id : {11, 13, 14, 10}) state.add_skill_slot(id);
    for (const int id : {20, 21}) state.add_mantra_list(id);
    state.add_mantra_slot(21);
    Active& early = MakeUnit<Active>(MakeTestModel(10));
    Passive& passive = MakeUnit<Passive>(MakeTestModel(13));
    Mantra& earlyMantra = MakeUnit<Mantra>(MakeTestModel(20));
    KsatriyaController& hero = MakeHero();
    // Slot 0 waits for 11, slot 1 names the passive skill and slot 2 has no unit; 10 is in the
    // fourth slot, beyond the three shown.
    EXPECT_THAT(hero.GetCurrentSkillControllers(), ElementsAre(nullptr, nullptr, nullptr));
    EXPECT_EQ(hero.GetPassiveSkillController(), &passive);

    Active& late = Engine::SceneObject::Create("skill").Add<Active>();
    late.Initialize(MakeTestModel(11));
    // Told twice, to show that a repeated reconnect changes nothing.
    for (int i = 0; i < 2; ++i) hero.SetListSkillReconnect(late);  // before the registry knows it
    Mantra& lateMantra = MakeUnit<Mantra>(MakeTestModel(21));
    hero.SetMantraReconnect(lateMantra);
    EXPECT_THAT(hero.GetCurrentSkillControllers(), ElementsAre(&late, nullptr, nullptr));
    EXPECT_THAT(hero.GetCurrentMantraControllers(), ElementsAre(&lateMantra, nullptr, nullptr));
    // Searches all the hero's skills, not just those in the three slots.
    EXPECT_EQ(hero.FindSkillController(SkillId(10)), &early);
    EXPECT_EQ(hero.FindSkillController(SkillId(13)), &passive);
    EXPECT_EQ(hero.FindSkillController(SkillId(99)), nullptr);
    // The hero has listened to this skill since the reconnect.
    late.UpdateSkillLevel(1, 2, 0);
    EXPECT_EQ(hero.GetModel().skillPoint, 2);

    hero.ChangedSkillSlot.Add(&battle, [&](int, SkillId previous, int slot, int index) {
        heard.push_back(fmt::format("{} leaves {} for {}", int(previous), slot, index));
    });
    hero.ReplaceSkill(0, 0);
    EXPECT_EQ(hero.GetCurrentSkillControllers()[0], &early);
    hero.ReplaceSkill(1, 3);
    // The index counts through the list without the passive skill: 10, 11, 12, 14, so 3 means 14.
    EXPECT_EQ(hero.GetModel().skillSlot[1], 14);  // past the passive one
    // Slot 1 held no active controller, so the previous id is told as 0.
    EXPECT_THAT(Take(), ElementsAre("11 leaves 0 for 0", "0 leaves 1 for 3"));
    hero.ReplaceMantra(0, 0);
    EXPECT_EQ(hero.GetCurrentMantraControllers()[0], &earlyMantra);

    Engine::Log::Capture log;
    const std::vector<int> slots = hero.GetModel().skillSlot;
    constexpr int most = std::numeric_limits<int>::max();
    // Three slots and four active skills leave 0 to 2 and 0 to 3 as valid. The greatest int would
    // overflow if anything were added to it before the check.
    for (const auto& [slot, index] : {std::pair{3, 0}, {-1, 0}, {0, -1}, {0, 4}, {0, most}}) {
        hero.ReplaceSkill(slot, index);
    }
    hero.ReplaceMantra(1, 0);
    // Five refused skills and one refused mantra, each with its own line and without a change or
    // an event.
    EXPECT_EQ(log.Lines().size(), 6);
    EXPECT_EQ(hero.GetModel().skillSlot, slots);
    EXPECT_THAT(Take(), IsEmpty());

    Engine::Destroy(&early);
    // The slot gives null as soon as its skill is destroyed, with no frame in between.
    EXPECT_EQ(hero.GetCurrentSkillControllers()[0], nullptr);
}

// Needs no fixture, because it loads the real content instead of documents of its own.
TEST(KsatriyaTemplate, HasAllThatAHeroNeeds) {
    Content::Prepare();
    Engine::App app;
    const auto base = Foundation::ResourceManager::Load<Engine::SceneObject>(
        Foundation::AssetSource::AssetBundle, "ingame/object/ksatriya/base", "Base_Ksatriya_Controller");
    const auto made = Engine::Instantiate(base);
    EXPECT_TRUE(made->Get<KsatriyaController>());
    EXPECT_TRUE(made->Get<Engine::NavAgent>());
    EXPECT_TRUE(made->Get<Engine::Collider>());
    // Units are searched for on this layer, so a hero on another one would not be found as a
    // target.
    EXPECT_EQ(made->GetLayer(), Engine::LayerOf("Object"));
}

}  // namespace Game::KsatriyaControllerTest
