// The book of Monsoon, who brings the rain.
#include "content/menu/bibliotheca/Book.h"

namespace Content {

// Packs the three chapters of Monsoon, who is the rain in person. The first two are stories with
// nothing but an id. The third is a short notice that the last pages are still wet, and the only
// one here to set a revision. As each call stands alone, a chapter can be changed without touching
// its neighbours.
static void PackBookOfMonsoon(Packer& out) {
    using enum Client::BibliothecaToCKsatriyaChapterId;
    // The first sentence calls the river a road with boats on it, and the ending needs that: the
    // girl already sits in a boat, so the rain can lift it. The last line turns the old man's
    // complaint around, since he saw nothing but backs when people ran inside.
    AddChapter(out, {BKB02101}, {"One Face", R"(
In the year when the rain was late, the priests of Lembah beat their drums, the farmers beat the priests, and the
river was a road with boats on it.

On the ninetieth day an old man came walking up the river. He had an umbrella, which people took for a joke.

“You're late,” said a girl sitting in one of the boats.

“I know,” said the old man. “I was looking for somebody. Do you know what people do when I come? They run inside.
All over the world I see nothing but backs.” He folded up the umbrella. “I wanted to see one face.”

The girl thought about this. She was nine and had never heard anything so sad from anybody so large. For he was
large, now that she looked; it was hard to say where he ended and the clouds began.

“Come on, then,” she said, and stayed where she was.

The first drop hit her on the nose. Then came all the others. Doors banged in the whole valley. And in the middle of
the river that had been a road a boat began to float, and in the boat stood a child with her head thrown back,
laughing.

He has been on time ever since. And in Lembah, on the first day of the rain, nobody goes inside.)"},
               {"Satu Wajah", R"(
Pada tahun ketika hujan datang terlambat, para pendeta di Lembah memukul genderang, para petani memukul para
pendeta, dan sungai menjadi jalan dengan perahu-perahu di atasnya.

Pada hari kesembilan puluh seorang lelaki tua berjalan menyusuri sungai. Ia membawa payung, yang dikira orang
lelucon.

“Kakek terlambat,” kata seorang anak perempuan yang duduk di salah satu perahu.

“Aku tahu,” kata lelaki tua itu. “Aku mencari seseorang. Kau tahu apa yang dilakukan orang kalau aku datang? Mereka
lari ke dalam. Di seluruh dunia yang kulihat hanya punggung.” Ia melipat payungnya. “Aku ingin melihat satu wajah.”

Anak itu berpikir. Umurnya sembilan tahun, dan belum pernah ia mendengar hal sesedih itu dari orang sebesar itu.
Sebab orang itu memang besar, setelah diperhatikan; sulit dikatakan di mana ia berakhir dan awan bermula.

“Ya sudah, ayo,” katanya, dan ia tetap di tempatnya.

Tetes pertama mengenai hidungnya. Lalu menyusul semua yang lain. Pintu-pintu terbanting di seluruh lembah. Dan di
tengah sungai yang tadinya jalan, sebuah perahu mulai terapung, dan di perahu itu berdiri seorang anak yang
menengadah sambil tertawa.

Sejak itu ia selalu tepat waktu. Dan di Lembah, pada hari pertama hujan, tak seorang pun masuk ke rumah.)"});

    // The half line that the mapmaker can read at sixty is the same one she quotes at the end: My
    // dear. Eleven rivers have given her just that much, so a longer quotation would no longer fit
    // the count.
    AddChapter(out, {BKB02102}, {"Handwriting", R"(
Monsoon can't whisper. He has practised. Windows broke.

So when he wants to say something kind, he writes it down, and since ink runs wherever he is, he writes it with
rivers. A sentence takes him some three hundred years.

A mapmaker found the first one. She had walked along the Arus from its spring to the sea, and in the evening, as she
inked the last bend, she saw that it was handwriting.

She told nobody. She went on to the next river, and to the next. At sixty she had drawn eleven of them and could
read half a line.

“What does it say?” her granddaughter wants to know.

“So far,” says the old woman, “it says: My dear.” And she puts on her boots, for there is rain in the north, and he
seems to be writing again.)"},
               {"Tulisan Tangan", R"(
Monsoon tidak bisa berbisik. Ia sudah berlatih. Jendela-jendela pecah.

Maka kalau ingin mengatakan sesuatu yang baik, ia menuliskannya, dan karena tinta selalu luntur di dekatnya, ia
menulis dengan sungai. Satu kalimat memakan waktu kira-kira tiga ratus tahun.

Seorang pembuat peta menemukan yang pertama. Ia berjalan menyusuri Arus dari mata air sampai ke laut, dan malamnya,
ketika ia menintai kelokan terakhir, ia melihat bahwa itu tulisan tangan.

Ia tidak memberi tahu siapa pun. Ia pergi ke sungai berikutnya, lalu ke yang berikutnya lagi. Pada umur enam puluh
ia sudah menggambar sebelas sungai dan bisa membaca setengah baris.

“Apa bunyinya?” cucunya ingin tahu.

“Sejauh ini,” kata perempuan tua itu, “bunyinya: Sayangku.” Lalu ia mengenakan sepatu botnya, sebab di utara turun
hujan, dan kelihatannya ia sedang menulis lagi.)"});

    // The revision is written out as 0, so it doesn't depend on the default that the other two
    // chapters take. The text speaks to the reader directly and asks for another visit, in both
    // languages, so the two versions should be replaced together.
    AddChapter(out, {.id = BKB02103, .revision = 0}, {"The Ink Is Still Wet", R"(
The last pages of this book are damp. Whoever holds them up to the light can make out a word here and there: bridge,
midnight, umbrella.

The keeper of the library has hung them up to dry. Please come back after the rain.)"},
               {"Tintanya Masih Basah", R"(
Halaman-halaman terakhir buku ini lembap. Siapa yang mengangkatnya ke arah cahaya bisa membaca satu dua kata:
jembatan, tengah malam, payung.

Penjaga pustaka sudah menjemurnya. Silakan datang lagi setelah hujan.)"});
}
// The only use of the static function above. The chapters reach a Packer through this line, and
// the name has to match the definition exactly or the file won't compile.
CONTENT(PackBookOfMonsoon);

}  // namespace Content
