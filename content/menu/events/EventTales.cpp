// The stories of the event "The night road", and the names of the missions of events and of new players.
#include "client/ids/EventIds.h"
#include "client/ids/MissionIds.h"
#include "content/Drawing.h"
#include "content/Emblem.h"
#include "content/Packer.h"

namespace Content {

namespace {

using namespace Client;

// ---- The night road ----

void PackChapters(Packer& out) {
    // The chapters name their ids outright, so the order of the rows doesn't matter here, unlike
    // the tales below, which are matched by place. The price is that a new map id gets no name
    // until somebody adds a row for it.
    constexpr struct {
        EventType4MapId id;
        // English comes first and Indonesian second, the order in which AddTexts is given them
        // below.
        const char *name, *indonesian;
    } Chapters[] = {{EventType4MapId::E4MA001, "The City of Lanterns", "Kota Lentera"},
                    {EventType4MapId::E4MA002, "The Sleeping Forest", "Hutan yang Tidur"},
                    {EventType4MapId::E4MA003, "The River of Boats", "Sungai Perahu"},
                    {EventType4MapId::E4MA004, "The Palace on the Hill", "Istana di Bukit"}};
    for (const auto& [id, name, indonesian] : Chapters) {
        // TextOf turns the id into the row's key, so the key follows the enum and isn't typed a
        // second time as a string.
        out.AddTexts("eventtype4map", TextOf(id), {{"Name", name, indonesian}});
    }
}
CONTENT(PackChapters);

/// A milestone's name, its line, and its story in the album. A break in the story begins a new page.
struct Tale {
    // Three pairs, each English and then Indonesian. As all six are plain pointers, the compiler
    // can't notice two texts in the wrong order. A row that stops early compiles as well, and
    // leaves null pointers in the fields at its end.
    const char *name, *indonesianName, *line, *indonesianLine, *story, *indonesianStory;
};
// Sixteen tales in the order of the road: four in the city, four in the forest, four on the river
// and four on the hill. They are matched to milestones by place, so moving one moves its texts to
// another milestone. Neighboring string pieces are joined without a space, so each piece has to
// bring its own, and a comma is what ends a field: a lost one would glue two texts together and
// shift the rest. A |PAGEBREAK| needs its twin in the other language, so that both versions have
// the same number of pages.
constexpr Tale Tales[] = {
    {"The last wick", "Sumbu terakhir", "Laras finds one lantern that still burns.",
     "Laras menemukan satu lentera yang masih menyala.",
     "On the eve of the feast a wind went through the city and blew out every lantern but one. It hung in the workshop "
     "of Laras, who had forgotten to put it in the window.|PAGEBREAK|\"Then it is yours to carry,\" said her "
     "grandmother. \"The palace lights its fire from ours. It has done so for a hundred years.\" And she gave her the "
     "good shoes.",
     "Di malam sebelum pesta, angin melintasi kota dan memadamkan semua lentera kecuali satu. Lentera itu tergantung "
     "di bengkel Laras, yang lupa memasangnya di jendela.|PAGEBREAK|\"Kalau begitu, kamulah yang membawanya,\" kata "
     "neneknya. \"Istana menyalakan apinya dari api kita. Sudah seratus tahun begitu.\" Lalu ia memberinya sepatu yang "
     "bagus."},
    {"The night market", "Pasar malam", "A trader wants to buy the flame.", "Seorang pedagang ingin membeli apinya.",
     "A man with seven rings offered her a house for the lantern. Laras asked what he would do with it. \"Sell it "
     "on,\" he said. She bought a bag of nuts from his neighbor and went on.",
     "Seorang lelaki bercincin tujuh menawarkan rumah untuk lentera itu. Laras bertanya untuk apa. \"Kujual lagi,\" "
     "katanya. Laras membeli sekantong kacang dari tetangganya dan berjalan terus."},
    {"The bell ringer", "Penabuh lonceng", "Somebody has to tell the city to wait.",
     "Seseorang harus meminta kota untuk menunggu.",
     "The bell ringer was eighty and had never been late. For her he was. He held the midnight bell until she was "
     "through the gate, and told everybody that the rope had been wet.",
     "Penabuh lonceng itu berumur delapan puluh dan tak pernah terlambat. Demi Laras, ia terlambat. Ia menahan lonceng "
     "tengah malam sampai Laras melewati gerbang, lalu berkata talinya basah."},
    {"The western gate", "Gerbang barat", "Behind it there is no light at all.",
     "Di baliknya tak ada cahaya sama sekali.",
     "The guards had never seen the road at night. They looked along it for a while. Then the younger one took off his "
     "cloak and gave it to her.",
     "Para penjaga belum pernah melihat jalan itu di malam hari. Mereka memandanginya sejenak. Lalu yang lebih muda "
     "melepas jubahnya dan memberikannya."},
    {"Eyes in the leaves", "Mata di dedaunan", "The forest watches whoever carries fire.",
     "Hutan mengawasi siapa pun yang membawa api.",
     "They were green, and there were very many. Laras held the lantern low, as one does for a shy child. One pair "
     "came closer. It belonged to a civet, who wanted the nuts.",
     "Mata itu hijau, dan sangat banyak. Laras merendahkan lenteranya, seperti di depan anak yang pemalu. Sepasang "
     "mata mendekat. Ternyata seekor musang yang menginginkan kacangnya."},
    {"The tree that was a door", "Pohon yang menjadi pintu", "An old root knows a shorter way.",
     "Akar tua tahu jalan yang lebih pendek.",
     "\"I have stood here since before the road,\" said the banyan. \"It goes around me. You may go "
     "through.\"|PAGEBREAK|Inside it smelled of rain. When she came out, half the forest lay behind her, and there was "
     "a leaf in her hair that didn't wither for a year.",
     "\"Aku berdiri di sini sebelum jalan itu ada,\" kata beringin. \"Jalan itu memutariku. Kamu boleh "
     "lewat.\"|PAGEBREAK|Di dalamnya berbau hujan. Saat Laras keluar, separuh hutan sudah di belakangnya, dan di "
     "rambutnya ada daun yang tak layu selama setahun."},
    {"Rain", "Hujan", "A cloak is good for two things.", "Jubah berguna untuk dua hal.",
     "She could keep herself dry, or the lantern. It wasn't hard to choose, only cold.",
     "Ia bisa menjaga dirinya tetap kering, atau lenteranya. Memilihnya tak sulit, hanya dingin."},
    {"Where the trees end", "Di ujung pepohonan", "Somebody else is on the road.", "Ada orang lain di jalan itu.",
     "He had a sword, a limp and no fire. They looked at each other. \"I am going the same way,\" he said. \"I always "
     "was.\" That night they took turns with the lantern.",
     "Ia membawa pedang, berjalan pincang, dan tak punya api. Mereka saling memandang. \"Aku searah,\" katanya. "
     "\"Sejak dulu.\" Malam itu mereka bergantian membawa lentera."},
    {"A hundred boats", "Seratus perahu", "None of them wants to sail before dawn.",
     "Tak satu pun mau berlayar sebelum fajar.",
     "\"At night the river moves its stones,\" said the boatmen. A girl of nine had the smallest boat and said "
     "nothing. She was already untying it.",
     "\"Di malam hari sungai memindahkan batunya,\" kata para tukang perahu. Seorang gadis sembilan tahun punya perahu "
     "terkecil dan diam saja. Ia sudah melepas talinya."},
    {"The moving stones", "Batu yang berpindah", "The river does move them.", "Sungai memang memindahkannya.",
     "They heard them roll below the boat, like somebody who turns in his sleep. Laras sang what her grandmother sang, "
     "and the river lay still to listen.",
     "Mereka mendengarnya bergulir di bawah perahu, seperti orang yang berbalik dalam tidur. Laras menyanyikan lagu "
     "neneknya, dan sungai diam untuk mendengar."},
    {"Two flames", "Dua api", "The girl has a lamp, but no oil for it.", "Gadis itu punya lampu, tapi tanpa minyak.",
     "Half of the oil for half of the way: that seemed fair. From the shore it looked as if a star had become two.",
     "Separuh minyak untuk separuh jalan: itu terasa adil. Dari tepi sungai tampak seolah satu bintang menjadi dua."},
    {"The far shore", "Tepi seberang", "The hill is higher than it looked.", "Bukitnya lebih tinggi dari kelihatannya.",
     "The girl waved until they couldn't see her any more. They could see her lamp for much longer.",
     "Gadis itu melambai sampai tak terlihat lagi. Lampunya masih terlihat jauh lebih lama."},
    {"A thousand steps", "Seribu anak tangga", "Somebody has swept them.", "Seseorang telah menyapunya.",
     "On every tenth step stood a cup of water. Nobody ever found out who had put them there.",
     "Di setiap anak tangga kesepuluh ada secangkir air. Tak ada yang pernah tahu siapa yang menaruhnya."},
    {"The wind again", "Angin lagi", "It wants the last one, too.", "Ia menginginkan yang terakhir juga.",
     "It had followed her all the way. The man with the sword stood on one side, she on the other, and between them "
     "there was no wind at all.",
     "Angin itu mengikutinya sepanjang jalan. Lelaki berpedang berdiri di satu sisi, Laras di sisi lain, dan di antara "
     "mereka tak ada angin sama sekali."},
    {"The cold hearth", "Tungku yang dingin", "The palace has been waiting in the dark.",
     "Istana menunggu dalam gelap.",
     "The queen herself held the door. \"We thought that nobody would come,\" she said. \"We had begun to tell each "
     "other stories.\"",
     "Sang ratu sendiri memegang pintunya. \"Kami kira tak ada yang akan datang,\" katanya. \"Kami sudah mulai saling "
     "bercerita.\""},
    {"Every window", "Setiap jendela", "From the hill one can see the city.", "Dari bukit, kota itu terlihat.",
     "First there was one light, far down, and then a street of them. Somebody had lit a lantern from the girl's "
     "lamp.|PAGEBREAK|Laras slept for two days. When she woke, the good shoes stood by her bed. They had been mended.",
     "Mula-mula ada satu cahaya, jauh di bawah, lalu sebuah jalan penuh cahaya. Seseorang menyalakan lentera dari "
     "lampu gadis itu.|PAGEBREAK|Laras tidur dua hari. Saat bangun, sepatu yang bagus itu ada di sisi ranjangnya. "
     "Sudah diperbaiki."},
};

// Walks the milestone ids and the tales side by side and pairs them by index. Nothing in a tale
// says which milestone it belongs to, so the order of both lists has to agree.
void PackTales(Packer& out) {
    const auto& ids = Engine::ValuesOf<EventType4MilestoneId>();
    // Stops at the end of the shorter list, so neither is read past its end. With twenty ids and
    // sixteen tales, the last four ids would get no texts here. With twelve ids, the last four
    // tales would stay unused. Neither case is reported.
    for (std::size_t i = 0; i < ids.size() && i < std::size(Tales); ++i) {
        const Tale& tale = Tales[i];
        // The field called line goes into the column Description, and the long story into
        // AlbumStory. The page breaks are passed on as they are, inside the text.
        out.AddTexts("eventtype4milestone", TextOf(ids[i]),
                     {{"Name", tale.name, tale.indonesianName},
                      {"Description", tale.line, tale.indonesianLine},
                      {"AlbumStory", tale.story, tale.indonesianStory}});
    }
}
CONTENT(PackTales);

// ---- Missions ----

/// The number that is wanted stands between the bars.
struct Task {
    // The bars are packed unchanged, so a |n| that is dropped from one language would leave the
    // number out for its readers only. With the number behind a colon, the noun needs no other
    // form for 1 than for 20.
    const char *english, *indonesian;
};

// Eleven texts that two functions below deal out by place, with no link to what a mission really
// asks for. The order matters: the first row is kept apart from the turns, and a new row changes
// which text many of the later missions get. There must be at least two rows, because both
// functions divide by the number of rows less one.
constexpr Task Tasks[] = {
    {"Win a match", "Menangkan satu pertandingan"},
    {"Matches to play: |n|", "Main pertandingan: |n|"},
    {"Heroes to defeat: |n|", "Kalahkan pahlawan: |n|"},
    {"Assists: |n|", "Bantuan: |n|"},
    {"Towers to destroy: |n|", "Hancurkan menara: |n|"},
    {"Ranked matches to win: |n|", "Menang pertandingan peringkat: |n|"},
    {"Matches with a friend: |n|", "Bertanding bersama teman: |n|"},
    {"Minions to defeat: |n|", "Kalahkan prajurit: |n|"},
    {"Classic matches to play: |n|", "Main pertandingan klasik: |n|"},
    {"Gold to earn in matches: |n|", "Kumpulkan emas: |n|"},
    {"Share this event", "Bagikan acara ini"},
};

// Gives each mission type a text by its place in the list of values. The first eleven take the
// texts 0 to 10 in order. After that the index is 1 + place % 10, which can't be 0: place 11 takes
// text 2, place 19 takes text 10, and place 20 takes text 1.
void PackMissionTypes(Packer& out) {
    // Starts at 0, so the first type takes the first text, and from then on it counts types, not
    // texts: it runs on past the end of Tasks and is folded back only when a text is chosen.
    std::size_t place = 0;
    for (const EventMissionType type : Engine::ValuesOf<EventMissionType>()) {
        // The first text has no number, so only the first mission uses it. The others are used in turns.
        const Task& task = Tasks[place < std::size(Tasks) ? place : 1 + place % (std::size(Tasks) - 1)];
        // Has to come after the choice. Raised before it, place would be 1 for the first type, and
        // the text without a number would not be used at all.
        ++place;
        // Name and Description get the same text, as a task has only one. To tell them apart, Task
        // would need a second pair of fields, and the function for the guests' missions below
        // would have to follow.
        out.AddTexts("eventmissiontype", TextOf(type),
                     {{"Name", task.english, task.indonesian}, {"Description", task.english, task.indonesian}});
    }
}
// Handed on by itself, like each packing function here. They share only constant tables, so none
// of them needs another one to have run before it.
CONTENT(PackMissionTypes);

// Deals out the same tasks to the guests' missions, but leaves out text 0 from the start, where
// the function above gives it to its first mission.
void PackGuestMissions(Packer& out) {
    std::size_t place = 0;
    for (const EventCollaboration1MissionId id : Engine::ValuesOf<EventCollaboration1MissionId>()) {
        // The old value of place is used and then raised, and the remainder is taken before 1 is
        // added. With eleven texts, place 0 gives text 1, place 9 gives text 10, and place 10
        // begins again at text 1. Without the added 1, text 0 would come into the turns and text
        // 10 would drop out.
        const Task& task = Tasks[1 + place++ % (std::size(Tasks) - 1)];
        // These rows go into a table of their own, so an id that reads like one of the mission
        // types above can't overwrite its texts.
        out.AddTexts("eventcollaboration1mission", TextOf(id),
                     {{"Name", task.english, task.indonesian}, {"Description", task.english, task.indonesian}});
    }
}
CONTENT(PackGuestMissions);

// Packs a text and a picture for each mission of a new player. There are 21 rows, which fits the
// guide's promise of seven days with three missions each. They are matched to the ids by place, so
// a row that is added or moved changes the name, the task and the picture of the missions after
// it.
void PackFirstWeek(Packer& out) {
    constexpr struct {
        // The English noun is fixed as one or many, so a row has to suit the number that its
        // mission asks for: "Play |n| match" reads well with 1, and "Play |n| matches" with more.
        // The Indonesian nouns stay the same for any number.
        const char *sign, *name, *indonesianName, *description, *indonesianDescription;
    } Missions[] = {
        {"sword", "Into the arena", "Masuk arena", "Play |n| match", "Mainkan |n| pertandingan"},
        {"skull", "First blood", "Darah pertama", "Defeat |n| heroes", "Kalahkan |n| pahlawan"},
        {"heart", "Not alone", "Tidak sendiri", "Follow |n| other player", "Ikuti |n| pemain lain"},
        {"hammer", "Smith", "Pandai besi", "Forge |n| rune", "Tempa |n| rune"},
        {"crown", "Winner", "Pemenang", "Win |n| match", "Menangkan |n| pertandingan"},
        {"quake", "Tower breaker", "Peruntuh menara", "Destroy |n| towers", "Hancurkan |n| menara"},
        {"star", "A new face", "Wajah baru", "Get |n| hero in the shop", "Dapatkan |n| pahlawan di toko"},
        {"shield", "Team player", "Pemain tim", "Get |n| assist", "Raih |n| bantuan"},
        {"claws", "Harvest", "Panen", "Defeat |n| minions", "Kalahkan |n| prajurit"},
        {"sword", "Regular", "Pemain setia", "Play |n| matches", "Mainkan |n| pertandingan"},
        {"lotus", "Collector", "Kolektor", "Get |n| rune in the shop", "Dapatkan |n| rune di toko"},
        {"paw", "Hunter", "Pemburu", "Defeat |n| beasts", "Kalahkan |n| monster hutan"},
        {"hammer", "Master smith", "Pandai besi ulung", "Forge |n| runes", "Tempa |n| rune"},
        {"crown", "On a roll", "Beruntun", "Win |n| matches", "Menangkan |n| pertandingan"},
        {"shield", "Guardian", "Penjaga", "Get |n| assist", "Raih |n| bantuan"},
        {"boot", "Veteran", "Veteran", "Play |n| matches", "Mainkan |n| pertandingan"},
        {"gift", "Try your luck", "Coba peruntungan", "Draw |n| time in the shop", "Undi |n| kali di toko"},
        {"skull", "Feared", "Ditakuti", "Defeat |n| heroes", "Kalahkan |n| pahlawan"},
        {"quake", "Siege", "Pengepungan", "Destroy |n| tower", "Hancurkan |n| menara"},
        {"gem", "Rich", "Kaya", "Earn |n| gold in matches", "Kumpulkan |n| emas dalam pertandingan"},
        {"crown", "Champion", "Juara", "Win |n| matches", "Menangkan |n| pertandingan"},
    };
    // The order in which ValuesOf gives the ids decides which row each one gets. The const
    // reference works for a lasting list and for a temporary one, whose life it extends to the end
    // of the function.
    const auto& ids = Engine::ValuesOf<NewPlayerMissionId>();
    // Both limits are needed: the first guards the ids, the second the rows. An id from the 22nd
    // place on would get neither texts nor a picture here.
    for (std::size_t i = 0; i < ids.size() && i < std::size(Missions); ++i) {
        // Binds the five fields by position and without a copy. The order has to be that of the
        // struct, and as all five are strings, a mistake would compile.
        const auto& [sign, name, indonesianName, description, indonesianDescription] = Missions[i];
        // The description goes out with its |n| still in it, so the number itself is no part of
        // this table.
        out.AddTexts("newplayermission", TextOf(ids[i]),
                     {{"Name", name, indonesianName}, {"Description", description, indonesianDescription}});
        // The picture has the same key as the texts, so a mission's id is enough to find both. Its
        // color comes from the place and not from the sign: the sword at index 0 and the sword at
        // index 9 ask ColorOf for different numbers. Moving a row can therefore change its color,
        // too. The cast is there because the index is a std::size_t.
        out.AddPicture("menu/newplayermission", TextOf(ids[i]),
                       DrawEmblem({sign, ColorOf(int(i)), Plate::Disc, Edge::Silver}));
    }
}
// Texts and pictures are packed by one function, so this single line covers both and they can't be
// handed on one without the other.
CONTENT(PackFirstWeek);

}  // namespace
}  // namespace Content
