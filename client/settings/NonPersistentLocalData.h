// What the client keeps only while it runs: which pictures of players it downloaded, and the suggested rune pages.
//
// Screens that show pictures of other players tell it when they close. Of each kind the newest 50 files stay; the
// player's own is never counted.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "client/ids/ProfilePictureFileNameType.h"
#include "game/ids/KsatriyaId.h"

namespace Client {

struct YantraRecommendation {
    std::string name;
    std::vector<int> runes;
};

namespace NonPersistentLocalData {

// ---- Pictures ----

/// The folder of the pictures and of nothing else.
std::string GetLocalPath();
/// The name of the player's own picture on the server. Its ending doesn't matter.
void SetOwnedFileName(std::string_view name);
/// Counts all new files as pictures of that kind, and deletes the kind's oldest ones.
void CheckLocalProfilePictureFileNames(ProfilePictureFileNameType type);
/// Deletes all pictures, also the player's own, and tells how many there were.
int ClearAllLocalProfilePictureFiles();

// ---- Rune pages ----

void InitializeYantraRecommendationList(std::map<int, YantraRecommendation> pages);
void InitializeYantraRecommendationsPerKsatriya(std::map<Game::KsatriyaId, std::vector<int>> pages);
bool CheckYantraRecommendationInitialized();
bool CheckYantraRecommendationPerKsatriyaInitialized();
/// Empty for a page that isn't known.
YantraRecommendation GetYantraRecommendations(int page);
/// The pages for a hero.
std::vector<int> GetYantraRecommendationsPerKsatriya(Game::KsatriyaId hero);

}  // namespace NonPersistentLocalData
}  // namespace Client
