/*
 * Pins down who hears an Event when the list of handlers changes, above all in the middle of a
 * raise. Handlers append to a shared string, so its text shows both who was called and in what
 * order. Each addition names an owner, either a Listener or a Subscriptions, and ends with it.
 */
#include "engine/core/Event.h"

#include <gtest/gtest.h>

#include "engine/core/Subscriptions.h"

namespace Engine {
namespace {

struct Listener : Owner {
    explicit Listener(std::string& log, std::string name) : log(log), name(std::move(name)) {}
    void OnChanged(int value) { log += name + std::to_string(value) + " "; }
    void OnAny() { log += name + "! "; }

    std::string& log;
    std::string name;
};

TEST(Event, CallsInOrderOfAddingAndRemovesTheLatestAddition) {
    std::string log;
    Event<int> changed;
    Listener a(log, "a"), b(log, "b");
    changed.Add(&a, &Listener::OnChanged);
    changed.Add(&b, &Listener::OnChanged);
    changed.Add(&a, &Listener::OnChanged);
    changed.Add(&b, &Listener::OnAny);
    changed.Raise(1);
    EXPECT_EQ(log, "a1 b1 a1 b! ");
    log.clear();
    // Of the two equal additions the later one goes, so a keeps its place before b: the log reads
    // a2 b2, not b2 a2.
    changed.Remove(&a, &Listener::OnChanged);
    changed.Raise(2);
    EXPECT_EQ(log, "a2 b2 b! ");
}

TEST(Event, ARaiseUsesTheListAsItStoodAndSkipsTheDead) {
    std::string log;
    auto changed = std::make_unique<Event<int>>();
    Listener a(log, "a"), late(log, "late");
    auto mortal = std::make_unique<Listener>(log, "mortal");
    changed->Add(&a, [&](int) {
        changed->Remove(&a, &Listener::OnChanged);  // still runs in this raise
        changed->Add(&late, &Listener::OnChanged);  // doesn't yet
        // The third handler is on the list of this raise, but its owner is dead before its turn
        // comes.
        mortal.reset();
    });
    changed->Add(&a, &Listener::OnChanged);
    changed->Add(mortal.get(), &Listener::OnChanged);
    changed->Raise(1);
    EXPECT_EQ(log, "a1 ");

    // The handler below empties the pointer, so the raise has to go through a reference taken
    // beforehand.
    Event<int>& event = *changed;
    event.Add(&a, [&](int) { changed.reset(); });  // the event may end during its own raise
    event.Add(&a, &Listener::OnChanged);
    log.clear();
    mortal = std::make_unique<Listener>(log, "m");
    event.Raise(2);
    EXPECT_EQ(log, "late2 a2 ");
}

TEST(Subscriptions, EndTogetherAlsoInTheMiddleOfARaise) {
    Event<> died;
    Subscriptions hero;
    std::string heard;
    died.Add(&hero, [&] {
        heard += 'a';
        hero.Clear();
        // Clear silences b at once, yet hero can take new handlers straight away; c is first heard
        // in the next raise.
        died.Add(&hero, [&] { heard += 'c'; });
    });
    died.Add(&hero, [&] { heard += 'b'; });
    died.Raise();
    EXPECT_EQ(heard, "a");
    died.Raise();
    EXPECT_EQ(heard, "ac");
}

TEST(Event, AFailingHandlerEndsTheRaiseAndReachesTheRaiser) {
    std::string log;
    Event<int> changed;
    Listener a(log, "a");
    changed.Add(&a, &Listener::OnChanged);
    // A lambda has no method to name it by, so its removal needs the id.
    const HandlerId failing = changed.Add(&a, [] { throw std::runtime_error("no"); });
    changed.Add(&a, &Listener::OnChanged);
    EXPECT_THROW(changed.Raise(1), std::runtime_error);
    EXPECT_EQ(log, "a1 ");
    changed.Remove(failing);
    changed.Raise(2);
    EXPECT_EQ(log, "a1 a2 a2 ");
}

}  // namespace
}  // namespace Engine
