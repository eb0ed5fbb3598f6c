// The book of Heron, who looks twice.
#include "content/menu/bibliotheca/Book.h"

namespace Content {

// Packs three chapters about the archer Heron. Each is one AddChapter call that carries an id with
// its settings, then the English title and text, then the Indonesian ones. The calls fill the same
// Packer from top to bottom and share nothing else. The stories are less separate than the calls:
// the third begins when Tirta's other eye goes dark, which makes sense only because the first gave
// her a single eye. The second asks for a picture by name, and the library's picture code packs it
// under that name.
static void PackBookOfHeron(Packer& out) {
    using enum Client::BibliothecaToCKsatriyaChapterId;
    // Raw strings keep every character as typed, even the line break right after the opening
    // bracket, so AddChapter gets the text wrapped as it stands here, with blank lines between
    // paragraphs. A closing bracket followed by a straight double quote would end the string
    // early; speech is set in curly quotes, which don't. Some clues have to stay in both
    // languages: Tirta's hands holding each other, a governor who rows himself, a man who doesn't
    // scratch. They are why Heron holds her shot, and the wax arrowhead at the end works only
    // because she did.
    AddChapter(out, {BKB00301}, {"The Reed, the Fish and the Lie", R"(
Every archer at the lake of Rawa learned on the same three things: a reed, a fish and a lie.

The reed was easy. It stood still, and after a month even the clumsiest child could split it at fifty steps. The
fish was hard, because a fish isn't where you see it. Water bends the light, and whoever aims at the fish hits the
lake. It took Heron two summers to learn to aim at the place where nothing was.

“Good,” said her teacher, an old woman named Tirta, who had one eye and never missed. “Now the lie.”

She took Heron to the northern shore, where the water was so still that there seemed to be two skies. Far out, in a
boat, sat a man in a red coat.

“That's the governor,” said Tirta. “He has sold our water to the mines. In a month the lake will be mud. You have
one arrow.”

Heron knelt down. The wind slept. She saw the red coat and below it, upside down, a second red coat, and she thought
of the fish. What is bent here? she asked herself. What do I see that isn't where I see it?

She thought of her teacher's hands, which had always been steady and were now holding each other. No governor she
had ever heard of rowed his own boat. And it was very early in the morning.

The man didn't move. People who don't know they are being watched scratch themselves.

An hour went by. Her knee went numb. A dragonfly sat down on the head of the arrow, looked around and left. Heron
didn't shoot.

“He'll get away,” said Tirta.

“He won't,” said Heron. “He's been waiting for me as long as I've been waiting for him.”

Then the old woman laughed, for the first time in two summers, put two fingers to her lips and whistled. The
governor stood up, took off the red coat and was the boy who sold rice cakes at the landing, stiff with cold and
very proud.

“The reed teaches your hand,” said Tirta. “The fish teaches your eye. Most archers stop there, and they are
dangerous people. They hit whatever somebody points at.”

They rowed out to the boy and ate what he had left. It was the best meal of her life, says Heron, and the rice was
cold.

“And if I had shot?” she asked on the way home.

Tirta took the arrow out of the quiver and broke off its head with two fingers. It was made of wax, painted grey.

“Then you'd have learned to make rice cakes,” she said. “It's a good trade. We need those, too.”

Years later, in the arena, they say of Heron that she is slow to begin. That's true. Her enemies count the moments
before her first arrow and grow bold. They step out from between the trees, one after the other, quite sure she
hasn't seen them.

She has seen them. She only wants to know for certain who they are.)"},
               {"Buluh, Ikan, dan Dusta", R"(
Setiap pemanah di danau Rawa belajar dari tiga hal yang sama: sebatang buluh, seekor ikan, dan sebuah dusta.

Buluh itu mudah. Ia diam di tempat, dan setelah sebulan anak yang paling kikuk pun bisa membelahnya dari lima puluh
langkah. Ikan itu sulit, sebab ikan tidak berada di tempat kita melihatnya. Air membengkokkan cahaya, dan siapa yang
membidik ikan akan mengenai danau. Dua musim kemarau lamanya Heron belajar membidik tempat yang kosong.

“Bagus,” kata gurunya, perempuan tua bernama Tirta yang bermata satu dan tak pernah meleset. “Sekarang dusta.”

Ia membawa Heron ke tepi utara, tempat airnya begitu tenang sampai langit seakan ada dua. Jauh di tengah, dalam
sebuah perahu, duduk seorang lelaki berjubah merah.

“Itu gubernur,” kata Tirta. “Ia menjual air kita kepada tambang. Sebulan lagi danau ini jadi lumpur. Anak panahmu
satu.”

Heron berlutut. Angin tertidur. Ia melihat jubah merah itu dan di bawahnya, terbalik, jubah merah kedua, lalu ia
teringat pada ikan. Apa yang bengkok di sini? tanyanya dalam hati. Apa yang kulihat tetapi tidak ada di tempatnya?

Ia teringat tangan gurunya, yang selalu mantap dan kini saling menggenggam. Tak pernah ia dengar ada gubernur yang
mendayung perahunya sendiri. Dan hari masih sangat pagi.

Lelaki itu tidak bergerak. Orang yang tidak tahu dirinya sedang diamati biasanya menggaruk-garuk.

Satu jam berlalu. Lututnya mati rasa. Seekor capung hinggap di mata panah, menoleh ke sana kemari, lalu pergi. Heron
tidak memanah.

“Nanti dia lolos,” kata Tirta.

“Tidak,” kata Heron. “Dia menunggu saya selama saya menunggu dia.”

Maka perempuan tua itu tertawa, untuk pertama kalinya dalam dua musim kemarau, menaruh dua jari di bibir, dan
bersiul. Sang gubernur berdiri, melepas jubah merahnya, dan ternyata ia anak penjual kue beras di dermaga, kaku
kedinginan dan bangga sekali.

“Buluh mengajari tanganmu,” kata Tirta. “Ikan mengajari matamu. Kebanyakan pemanah berhenti di situ, dan mereka
orang berbahaya. Mereka mengenai apa saja yang ditunjuk orang.”

Mereka mendayung ke perahu anak itu dan makan apa yang tersisa. Itulah santapan terbaik seumur hidupnya, kata Heron,
padahal kuenya sudah dingin.

“Kalau tadi saya memanah?” tanyanya dalam perjalanan pulang.

Tirta mengambil anak panah itu dari tabungnya dan mematahkan ujungnya dengan dua jari. Ujung itu dari lilin, dicat
kelabu.

“Kau akan belajar membuat kue beras,” katanya. “Itu pekerjaan baik. Kita butuh itu juga.”

Bertahun-tahun kemudian, di arena, orang bilang Heron lamban memulai. Itu benar. Lawan-lawannya menghitung detik
sebelum panah pertamanya, lalu menjadi berani. Mereka keluar dari sela pepohonan satu demi satu, yakin sekali bahwa
Heron belum melihat mereka.

Ia sudah melihat mereka. Ia hanya ingin benar-benar tahu siapa mereka.)"});

    // The one chapter in these books that sets a layout and a picture. Named members have to
    // follow the order in which the struct declares them, so id, layouts and pictures can't change
    // places, and those left out take their defaults. The link to the picture is a plain string:
    // PackLibraryPictures adds the result of DrawMoonLake as "moonlake", and the compiler won't
    // notice if one side is renamed without the other. Text and drawing belong together as well:
    // two people in a boat, one with a bow, and the moon on the water.
    AddChapter(out, {.id = BKB00302, .layouts = {2}, .pictures = {"moonlake"}}, {"A Bet on the Moon", R"(
A travelling prince bet Heron his horse that she couldn't hit the moon.

She asked for a night to think about it, and for a boat. At midnight she rowed the prince out to the middle of the
lake, where the moon lay on the water as round as a plate, and shot an arrow straight into it. It broke into a
thousand pieces.

“That was only its picture,” said the prince.

“Wait,” said Heron.

They waited. The pieces came back, one after the other, trembling, and were a moon again.

“You see,” she said. “I hit it, and it bears me no grudge. Most things I shoot at don't get up again. I thought you
would rather see this one.”

The prince gave her the horse. She rode it home along the shore, very slowly, so as not to wake the water.)"},
               {"Taruhan tentang Bulan", R"(
Seorang pangeran pengembara mempertaruhkan kudanya bahwa Heron tak bisa memanah bulan.

Heron minta waktu semalam untuk berpikir, dan sebuah perahu. Tengah malam ia mendayung sang pangeran ke tengah
danau, tempat bulan terbaring di atas air, bulat seperti piring, lalu memanah tepat ke dalamnya. Bulan itu pecah
menjadi seribu keping.

“Itu cuma bayangannya,” kata sang pangeran.

“Tunggu,” kata Heron.

Mereka menunggu. Kepingan itu kembali satu demi satu, gemetar, dan menjadi bulan lagi.

“Lihat,” katanya. “Saya mengenainya, dan ia tidak dendam. Kebanyakan yang saya panah tidak bangun lagi. Saya kira
Tuan lebih suka melihat yang ini.”

Sang pangeran memberikan kudanya. Heron menungganginya pulang menyusuri tepi danau, pelan sekali, agar air tidak
terbangun.)"});

    // Only the revision is set besides the id. It is written by hand, and nothing here ties it to
    // the words, so editing the text leaves the number as it is. The ending rests on the list near
    // the start: Heron leaves nothing out, yet the fish is missing, because she names only what
    // she can see. Later she closes her eyes, finds it by listening and lets it be. If a
    // translation adds a fish to that first list, the old woman's complaint after a month makes no
    // sense.
    AddChapter(out, {.id = BKB00303, .revision = 2}, {"Two Archers, Looking at Nothing", R"(
When Tirta's other eye went dark as well, she asked Heron to come and tell her about the lake.

So every evening Heron sat down beside her and said what there was: two ducks, a boat with a patched sail, smoke
over the village, rain in the hills but not here. She was an archer and left nothing out.

After a month the old woman said, “You never tell me about the fish.”

“I can't see them. It's too dark.”

“Neither can I,” said Tirta. “There's a big one below the landing. He has been there since you sat down.”

Heron took her bow, closed her eyes and listened for a long time. Then she put the bow away again.

“Well?” asked Tirta.

“He's there,” said Heron. “He's there, and I've had supper.”

The old woman nodded. They sat on until the stars came out, two archers, looking at nothing, and missed none of it.)"},
               {"Dua Pemanah yang Tak Melihat Apa-apa", R"(
Ketika mata Tirta yang satu lagi ikut gelap, ia meminta Heron datang dan menceritakan danau kepadanya.

Maka setiap petang Heron duduk di sampingnya dan menyebut apa yang ada: dua ekor bebek, perahu dengan layar
tambalan, asap di atas desa, hujan di bukit tetapi tidak di sini. Ia seorang pemanah, jadi tak ada yang terlewat.

Setelah sebulan perempuan tua itu berkata, “Kau tak pernah bercerita tentang ikan.”

“Saya tidak bisa melihatnya. Terlalu gelap.”

“Aku juga tidak,” kata Tirta. “Ada yang besar di bawah dermaga. Ia di situ sejak kau duduk.”

Heron mengambil busurnya, memejamkan mata, dan lama mendengarkan. Lalu ia menaruh kembali busurnya.

“Bagaimana?” tanya Tirta.

“Dia ada,” kata Heron. “Dia ada, dan saya sudah makan malam.”

Perempuan tua itu mengangguk. Mereka terus duduk sampai bintang-bintang muncul, dua pemanah yang tak melihat
apa-apa, dan tak melewatkan apa-apa.)"});
}
// CONTENT takes the function by name, so this line has to come after the definition. It is also
// the only place in the file that mentions the function, and because the function is static, no
// other file can name it. Without this line the book would still compile, perhaps with a warning
// about an unused function, but its three chapters would reach no Packer. Whoever starts a new
// book from a copy of this one has to change the name in both places.
CONTENT(PackBookOfHeron);

}  // namespace Content
