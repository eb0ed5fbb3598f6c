/*
 * Checks how a buff takes its times from its document or from the server's state, and how a list
 * of buffs tells its listeners of changes. The fixture packs four documents before any buff is
 * made, and Make builds buffs at level 2 that start at 10000. The list first raises its own event
 * and then one for each type that changed, so the second test records both in one log and compares
 * their order.
 */
#include "game/units/BuffList.h"

#include "game/protocol/ObjectNetworkData.pb.h"
#include "tests/game/tables/TablesFixture.h"

namespace Game::BuffListTest {

using testing::ElementsAre;
using testing::IsEmpty;
using trivanta::game::BuffState;

class BuffListTest : public TablesTest, public Engine::Owner {
protected:
    BuffListTest() {
        Pack({{"data/buff", "ASSIST", R"({"Type": "Stun", "Disposition": "Negative", "Duration": [1, 2.5]})"},
              {"data/buff", "LINGER", R"({"Type": "Root", "Disposition": "Negative"})"},
              {"data/buff", "INVULNERABLE", R"({"Type": "CooldownIndicator", "Duration": 9})"},
              {"data/buff", "CHANGEFORM", R"({"Type": "MoveSpeedModifier", "Disposition": "Positive"})"}});
    }
    static std::shared_ptr<Buff> Make(BuffId id, std::vector<float> floats = {}) {
        BuffState state;
        state.set_buff_id(int(id));
        state.set_buff_level(2);
        state.set_start_time(10000);
        // An end that no document would give, to show that the buff works out its own.
        state.set_end_time(1);
        for (const float number : floats) state.add_floats(number);
        return std::make_shared<Buff>(state);
    }
};

TEST_F(BuffListTest, ABuffLastsAsItsDocumentSays) {
    const auto stun = Make(BuffId::ASSIST);
    // Level 2 picks the second entry, 2.5 seconds, which is 2500 ms; the end is 10000 + 2500.
    EXPECT_EQ(stun->duration, 2500);
    EXPECT_EQ(stun->GetEndTime(), 12500);
    EXPECT_EQ(stun->ToState().end_time(), 0);
    // A cooldown indicator takes milliseconds from the state's first float, cut to a whole number,
    // and not the 9 in its document. Without a float it is 0.
    EXPECT_EQ(Make(BuffId::INVULNERABLE, {4999.7f})->duration, 4999);
    EXPECT_EQ(Make(BuffId::INVULNERABLE)->duration, 0);
    EXPECT_TRUE(IsCCUtility::IsCC(*stun));
    // LINGER is negative as well, so the disposition alone does not make a buff CC.
    EXPECT_FALSE(IsCCUtility::IsCC(*Make(BuffId::LINGER)));
    EXPECT_FALSE(IsCCUtility::IsCC(*Make(BuffId::CHANGEFORM)));
    // Start plus 2500 would overflow an int, so the end stays at the greatest one.
    stun->startTime = std::numeric_limits<int>::max();
    EXPECT_EQ(stun->GetEndTime(), std::numeric_limits<int>::max());

    Engine::Log::Capture log;
    EXPECT_EQ(Make(BuffId(987654))->buffType, BuffType::Empty);
}

TEST_F(BuffListTest, TellsEachTypeThatChangesOnceAfterTheWholeList) {
    BuffList list;
    std::vector<std::string> heard;
    const auto take = [&] { return std::exchange(heard, {}); };
    // Asks the list from within the event, which shows that it is already up to date when it
    // tells.
    list.Changed.Add(this, [&] { heard.push_back(list.Has(BuffType::Stun) ? "list with stun" : "list"); });
    for (const BuffType type : {BuffType::Stun, BuffType::Root, BuffType::CooldownIndicator}) {
        list.Observable(type).Changed.Add(this, [&, type] { heard.push_back(TextOf(type)); });
    }
    const auto stun = Make(BuffId::ASSIST), root = Make(BuffId::LINGER), indicator = Make(BuffId::INVULNERABLE);
    list.Add(stun);
    EXPECT_THAT(take(), ElementsAre("list with stun", "Stun"));
    // Root comes twice but is told once. The move speed type changes too, but nobody here listens
    // to it.
    list.Replace({root, root, Make(BuffId::CHANGEFORM)});
    EXPECT_THAT(take(), ElementsAre("list", "Stun", "Root"));
    list.Replace({root, indicator});
    // Root is still there but told, because two of them became one.
    EXPECT_THAT(take(), ElementsAre("list", "CooldownIndicator", "Root"));
    EXPECT_FALSE(list.Remove(stun));
    EXPECT_EQ(list.RemoveAll([](const Buff& buff) { return buff.buffType == BuffType::Stun; }), 0);
    EXPECT_THAT(take(), IsEmpty());
    list.Add(root);
    // The list holds root twice by now; Remove takes one, so LINGER is still found and two buffs
    // are left for RemoveAll.
    EXPECT_TRUE(list.Remove(root));
    EXPECT_TRUE(list.Has(BuffId::LINGER));
    take();
    EXPECT_EQ(list.RemoveAll([](const Buff&) { return true; }), 2);
    EXPECT_THAT(take(), ElementsAre("list", "CooldownIndicator", "Root"));
    EXPECT_FALSE(list.Has(BuffId::LINGER));
}

}  // namespace Game::BuffListTest
