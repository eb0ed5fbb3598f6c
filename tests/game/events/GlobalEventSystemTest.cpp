/*
 * Raises events on controllers and checks that the battle's global event system passes them on
 * under its own events. A controller is connected when it is registered, but only once the battle
 * has started, which takes one frame. Handlers write to a shared list that Take empties, so each
 * test has to leave it empty for the next.
 */
#include "game/events/GlobalEventSystem.h"

#include <gmock/gmock.h>

#include "engine/core/Log.h"
#include "tests/game/TestBattle.h"

namespace Game::GlobalEventSystemTest {

using testing::ElementsAre;
using testing::IsEmpty;

std::vector<std::string> heard;
std::vector<std::string> Take() { return std::exchange(heard, {}); }

class Scout : public TestUnit<IBlinkable, IMantraHolder> {
public:
    void Blink(Engine::Vec2 target) override { Blinked.Raise(GetObjectId(), target.x, target.y); }
};

class Spell : public TestUnit<IActiveSkillController> {
public:
    IObject* GetOwner() const override { return nullptr; }
    SkillId GetSkillId() const override { return {}; }
    void UpdateSkillModel(const trivanta::game::ObjectNetworkData&) override {}
    void UpdateSkillEntity(const trivanta::game::SkillEntityChanged&) override {}
    void UpdateSkillLevel(int, int, int) override {}
};

TEST(GlobalEventSystem, PassesOnWhatRegisteredControllersCanDo) {
    Engine::App app;
    TestBattle& battle = TestBattle::Make();
    GlobalEventSystem& events = battle.GetGlobalEventSystem();
    const auto tell = [](const char* what) {
        // The trailing pack swallows the other arguments, so one handler fits events of different
        // signatures. Only the first argument, an id, is noted.
        return [what](int id, auto...) { heard.push_back(fmt::format("{} {}", what, id)); };
    };
    events.BlinkEvent.Add(&battle, tell("blink"));
    events.ChangeMantraSlotEvent.Add(&battle, tell("mantra"));
    events.SpecialSkillEvent.Add(&battle, tell("special"));
    events.ActivateSkillEvent.Add(&battle, tell("activate"));
    events.CancelSkillEvent.Add(&battle, tell("cancel"));

    // Registered before the battle's first frame, so its blink reaches nobody.
    Scout& early = MakeUnit<Scout>(MakeTestModel(1));
    app.RunFrames(1);  // from its start on the battle listens
    early.Blink({});
    EXPECT_THAT(Take(), IsEmpty());

    Scout& scout = MakeUnit<Scout>(MakeTestModel(2));
    Spell& spell = MakeUnit<Spell>(MakeTestModel(3));
    scout.Blink({});
    scout.ChangedMantraSlot.Raise(2, 0, 1);
    spell.SpecialSkillEvent.Raise(3, 1, SpecialSkillEventId::NONE);
    spell.ActivateSkillEvent.Raise(2, 3);
    spell.CancelSkillEvent.Raise(2, 3);
    // Called directly, without a controller, it raises the same event as an activated skill.
    events.OnSkillActivated(4, 5);
    EXPECT_THAT(Take(), ElementsAre("blink 2", "mantra 2", "special 3", "activate 2", "cancel 2", "activate 4"));

    // After this even a connected controller's blink is no longer heard.
    events.Clear();
    scout.Blink({});
    EXPECT_THAT(Take(), IsEmpty());
}

// A set-up that throws costs one log line. The battle stays current and still connects units that
// are registered afterwards.
TEST(GameApplication, StandsThroughAFailedSetUp) {
    Engine::App app;
    EXPECT_FALSE(GameApplication::Current());
    TestBattle& battle = TestBattle::Make();
    // Has to be set before the first frame, in which the set-up runs.
    battle.fails = true;
    Engine::Log::Capture log;
    app.RunFrames(1);
    EXPECT_EQ(log.Lines().size(), 1);
    EXPECT_EQ(GameApplication::Current(), &battle);
    battle.GetGlobalEventSystem().BlinkEvent.Add(&battle, [] { heard.push_back("blink"); });
    MakeUnit<Scout>(MakeTestModel(2)).Blink({});
    EXPECT_THAT(Take(), ElementsAre("blink"));
}

}  // namespace Game::GlobalEventSystemTest
