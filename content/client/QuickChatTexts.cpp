// The lines of the quick chat, in the words of the announcer who says them (`AudioEvent::Game::QuickChat`).
#include "content/Packer.h"
#include "game/ids/QuickChatId.h"

namespace Content {

namespace {

using namespace Game;

/// English, Indonesian. The lines of a group are numbered from the group's first id.
using Line = std::array<const char*, 2>;

// Gives the lines of the quick chat their ids by position: Groups names the first id of each
// array, and a line's id is that number plus its index. PackQuickChat walks the groups, passes
// over ids that the enum doesn't declare, and adds an entry with id, type and both wordings for
// the others. The order of the lines is therefore part of the data: a line put in or taken out in
// the middle moves those behind it to other ids. An empty pair keeps a place free, as the two here
// do for ids 2 and 3.
constexpr Line General[] = {
    {"Well played!", "Permainan bagus!"}, {}, {}, {"Good luck, have fun!", "Semoga beruntung!"}};
constexpr Line Basic[] = {
    {"Okay.", "Oke."},
    {"Yes.", "Ya."},
    {"Wait.", "Tunggu."},
    {"Good luck, have fun!", "Semoga beruntung!"},
    {"Nice!", "Bagus!"},
    {"Don't give up!", "Jangan menyerah!"},
    {"My mistake.", "Salahku."},
    {"Follow me!", "Ikuti aku!"},
    {"Let's stay together.", "Ayo tetap bersama."},
    {"Spread out.", "Menyebar."},
    {"I need help!", "Aku butuh bantuan!"},
    {"My connection is bad.", "Koneksiku buruk."},
    {"Watch the river's rune.", "Awasi rune di sungai."},
    {"Take the river's rune.", "Ambil rune di sungai."},
    {"Well played!", "Permainan bagus!"},
    {"Well played, all of you!", "Permainan bagus, semuanya!"},
    {"Thank you!", "Terima kasih!"},
    {"Thank you all!", "Terima kasih, semuanya!"},
    {"Sorry!", "Maaf!"},
    {"Sorry, everybody!", "Maaf, semuanya!"},
    {"Good game!", "Pertandingan seru!"},
    {"Good game, everybody!", "Pertandingan seru, semuanya!"},
    {"Excellent game!", "Pertandingan hebat!"},
    {"Excellent game, everybody!", "Pertandingan hebat, semuanya!"},
};
// Ids 201 to 229: “Attack the Raksasa!” has index 14 and so becomes 215.
constexpr Line Attack[] = {
    {"I'll take the top lane.", "Aku ke jalur atas."},
    {"I'll take the middle lane.", "Aku ke jalur tengah."},
    {"I'll take the bottom lane.", "Aku ke jalur bawah."},
    {"Split up and push.", "Berpencar dan dorong."},
    {"Split up and earn gold.", "Berpencar dan cari emas."},
    {"I'll take the rune.", "Aku ambil rune."},
    {"Take the rune!", "Ambil rune!"},
    {"Attack the tower together!", "Serang menara bersama!"},
    {"Clear the lanes first.", "Bersihkan jalur dulu."},
    {"Clear the lanes.", "Bersihkan jalur."},
    {"Attack the tower!", "Serang menara!"},
    {"Get ready!", "Bersiaplah!"},
    {"I'm coming for an ambush.", "Aku datang untuk menyergap."},
    {"Help me with an ambush.", "Bantu aku menyergap."},
    {"Attack the Raksasa!", "Serang Raksasa!"},
    {"Attack the Yaksa!", "Serang Yaksa!"},
    {"Attack their Ancient!", "Serang Purba mereka!"},
    {"Follow them to the tower!", "Kejar sampai menara!"},
    {"Gather for the fight.", "Berkumpul untuk bertarung."},
    {"Wait for me.", "Tunggu aku."},
    {"My final skill isn't ready.", "Jurus pamungkasku belum siap."},
    {"My final skill is ready.", "Jurus pamungkasku siap."},
    {"Start the fight!", "Mulai pertarungan!"},
    {"Stun them now!", "Lumpuhkan mereka sekarang!"},
    {"Attack now!", "Serang sekarang!"},
    {"Push now!", "Dorong sekarang!"},
    {"Hold them, I take the tower.", "Tahan mereka, aku ke menara."},
    {"Take down the strongest.", "Kalahkan yang terkuat."},
    {"Destroy the ward.", "Hancurkan penjaga pandang."},
};
// Ids 301 to 325. New lines belong at the end, so that the present ones keep their numbers.
constexpr Line Defense[] = {
    {"Enemy missing!", "Lawan menghilang!"},
    {"Enemy missing at the top!", "Lawan hilang di atas!"},
    {"Enemy missing in the middle!", "Lawan hilang di tengah!"},
    {"Enemy missing at the bottom!", "Lawan hilang di bawah!"},
    {"The enemy is back.", "Lawan kembali."},
    {"They're coming!", "Mereka datang!"},
    {"Watch the jungle.", "Awasi hutan."},
    {"Be careful in the middle.", "Hati-hati di tengah."},
    {"Be careful at the top.", "Hati-hati di atas."},
    {"Be careful at the bottom.", "Hati-hati di bawah."},
    {"Beware of an ambush!", "Awas sergapan!"},
    {"Be careful!", "Hati-hati!"},
    {"I need help!", "Aku butuh bantuan!"},
    {"Out of prana.", "Pranaku habis."},
    {"Fight under the tower.", "Bertarung di bawah menara."},
    {"I'm falling back.", "Aku mundur."},
    {"Fall back!", "Mundur!"},
    {"They have the rune.", "Mereka dapat rune."},
    {"Watch the Raksasa.", "Awasi Raksasa."},
    {"Watch the Yaksa.", "Awasi Yaksa."},
    {"Leave the Raksasa alone.", "Jangan serang Raksasa."},
    {"Leave the Yaksa alone.", "Jangan serang Yaksa."},
    {"They're after our tower!", "Mereka incar menara kita!"},
    {"I'll defend the Ancient.", "Aku jaga Purba."},
    {"Defend the Ancient!", "Jaga Purba!"},
};
// Ids 601 to 604. These share their type with Signals, but not their range of ids.
constexpr Line Commands[] = {
    {"Protect this friend!", "Lindungi teman ini!"},
    {"Beware of an ambush!", "Awas sergapan!"},
    {"Wait for me!", "Tunggu aku!"},
    {"Follow me!", "Ikuti aku!"},
};
// Ids 651 and 652, an array of its own because numbering starts anew there.
constexpr Line Signals[] = {
    {"Missing!", "Menghilang!"},
    {"Attack!", "Serang!"},
};

constexpr struct {
    // The id of the line at index 0. An array must stay short enough not to reach the next group's
    // first id: Commands has room for 50 lines before 651.
    int first;
    QuickChatType type;
    // Points into the arrays above without copying, which works because they are constants that
    // live as long as the program.
    std::span<const Line> lines;
} Groups[] = {
    {1, QuickChatType::General, General},    {101, QuickChatType::Basic, Basic},
    {201, QuickChatType::Attack, Attack},    {301, QuickChatType::Defense, Defense},
    {601, QuickChatType::Command, Commands}, {651, QuickChatType::Command, Signals},
};

void PackQuickChat(Packer& out) {
    for (const auto& [first, type, lines] : Groups) {
        for (std::size_t i = 0; i < lines.size(); ++i) {
            // The cast turns a number into an id whether or not the enum names it, so the check
            // has to come right after.
            const auto id = QuickChatId(first + static_cast<int>(i));
            // Also keeps General's empty pairs, whose pointers are null, from being packed, as
            // long as 2 and 3 stay undeclared.
            if (!IsDeclared(id)) continue;
            // Id and type are written as decimal numbers and are the same in both languages; only
            // ChatText differs.
            const std::string number = std::to_string(static_cast<int>(id)),
                              group = std::to_string(static_cast<int>(type));
            out.AddTexts("quickchat", TextOf(id),
                         {{"Id", number, number}, {"Type", group, group}, {"ChatText", lines[i][0], lines[i][1]}});
        }
    }
}
CONTENT(PackQuickChat);

}  // namespace
}  // namespace Content
