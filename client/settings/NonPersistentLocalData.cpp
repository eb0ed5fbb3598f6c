/*
 * Keeps track of downloaded pictures and suggested rune pages in one shared state, which is
 * emptied at teardown. Nothing tells it of single downloads: it lists the folder and credits the
 * names it doesn't know yet to the kind being checked. A kind should therefore be checked before
 * pictures of another kind arrive, and the player's own name set before the first check.
 */
#include "client/settings/NonPersistentLocalData.h"

#include <algorithm>
#include <array>
#include <deque>
#include <filesystem>

#include "engine/core/App.h"
#include "engine/core/Files.h"
#include "engine/device/Folders.h"

namespace Client::NonPersistentLocalData {

namespace {

constexpr std::size_t MostFiles = 50;

struct State {
    /// By kind, oldest first.
    std::array<std::deque<std::string>, 3> files;
    std::string ownedFile;
    std::map<int, YantraRecommendation> pages;
    std::map<Game::KsatriyaId, std::vector<int>> pagesPerHero;
};
State state;

void Clear() { state = {}; }
ENGINE_PHASE(Engine::Phase::Teardown, Clear);

// Looks through all three kinds, so that a picture counted for one is not counted again for
// another.
bool IsCounted(const std::string& name) {
    return std::ranges::any_of(state.files, [&name](const auto& files) { return std::ranges::count(files, name) > 0; });
}

template <class Map>
auto FindOrEmpty(const Map& map, const typename Map::key_type& key) {
    const auto found = map.find(key);
    // A miss gives an empty value and leaves the map as it was. The result is a copy, so it
    // outlasts a new list.
    return found == map.end() ? typename Map::mapped_type() : found->second;
}

}  // namespace

std::string GetLocalPath() { return Engine::GetFolders().data + "/ProfilePicture"; }

void SetOwnedFileName(std::string_view name) {
    // Both "7.png" and "7" become "7.trv", to match the names in the folder.
    state.ownedFile = std::filesystem::path(Engine::Files::LastPart(name)).replace_extension(".trv").string();
}

void CheckLocalProfilePictureFileNames(ProfilePictureFileNameType type) {
    auto& files = state.files.at(static_cast<std::size_t>(type));
    for (const std::string& name : Engine::Files::List(GetLocalPath())) {
        if (name != state.ownedFile && !IsCounted(name)) files.push_back(name);
    }
    // Deletes the front file before its name is popped. With 53 names the first three go.
    for (; files.size() > MostFiles; files.pop_front()) std::filesystem::remove(GetLocalPath() + "/" + files.front());
}

int ClearAllLocalProfilePictureFiles() {
    int deleted = 0;
    for (const std::string& name : Engine::Files::List(GetLocalPath())) {
        // `remove` gives true only for a file that was there, so each deletion adds one.
        deleted += std::filesystem::remove(GetLocalPath() + "/" + name);
    }
    // Forgotten names count as new if the same pictures are downloaded again.
    state.files = {};
    return deleted;
}

void InitializeYantraRecommendationList(std::map<int, YantraRecommendation> pages) { state.pages = std::move(pages); }
void InitializeYantraRecommendationsPerKsatriya(std::map<Game::KsatriyaId, std::vector<int>> pages) {
    state.pagesPerHero = std::move(pages);
}
bool CheckYantraRecommendationInitialized() { return !state.pages.empty(); }
bool CheckYantraRecommendationPerKsatriyaInitialized() { return !state.pagesPerHero.empty(); }
YantraRecommendation GetYantraRecommendations(int page) { return FindOrEmpty(state.pages, page); }
std::vector<int> GetYantraRecommendationsPerKsatriya(Game::KsatriyaId hero) {
    return FindOrEmpty(state.pagesPerHero, hero);
}

}  // namespace Client::NonPersistentLocalData
