// The book of Kestrel, who talks to the wind.
#include "content/menu/bibliotheca/Book.h"

namespace Content {

// Hands the Packer three chapters about Kestrel, each with a bare id and the story in English and
// Indonesian. No call names further settings, so they all stay at the struct's defaults. The enum
// is opened inside the function, which lets the ids stand without their long type name and keeps
// them out of the rest of the namespace. The wind ties the stories together: it takes a letter,
// argues about an aim and waves from the grass.
static void PackBookOfKestrel(Packer& out) {
    using enum Client::BibliothecaToCKsatriyaChapterId;
    // The plain braces fill the struct's first member, the same thing as writing .id by name in
    // the other books. The numbers in the last lines have to agree in both languages: the
    // postmaster wrote the letter four times and tore up three, and 4 - 3 leaves the single one
    // that the wind carries off. The three lost letters before it show the habit for which he
    // wants her dismissed.
    AddChapter(out, {BKB01501}, {"Lost in the Mail", R"(
Before Kestrel was a hero she carried letters, and she was bad at it.

She was fast; that wasn't it. She crossed the plain of Angin in a day, where others took four. But she read them.
Not the words: she held each letter up into the wind, and knew. One that is glad is lighter. One that asks for money
pulls down at a corner. And when she didn't like a letter, it got lost.

A duke's order to burn a mill: lost in a river. A challenge between two brothers: lost, and lost again, until they
met by chance at a wedding and fell into each other's arms. A very long poem: lost out of pity.

At last the postmaster sent for her. On his table lay a letter to the king, which asked him to dismiss her.

“Take this to the capital,” he said. “And this time I want it to arrive.”

She weighed it in her hand and held it up. The wind took it at once. They both watched it go, over the roofs and the
fields, until it was a white dot and then only an idea.

“You did that on purpose,” said the postmaster.

“I let go,” said Kestrel. “It wanted to get away more than it wanted to be read. Did you really mean it?”

He had written it four times, and torn up three. She got a medal.)"},
               {"Hilang di Perjalanan", R"(
Sebelum menjadi pahlawan, Kestrel mengantar surat, dan ia buruk dalam pekerjaan itu.

Ia cepat; bukan itu soalnya. Padang Angin diseberanginya dalam sehari, padahal yang lain perlu empat hari. Tetapi ia
membaca surat-surat itu. Bukan kata-katanya: ia mengangkat tiap surat ke arah angin, lalu tahu. Surat yang gembira
lebih ringan. Surat yang minta uang terasa berat di satu sudut. Dan kalau ia tidak suka sepucuk surat, surat itu
hilang.

Perintah seorang adipati untuk membakar kincir: hilang di sungai. Tantangan antara dua saudara: hilang, lalu hilang
lagi, sampai mereka kebetulan bertemu di sebuah pernikahan dan berpelukan. Sebuah puisi yang sangat panjang: hilang
karena kasihan.

Akhirnya kepala pos memanggilnya. Di mejanya terletak surat kepada raja yang meminta agar Kestrel dipecat.

“Bawa ini ke ibu kota,” katanya. “Dan kali ini aku mau suratnya sampai.”

Kestrel menimbangnya di tangan dan mengangkatnya. Angin langsung mengambilnya. Mereka berdua memandanginya terbang,
melewati atap dan ladang, sampai tinggal titik putih, lalu tinggal gagasan.

“Kau sengaja,” kata kepala pos.

“Saya cuma melepasnya,” kata Kestrel. “Ia lebih ingin pergi daripada ingin dibaca. Apa Bapak sungguh-sungguh
menulisnya?”

Ia sudah menulisnya empat kali, dan merobek tiga. Kestrel mendapat medali.)"});

    // The wind's chatter comes back as landmarks: the arrow passes to the left of the bread and
    // below the kite. So the smell of bread and the kite have to be mentioned before the shot, in
    // both versions. The speeches carry no names after the first few, and the blank lines between
    // them show where the speaker changes.
    AddChapter(out, {BKB01502}, {"What Her Lips Say", R"(
You can see her lips move before she shoots. Her friends think she is praying. Her enemies think she is counting
them.

She is talking to the wind. It isn't a polite conversation.

“Left,” says the wind.

“You said that yesterday.”

“Yesterday I was another wind.”

“How far left?”

“There's a smell of bread behind that hill,” says the wind, which can't keep to the point. “And somebody is flying a
kite, a red one, and the string is just about to...”

“How far?” says Kestrel.

“A hand. And look, ducks!”

The arrow passes to the left of the bread and below the kite, and arrives. The wind is delighted each time, as if it
had never seen anything like it. That's the secret of their friendship: one of them never misses, and the other
never remembers.)"},
               {"Apa Kata Bibirnya", R"(
Bibirnya tampak bergerak sebelum ia memanah. Kawan-kawannya kira ia berdoa. Lawan-lawannya kira ia menghitung
mereka.

Ia sedang bicara dengan angin. Percakapannya tidak sopan.

“Kiri,” kata angin.

“Kemarin kau juga bilang begitu.”

“Kemarin aku angin yang lain.”

“Seberapa kiri?”

“Ada bau roti di balik bukit itu,” kata angin, yang bicaranya selalu melantur. “Dan ada yang main layang-layang,
merah, dan benangnya sebentar lagi...”

“Seberapa?” kata Kestrel.

“Satu telapak. Eh, lihat, bebek!”

Panah itu lewat di kiri roti dan di bawah layang-layang, lalu sampai. Setiap kali angin senang bukan main, seakan
belum pernah melihat yang seperti itu. Itulah rahasia persahabatan mereka: yang satu tak pernah meleset, yang lain
tak pernah ingat.)"});

    // The order of the visitors matters. The soldier comes last in the list and is the one who
    // asks the question near the end, so he has to be introduced there first. His question gets no
    // answer in words: the wind waving from the grass is the answer, and a translation that
    // explains it would spoil the ending.
    AddChapter(out, {BKB01503}, {"Cake on the Tower", R"(
On the coast stands a tower that was built so high that its builders forgot what for. Kestrel spends her birthdays
there.

She climbs two hundred steps and sits down against the warm wall. From there she can see everything she ever hit,
and a good deal she let go.

Each year somebody sits there already. The first time it was a boy who had run away from home. Then a widow. Then a
soldier of the wrong army. Nobody climbs that many steps because all is well.

She never asks. She unpacks a cake, cuts it in two and says it's her birthday. So they have to wish her luck, and
whoever wishes somebody luck has to mean it for an hour at least. Mostly that's long enough.

“And who wishes you luck for the rest of the year?” the soldier wanted to know.

Kestrel pointed down. Far below them the wind ran through the grass, all the way to the sea, and waved.)"},
               {"Kue di Atas Menara", R"(
Di pesisir berdiri menara yang dibangun begitu tinggi sampai para pembangunnya lupa untuk apa. Kestrel merayakan
ulang tahunnya di sana.

Ia menaiki dua ratus anak tangga dan duduk bersandar pada dinding yang hangat. Dari situ ia bisa melihat semua yang
pernah dikenainya, dan banyak yang dibiarkannya pergi.

Setiap tahun sudah ada yang duduk di sana. Yang pertama seorang anak yang kabur dari rumah. Lalu seorang janda. Lalu
prajurit dari pasukan yang salah. Tak ada orang menaiki tangga sebanyak itu karena semuanya baik-baik saja.

Ia tak pernah bertanya. Ia membuka bungkusan kue, memotongnya jadi dua, dan bilang hari itu ulang tahunnya. Maka
mereka harus mengucapkan selamat, dan siapa yang mengucapkan selamat harus bersungguh-sungguh paling tidak satu jam.
Biasanya itu cukup lama.

“Lalu siapa yang mengucapkan selamat kepadamu di hari-hari lain?” si prajurit ingin tahu.

Kestrel menunjuk ke bawah. Jauh di bawah mereka angin berlari di antara rumput, terus sampai ke laut, dan melambai.)"});
}
// Passes the function on by name, which works only below its definition. Nothing else in this file
// uses it, so dropping the line would leave out all three chapters without an error.
CONTENT(PackBookOfKestrel);

}  // namespace Content
