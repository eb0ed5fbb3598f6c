// What players read in the battle's shop and on the scoreboard.
#include "content/Packer.h"

namespace Content {

namespace {

// Rows are a key, the English text and the Indonesian one, sorted by key. Names such as Raksasa
// and Yaksa stay the same in both languages but still fill both columns.
void PackShopWords(Packer& out) {
    // The {0} in "shop_category" is a place for a value and has to stay in both languages.
    // "shop_cancelpriority" reads just "Cancel", so it makes sense only beside what it cancels.
    out.AddWords({
        {"score_ours", "Your team", "Timmu"},
        {"score_raksasa", "Raksasa", "Raksasa"},
        {"score_theirs", "Enemies", "Lawan"},
        {"score_title", "Scoreboard", "Papan skor"},
        {"score_worth", "Gold", "Emas"},
        {"score_yaksa", "Yaksa", "Yaksa"},
        {"shop_apply", "Apply", "Pakai"},
        {"shop_builds", "Equip Build", "Susunan"},
        {"shop_buildsinto", "Builds into", "Menjadi"},
        {"shop_buy", "Buy", "Beli"},
        {"shop_cancelpriority", "Cancel", "Batal"},
        {"shop_category", "Category : {0}", "Kategori : {0}"},
        {"shop_choose", "Choose an item to buy, or one of yours to sell.",
         "Pilih barang untuk dibeli, atau barangmu untuk dijual."},
        {"shop_hidebuilds", "Minimize", "Kecilkan"},
        {"shop_noeffect", "No Effect", "Tanpa efek"},
        {"shop_prioritize", "Buy first", "Utamakan"},
        {"shop_sell", "Sell", "Jual"},
        {"shop_suggestion", "Suggestion", "Saran"},
    });
}
CONTENT(PackShopWords);

}  // namespace
}  // namespace Content
