// What players read about heroes: names, titles, skins, skills, combos, fragments.
#include "content/client/HeroTexts.h"

#include "client/session/Fragments.h"
#include "content/Packer.h"
#include "content/game/Heroes.h"
#include "engine/core/Format.h"
#include "game/ids/ComboId.h"
#include "game/ids/KsatriyaSkinId.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Format;
using enum KsatriyaId;

// Packs the texts about heroes, their fragments, skins and combos, in English and Indonesian.
// NameOfHero looks up names in the Names table for skins and combos, whose numbers lead to the
// number of their hero. What the texts of heroes and combos say beyond the name depends on the
// role, which is read from Heroes(); a hero that isn't there counts as a Fighter. The row for NONE
// has to stay first, because NameOfHero falls back on it.
constexpr struct {
    KsatriyaId id;
    const char* name;
    const char *title, *indonesianTitle;
} Names[] = {
    {NONE, "?", "Unknown", "Tidak Dikenal"},
    {KSA001, "Banyan", "Patient Root", "Akar yang Sabar"},
    {KSA003, "Heron", "Still Water", "Air Tenang"},
    {KSA004, "Lark", "First Light", "Cahaya Pertama"},
    {KSA005, "Orchid", "Sweet Danger", "Bahaya yang Manis"},
    {KSA005Alter, "Wild Orchid", "Sweet Danger", "Bahaya yang Manis"},
    {KSA006, "Petrel", "Rider of Storms", "Penunggang Badai"},
    {KSA007, "Basalt", "Wall of the Pass", "Dinding Celah"},
    {KSA008, "Willow", "Shade for All", "Teduh bagi Semua"},
    {KSA009, "Otter", "Laughing Blade", "Bilah yang Tertawa"},
    {KSA010, "Swift", "Dance of Knives", "Tarian Pisau"},
    {KSA011, "Mangrove", "Slow Decay", "Pelapuk Perlahan"},
    {KSA012, "Ember", "Last of the Fire", "Sisa Api"},
    {KSA013, "Cedar", "Oath of the Hill", "Sumpah Bukit"},
    {KSA014, "Tortoise", "The Long Road", "Jalan Panjang"},
    {KSA015, "Kestrel", "Eye on the Wind", "Mata di Angin"},
    {KSA016, "Boulder", "Down the Slope", "Menuruni Lereng"},
    {KSA017, "Dusk", "Between Two Steps", "Antara Dua Langkah"},
    {KSA018, "Buffalo", "Earth Shaker", "Pengguncang Bumi"},
    {KSA019, "Viper", "Twice Struck", "Dua Kali Menyambar"},
    {KSA020, "Falcon", "One Mark, One Arrow", "Sekali Bidik, Kena"},
    {KSA021, "Monsoon", "Bringer of Floods", "Pembawa Banjir"},
    {KSA022, "Civet", "Unseen Guest", "Tamu Tak Terlihat"},
    {KSA023, "Ibis", "Far Shore", "Pantai Jauh"},
    {KSA024, "Tiger", "Burning Stripe", "Belang Membara"},
    {KSA025, "Monitor", "Hunger of the River", "Lapar Sang Sungai"},
    {KSA026, "Coral", "Castle of the Deep", "Benteng Laut Dalam"},
    {KSA027, "Panther", "End of the Hunt", "Akhir Perburuan"},
    {KSA028, "Swallow", "Always Homeward", "Selalu Pulang"},
    {KSA029, "Jasmine", "Song at the Gate", "Lagu di Gerbang"},
    {KSA030, "Hornet", "A Thousand Stings", "Seribu Sengat"},
    {KSA901, "Comet", "Guest from Above", "Tamu dari Langit"},
    {KSA991, "Straw Man", "Hits Nobody", "Tak Memukul Siapa Pun"},
    {RAKSATRIYA, "Colossus", "What Sleeps in All", "Yang Tidur dalam Semua"},
};

// One sentence for each role, with {0} for the hero's name. PackHeroNames uses what it finds here
// without a check, so each role that a hero can have needs a row, and Fighter has to stay for ids
// that Heroes() doesn't have.
constexpr struct {
    Role role;
    const char* english;
    const char* indonesian;
} Descriptions[] = {
    {Role::Fighter, "{0} stands in the middle of every fight.", "{0} berdiri di tengah setiap pertarungan."},
    {Role::Tank, "{0} takes the blows that were meant for friends.",
     "{0} menahan pukulan yang ditujukan kepada kawan."},
    {Role::Mage, "{0} breaks whole groups from afar.", "{0} memecah barisan lawan dari jauh."},
    {Role::Marksman, "{0} hits hardest while nobody comes near.",
     "{0} menyerang paling keras selama tak ada yang mendekat."},
    {Role::Assassin, "{0} strikes one enemy down and is gone.", "{0} menjatuhkan satu lawan lalu menghilang."},
    {Role::Support, "{0} keeps friends alive and enemies busy.",
     "{0} menjaga kawan tetap hidup dan lawan tetap sibuk."},
};

}  // namespace

// Compares the ids of Names from the top. A number without a row reaches the end and gets "?", so
// the result is never null and can go straight into a std::string. It points to a literal that
// callers must not free.
const char* NameOfHero(int number) {
    const auto found = std::ranges::find(Names, KsatriyaId(number), [](const auto& row) { return row.id; });
    return found == std::end(Names) ? Names[0].name : found->name;
}

namespace {

// Goes by the rows of Names and not by Heroes(), so a row whose id Heroes() doesn't have still
// gets its texts.
void PackHeroNames(Packer& out) {
    for (const auto& [id, name, title, indonesianTitle] : Names) {
        const auto hero = std::ranges::find(Heroes(), id, &Hero::id);
        // The role may be read only after the test against the end. The fallback to Fighter comes
        // before the search, so that there is a role to look for in either case.
        const auto& row = *std::ranges::find(Descriptions, hero == Heroes().end() ? Role::Fighter : hero->role,
                                             [](const auto& each) { return each.role; });
        out.AddTexts("ksatriyaflavor", TextOf(id),
                     {{"Name", name, name},
                      {"Title", title, indonesianTitle},
                      {"Description", Format(row.english, name), Format(row.indonesian, name)}});
    }
    // Takes the number from the constant, so the texts follow when it changes. Only {0} is filled
    // here; [Name] and [Title] stay in the packed text.
    const auto say = [](const char* pattern) { return Format(pattern, Client::SessionData::FragmentsForExchange); };
    out.AddTexts("fragment", "FRA000",
                 {{"Name", "Fragment of [Name]", "Pecahan [Name]"},
                  {"Description", say("With {0} of them [Name], [Title], will join you."),
                   say("Kumpulkan {0}, dan [Name], [Title], akan bergabung.")}});
    out.AddTexts(
        "fragment", "FRA000_01",
        {{"Name", "Thread of [Name]", "Benang [Name]"},
         {"Description", say("With {0} of them [Name] is yours."), say("Kumpulkan {0}, dan [Name] menjadi milikmu.")}});
}
CONTENT(PackHeroNames);

// A skin's number is its hero's number times 100, plus the style. 2403 gives hero 24 and style 3,
// so the hero's name gets "Royal " before it in English and " Agung" behind it in Indonesian.
void PackSkinNames(Packer& out) {
    // The blanks belong to the styles, so style 0 leaves the hero's name as it is. The last two
    // digits of a skin's number are the index, so a new style needs its row here.
    constexpr const char* Styles[][2] = {
        {"", ""}, {"Festive ", " Berpesta"}, {"Moonlit ", " Purnama"}, {"Royal ", " Agung"}};
    for (const KsatriyaSkinId id : Engine::ValuesOf<KsatriyaSkinId>()) {
        const int number = static_cast<int>(id);
        const std::string hero = NameOfHero(number / 100);
        const auto& [before, behind] = Styles[number % 100];
        out.AddTexts("ksatriyaskinflavor", TextOf(id),
                     {{"Name", before + hero, hero + behind},
                      {"Description", "How the songs describe " + hero + ".", "Sosok " + hero + " menurut nyanyian."}});
    }
}
CONTENT(PackSkinNames);

/// Heroes of one role end their attacks alike.
void PackComboTexts(Packer& out) {
    // Ends of sentences, which is why they begin with a verb and have no full stop: the code below
    // adds the beginning and the stop. {0} is the hero's name, while the marks between bars stay
    // in the text. Each role needs a row, as the search isn't checked.
    constexpr struct {
        Role role;
        const char *english, *indonesian;
    } Ends[] = {
        {Role::Fighter, "sweeps all who stand before {0}: |Damage||AD|more damage",
         "menyapu semua yang berdiri di depan {0}: tambahan luka |Damage||AD|poin"},
        {Role::Tank, "shakes all around: |Damage||HP|more damage. It shields {0} against |ShieldAmount|damage",
         "mengguncang semua di sekitar: tambahan luka |Damage||HP|poin. {0} mendapat perisai |ShieldAmount|poin"},
        {Role::Mage, "bursts among the enemies of {0}: |Damage||AP|more damage",
         "meledak di tengah lawan {0}: tambahan luka |Damage||AP|poin"},
        {Role::Marksman, "is the hardest shot of {0}: |Damage||AD|more damage",
         "adalah tembakan terkeras {0}: tambahan luka |Damage||AD|poin"},
        {Role::Assassin, "takes {0} right up to the enemy: |Damage||AD|more damage",
         "membawa {0} tepat ke hadapan lawan: tambahan luka |Damage||AD|poin"},
        {Role::Support, "deals |Damage||AP|more damage, and heals the friends near {0} by |BaseHealing|",
         "menambah luka |Damage||AP|poin, dan memulihkan |BaseHealing| HP kawan di dekat {0}"},
    };
    for (const ComboId id : Engine::ValuesOf<ComboId>()) {
        // A combo's number is the hero's number itself, not a hundredfold of it as with skins.
        const int number = static_cast<int>(id);
        const auto hero = std::ranges::find(Heroes(), KsatriyaId(number), &Hero::id);
        const Role role = hero == Heroes().end() ? Role::Fighter : hero->role;
        const auto& end = *std::ranges::find(Ends, role, [](const auto& each) { return each.role; });
        const std::string name = NameOfHero(number);
        // For the name Ember and the row for Mage this gives "The last of four quick attacks
        // bursts among the enemies of Ember: |Damage||AP|more damage."
        out.AddTexts("combo", TextOf(id),
                     {{"Description", "The last of four quick attacks " + Format(end.english, name) + ".",
                       "Serangan terakhir dari empat serangan beruntun " + Format(end.indonesian, name) + "."}});
    }
}
CONTENT(PackComboTexts);

}  // namespace
}  // namespace Content
