// The book of Banyan, who has time.
#include "content/menu/bibliotheca/Book.h"

namespace Content {

// Chapters can be named by their bare ids because of the `using enum`. The function only passes
// literals on to `AddChapter` and keeps nothing itself, so rewriting a story means changing the
// text in both languages and the revision in the form.
static void PackBookOfBanyan(Packer& out) {
    using enum Client::BibliothecaToCKsatriyaChapterId;
    // The form gives the id alone, so the revision is 1 and there are no layouts or pictures.
    // English comes first: both stories have the same type, and the compiler wouldn't notice a
    // swap. Both have ten paragraphs, and their numbers have to agree: forty raiders, of whom
    // thirty-eight stay and two become knots. The text closes right behind its last full stop,
    // since `JoinLines` removes breaks only at the start and would turn one at the end into a
    // blank.
    AddChapter(out, {BKB00101}, {"The Man Under the Tree", R"(
When the village of Sela was founded, its people planted a banyan in the middle and forgot about it, as one forgets
what won't be finished in one's own lifetime.

A hundred years later raiders came up the road at dusk. There were forty of them, and they were in a hurry. Under
the tree sat a man. Nobody in Sela knew him, and everybody felt that they had always known him.

“Out of the way,” said the captain.

“Soon,” said the man. “First tell me what you want.”

“Your rice, your silver, and your roofs for firewood.”

“And then?”

The captain hadn't thought about then. He began to talk: of other villages, of a castle, of being warm for once. The
man listened so well that the captain heard himself, and it took half the night. When he had finished, he found that
he had sat down. So had the others. Around their ankles, quite gently, lay roots.

“You may have the rice,” said the man. “It grows for four months, and we need forty more pairs of hands.”

Thirty-eight of them stayed. The two who drew their knives can still be seen. They are the knots on the north side,
at the height of a man's chest.

In the morning the stranger was gone. But whoever has fought in the arena has met him. He comes slowly, he doesn't
go back, and by the time he strikes, the ground has long made up its mind.)"},
               {"Lelaki di Bawah Pohon", R"(
Ketika desa Sela didirikan, penduduknya menanam sebatang beringin di tengah desa lalu melupakannya, seperti orang
melupakan sesuatu yang takkan selesai seumur hidupnya.

Seratus tahun kemudian, di kala senja, datanglah perampok lewat jalan desa. Jumlah mereka empat puluh, dan mereka
terburu-buru. Di bawah pohon itu duduk seorang lelaki. Tak seorang pun di Sela mengenalnya, tetapi semua merasa
sudah mengenalnya sejak dulu.

“Minggir,” kata pemimpin perampok.

“Sebentar,” kata lelaki itu. “Katakan dulu apa yang kalian mau.”

“Beras kalian, perak kalian, dan atap kalian untuk kayu bakar.”

“Lalu?”

Si pemimpin belum memikirkan lalu. Ia mulai bercerita: tentang desa-desa lain, tentang sebuah istana, tentang
keinginan merasa hangat sekali saja. Lelaki itu menyimak begitu baik sampai si pemimpin mendengar dirinya sendiri,
dan itu makan waktu separuh malam. Ketika selesai, ia sadar bahwa ia sudah duduk. Yang lain juga. Di sekeliling
pergelangan kaki mereka, lembut saja, melingkar akar.

“Berasnya boleh kalian ambil,” kata lelaki itu. “Tumbuhnya empat bulan, dan kami butuh empat puluh pasang tangan
lagi.”

Tiga puluh delapan orang menetap. Dua yang mencabut pisau masih bisa dilihat sampai sekarang. Merekalah bonggol di
sisi utara, setinggi dada orang dewasa.

Esok paginya orang asing itu sudah pergi. Tetapi siapa pun yang pernah bertarung di arena pasti pernah bertemu
dengannya. Ia datang perlahan, ia tidak mundur, dan ketika ia menyerang, tanah sudah lama mengambil keputusan.)"});
}
// The function is static and isn't called in this file, so the chapter gets into the library
// through this line alone.
CONTENT(PackBookOfBanyan);

}  // namespace Content
