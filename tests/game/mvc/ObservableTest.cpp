/*
 * Checks who hears of a change, in what order and how often, for plain values, lists and
 * calculated values. Listener writes down what it hears as text, the new value from the typed
 * event and "any" from the plain one, so a single list shows the order of both. The tests change
 * something and then compare what was heard since the last look. The listener is declared after
 * what it follows and so ends first.
 */
#include <gmock/gmock.h>

#include "game/mvc/CachedValue.h"
#include "game/mvc/ObservableList.h"

namespace Game::ObservableTest {

using testing::ElementsAre;
using testing::IsEmpty;

struct Listener : Engine::Owner {
    std::vector<std::string> heard;

    template <class T>
    void Follow(IObservable<T>& value) {
        // The typed interface has a Changed of its own, so the plain one is reached through the
        // base. It is added first here, yet heard last.
        static_cast<IObservable<>&>(value).Changed.Add(this, [this] { heard.push_back("any"); });
        value.Changed.Add(this, [this](T now) { heard.push_back(fmt::to_string(now)); });
    }
    // Leaves the list empty, so the next look sees only later news.
    std::vector<std::string> Take() { return std::exchange(heard, {}); }
};

TEST(ObservableValue, AnnouncesEveryAssignmentFirstToThoseWhoWantTheValue) {
    ObservableValue<int> gold = 5;
    Listener listener;
    listener.Follow(gold);
    gold = 5;
    gold = gold + 2;
    EXPECT_THAT(listener.Take(), ElementsAre("5", "any", "7", "any"));
    // Dispose silences the value but doesn't freeze it: 8 is still stored.
    gold.Dispose();
    gold = 8;
    EXPECT_THAT(listener.Take(), IsEmpty());
    EXPECT_EQ(gold.ToString(), "8");
}

TEST(ObservableValue, AnAssignmentInsideAnAnnouncementRunsWhole) {
    ObservableValue<int> value;
    Listener listener;
    // Added before Follow, so setting 2 is announced in full while the listener still waits for 1.
    // The outer round then goes on with its own 1, though the value is 2 by now.
    value.Changed.Add(&listener, [&](int now) {
        if (now == 1) value = 2;
    });
    listener.Follow(value);
    value = 1;
    EXPECT_THAT(listener.Take(), ElementsAre("2", "any", "1", "any"));
    EXPECT_EQ(value, 2);
}

TEST(ObservableList, AnnouncesEachChangeOnce) {
    ObservableList<int> list;
    int changes = 0;
    Listener listener;
    list.Changed.Add(&listener, [&] { ++changes; });
    const auto changesOf = [&](auto&& change) {
        changes = 0;
        change();
        return changes;
    };
    // Clear and AddRange announce even when they change nothing, while removals that find nothing
    // stay silent.
    EXPECT_EQ(changesOf([&] { list.Clear(); }), 1);
    EXPECT_EQ(changesOf([&] { list.Replace({3, 1, 2}); }), 1);
    EXPECT_EQ(changesOf([&] { list.AddRange({}); }), 1);
    // An index equal to the size appends: 3, 1, 2, 5. Removing 3, sorting downwards and reversing
    // two items from index 1 then gives 5, 1, 2.
    EXPECT_EQ(changesOf([&] { list.Insert(3, 5); }), 1);
    EXPECT_EQ(changesOf([&] { EXPECT_FALSE(list.Remove(9)); }), 0);
    EXPECT_EQ(changesOf([&] { EXPECT_TRUE(list.Remove(3)); }), 1);
    EXPECT_EQ(changesOf([&] { EXPECT_EQ(list.RemoveAll([](int i) { return i > 9; }), 0); }), 0);
    EXPECT_EQ(changesOf([&] { list.Sort(std::greater<>()); }), 1);
    EXPECT_EQ(changesOf([&] { list.Reverse(1, 2); }), 1);
    EXPECT_THAT(list.GetItems(), ElementsAre(5, 1, 2));
    EXPECT_EQ(changesOf([&] {
                  EXPECT_THROW(list.RemoveAt(3), std::out_of_range);
                  EXPECT_THROW(list.RemoveRange(1, 3), std::out_of_range);
                  EXPECT_THROW(list.Insert(-1, 0), std::out_of_range);
              }),
              0);
    EXPECT_THAT(list.GetItems(), ElementsAre(5, 1, 2));
    // The source is the list itself, and must be read as it was before the insertion.
    list.InsertRange(1, list.GetItems());
    EXPECT_THAT(list.GetItems(), ElementsAre(5, 5, 1, 2, 1, 2));
}

TEST(CachedValue, AnnouncesOnlyWhatDiffers) {
    ObservableValue<float> base = 10, bonus = 0;
    int runs = 0;
    CachedValue<float> half{[&] { return ++runs, (base + bonus) / 2; }, {&base, &bonus}};
    CachedValue<bool> isHigh{[&] { return half > 10; }, {&half}};
    Listener listener;
    listener.Follow(half);
    listener.Follow(isHigh);
    EXPECT_EQ(half, 5);
    base = 10;
    // One run for the first value and one for the assignment to base; reading half adds none.
    EXPECT_EQ(runs, 2);
    EXPECT_THAT(listener.Take(), IsEmpty());
    bonus = 4;
    EXPECT_THAT(listener.Take(), ElementsAre("7", "any"));
    bonus = 20;
    // (10 + 20) / 2 is 15. isHigh was attached to half's plain event before the listener, so its
    // "true" and "any" come ahead of half's own "any".
    EXPECT_THAT(listener.Take(), ElementsAre("15", "true", "any", "any"));  // values that depend on it change at once
    base = std::numeric_limits<float>::quiet_NaN();
    EXPECT_EQ(listener.Take().size(), 4);
    // NaN differs even from itself, so a bare comparison would announce it again on every
    // calculation.
    base = base.GetValue();
    EXPECT_THAT(listener.Take(), IsEmpty());
    // Only the announcements end: half still follows its inputs, (40 + 20) / 2.
    half.Dispose();
    base = 40;
    EXPECT_EQ(half, 30);
    EXPECT_THAT(listener.Take(), IsEmpty());
}

TEST(CachedValue, MayEndBeforeItsInputs) {
    ObservableValue<int> level = 1;
    auto doubled = std::make_unique<CachedValue<int>>([&] { return level * 2; }, std::vector<IObservable<>*>{&level});
    // The calculated value must detach from level when it ends, or the next assignment would call
    // into freed memory.
    doubled.reset();
    level = 2;
}

}  // namespace Game::ObservableTest
