// The achievements: what they are called, what they are for, and the badges that players show of them.
#include "client/ids/AchievementId.h"
#include "content/Drawing.h"
#include "content/Emblem.h"
#include "content/Packer.h"

namespace Content {

namespace {

using Client::AchievementId, Client::AchievementIdUtil;

/// Each has three tiers.
constexpr struct {
    // PackAchievements finds a family by its place in this list: the first row belongs to the ids
    // from 101, the second to those from 201, and so on up to 26. A row put in the middle would
    // therefore give new names, goals and pictures to all the ids behind it. New families belong
    // at the end, together with their ids.
    const char *english, *indonesian, *englishGoal, *indonesianGoal, *sign;
} Families[] = {
    {"Victor", "Pemenang", "Win matches.", "Menangkan pertandingan.", "crown"},
    {"Veteran", "Veteran", "Play matches to their end.", "Selesaikan pertandingan.", "shield"},
    {"Hunter", "Pemburu", "Defeat enemy heroes.", "Kalahkan pahlawan lawan.", "sword"},
    {"Ally", "Sekutu", "Help others to defeat heroes.", "Bantu mengalahkan pahlawan lawan.", "chain"},
    {"Breaker", "Penghancur", "Bring down towers.", "Hancurkan menara.", "hammer"},
    {"Harvest", "Panen", "Defeat minions.", "Kalahkan minion.", "axe"},
    {"Wild", "Rimba", "Defeat creatures of the jungle.", "Kalahkan makhluk hutan.", "paw"},
    {"Star", "Bintang", "Be the best of a match.", "Jadi yang terbaik dalam pertandingan.", "star"},
    {"Spree", "Beruntun", "Defeat two heroes at once.", "Kalahkan dua pahlawan sekaligus.", "blades"},
    {"Storm", "Badai", "Defeat three heroes at once.", "Kalahkan tiga pahlawan sekaligus.", "bolt"},
    {"Legend", "Legenda", "Defeat a whole team by yourself.", "Kalahkan satu tim sendirian.", "flame"},
    {"Untouched", "Tak tersentuh", "Win without falling.", "Menang tanpa gugur.", "feather"},
    {"Climber", "Pendaki", "Win ranked matches.", "Menangkan pertandingan ranked.", "rush"},
    {"Circle", "Lingkaran", "Play with friends.", "Bermain bersama teman.", "heart"},
    {"Banner", "Panji", "Finish missions of your guild.", "Selesaikan misi serikat.", "gate"},
    {"Fighter", "Petarung", "Win as a fighter.", "Menang sebagai petarung.", "fang"},
    {"Bulwark", "Benteng", "Win as a tank.", "Menang sebagai tank.", "armor"},
    {"Sage", "Bijak", "Win as a mage.", "Menang sebagai mage.", "staff"},
    {"Archer", "Pemanah", "Win as a marksman.", "Menang sebagai marksman.", "bow"},
    {"Shadow", "Bayangan", "Win as an assassin.", "Menang sebagai assassin.", "dagger"},
    {"Guardian", "Pelindung", "Win as a support.", "Menang sebagai support.", "cross"},
    {"Collector", "Kolektor", "Get heroes.", "Dapatkan pahlawan.", "gem"},
    {"Wardrobe", "Lemari", "Get skins.", "Dapatkan skin.", "cloak"},
    {"Runes", "Rune", "Forge runes.", "Tempa rune.", "stone"},
    {"Kindness", "Kebaikan", "Be liked after matches.", "Disukai setelah pertandingan.", "lotus"},
    {"Loyal", "Setia", "Come back day after day.", "Kembali setiap hari.", "sun"},
};

// Packs a name and a goal in two languages for each achievement id, and one emblem for each
// family. The id for "no badge" comes first and by hand, because it has no family to take words or
// a sign from. The rest follow from the list of ids and not from Families, so every other id must
// have a row there; nothing checks this before the row is read.
void PackAchievements(Packer& out) {
    constexpr const char* Tiers[] = {"I", "II", "III"};
    // Texts are filed under the name of the id. Names come as strings because the tier is put into
    // them, while goals are the literals of the family and stay the same for its tiers.
    const auto add = [&out](AchievementId id, const std::string& english, const std::string& indonesian,
                            const char* englishGoal, const char* indonesianGoal) {
        out.AddTexts("achievement", TextOf(id),
                     {{"Name", english, indonesian}, {"Description", englishGoal, indonesianGoal}});
    };
    add(AchievementId::ACV00, "No badge", "Tanpa lencana", "Nothing is shown in this place.",
        "Tidak ada yang ditampilkan di sini.");
    out.AddPicture("common/achievementicon", std::string(AchievementIdUtil::AsSpriteString(AchievementId::ACV00)),
                   Draw({{Shape::Ring, {0.42f, 0.4f, 0.62f, 1}, "+"}}, 128, 128));
    for (const AchievementId id : Engine::ValuesOf<AchievementId>()) {
        if (id == AchievementId::ACV00) continue;
        // An id is the family's number times 100 plus the tier, both counted from 1. For 203 this
        // gives number 2 and tier 2, since the tier is turned into an index from 0: the second row
        // and "III", so "Veteran III". Last digits other than 01 to 03 would lead outside of
        // Tiers.
        const std::size_t number = std::size_t(id) / 100, tier = std::size_t(id) % 100 - 1;
        const auto& family = Families[number - 1];
        add(id, fmt::format("{} {}", family.english, Tiers[tier]), fmt::format("{} {}", family.indonesian, Tiers[tier]),
            family.englishGoal, family.indonesianGoal);
        if (tier > 0) continue;  // they share a picture
        // The colour depends on the number of the family, so moving a row changes the colour of
        // its emblem as well.
        out.AddPicture("common/achievementicon", std::string(AchievementIdUtil::AsSpriteString(id)),
                       DrawEmblem({family.sign, ColorOf(int(number)), Plate::Disc, Edge::Gold}));
    }
}
// The function is local to this file and nothing else here refers to it, so without this line its
// content wouldn't be packed.
CONTENT(PackAchievements);

}  // namespace
}  // namespace Content
