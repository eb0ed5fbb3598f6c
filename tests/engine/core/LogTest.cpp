/*
 * Checks that log entries go to the innermost capture alive, from any thread, and to the outer one
 * again once the inner has ended.
 */
#include "engine/core/Log.h"

#include <gmock/gmock.h>

#include <stdexcept>
#include <thread>

namespace Engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

TEST(Log, TheLatestCaptureTakesTheEntries) {
    const Log::Capture outer;
    Log::Info("Connected to {}", "lobby");
    {
        Log::Capture inner;
        Log::Error("Owner not found. ID : {}", 7);
        // Joined at once, so the entry is there before it is read; the capture isn't bound to its
        // own thread.
        std::thread([] { Log::Exception(std::runtime_error("lost")); }).join();
        EXPECT_THAT(inner.Entries(), ElementsAre(Log::Entry{Log::Level::Error, "Owner not found. ID : 7"},
                                                 Log::Entry{Log::Level::Exception, "lost"}));
        EXPECT_THAT(inner.Lines(Log::Level::Exception), ElementsAre("lost"));
        inner.Clear();
        EXPECT_THAT(inner.Lines(), IsEmpty());
    }
    Log::Warning("again");
    EXPECT_THAT(outer.Lines(), ElementsAre("Connected to lobby", "again"));
}

}  // namespace
}  // namespace Engine
