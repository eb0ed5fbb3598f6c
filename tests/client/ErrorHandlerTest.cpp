/*
 * Two small helpers are tried here: the handing of an error message to whichever handler the scene
 * holds, and the turning of times into text. The first is followed through a coroutine that ends
 * after a second of game time, the second through tables of inputs and expected texts.
 */
#include "client/device/ErrorHandler.h"

#include <gtest/gtest.h>

#include "client/texts/TimeConverter.h"
#include "engine/core/App.h"
#include "engine/core/Clock.h"

namespace Client {
namespace {

struct Popup : ErrorHandler {
    // The message is stored before the first wait, so a test can read it as soon as Handle
    // returns, without running a frame.
    Engine::Task<> OnHandle(std::string message) override {
        shown = std::move(message);
        co_await Engine::GameSeconds(1);
    }
    std::string shown;
};
ENGINE_COMPONENT(Popup);

TEST(ErrorHandler, WaitsForThePlayerOfTheSceneThatHasOne) {
    Engine::App app;
    // With no handler in the scene the task is done at once, so a caller that awaits it is not
    // held up.
    EXPECT_TRUE(ErrorHandler::Handle("nobody sees it").IsDone());
    const auto& popup = Engine::SceneObject::Create("errors").Add<Popup>();
    const Engine::Task<> task = ErrorHandler::Handle("no connection");
    EXPECT_EQ(popup.shown, "no connection");
    EXPECT_FALSE(task.IsDone());
    app.Run(1.1);
    EXPECT_TRUE(task.IsDone());
}

TEST(TimeConverter, TellsTimesAsPlayersReadThem) {
    using namespace TimeConverter;
    // Hours do not roll over into days: 90005 = 25 * 3600 + 5.
    EXPECT_EQ(ConvertTime(90'005), "25h 0m 5s");
    EXPECT_EQ(ConvertSecondToTimeAsNumber(86400 + 3600 + 60 + 1), (TimeParts{1, 1, 1, 1}));

    constexpr std::int64_t Hour = 3600 * Engine::Clock::TicksPerSecond;
    struct {
        const char* utc;
        int offset;
        const char* local;
    } const times[] = {{"20:00", 7, "03:00"},
                       {"01:00", -5, "20:00"},
                       {"7:30:59", 0, "07:30"},
                       {"1.02:00", 1, "03:00"},
                       {"abc", 7, "Wrong Format"}};
    // The clock wraps at midnight both ways: 20 + 7 = 27 gives 03:00, and 1 - 5 = -4 gives 20:00.
    // Seconds and a leading day count are dropped.
    for (const auto& [utc, offset, local] : times) {
        // The offset is given when an app is made, so each case needs its own.
        Engine::App app({.localOffset = offset * Hour});
        EXPECT_EQ(ConvertUTCTimetoLocal(utc), local);
    }
}

}  // namespace
}  // namespace Client
