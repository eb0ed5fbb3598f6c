// `TempFolder`: a folder of one test's own, gone with it. Test programs may run side by side.
#pragma once

#include <fmt/format.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>
#include <string>

struct TempFolder {
    TempFolder() { std::filesystem::remove_all(path); }
    TempFolder(const TempFolder&) = delete;
    TempFolder& operator=(const TempFolder&) = delete;
    ~TempFolder() { std::filesystem::remove_all(path); }

    const std::string path = fmt::format("{}test-{}", testing::TempDir(), getpid());
};
