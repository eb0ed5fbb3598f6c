// What the device remembers from one start to the next.
#include "engine/device/StoredValues.h"

#include <gtest/gtest.h>
#include <sys/stat.h>

#include "engine/core/App.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "tests/support/TempFolder.h"

namespace Engine {
namespace {

TEST(StoredValues, OutliveTheProgramInTheirFolder) {
    const TempFolder temp;
    const std::string& folder = temp.path;
    {
        // Lives only in this block: its end takes the values out of memory, so what is read later
        // must come from the files.
        const App app;
        KeepStoredValuesIn(folder);
        StoredSettings().SetInt("user_id", -5);
        StoredSettings().SetText("name", "5 \"Rama\"");
        StoredSettings().SetInt("gone", 1);
        StoredSettings().Erase("gone");
        ProtectedStorage().SetInt("session_key", 7);
        EXPECT_TRUE(StoredSettings().Save() && ProtectedStorage().Save());
    }
    EXPECT_FALSE(StoredSettings().Has("user_id"));

    const App app;
    KeepStoredValuesIn(folder);
    EXPECT_EQ(StoredSettings().GetInt("user_id"), -5);
    EXPECT_EQ(StoredSettings().GetText("name"), "5 \"Rama\"");
    // The text begins with a 5 but isn't a number as a whole, so the fallback is given.
    EXPECT_EQ(StoredSettings().GetInt("name", 3), 3);
    EXPECT_FALSE(StoredSettings().Has("gone"));
    EXPECT_EQ(ProtectedStorage().GetInt("session_key"), 7);

    struct stat file {};
    ASSERT_EQ(stat((folder + "/protected.json").c_str(), &file), 0);
    // Only the user himself may read or write the protected values.
    EXPECT_EQ(file.st_mode & 0777, 0600u);

    // Cut off in the middle, as broken JSON. Loading it gives no values and one log line, instead
    // of an exception that would stop the start.
    Files::Write(folder + "/settings.json", "{\"user_id\": ");
    const Log::Capture log;
    KeepStoredValuesIn(folder);
    EXPECT_FALSE(StoredSettings().Has("user_id"));
    EXPECT_EQ(log.Lines().size(), 1u);
}

}  // namespace
}  // namespace Engine
