// The lines of the quick chat.
#include "content/Packer.h"
#include "game/ids/QuickChatId.h"

namespace Content {

namespace {

using namespace Game;

/// English, Indonesian. The lines of a group are numbered from the group's first id.
using Line = std::array<const char*, 2>;

constexpr Line General[] = {
    {"Well played!", "Permainan bagus!"}, {}, {}, {"Good luck, have fun!", "Semoga beruntung!"}};
constexpr Line Basic[] = {
    {"Hello!", "Halo!"},
    {"Thank you!", "Terima kasih!"},
    {"Sorry!", "Maaf!"},
    {"You're welcome.", "Sama-sama."},
    {"Wait for me.", "Tunggu aku."},
    {"On my way.", "Aku menuju ke sana."},
    {"Follow me!", "Ikuti aku!"},
    {"Let's stay together.", "Ayo tetap bersama."},
    {"I need help!", "Aku butuh bantuan!"},
    {"I need prana.", "Aku butuh prana."},
    {"Out of prana.", "Pranaku habis."},
    {"Going back to heal.", "Aku pulang untuk pulih."},
    {"Enemy missing!", "Lawan menghilang!"},
    {"Enemy in the bushes!", "Lawan di semak-semak!"},
    {"Be careful.", "Hati-hati."},
    {"Well done!", "Kerja bagus!"},
    {"Don't give up!", "Jangan menyerah!"},
    {"My final skill is ready.", "Jurus pamungkasku siap."},
    {"My final skill isn't ready.", "Jurus pamungkasku belum siap."},
    {"I'm back.", "Aku kembali."},
    {"Nice try!", "Usaha yang bagus!"},
    {"Yes.", "Ya."},
    {"No.", "Tidak."},
    {"One moment.", "Sebentar."},
};
constexpr Line Attack[] = {
    {"Attack!", "Serang!"},
    {"Attack together!", "Serang bersama!"},
    {"Attack the tower!", "Serang menara!"},
    {"Attack the top lane!", "Serang jalur atas!"},
    {"Attack the middle lane!", "Serang jalur tengah!"},
    {"Attack the bottom lane!", "Serang jalur bawah!"},
    {"Attack from behind!", "Serang dari belakang!"},
    {"Take down the mage first.", "Kalahkan penyihirnya dulu."},
    {"Take down the marksman first.", "Kalahkan penembaknya dulu."},
    {"Take down the tank first.", "Kalahkan tank-nya dulu."},
    {"I'll start the fight.", "Aku yang mulai."},
    {"You start the fight.", "Kamu yang mulai."},
    {"Let's hunt the beast!", "Ayo buru monster hutan itu!"},
    {"Take the temple!", "Rebut kuil!"},
    {"Steal their camp.", "Curi perkemahan mereka."},
    {"Push the lane.", "Dorong jalurnya."},
    {"Chase them!", "Kejar mereka!"},
    {"Cut off their way.", "Potong jalan mereka."},
    {"Now!", "Sekarang!"},
    {"Only one left!", "Tinggal satu!"},
    {"Finish it!", "Selesaikan!"},
    {"They are weak now.", "Mereka sedang lemah."},
    {"I'll distract them.", "Aku alihkan perhatian mereka."},
    {"Split up and push.", "Berpencar dan dorong."},
    {"Gather for the attack.", "Berkumpul untuk menyerang."},
    {"Ambush in the bushes.", "Sergap dari semak."},
    {"Go for their base!", "Menuju markas mereka!"},
    {"Five against one!", "Lima lawan satu!"},
    {"Follow my mark.", "Ikuti tandaku."},
};
constexpr Line Defense[] = {
    {"Defend!", "Bertahan!"},
    {"Fall back!", "Mundur!"},
    {"Defend the tower!", "Jaga menara!"},
    {"Defend the top lane!", "Jaga jalur atas!"},
    {"Defend the middle lane!", "Jaga jalur tengah!"},
    {"Defend the bottom lane!", "Jaga jalur bawah!"},
    {"Defend the base!", "Jaga markas!"},
    {"Protect the marksman.", "Lindungi penembak."},
    {"Protect the mage.", "Lindungi penyihir."},
    {"Don't fight now.", "Jangan bertarung dulu."},
    {"Too many of them!", "Mereka terlalu banyak!"},
    {"Stay under the tower.", "Tetap di bawah menara."},
    {"Don't go alone.", "Jangan pergi sendiri."},
    {"Watch the map.", "Perhatikan peta."},
    {"They're coming!", "Mereka datang!"},
    {"Guard our camp.", "Jaga perkemahan kita."},
    {"Guard the temple.", "Jaga kuil."},
    {"Clear the minions.", "Habisi para prajurit."},
    {"I'll hold them.", "Aku tahan mereka."},
    {"Save yourselves!", "Selamatkan diri!"},
    {"Heal first.", "Pulihkan diri dulu."},
    {"Wait for the others.", "Tunggu yang lain."},
    {"It's a trap!", "Itu jebakan!"},
    {"Light the bushes.", "Terangi semak-semak."},
    {"Hold on!", "Bertahanlah!"},
};
constexpr Line Commands[] = {
    {"Attack!", "Serang!"}, {"Retreat!", "Mundur!"}, {"Gather!", "Berkumpul!"}, {"Careful!", "Hati-hati!"}};
constexpr Line Signals[] = {{"Enemy here!", "Lawan di sini!"}, {"On my way!", "Aku ke sana!"}};

constexpr struct {
    int first;
    QuickChatType type;
    std::span<const Line> lines;
} Groups[] = {
    {1, QuickChatType::General, General},    {101, QuickChatType::Basic, Basic},
    {201, QuickChatType::Attack, Attack},    {301, QuickChatType::Defense, Defense},
    {601, QuickChatType::Command, Commands}, {651, QuickChatType::Command, Signals},
};

void PackQuickChat(Packer& out) {
    for (const auto& [first, type, lines] : Groups) {
        for (std::size_t i = 0; i < lines.size(); ++i) {
            const auto id = QuickChatId(first + static_cast<int>(i));
            if (!IsDeclared(id)) continue;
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
