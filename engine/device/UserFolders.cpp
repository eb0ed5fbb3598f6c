/*
 * Takes the user's folders from the environment and writes them into the shared `Folders`.
 * `TRIVANTA_FILES` goes before all else; with neither it nor `HOME` set, the folders stay as they
 * were.
 */
#include "engine/device/UserFolders.h"

#include <cstdlib>

#include "engine/device/Folders.h"

namespace Engine {

void UseFoldersOfUser(const std::string& program) {
    const auto get = [](const char* name) {
        const char* value = std::getenv(name);
        return std::string(value ? value : "");
    };
    Folders& folders = GetFolders();
    const std::string home = get("HOME"), files = get("TRIVANTA_FILES");
    if (!files.empty()) {
        folders.data = files + "/data";
        folders.cache = files + "/cache";
        folders.gallery = files + "/gallery";
    }
    if (!files.empty() || home.empty()) return;
    // A path that isn't absolute counts as not set, as in all desktop programs.
    const auto find = [&](const char* name, const char* standard) {
        const std::string named = get(name);
        // With `HOME` "/home/u", program "game" and no `XDG_CACHE_HOME`, the cache is
        // "/home/u/.cache/game".
        return (named.starts_with('/') ? named : home + standard) + "/" + program;
    };
    folders.data = find("XDG_DATA_HOME", "/.local/share");
    folders.cache = find("XDG_CACHE_HOME", "/.cache");
    folders.gallery = home + "/Pictures/" + program;
}

}  // namespace Engine
