/*
 * Covers work with files and folders, checks on paths that come from outside, digests, and
 * inflating within a limit. The tests on real files work in a temporary folder from the fixture.
 * Missing or oversized files read as nullopt, while a failed writing throws, and so does the
 * digest of a missing file.
 */
#include "engine/core/Files.h"

#include <gmock/gmock.h>
#include <sys/file.h>

#include <filesystem>

#include "engine/core/Deflate.h"
#include "engine/core/Digest.h"
#include "engine/core/Log.h"
#include "tests/support/TempFolder.h"

namespace Engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;
using testing::ThrowsMessage;

struct FilesTest : testing::Test {
    const TempFolder temp;
    const std::string& folder = temp.path;
};

TEST_F(FilesTest, AreReplacedWholeOrNotAtAll) {
    const std::string path = folder + "/data/hero";
    EXPECT_EQ(Files::Read(path, 100), std::nullopt);
    // The data folder doesn't exist yet; the writing creates it.
    Files::Write(path, "old");
    Files::Write(path, "new one", 0600);
    // The limit is inclusive: seven characters fit a limit of 7, and the reading with 6 further
    // down gives nullopt and a log line.
    EXPECT_EQ(Files::Read(path, 7), "new one");
    EXPECT_EQ(std::filesystem::status(path).permissions(), std::filesystem::perms(0600));
    EXPECT_THAT(Files::List(folder + "/data"), ElementsAre("hero"));

    // The folder has content, so it can't simply be replaced. The writing fails before it reaches
    // hero, which keeps its old text.
    std::filesystem::create_directories(folder + "/data/hero.new/full");  // in the way of the next writing
    EXPECT_THAT([&] { Files::Write(path, "third"); }, ThrowsMessage<std::system_error>(Not(HasSubstr(folder))))
        << "players read it";
    EXPECT_EQ(Files::Read(path, 100), "new one");

    // The only entry is the folder data, and folders aren't listed.
    EXPECT_THAT(Files::List(folder), IsEmpty());
    EXPECT_THAT(Files::List(folder + "/none"), IsEmpty());
    EXPECT_FALSE(Files::Exists(folder));

    const Log::Capture log;
    EXPECT_EQ(Files::Read(path, 6), std::nullopt);
    EXPECT_THAT(log.Lines(), SizeIs(1));
}

TEST_F(FilesTest, AreLockedByOneProgramAtATime) {
    // LOCK_NB makes a refused attempt return at once. Without it the second lock would wait
    // forever for the first, which the same thread holds.
    const auto lock = [](const std::string& path) { return Files::Lock(path, LOCK_EX | LOCK_NB); };
    std::filesystem::create_directories(folder);
    {
        const Files::Lock first = lock(folder);
        EXPECT_TRUE(lock(folder).IsTaken());
    }
    EXPECT_TRUE(lock(folder).IsHeld());
    EXPECT_FALSE(lock(folder + "/none").IsHeld());
    EXPECT_FALSE(lock(folder + "/none").IsTaken()) << "nobody would ever release it";
}

TEST(Files, NamesFromOutsideStayBelowTheirFolder) {
    for (const char* path : {"a", "data/buff", "a..b/..c", ".hidden", "a//b"})
        EXPECT_TRUE(Files::SafeRelativePath(path)) << path;
    // The length is given for the last one because a plain literal would end at its zero
    // character.
    const std::string refused[] = {"", "/etc", "..", "a/../b", "a/..", "../a", "..\\a", "\\a", std::string("a\0b", 3)};
    for (const std::string& path : refused) {
        EXPECT_FALSE(Files::SafeRelativePath(path)) << path;
    }
    // Both kinds of slash separate parts, and a last part of one or two dots counts as no name.
    const std::pair<const char*, const char*> names[] = {
        {"a.jpg", "a.jpg"}, {"../../b.jpg", "b.jpg"}, {"c\\d.jpg", "d.jpg"}, {"a/", ""}, {"a/..", ""}, {".", ""},
    };
    for (const auto& [path, name] : names) EXPECT_EQ(Files::LastPart(path), name) << path;
}

TEST_F(FilesTest, AndTextsHaveTheSameDigest) {
    EXPECT_EQ(Md5(""), "d41d8cd98f00b204e9800998ecf8427e");
    const std::string large(1 << 20, 'x');
    Files::Write(folder + "/large", large);
    EXPECT_EQ(Md5OfFile(folder + "/large"), Md5(large));
    EXPECT_THROW(Md5OfFile(folder + "/none"), std::system_error);
}

TEST(Deflate, InflatesUpToALimit) {
    std::string text;
    // A digit carries about 3.3 of a byte's 8 bits, so digits pack to less than half even with
    // little repetition.
    for (int i = 0; i < 20000; ++i) text += std::to_string(i * 7919);
    const std::string packed = Deflate(text);
    EXPECT_LT(packed.size(), text.size() / 2);

    Inflater inflater;
    // The second round shows that the same Inflater works again after refused, cut off and broken
    // input.
    for (int round = 0; round < 2; ++round) {
        EXPECT_EQ(inflater.Inflate(packed, text.size()), text);
        EXPECT_EQ(inflater.Inflate(packed, text.size() - 1), std::nullopt);
        EXPECT_EQ(inflater.Inflate(packed.substr(0, packed.size() / 2), text.size()), std::nullopt);
        EXPECT_EQ(inflater.Inflate("\xFF\xFF nonsense", 100), std::nullopt);
        EXPECT_EQ(inflater.Inflate(Deflate("short"), 5), "short");
    }
    // Ten MiB of one letter pack into very little, so the limit has to act on the size of the
    // output.
    EXPECT_EQ(Inflate(Deflate(std::string(10 << 20, 'x')), 1 << 20), std::nullopt);
    EXPECT_EQ(Inflate(Deflate(""), 0), "");
    EXPECT_EQ(Inflate("", 0), "");
}

}  // namespace
}  // namespace Engine
