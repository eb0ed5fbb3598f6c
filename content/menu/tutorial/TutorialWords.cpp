// What players read in the tutorial, and where the settings show it again.
#include "content/Packer.h"

namespace Content {

namespace {

// Hands the packer a single table whose rows hold a key, the English text and the Indonesian text,
// in that order. All three are plain strings, so a row with its languages swapped still compiles
// and the mistake shows only to readers. C++ joins neighbouring string literals, so a comma lost
// between the two texts merges them and leaves the row one part short. The rows are sorted by key
// and not by when they are read, which makes a key quick to find and a doubled one easy to notice.
void PackTutorialWords(Packer& out) {
    // Several rows depend on each other. The question in tutorial_basic_expertise is answered by
    // _new, _some and _expert, the offer in _skip by _know and _show, and the question that closes
    // _battle by _ready, so rewording a question means checking its answers in both languages. In
    // the numbered shop, guild and mission lines, 01 asks the player to open a page and the later
    // ones explain it, often with "here", which makes sense only beside the thing they speak of.
    // The XX lines stand outside the count: the guild's greets a player who already has one.
    out.AddWords({
        {"tutorial_advanced01instruction", "Time for your first battle! Press start, and show me what you can do.",
         "Saatnya pertempuran pertamamu! Tekan mulai, dan tunjukkan kemampuanmu."},
        {"tutorial_again", "Once more", "Sekali lagi"},
        {"tutorial_basic_battle", "That is all you need to begin. I will show you the rest on the way. Are you ready?",
         "Itu saja yang kamu perlukan untuk mulai. Sisanya kutunjukkan sambil jalan. Siap?"},
        {"tutorial_basic_expert", "I know them well", "Aku sudah mahir"},
        {"tutorial_basic_expertise", "Have you played battles of five against five before?",
         "Pernah memainkan pertempuran lima lawan lima?"},
        {"tutorial_basic_goal", "Two teams of five fight each other. You win when the heart of the enemy's base falls.",
         "Dua tim berisi lima pemain saling bertarung. Kamu menang saat jantung markas lawan runtuh."},
        {"tutorial_basic_gold", "Whatever you defeat gives you gold. Buy items with it in the middle of the battle.",
         "Setiap lawan yang kamu kalahkan memberi emas. Belilah perlengkapan dengannya di tengah pertempuran."},
        {"tutorial_basic_heroes",
         "You play one of many heroes. Each has skills of its own, which grow as it gains levels.",
         "Kamu memainkan satu dari banyak pahlawan. Masing-masing punya jurus sendiri, yang makin kuat saat levelnya naik."},
        {"tutorial_basic_know", "Skip it", "Lewati"},
        {"tutorial_basic_lanes",
         "Your minions walk along three lanes. Go with them: they protect you from the enemy's towers.",
         "Prajuritmu berjalan di tiga jalur. Ikuti mereka: mereka melindungimu dari menara lawan."},
        {"tutorial_basic_new", "Never", "Belum pernah"},
        {"tutorial_basic_ready", "I'm ready!", "Aku siap!"},
        {"tutorial_basic_show", "Show me", "Tunjukkan"},
        {"tutorial_basic_skip", "Then you know how it goes. Do you want to skip the introduction?",
         "Berarti kamu sudah tahu caranya. Mau melewati pengenalan?"},
        {"tutorial_basic_some", "A few times", "Beberapa kali"},
        {"tutorial_basic_title", "Welcome!", "Selamat datang!"},
        {"tutorial_basic_welcome",
         "I am Binara, and I will show you around. Let me begin with what this game is about.",
         "Aku Binara, dan aku akan menemanimu berkeliling. Kita mulai dari inti permainan ini."},
        {"tutorial_generalshop_binara01", "You have enough ORI for a new hero! Open the shop.",
         "ORI-mu cukup untuk pahlawan baru! Buka toko."},
        {"tutorial_generalshop_binara02", "Here is everything the shop sells.", "Inilah semua yang dijual di toko."},
        {"tutorial_generalshop_binara03", "We want a hero. Tap here!", "Kita mau pahlawan. Ketuk di sini!"},
        {"tutorial_generalshop_binara04", "This one would suit you well. Tap to choose.",
         "Yang ini cocok untukmu. Ketuk untuk memilih."},
        {"tutorial_generalshop_binara05", "Now pay with your ORI. Tap here to buy!",
         "Sekarang bayar dengan ORI-mu. Ketuk di sini untuk membeli!"},
        {"tutorial_generalshop_binara06", "That's how you shop! Now go back to the home screen: there is more to see.",
         "Begitulah cara berbelanja! Sekarang kembali ke layar utama: masih banyak yang bisa dilihat."},
        {"tutorial_generalshop_binaraXX",
         "In the shop you get new heroes and skins for your ORI. Drop by whenever you like!",
         "Di toko, ORI-mu bisa ditukar dengan pahlawan dan kostum baru. Mampirlah kapan saja!"},
        {"tutorial_guild_binara01", "Now you are ready for a guild! Open the guild page.",
         "Sekarang kamu siap bergabung dengan serikat! Buka halaman serikat."},
        {"tutorial_guild_binara02",
         "In a guild, players help each other and win rewards together. Let me show you around.",
         "Di serikat, pemain saling membantu dan meraih hadiah bersama. Ayo kutunjukkan."},
        {"tutorial_guild_binara03", "Here you can found a guild of your own.",
         "Di sini kamu bisa mendirikan serikatmu sendiri."},
        {"tutorial_guild_binara04", "Here you can look for a guild that suits you.",
         "Di sini kamu bisa mencari serikat yang cocok."},
        {"tutorial_guild_binara05", "And when a guild invites you, you will see it here.",
         "Kalau ada serikat yang mengundangmu, undangannya muncul di sini."},
        {"tutorial_guild_binara06", "That's all! I hope you find good friends here. Go back home for your last reward!",
         "Itu saja! Semoga kamu menemukan teman baik di sini. Kembalilah untuk hadiah terakhirmu!"},
        {"tutorial_guild_binaraXX", "Oh, you are in a guild already! Then you know your way. Have fun together!",
         "Wah, kamu sudah punya serikat! Berarti kamu sudah tahu caranya. Selamat bersenang-senang!"},
        {"tutorial_mission_binara01", "Do you like rewards? Then open your missions!",
         "Suka hadiah? Kalau begitu, buka misimu!"},
        {"tutorial_mission_binara02", "These are your daily missions. Let me explain them.",
         "Ini misi harianmu. Biar kujelaskan."},
        {"tutorial_mission_binara03", "Do what a mission asks, then claim its reward. New ones come every day.",
         "Lakukan yang diminta misi, lalu ambil hadiahnya. Setiap hari ada misi baru."},
        {"tutorial_mission_binara04",
         "Missions also fill these bars. The fuller they are, the more chests you can open!",
         "Misi juga mengisi bilah ini. Makin penuh, makin banyak peti yang bisa kamu buka!"},
        {"tutorial_mission_binara05", "Now tap here to go back.", "Sekarang ketuk di sini untuk kembali."},
        {"tutorial_mission_binara06", "There is one more thing: your first steps. Have a look!",
         "Ada satu lagi: langkah pertamamu. Ayo lihat!"},
        {"tutorial_mission_binara07",
         "Each of these first steps opens something new. Go back home now: a reward is waiting!",
         "Tiap langkah ini membuka hal baru. Kembalilah ke layar utama: ada hadiah menunggu!"},
        {"tutorial_next", "Next", "Lanjut"},
        {"tutorial_ok", "All right!", "Baik!"},
        {"tutorial_start", "Start!", "Mulai!"},
    });
}
// The function sits in an unnamed namespace, so nothing outside can call it by name, and nothing
// in here calls it either. This line is what passes it on to the packing; a new table function
// needs such a line after its definition.
CONTENT(PackTutorialWords);

// Uses the same row layout as PackTutorialWords. The keys say yantra where both texts say rune, so
// searching for the word on the screen won't lead to the key's name. Take care not to mix up the
// two ways of combining runes: forging takes two of the same kind and gives a stronger one, while
// merging takes two of the same level and gives one of another kind. These are only descriptions,
// so they have to be rewritten by hand when the rules of the game change.
void PackRuneTutorialWords(Packer& out) {
    // The text of tutorial_yantra_merge ends in a colon in both languages because it announces
    // something that follows it; keep the colon when rewording. The names of the four colors are
    // rows of their own at the end. Digits sort before the underscore and the underscore before
    // letters, which is why the three titles come first and the colors last.
    out.AddWords({
        {"tutorial_yantra01title", "What runes do", "Kegunaan rune"},
        {"tutorial_yantra02title", "Forging runes", "Menempa rune"},
        {"tutorial_yantra03title", "Merging runes", "Menggabung rune"},
        {"tutorial_yantra_binara01", "Runes make your hero stronger. Open your rune pages!",
         "Rune membuat pahlawanmu lebih kuat. Buka halaman runemu!"},
        {"tutorial_yantra_binara02",
         "Your runes will stand on pages like this one. Let me show you how they work, then come back home!",
         "Di halaman seperti ini runemu akan dipasang. Biar kutunjukkan caranya, lalu kembalilah ke layar utama!"},
        {"tutorial_yantra_forge", "Two runes of the same kind can be forged into a stronger one.",
         "Dua rune sejenis bisa ditempa menjadi rune yang lebih kuat."},
        {"tutorial_yantra_level", "The higher the level of both, the stronger the new rune. Forging costs ORI.",
         "Makin tinggi level keduanya, makin kuat rune barunya. Menempa memerlukan ORI."},
        {"tutorial_yantra_merge", "Two runes of the same level become one of another kind. Two colors give a third:",
         "Dua rune selevel menjadi satu rune jenis lain. Dua warna menghasilkan warna ketiga:"},
        {"tutorial_yantra_more", "You get runes from boxes in the shop, and as rewards.",
         "Rune didapat dari kotak di toko dan sebagai hadiah."},
        {"tutorial_yantra_page", "Put your runes on a rune page. You take one page into each battle.",
         "Pasang runemu di halaman rune. Satu halaman kamu bawa ke setiap pertempuran."},
        {"tutorial_yantra_pages", "Make a page for each way you like to play.",
         "Buatlah satu halaman untuk tiap gaya bermainmu."},
        {"tutorial_yantra_places", "A rune fits into the places of its own color. Tap a place to fill it.",
         "Rune cocok di tempat yang sewarna. Ketuk sebuah tempat untuk mengisinya."},
        {"tutorial_yantra_strength", "Runes make your hero stronger from the first moment of a battle.",
         "Rune membuat pahlawanmu lebih kuat sejak awal pertempuran."},
        {"tutorial_yantra_white", "In the middle sits a white rune with a power of its own.",
         "Di tengah ada rune putih dengan kekuatannya sendiri."},
        {"tutorial_yantrablue", "Blue", "Biru"},
        {"tutorial_yantragreen", "Green", "Hijau"},
        {"tutorial_yantrared", "Red", "Merah"},
        {"tutorial_yantrayellow", "Yellow", "Kuning"},
    });
}
// Both tutorial tables use the prefix tutorial_, so a new key has to be compared with the rows of
// both to stay unique.
CONTENT(PackRuneTutorialWords);

// Names two tutorials, basic and yantra. The question and the button text mention neither by name
// and so fit both; another tutorial would need only a row for its own name.
void PackReplayWords(Packer& out) {
    // Not all pairs are literal translations: "untuk pemula" means "for beginners" and "Permainan"
    // means "game". Comparing the languages word by word would therefore mislead.
    out.AddWords({
        {"settings_t_tutorial", "tutorial", "untuk pemula"},
        {"settings_tabtutorial", "Tutorials", "Tutorial"},
        {"settings_tutorial_basic", "Basic", "Permainan"},
        {"settings_tutorial_confirm", "Do you want to play this tutorial again?", "Kamu mau mengulang tutorial ini?"},
        {"settings_tutorial_play", "Play again", "Main lagi"},
        {"settings_tutorial_yantra", "Rune", "Rune"},
    });
}
CONTENT(PackReplayWords);

}  // namespace
}  // namespace Content
