// What players read in the battle's shop and on the scoreboard.
#include "content/Packer.h"

namespace Content {

namespace {

void PackShopWords(Packer& out) {
    out.AddWords({
        {"score_ours", "Your team", "Timmu"},
        {"score_raksasa", "Raksasa", "Raksasa"},
        {"score_theirs", "Enemies", "Lawan"},
        {"score_title", "Scoreboard", "Papan skor"},
        {"score_worth", "Gold", "Emas"},
        {"score_yaksa", "Yaksa", "Yaksa"},
        {"shop_buildsinto", "Builds into", "Menjadi"},
    });
}
CONTENT(PackShopWords);

}  // namespace
}  // namespace Content
