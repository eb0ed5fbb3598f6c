// The book of Orchid, who makes scents.
#include "content/menu/bibliotheca/Book.h"

namespace Content {

// Adds three chapters about Orchid, who makes scents: a story about a thief, a talk about her two
// selves, and a recipe in her own words. All three calls have the same shape, a bare id followed
// by the English and then the Indonesian pair of title and text. Swapping the pairs would still
// compile, since both have the same form, so their order has to be kept by hand.
static void PackBookOfOrchid(Packer& out) {
    using enum Client::BibliothecaToCKsatriyaChapterId;
    // The counts fit together: she thought of killing him once at the fig tree and once at the
    // pond, and both times he walked around the seedlings. That is what saved him. The last line
    // hints at what became of thieves who didn't, so the flowers have to keep their boots, or
    // shoes as the Indonesian has it. Without them the tall bed in the north is just a bed.
    AddChapter(out, {BKB00501}, {"Thieves Come on Thursdays", R"(
The perfumer's garden in Melur had a wall, a gate and a bell, and a sign that said: Ring, and wait. Most people
rang. Few could wait.

A thief named Gading did neither. He came over the wall at midnight, because he had heard that one drop of Orchid's
scent was worth a house. Inside it smelled of rain. He followed the smell. It smelled of his mother's kitchen, and
he followed that. Then it smelled of a sea he had seen once, when he was six, and he sat down on the gravel and wept
like a child of six.

“You're early,” said somebody. “Thieves mostly come on Thursdays.”

Between the leaves stood a woman with a lamp. The lamp wasn't lit.

“Are you going to kill me?” asked Gading.

“I thought about it at the fig tree,” she said, “and once more at the pond. You walked around the seedlings both
times. Who taught you that?”

“Nobody steps on seedlings.”

“Oh, they do,” said Orchid. “They do.” And for a moment the garden smelled of something else, and every dog in Melur
began to howl.

He has been her gardener for eleven years now. He has never asked what the tall flowers in the north bed are called.
They have no labels. But they do have boots.)"},
               {"Pencuri Datang Hari Kamis", R"(
Kebun peracik wewangian di Melur punya tembok, gerbang, lonceng, dan papan bertuliskan: Bunyikan, lalu tunggu.
Kebanyakan orang membunyikan. Sedikit yang bisa menunggu.

Seorang pencuri bernama Gading tidak melakukan keduanya. Ia datang melompati tembok di tengah malam, sebab kabarnya
setetes wewangian Orchid seharga sebuah rumah. Di dalam tercium bau hujan. Ia mengikutinya. Lalu tercium dapur
ibunya, dan ia mengikuti itu. Lalu tercium laut yang pernah dilihatnya sekali, ketika ia berumur enam tahun, dan ia
terduduk di atas kerikil dan menangis seperti anak enam tahun.

“Kau terlalu cepat,” kata seseorang. “Pencuri biasanya datang hari Kamis.”

Di sela dedaunan berdiri seorang perempuan membawa lentera. Lentera itu tidak menyala.

“Kau akan membunuhku?” tanya Gading.

“Aku memikirkannya di dekat pohon ara,” katanya, “dan sekali lagi di dekat kolam. Dua kali kau berjalan memutari
bibit. Siapa yang mengajarimu?”

“Tidak ada orang yang menginjak bibit.”

“Oh, ada,” kata Orchid. “Ada.” Dan sesaat kebun itu berbau lain, dan semua anjing di Melur mulai melolong.

Sekarang sudah sebelas tahun ia menjadi tukang kebunnya. Ia tak pernah bertanya apa nama bunga-bunga tinggi di petak
utara. Bunga itu tidak berlabel. Tetapi bersepatu.)"});

    // The title is also Orchid's answer, so the two have to be changed together: "One Root" here,
    // "Satu Akar" below. The flower with the sweet smell stands for the self in silk, the one with
    // thorns for the other. Her warning that it will hurt is meant twice, and the closing line
    // relies on wording that fits both the bandage and the root.
    AddChapter(out, {BKB00502}, {"One Root", R"(
There are two of her. She says so herself, quite cheerfully, as one mentions a sister.

One wears silk, knows the names of your children and stays behind the others in a fight. The other wears no silk and
remembers no names. She comes when the first has been pushed far enough, and she goes where the noise is.

“Don't you mind?” a soldier once asked her. “Not knowing which of you will wake up?”

Orchid thought about it while she bandaged his hand.

“In my garden there's a flower that smells so sweet, the bees forget to fly away,” she said. “And behind the wall,
where nobody waters, the same flower grows. It has thorns and smells of nothing. I dug there once, to see where one
ended and the other began.”

“And?”

“One root,” said Orchid. “Hold still, this will hurt a little.”

It did. Only later did he notice that she had been talking about that as well.)"},
               {"Satu Akar", R"(
Dirinya ada dua. Ia sendiri yang bilang begitu, riang saja, seperti orang menyebut saudara perempuannya.

Yang satu memakai sutra, hafal nama anak-anakmu, dan berdiri di belakang yang lain saat bertarung. Yang lain tidak
memakai sutra dan tidak ingat nama siapa pun. Ia datang bila yang pertama sudah terlalu didesak, dan ia pergi ke
tempat yang paling ribut.

“Kau tidak keberatan?” tanya seorang prajurit suatu kali. “Tidak tahu yang mana yang akan bangun?”

Orchid memikirkannya sambil membalut tangan prajurit itu.

“Di kebunku ada bunga yang begitu harum sampai lebah lupa terbang pulang,” katanya. “Dan di balik tembok, di tempat
yang tak pernah disiram, tumbuh bunga yang sama. Ia berduri dan tidak berbau apa-apa. Aku pernah menggali di situ,
ingin tahu di mana yang satu berakhir dan yang lain bermula.”

“Lalu?”

“Satu akar,” kata Orchid. “Jangan bergerak, ini agak sakit.”

Memang sakit. Baru kemudian ia sadar bahwa Orchid juga sedang membicarakan hal itu.)"});

    // A recipe instead of a story, with one step to a paragraph. The steps can't be moved about:
    // the petals stand in rain for a night and are thrown away in the morning, before anything is
    // added or stirred. The opening line ends in a colon and leads into the text that was found,
    // so it should stay outside the recipe's own voice.
    AddChapter(out, {BKB00503}, {"A Recipe", R"(
Found in Orchid's own hand, between two pages of a book about soap:

Take seven petals of the white kind, picked by somebody who is in love, or at least in a good mood. Take rain, not
water from the well. Let it stand for a night where it can hear music.

In the morning throw away the petals. You need what they left behind.

Add something you are ashamed of. A small thing is enough. Without it the scent is pretty, and nobody will remember
it.

Stir to the left. If it turns red, open a window. If it turns black, open the door and go through it.

Wear it behind the ears when you want to be liked, on the wrists when you want to be believed, and not at all when
you want to know who your friends are.)"},
               {"Sebuah Resep", R"(
Ditemukan dalam tulisan tangan Orchid sendiri, di antara dua halaman buku tentang sabun:

Ambil tujuh kelopak dari jenis yang putih, dipetik oleh orang yang sedang jatuh cinta, atau setidaknya sedang
gembira. Ambil air hujan, bukan air sumur. Diamkan semalam di tempat ia bisa mendengar musik.

Paginya buang kelopaknya. Yang kau perlukan adalah yang ditinggalkannya.

Tambahkan sesuatu yang membuatmu malu. Yang kecil saja cukup. Tanpa itu wanginya manis, tetapi tak seorang pun akan
mengingatnya.

Aduk ke kiri. Kalau menjadi merah, bukalah jendela. Kalau menjadi hitam, bukalah pintu dan keluarlah.

Pakai di belakang telinga bila kau ingin disukai, di pergelangan tangan bila kau ingin dipercaya, dan jangan pakai
sama sekali bila kau ingin tahu siapa temanmu.)"});
}
// Names the function once more so that it gets used at all; it is static and has no caller in this
// file. If the function is renamed, this line has to follow.
CONTENT(PackBookOfOrchid);

}  // namespace Content
