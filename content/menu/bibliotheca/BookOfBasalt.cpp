// The book of Basalt, who stands in the way.
#include "content/menu/bibliotheca/Book.h"

namespace Content {

// Three chapters that build on each other: the question asked at the pass in the first comes back
// in the third, and the girl of the second is grown up there. Each call packs under the name of
// its own id, so no two may share one, while the order of the calls makes no difference to what a
// chapter contains.
static void PackBookOfBasalt(Packer& out) {
    using enum Client::BibliothecaToCKsatriyaChapterId;
    // Lines may be broken anywhere between two words, even inside speech: “Not” and “yet,” stand
    // on two lines here and are joined by a blank. Never split a word, as the blank would end up
    // inside it. The nine chimneys are nine in both languages, and the goat's honesty at the end
    // needs the lying merchants of the second paragraph.
    AddChapter(out, {BKB00701}, {"The Toll", R"(
At the pass of Batu Hitam there is a toll. It isn't much: you have to tell Basalt where you are going, and why.

Merchants lie out of habit. They say that they sell cloth when they sell spice, and he lets them through, because he
can smell and doesn't care. Lovers tell him more than he wants to know. Children ask whether he is a mountain. “Not
yet,” he says.

One winter an army came. At its head rode a general with a map.

“Where are you going?” asked Basalt.

“Down there,” said the general.

“Why?”

The general looked at the valley with its nine chimneys. He looked at his map, on which there were no chimneys. It
was very cold, and the question hung in the air like breath.

“Because nobody has stopped me yet,” he said at last. It was the first honest thing he had said in years.

“Thank you,” said Basalt, and stood up.

The people in the valley woke from the noise and took it for an avalanche. In the morning the pass was a little
narrower than before. Basalt sat where he always sat and asked a goat where it was going. It didn't lie either.)"},
               {"Pajak Jalan", R"(
Di celah Batu Hitam orang harus membayar pajak. Tidak seberapa: kau harus memberi tahu Basalt hendak ke mana, dan
mengapa.

Para saudagar berbohong karena terbiasa. Mereka bilang menjual kain padahal menjual rempah, dan ia membiarkan mereka
lewat, sebab hidungnya tajam dan ia tidak peduli. Orang yang jatuh cinta bercerita lebih banyak daripada yang ingin
ia tahu. Anak-anak bertanya apakah ia gunung. “Belum,” katanya.

Suatu musim dingin datang sebuah pasukan. Di depannya berkuda seorang jenderal membawa peta.

“Hendak ke mana?” tanya Basalt.

“Ke bawah sana,” kata sang jenderal.

“Mengapa?”

Sang jenderal memandang lembah dengan sembilan cerobong asapnya. Ia memandang petanya, yang tidak memuat cerobong.
Udara dingin sekali, dan pertanyaan itu menggantung seperti embusan napas.

“Karena belum ada yang menghentikanku,” katanya akhirnya. Itulah hal jujur pertama yang diucapkannya dalam
bertahun-tahun.

“Terima kasih,” kata Basalt, lalu berdiri.

Orang-orang di lembah terbangun oleh bunyinya dan mengira itu longsor. Esok paginya celah itu sedikit lebih sempit
daripada sebelumnya. Basalt duduk di tempat biasanya dan bertanya kepada seekor kambing hendak ke mana. Kambing itu
juga tidak berbohong.)"});

    // The last sentence works only because the third paragraph mentions the bridge, so keep the
    // two together in both languages. Leave exactly one empty line between paragraphs, with no
    // blanks in it: a line that holds a blank doesn't count as empty, and the paragraphs around it
    // would run together. With two empty lines, the next paragraph would begin with a blank.
    AddChapter(out, {BKB00702}, {"The Heaviest Thing", R"(
A girl named Ima brought Basalt his soup every day. It was a long way up, and when she arrived, the soup was always
cold. He always said that it was hot.

One day she came without it. She had fallen, the pot was broken, and she cried as one cries at the age of eight:
about everything at once.

Basalt could carry a gate on each shoulder. He had once held up a bridge until the last cart was across. Now he
looked at his hands, which were made for that kind of thing, and didn't know what to do with them.

In the end he put one finger on her head, as lightly as he could. It took him a long time, and sweat ran down his
face.

“That was the heaviest thing I ever lifted,” he told the other heroes, much later. They thought he meant the
bridge.)"},
               {"Beban Terberat", R"(
Seorang anak perempuan bernama Ima setiap hari mengantar sup untuk Basalt. Jalan ke atas jauh, dan setibanya di sana
supnya selalu dingin. Basalt selalu bilang supnya panas.

Suatu hari ia datang tanpa sup. Ia terjatuh, pancinya pecah, dan ia menangis seperti anak delapan tahun menangis:
untuk semuanya sekaligus.

Basalt sanggup memikul gerbang di tiap bahunya. Ia pernah menahan jembatan sampai gerobak terakhir menyeberang. Kini
ia memandang tangannya, yang dibuat untuk hal-hal semacam itu, dan tidak tahu harus berbuat apa.

Akhirnya ia meletakkan satu jari di kepala anak itu, seringan yang ia bisa. Lama sekali, dan keringat mengalir di
wajahnya.

“Itulah beban terberat yang pernah kuangkat,” katanya kepada para pahlawan lain, jauh kemudian. Mereka kira yang ia
maksud adalah jembatan.)"});

    // Ima is nineteen here and eight in the chapter before, so eleven years lie between them. That
    // fits into the thirty that Basalt has spent asking; change one of these numbers and the
    // others need another look, in both languages. The curly quotes take several bytes each in
    // UTF-8, but none of those bytes equals a line break, so `JoinLines` can go through the text
    // byte by byte.
    AddChapter(out, {BKB00703}, {"The Other End of the Road", R"(
Nobody had ever seen Basalt leave the pass. Then, one spring, he stood in the market of the valley, between the eggs
and the ribbons, and everything went quiet.

“Who's guarding the pass?” asked the mayor.

“Ima,” said Basalt.

She was nineteen by then. She had a spear, a dog, and a way of asking where you were going that made merchants
confess to things they had only thought about.

“And you?”

Basalt looked at the road. It went on behind the last house. He had never known that. For thirty years he had asked
people where they were going, each of them had had an answer, and little by little he had grown envious.

“I want to see what is at the other end,” he said. “If it's worth it, I'll stand in front of it.”

He bought an egg, very carefully, and went.)"},
               {"Ujung Jalan yang Lain", R"(
Belum pernah ada yang melihat Basalt meninggalkan celah. Lalu, suatu musim semi, ia berdiri di pasar lembah, di
antara telur dan pita, dan semuanya menjadi sunyi.

“Siapa yang menjaga celah?” tanya kepala desa.

“Ima,” kata Basalt.

Ima sudah sembilan belas tahun. Ia punya tombak, anjing, dan cara bertanya hendak ke mana yang membuat para saudagar
mengaku hal-hal yang baru mereka pikirkan.

“Dan kau sendiri?”

Basalt memandang jalan. Jalan itu berlanjut di balik rumah terakhir. Ia tak pernah tahu. Tiga puluh tahun ia
bertanya kepada orang-orang hendak ke mana, masing-masing punya jawaban, dan sedikit demi sedikit ia menjadi iri.

“Aku ingin melihat ada apa di ujung yang lain,” katanya. “Kalau pantas, aku akan berdiri di depannya.”

Ia membeli sebutir telur, hati-hati sekali, lalu pergi.)"});
}
// One line covers all three chapters, as they are added by the same function. A further chapter of
// this book needs only another `AddChapter` above, not a `CONTENT` of its own.
CONTENT(PackBookOfBasalt);

}  // namespace Content
