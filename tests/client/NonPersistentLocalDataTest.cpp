/*
 * Downloaded pictures are written to the local folder in batches, and after each batch the folder
 * is checked for one kind of picture. New files count towards the kind named in the next check,
 * and each kind keeps its newest 50. The player's own picture is kept on top of that.
 */
#include "client/settings/NonPersistentLocalData.h"

#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "engine/core/Files.h"
#include "tests/client/DataFolder.h"

namespace Client {
namespace {

using namespace NonPersistentLocalData;
using testing::Contains;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;
using enum ProfilePictureFileNameType;

struct ProfilePictureTest : testing::Test {
    void Download(int first, int last) {
        // Both ends are included, and rising numbers mean later files.
        for (int i = first; i <= last; ++i)
            Engine::Files::Write(fmt::format("{}/{}.trv", GetLocalPath(), i), "picture");
    }
    static std::vector<std::string> Files() { return Engine::Files::List(GetLocalPath()); }

    const DataFolder folder;
    Engine::App app;
};

TEST_F(ProfilePictureTest, TheNewestOfEachKindStay) {
    // This runs before any picture was written, so a check must bear having nothing to look at.
    CheckLocalProfilePictureFileNames(Public);
    // Only the bare name counts: the folder and the .jpg ending are ignored, and 100.trv is
    // protected.
    SetOwnedFileName("../100.jpg");
    Download(100, 160);
    CheckLocalProfilePictureFileNames(Guild);
    // Of 61 files the newest 50, 111 to 160, stay together with the player's own.
    EXPECT_THAT(Files(), SizeIs(51));
    EXPECT_THAT(Files(), Contains("100.trv")) << "the player's own";
    EXPECT_THAT(Files(), Not(Contains("110.trv")));

    Download(200, 249);
    CheckLocalProfilePictureFileNames(Friend);
    EXPECT_THAT(Files(), SizeIs(101));
    Download(300, 300);
    // The 51st friend pushes out the oldest friend, 200; guild pictures are not touched, so the
    // total stays 101.
    CheckLocalProfilePictureFileNames(Friend);
    EXPECT_THAT(Files(), Not(Contains("200.trv")));
    EXPECT_THAT(Files(), SizeIs(101));

    // The player's own picture goes too, and the result is the number of files removed.
    EXPECT_EQ(ClearAllLocalProfilePictureFiles(), 101);
    EXPECT_THAT(Files(), IsEmpty());
}

}  // namespace
}  // namespace Client
