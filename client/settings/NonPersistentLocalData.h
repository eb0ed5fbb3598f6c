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
/// As the server calls it: its ending doesn't matter.
void SetOwnedFileName(std::string_view name);
/// Counts the files that are new as those of one kind, and deletes that kind's oldest.
void CheckLocalProfilePictureFileNames(ProfilePictureFileNameType type);
/// Deletes all, also the player's own, and tells how many.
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
