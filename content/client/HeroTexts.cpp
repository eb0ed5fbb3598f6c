// What players read about heroes: names, titles, skins, skills, combos, fragments.
#include "content/client/HeroTexts.h"

#include "client/session/Fragments.h"
#include "content/Packer.h"
#include "content/game/Heroes.h"
#include "engine/core/Format.h"
#include "game/ids/ComboId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "game/ids/SkillId.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Format;
using enum KsatriyaId;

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

const char* NameOfHero(int number) {
    const auto found = std::ranges::find(Names, KsatriyaId(number), [](const auto& row) { return row.id; });
    return found == std::end(Names) ? Names[0].name : found->name;
}

namespace {

void PackHeroNames(Packer& out) {
    for (const auto& [id, name, title, indonesianTitle] : Names) {
        const auto hero = std::ranges::find(Heroes(), id, &Hero::id);
        const auto& row = *std::ranges::find(Descriptions, hero == Heroes().end() ? Role::Fighter : hero->role,
                                             [](const auto& each) { return each.role; });
        out.AddTexts("ksatriyaflavor", TextOf(id),
                     {{"Name", name, name},
                      {"Title", title, indonesianTitle},
                      {"Description", Format(row.english, name), Format(row.indonesian, name)}});
    }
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

void PackSkinNames(Packer& out) {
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

/// A skill's name follows from its kind, and from its place on the skill bar.
void PackSkillNames(Packer& out) {
    struct Words {
        std::string_view kind;
        const char *name, *indonesianName;
        const char *description, *indonesianDescription;
    };
    constexpr Words Kinds[] = {
        {"Bolt", "Bolt", "Panah", "Flies along a line and deals |Damage|damage.",
         "Melesat lurus dan memberi luka |Damage|poin."},
        {"Area", "Rain", "Hujan", "Falls on an area and deals |Damage|damage.",
         "Jatuh di suatu tempat dan memberi luka |Damage|poin."},
        {"Strike", "Strike", "Hantaman", "Hits one enemy for |Damage|damage.",
         "Menghantam satu lawan dan memberi luka |Damage|poin."},
        {"Fan", "Sweep", "Sapuan", "Hits all in front for |Damage|damage.",
         "Menyapu semua di depan dan memberi luka |Damage|poin."},
        {"Nova", "Burst", "Ledakan", "Hits all around for |Damage|damage.",
         "Mengenai semua di sekitar dan memberi luka |Damage|poin."},
        {"Dash", "Dash", "Terjangan", "Rushes ahead and deals |Damage|damage.",
         "Menerjang maju dan memberi luka |Damage|poin."},
        {"Charge", "Charge", "Serudukan", "The longer it is held, the harder it hits: |Damage|damage or more.",
         "Makin lama ditahan, makin keras: luka |Damage|poin atau lebih."},
        {"Rescue", "Rescue", "Pertolongan", "Takes the hero to a friend, wherever he is.",
         "Membawa pahlawan ke seorang kawan, di mana pun ia berada."},
        {"Verdict", "Verdict", "Vonis", "Hits a hero who is seen, however far away, for |Damage|damage.",
         "Menghantam pahlawan yang terlihat, sejauh apa pun, dan memberi luka |Damage|poin."},
        {"Boon", "Blessing", "Restu", "Strengthens for |Duration|seconds.", "Menguatkan selama |Duration|detik."},
        {"Mend", "Balm", "Penawar", "Heals all friends in an area.", "Memulihkan semua kawan di suatu tempat."},
        {"Gift", "Gift", "Bakat", "Always works: |Damage|more damage.", "Selalu bekerja: tambahan luka |Damage|poin."},
        {"Resting", "Gift", "Bakat", "Works by itself, then rests: |Damage|more damage.",
         "Bekerja sendiri, lalu beristirahat: tambahan luka |Damage|poin."},
    };
    /// Passive skills with a cooldown.
    constexpr SkillId Resting[] = {SkillId::SKI00704, SkillId::SKI02704};
    constexpr const char* Places[][2] = {
        {"Quick ", " Cepat"}, {"Deep ", " Dalam"}, {"Final ", " Pamungkas"}, {"Inner ", " Batin"}};

    for (const SkillId id : Engine::ValuesOf<SkillId>()) {
        const int number = static_cast<int>(id);
        const auto owner = number / 10 == 51 ? KSA005Alter : KsatriyaId(number / 100);  // skills of another body
        const auto hero = std::ranges::find(Heroes(), owner, &Hero::id);
        const auto place = static_cast<std::size_t>(std::clamp(number % 10 - 1, 0, 3));
        const std::string_view kind = std::ranges::count(Resting, id) ? "Resting"
                                      : hero == Heroes().end()        ? "Fan"
                                      : place == 3                    ? "Gift"
                                                                      : hero->skills[place];
        const Words& words = *std::ranges::find(Kinds, kind, &Words::kind);
        out.AddTexts(
            "skill", TextOf(id),
            {{"Name", std::string(Places[place][0]) + words.name, std::string(words.indonesianName) + Places[place][1]},
             {"Description", words.description, words.indonesianDescription}});
    }
}
CONTENT(PackSkillNames);

/// What the tables show level by level of a skill. Their English names are made of the parameters'.
void PackSkillFigures(Packer& out) {
    out.AddLabels({
        {"AD Percentage", "Persen Kekuatan Serang"},
        {"Armor percentage", "Persen Pertahanan Fisik"},
        {"Attack speed percentage", "Persen Kecepatan Serang"},
        {"Chain initial damage", "Luka Sasaran Pertama"},
        {"Damage", "Luka"},
        {"Damage reduction", "Peredam Luka"},
        {"DMG per Tick", "Luka Tiap Kali"},
        {"Heal", "Pemulihan"},
        {"Lost HP percentage", "Persen HP yang Hilang"},
        {"Max chain target", "Sasaran Terbanyak"},
        {"Max charge damage", "Luka Tenaga Penuh"},
        {"Max HP percentage", "Persen HP Maksimum"},
        {"Movement speed percentage", "Persen Kecepatan Gerak"},
        {"Recharge time", "Waktu Isi Ulang"},
        {"Shield amount", "Kekuatan Perisai"},
    });
}
CONTENT(PackSkillFigures);

/// Heroes of one role end their attacks alike.
void PackComboTexts(Packer& out) {
    constexpr struct {
        Role role;
        const char *english, *indonesian;
    } Ends[] = {
        {Role::Fighter, "sweeps all who stand before {0}", "menyapu semua yang berdiri di depan {0}"},
        {Role::Tank, "shakes all around, and shields {0}", "mengguncang semua di sekitar, dan melindungi {0}"},
        {Role::Mage, "bursts among the enemies of {0}", "meledak di tengah lawan {0}"},
        {Role::Marksman, "is the hardest shot of {0}", "adalah tembakan terkeras {0}"},
        {Role::Assassin, "takes {0} right up to the enemy", "membawa {0} tepat ke hadapan lawan"},
        {Role::Support, "hurts the enemy, and heals the friends of {0}", "melukai lawan, dan memulihkan kawan {0}"},
    };
    for (const ComboId id : Engine::ValuesOf<ComboId>()) {
        const int number = static_cast<int>(id);
        const auto hero = std::ranges::find(Heroes(), KsatriyaId(number), &Hero::id);
        const Role role = hero == Heroes().end() ? Role::Fighter : hero->role;
        const auto& end = *std::ranges::find(Ends, role, [](const auto& each) { return each.role; });
        const std::string name = NameOfHero(number);
        out.AddTexts("combo", TextOf(id),
                     {{"Description", "The last of four quick attacks " + Format(end.english, name) + ".",
                       "Serangan terakhir dari empat serangan beruntun " + Format(end.indonesian, name) + "."}});
    }
}
CONTENT(PackComboTexts);

}  // namespace
}  // namespace Content
