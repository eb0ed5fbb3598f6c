// The folders that the system gives the program: for its own files, for what was shipped with it, for what may go.
#pragma once

#include <string>

namespace Engine {

struct Folders {
    std::string data = "build/data";
    std::string shipped = "build/content";
    std::string cache = "build/cache";
    /// The player's own pictures, which he sees without the program.
    std::string gallery = "build/gallery";
};

/// Set once, before anything is read: by the start-up or by a test.
inline Folders& GetFolders() {
    static Folders folders;
    return folders;
}

}  // namespace Engine
