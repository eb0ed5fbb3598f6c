// Tables over a few documents of a test's own.
#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>
#include <tuple>

#include "content/Packer.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/device/Folders.h"

namespace Game {

// Derive from this to test against tables of your own. Pack must run before a test reads a table.
class TablesTest : public testing::Test {
protected:
    using Texts = std::initializer_list<std::tuple<std::string, std::string, std::string>>;

    TablesTest() { Engine::GetFolders().shipped = folder; }
    // Runs before the members are destroyed, so the app still exists while its folder is deleted.
    ~TablesTest() override {
        std::filesystem::remove_all(folder);
        Engine::GetFolders() = before;
    }

    /// Each with its bundle and its name.
    void Pack(Texts documents) {
        for (const auto& [bundle, asset, text] : documents) packer.AddText(bundle, asset, text);
        packer.Write(folder);
    }

    // Made first, as members follow their order of declaration: the app starts on default folders,
    // and the old ones can be put back.
    const Engine::Folders before = std::exchange(Engine::GetFolders(), {});
    const std::string folder = fmt::format("{}tables-{}", testing::TempDir(), getpid());
    Content::Packer packer;
    Engine::App app;
};

}  // namespace Game
