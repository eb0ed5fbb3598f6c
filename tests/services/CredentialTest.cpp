// The login that a device remembers, and where it keeps the key.
#include "services/clients/Credential.h"

#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/core/Files.h"
#include "engine/device/StoredValues.h"
#include "tests/support/TempFolder.h"

namespace Services {
namespace {

// Checks that a login survives between runs, that its key ends up in protected storage rather than
// the readable settings, and that logout removes both. Each test starts with its own App and then
// plays a start of the program with Load, after setting up the stores by hand or through New.
struct CredentialTest : testing::Test {
    Engine::App app;
};

TEST_F(CredentialTest, IsRememberedUntilLogout) {
    std::vector<int> announced;
    const auto subscriber = Engine::Make<Engine::Owner>();
    Credential::CredentialChanged.Add(subscriber.get(),
                                      [&](const Credential& credential) { announced.push_back(credential.UserId()); });

    EXPECT_FALSE(Credential::Load());
    EXPECT_FALSE(Credential::Current());
    Credential::New(7, -11);
    EXPECT_TRUE(Credential::Load());
    EXPECT_EQ(Credential::Current().SessionKey(), -11);
    EXPECT_FALSE(Engine::StoredSettings().Has("session_key"));
    Credential::Clear();
    EXPECT_FALSE(Credential::Current());
    EXPECT_FALSE(Credential::Load());
    // New, the load that succeeds and Clear announce once each; the failed loads stay silent.
    EXPECT_EQ(announced, (std::vector{7, 7, 0}));

    Engine::StoredSettings().SetInt("user_id", 7);
    EXPECT_TRUE(Credential::Load()) << "half a login is one, too";
}

TEST_F(CredentialTest, IsWholeWheneverTheProgramIsKilled) {
    Credential::New(7, -11);
    Engine::StoredSettings().SetInt("user_id", 6);  // as before a login whose second file wasn't written
    // The user id that belongs to the key wins over the 6 in the settings.
    EXPECT_TRUE(Credential::Load());
    EXPECT_EQ(Credential::Current().UserId(), 7);
}

/// Earlier versions kept the key where others could read it, and left it there.
TEST_F(CredentialTest, NoReadableKeyStays) {
    Engine::StoredSettings().SetInt("session_key", 5);
    EXPECT_TRUE(Credential::Load());
    EXPECT_EQ(Credential::Current().SessionKey(), 5);
    EXPECT_FALSE(Engine::StoredSettings().Has("session_key"));

    Engine::StoredSettings().SetInt("session_key", 6);
    EXPECT_TRUE(Credential::Load());
    EXPECT_EQ(Credential::Current().SessionKey(), 5) << "the protected one counts";
    EXPECT_FALSE(Engine::StoredSettings().Has("session_key"));

    Engine::StoredSettings().SetInt("session_key", 6);
    // Clear has to remove the readable key too, or the next Load would take up the 6.
    Credential::Clear();
    EXPECT_FALSE(Credential::Load());
}

TEST_F(CredentialTest, AKeyIsntLostWhenItCannotBeProtected) {
    const TempFolder temp;
    Engine::KeepStoredValuesIn(temp.path);
    Engine::StoredSettings().SetInt("session_key", 5);
    // A file stands where the protected storage wants its folder, so it can't write there.
    Engine::Files::Write(temp.path + "/file", "where a folder should be");
    Engine::ProtectedStorage().KeepIn(temp.path + "/file");
    // The second start works only if the first left the readable key in place.
    for (int start = 0; start < 2; ++start) EXPECT_TRUE(Credential::Load());
    EXPECT_TRUE(Engine::StoredSettings().Has("session_key"));
}

}  // namespace
}  // namespace Services
