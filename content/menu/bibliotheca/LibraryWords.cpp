// What players read in the library, outside of its books.
#include "content/Packer.h"

namespace Content {

namespace {

// Hands the packer the texts of the library's screens, its exam and its foreword, each in English
// and in Indonesian. PackLibraryWords runs through no logic of its own: it builds one list and
// passes it on in a single AddWords call. CONTENT at the end of the file is what brings the
// function into use. Nothing is kept between calls, and no row depends on another, so the
// alphabetical order of the keys only helps a reader to find them.
void PackLibraryWords(Packer& out) {
    // Each row holds the key, then the English text, then the Indonesian one; swapping the last
    // two would still compile, since all are strings. |amount| and |page| go out as they stand, so
    // a translation must keep them letter for letter. Long texts are neighbouring literals that
    // the compiler joins without adding anything, which is why a piece ends in a space where the
    // sentence runs on; \n\n starts a new paragraph. The exam's text says ten questions in both
    // languages, so another number means changing both.
    out.AddWords({
        {"bibliotheca_chapters", "Chapters", "Bab"},
        {"bibliotheca_empty", "Nothing here yet", "Masih kosong"},
        {"bibliotheca_entriesavailable", "Chapters: |amount|", "Jumlah bab: |amount|"},
        {"bibliotheca_exam",
         "Have you read the heroes' books, or only turned their pages? Ten questions will tell. Nobody fails here: "
         "you may try again as often as you like.",
         "Sudahkah kamu membaca buku para pahlawan, atau hanya membalik halamannya? Sepuluh pertanyaan akan "
         "membuktikannya. Di sini tak ada yang gagal: kamu boleh mencoba lagi sesering yang kamu mau."},
        {"bibliotheca_examguide1",
         "The questions are about what happened in the books, and sometimes about what didn't. You may look things "
         "up: that's what a library is for.",
         "Pertanyaannya tentang apa yang terjadi di dalam buku, dan kadang tentang apa yang tidak terjadi. Kamu "
         "boleh mencari jawabannya: untuk itulah ada pustaka."},
        {"bibliotheca_examguide2", "In the end you see how many answers were right.",
         "Di akhir kamu melihat berapa jawaban yang benar."},
        {"bibliotheca_examquestions", "The questions are still being written. Come back soon!",
         "Pertanyaannya masih ditulis. Datanglah lagi nanti!"},
        {"bibliotheca_examscore", "Your answers are being counted.", "Jawabanmu sedang dihitung."},
        {"bibliotheca_examstart", "Begin", "Mulai"},
        {"bibliotheca_foreword",
         "Heroes don't write. They have no time for it, and few of them own a pen. So others wrote down what they "
         "had seen, or heard from somebody who had seen it, or would have liked to see.\n\nI have put it in order "
         "and thrown nothing away. Where two people tell the same thing differently, I kept the better "
         "story.\n\nPlease don't fold the corners.\n\nThe keeper of the library",
         "Pahlawan tidak menulis. Mereka tak sempat, dan sedikit di antara mereka yang punya pena. Maka orang lain "
         "menuliskan apa yang mereka lihat, atau mereka dengar dari orang yang melihat, atau yang ingin mereka "
         "lihat.\n\nSemuanya sudah kususun dan tak ada yang kubuang. Kalau dua orang menceritakan hal yang sama "
         "dengan cara berbeda, kusimpan cerita yang lebih bagus.\n\nTolong jangan melipat sudut halaman.\n\nPenjaga "
         "pustaka"},
        {"bibliotheca_forewordguide1",
         "Each hero's book has chapters of its own. A red dot on a book means there is something in it that you "
         "haven't read.",
         "Buku setiap pahlawan punya bab sendiri. Titik merah pada buku berarti ada isinya yang belum kamu baca."},
        {"bibliotheca_forewordguide2",
         "Sometimes somebody remembers better, and a chapter is written anew. Then the dot is back.",
         "Kadang ada yang ingatannya lebih baik, lalu sebuah bab ditulis ulang. Maka titiknya muncul lagi."},
        {"bibliotheca_guide", "How to use the library", "Cara memakai pustaka"},
        {"bibliotheca_here", "You are here", "Kamu di sini"},
        {"bibliotheca_heroes", "Heroes", "Pahlawan"},
        {"bibliotheca_heroesabout", "Who they were before the arena, and what people tell of them.",
         "Siapa mereka sebelum masuk arena, dan apa cerita orang tentang mereka."},
        {"bibliotheca_open", "Open", "Buka"},
        {"bibliotheca_others", "Places and times", "Tempat dan masa"},
        {"bibliotheca_othersabout", "These shelves are waiting for their first books.",
         "Rak ini menunggu buku pertamanya."},
        {"bibliotheca_page", "Page |page|", "Halaman |page|"},
        {"bibliotheca_story",
         "They say that every hero enters the arena twice: once on foot, and once in a story.\n\nFeet get "
         "tired. The stories are kept here.",
         "Kata orang, setiap pahlawan masuk arena dua kali: sekali dengan kaki, dan sekali dalam cerita.\n\nKaki "
         "bisa lelah. Ceritanya disimpan di sini."},
        {"header_bibliotheca", "Library", "Pustaka"},
        {"header_bibliothecaexam", "Exam", "Ujian"},
        {"header_bibliothecaexamguide", "Exam", "Ujian"},
        {"header_bibliothecaforeword", "Foreword", "Kata pengantar"},
        {"header_bibliothecaforewordguide", "Foreword", "Kata pengantar"},
        {"header_bibliothecatoc", "Contents", "Daftar isi"},
        {"header_bibliothecatocksatriya", "Books of the heroes", "Buku para pahlawan"},
        {"header_bibliothecatocksatriyachapter", "Library", "Pustaka"},
    });
}
// The function sits in an unnamed namespace, so no other source file can call it by name. This
// line is its only use here, and without it the library's words would never reach the packer.
CONTENT(PackLibraryWords);

}  // namespace
}  // namespace Content
