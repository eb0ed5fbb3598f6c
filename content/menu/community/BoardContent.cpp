// The words and pictures of the leaderboards.
#include "content/Drawing.h"
#include "content/Packer.h"

namespace Content {

namespace {

// Packs the leaderboards' three medals, drawn from plain shapes, and their words in two languages.
// The two functions share nothing and can run in either order; each has its own CONTENT line.
void PackMedals(Packer& out) {
    constexpr Engine::Color Medals[] = {{0.98f, 0.74f, 0.25f, 1}, {0.78f, 0.82f, 0.92f, 1}, {0.82f, 0.5f, 0.3f, 1}};
    constexpr Engine::Color Ink{0.16f, 0.1f, 0.06f, 1};
    constexpr int Side = 128;
    int place = 0;
    for (const Engine::Color& color : Medals) {
        // Raised before use, so the names run from MEDAL01 to MEDAL03 in the order of the colours.
        // The zero is fixed text, not padding: a tenth colour would be called MEDAL010.
        ++place;
        // The rim is the medal's own colour at 70 percent, so the first one's red goes from 0.98
        // to 0.686.
        const Engine::Color edge{color.r * 0.7f, color.g * 0.7f, color.b * 0.7f, 1};
        out.AddPicture("common/leaderboardmedal", fmt::format("MEDAL0{}", place),
                       Draw({{Shape::Disc, color}, {Shape::Ring, edge}, {Shape::None, {}, std::to_string(place), Ink}},
                            Side, Side));
    }
}
CONTENT(PackMedals);

void PackBoardWords(Packer& out) {
    // The texts for victories stand under two keys, so a new wording has to go into both.
    out.AddWords({
        {"leaderboard_empty", "Nobody is on this list yet. Pull it down to look again.",
         "Belum ada siapa pun di daftar ini. Tarik ke bawah untuk melihat lagi."},
        {"leaderboard_globalplace", "Place in the world", "Posisi di dunia"},
        {"leaderboard_localplace", "Place in the country", "Posisi di negara"},
        {"leaderboard_nofriends", "There is no ranking among friends yet.", "Belum ada peringkat antar teman."},
        {"leaderboard_profile", "Profile", "Profil"},
        {"leaderboard_roles", "Likes to play", "Suka bermain"},
        {"leaderboard_tabfriend", "Friends", "Teman"},
        {"leaderboard_tabglobal", "World", "Dunia"},
        {"leaderboard_tablocal", "Country", "Negara"},
        {"leaderboard_tabrank", "Ranks", "Peringkat"},
        {"leaderboard_tabvictory", "Victories", "Kemenangan"},
        {"leaderboard_totalvictory", "Victories", "Kemenangan"},
        {"leaderboard_winrate", "Win rate", "Rasio menang"},
    });
}
CONTENT(PackBoardWords);

}  // namespace
}  // namespace Content
