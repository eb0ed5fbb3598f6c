// Blobs in the cache folder.
#include "services/clients/CacheData.h"

#include <gtest/gtest.h>

#include "engine/core/Files.h"
#include "engine/core/ScopeGuard.h"
#include "engine/device/Folders.h"
#include "tests/support/TempFolder.h"

namespace Services {
namespace {

// Saves blobs to the cache folder and loads them back, then checks that missing or damaged files,
// names that lead elsewhere and an unset folder throw.
TEST(CacheData, KeepsPlainNamesInItsFolder) {
    const Engine::Folders before = Engine::GetFolders();
    // The folders are shared by the whole program, so they go back even if a check throws.
    const Engine::ScopeGuard restore([&before] { Engine::GetFolders() = before; });
    const TempFolder folder;
    Engine::GetFolders().cache = folder.path + "/sub";

    EXPECT_FALSE(CacheData::CheckExist(CacheData::InboxFile));
    EXPECT_ANY_THROW(CacheData::LoadFile(CacheData::InboxFile));
    // The length is given because the literal would otherwise end at its first byte, a zero.
    for (const std::string& blob : {std::string(100'000, 'x'), std::string("\0\1", 2), std::string()}) {
        CacheData::SaveFile(CacheData::InboxFile, blob);
        EXPECT_EQ(CacheData::LoadFile(CacheData::InboxFile), blob);
    }
    // Written past SaveFile: CheckExist looks only for the file, while LoadFile has to read it.
    Engine::Files::Write(CacheData::FolderPath() + "/damaged", "no stream");
    EXPECT_TRUE(CacheData::CheckExist("damaged"));
    EXPECT_ANY_THROW(CacheData::LoadFile("damaged"));
    for (const char* name : {"", "../out", "/tmp/out", "a/b", ".."})
        EXPECT_ANY_THROW(CacheData::SaveFile(name, "")) << name;

    Engine::GetFolders().cache = "";
    EXPECT_ANY_THROW(CacheData::SaveFile("file", ""));
}

}  // namespace
}  // namespace Services
