// The words and pictures of the event in which players put charms together.
#include "content/Emblem.h"
#include "content/Packer.h"
#include "engine/core/Format.h"
#include "engine/ui/Palette.h"

namespace Content {

namespace {

// Packs the words of the event and then its pictures, as two functions that share no state and
// meet only through names. The first gives the packer the screen words and, as a separate table,
// the sentences of the log. The second draws the icons from a sign, a color, a plate and an edge,
// and files them under names that match the words: eventtype5gacha is both a picture and the end
// of the key evententry_eventtype5gacha, and the three guide pictures carry the same numbers as
// the three guide texts. Whoever renames or renumbers one side has to change the other as well.
void PackCharmWords(Packer& out) {
    // A row is the key, then the English text, then the Indonesian one. All three are plain
    // strings, so a swapped pair would compile and show up only on the screen. Whatever stands
    // between bars, such as |DAY| or |ksa-name|, has to be spelled alike in both languages. Equal
    // texts still have keys of their own: a new title for the event means changing both
    // header_eventtype5gacha and header_eventtype5guide.
    out.AddWords({
        {"evententry_eventtype5gacha", "Charms", "Jimat"},
        {"header_eventtype5gacha", "Call of the rain", "Panggilan hujan"},
        {"header_eventtype5combine", "Five charms", "Lima jimat"},
        {"header_eventtype5exchange", "Trade shards", "Tukar serpihan"},
        {"header_eventtype5guide", "Call of the rain", "Panggilan hujan"},
        {"eventtype5guide_1", "Missions give Cloud Tickets, and each ticket draws a prize: often a shard.",
         "Misi memberi Tiket Awan, dan tiap tiket mengundi satu hadiah: sering kali serpihan."},
        {"eventtype5guide_2", "Shards of a kind make a charm. The Silver Thread is for sale.",
         "Serpihan sejenis menjadi satu jimat. Benang Perak dijual di sana."},
        {"eventtype5guide_3", "Bring all five charms together, and the one who brings the rain will join you.",
         "Satukan kelima jimat, dan sang pembawa hujan akan bergabung denganmu."},
        {"eventtype5_buy", "Buy", "Beli"},
        {"eventtype5_claimed", "Claimed", "Sudah diambil"},
        {"eventtype5_claimksabutton", "Get |ksa-name|", "Dapatkan |ksa-name|"},
        {"eventtype5_combine", "Combine", "Gabungkan"},
        {"eventtype5_combinescreen", "Charms", "Jimat"},
        {"eventtype5_combinetimelimit", "Combine within |DAY|d |HOUR|h |MINUTE|m",
         "Gabungkan dalam |DAY| hari |HOUR| jam |MINUTE| mnt"},
        {"eventtype5_exchange", "Trade shards", "Tukar serpihan"},
        {"eventtype5_exchangedescription",
         "Make charms from your shards. Once you have all five, |ksa-name| will join you!",
         "Rangkai jimat dari serpihanmu. Jika kelimanya lengkap, |ksa-name| akan bergabung denganmu!"},
        {"eventtype5_gachatimelimit", "Draws end in |DAY|d |HOUR|h |MINUTE|m",
         "Undian berakhir dalam |DAY| hari |HOUR| jam |MINUTE| mnt"},
        {"eventtype5_log", "What you drew", "Hasil undianmu"},
        {"eventtype5_made", "Yours", "Milikmu"},
        {"eventtype5_missions", "Missions", "Misi"},
        {"eventtype5_noexchange", "Nothing can be traded right now.", "Belum ada yang bisa ditukar."},
        {"eventtype5_nolog", "You haven't drawn anything yet.", "Kamu belum mengundi apa pun."},
        {"eventtype5_nomission", "No missions right now.", "Belum ada misi."},
        {"eventtype5_obtained", "The first drops fall. Your call was heard.",
         "Tetes pertama jatuh. Ia telah mendengarmu."},
        {"eventtype5_preview", "Meet the hero", "Kenali pahlawan"},
        {"eventtype5_reset", "Start afresh", "Mulai lagi"},
        {"eventtype5_resetsuccess", "Your missions start afresh. Good luck!",
         "Misimu dimulai dari awal. Semoga berhasil!"},
        {"eventtype5_rollgachabutton", "Draw", "Undi"},
        {"eventtype5_share", "Tell friends", "Ceritakan"},
        {"eventtype5_sharewords", "I am calling the rain. Will you stand with me?",
         "Aku memanggil hujan. Maukah kamu bersamaku?"},
        {"eventtype5_shareto", "Share with", "Bagikan ke"},
        {"eventtype5_story",
         "No rain has fallen since the charms broke. Gather their shards, and call the one who can bring it back.",
         "Hujan tak turun sejak jimat-jimat itu pecah. Kumpulkan serpihannya, dan panggil yang dapat membawanya kembali."},
    });
    // The log sentences mark their gaps with braces, {item} and {ksa-name}, and not with the bars
    // of the words above. The two styles must not be mixed when a sentence is moved or copied.
    constexpr struct {
        const char *id, *sentence, *indonesian;
    } Log[] = {{"ECLOG001", "You drew {item} for {ksa-name}.", "Kamu mendapat {item} untuk {ksa-name}."},
               {"ECLOG002", "You put {item} together.", "Kamu merangkai {item}."},
               {"ECLOG003", "You bought {item}.", "Kamu membeli {item}."},
               {"ECLOG004", "You traded shards for {item}.", "Kamu menukar serpihan dengan {item}."},
               {"ECLOG005", "{ksa-name} has joined you!", "{ksa-name} bergabung denganmu!"}};
    // The names are bound by position and not by name, so a new field in the struct needs a new
    // name here, at the same place.
    for (const auto& [id, sentence, indonesian] : Log) {
        // The log has a table of its own, with the id as the row and Content as its single column
        // here, so these ids are not looked for among the words.
        out.AddTexts("eventcombinationlogcontent", id, {{"Content", sentence, indonesian}});
    }
}
// The function lives in an unnamed namespace, so other files can't reach it by name, and nothing
// here calls it. This line is the one place that hands it on, and it has to come after the
// definition.
CONTENT(PackCharmWords);

// Each picture is made by DrawEmblem from a few values, so a new look means changing a row or a
// color and not an image file.
void PackCharmPictures(Packer& out) {
    using Engine::Palette::FromHex;
    // These have to be constexpr, because the constexpr table below is built from them. Rain
    // reaches furthest: it colors the drop and one gem in the table, the event's entry picture and
    // the three guide pages, six pictures in all.
    constexpr Engine::Color Thunder = FromHex(0x8A5AD8), Rain = FromHex(0x3E7ED0), Storm = FromHex(0x3FA8A0);
    // Silver the color is not Edge::Silver: the chain is Silver with a gold edge, while the star
    // has the color Cloud and a silver edge.
    constexpr Engine::Color Tide = FromHex(0x2E5FA8), Silver = FromHex(0x9AA4C0), Cloud = FromHex(0xD89A3C);
    // The order of the rows is part of the data, because an icon gets its number from its place.
    // The four gems repeat the colors of the first four signs in the same order, so a gem stands
    // four places after its partner: the drop is 2, and the gem in Rain is 6. A gold edge marks
    // five rows, the first four and the chain.
    constexpr struct {
        const char* sign;
        Engine::Color color;
        Edge edge;
    } Things[] = {{"bolt", Thunder, Edge::Gold}, {"drop", Rain, Edge::Gold},    {"fan", Storm, Edge::Gold},
                  {"whirl", Tide, Edge::Gold},   {"gem", Thunder, Edge::Plain}, {"gem", Rain, Edge::Plain},
                  {"gem", Storm, Edge::Plain},   {"gem", Tide, Edge::Plain},    {"chain", Silver, Edge::Gold},
                  {"star", Cloud, Edge::Silver}};
    // Counts along by hand, since the loop gives no index. It is raised before use, so the first
    // icon gets 1 and the tenth, the star, gets 10.
    int number = 0;
    for (const auto& [sign, color, edge] : Things) {
        // A row put in the middle of the table would shift the number of every icon after it, and
        // the names would then show other pictures. New rows belong at the end.
        out.AddPicture("common/itemicon", Engine::Format("EVT39_{0:00}", ++number),
                       DrawEmblem({sign, color, Plate::Box, edge}));
    }
    // The same emblem as the second icon above, but filed in another folder under the name of the
    // event's entry. It is drawn separately, so a change to that table row doesn't reach it.
    out.AddPicture("menu/evententry", "eventtype5gacha", DrawEmblem({"drop", Rain, Plate::Box, Edge::Gold}));
    int page = 0;
    // The signs follow the guide texts page by page: the star for the tickets of page 1, the gem
    // for the shards of page 2, the drop for the rain of page 3. Swapping two signs would part the
    // pictures from their texts.
    for (const char* sign : {"star", "gem", "drop"}) {
        out.AddPicture("menu/guide", Engine::Format("eventtype5guide_{0}", ++page),
                       DrawEmblem({sign, Rain, Plate::Disc, Edge::Gold}));
    }
}
CONTENT(PackCharmPictures);

}  // namespace
}  // namespace Content
