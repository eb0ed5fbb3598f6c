// An empty folder for the client's own files, for as long as a test lasts.
#pragma once

#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>
#include <string>

#include "content/Packer.h"
#include "engine/device/Folders.h"

namespace Client {

class DataFolder {
public:
    DataFolder() { Engine::GetFolders().data = path; }
    ~DataFolder() {
        Engine::GetFolders() = before;
        std::filesystem::remove_all(path);
    }

    /// Lets the client have this content only.
    void Ship(const Content::Packer& content) const {
        content.Write(path + "/shipped");
        Engine::GetFolders().shipped = path + "/shipped";
    }

    const std::string path = fmt::format("{}client-{}", testing::TempDir(), getpid());

private:
    const Engine::Folders before = Engine::GetFolders();
};

}  // namespace Client
