#include <fmt/format.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>

#include "content/Packer.h"
#include "engine/device/Folders.h"

int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    Content::Prepare();
    // Several programs of tests run at once: each has files of its own.
    const std::string data = fmt::format("{}data-{}", testing::TempDir(), getpid());
    Engine::GetFolders().data = data;
    const int result = RUN_ALL_TESTS();
    std::filesystem::remove_all(data);
    return result;
}
